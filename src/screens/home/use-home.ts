import { startTransition, useEffect, useEffectEvent, useState } from 'react';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useDeeplink } from '#/hooks/app/use-deeplink';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { afterInteractions } from '#/platform/interactions';

export function useHome() {
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { performDeeplink } = useDeeplink();
  const { privacyPolicyFooter, enableHelpBottomSheet } = useLocalFeatureFlag();
  const { isWhatsAPPEnabled, isTessaroDisabled, isSOLLMEnabled } = useGBFeatureFlagHook();
  const [isScroll, setIsScroll] = useState(false);

  const followWaitingLink = useEffectEvent(() =>
    performDeeplink(CacheService.getCache<string>(CONSTANTS.deeplink)),
  );
  // Where a link leads depends on the tabs, which are known once they have been drawn.
  useEffect(() => afterInteractions(() => followWaitingLink()), []);

  return {
    Translate,
    currentLanguageCode,
    RedirectToView,
    isPrivacyPolicyFooterVisible: privacyPolicyFooter,
    enableHelpBottomSheet,
    isWhatsAPPEnabled,
    isTessaroDisabled,
    isSOLLMEnabled,
    /** The list has been scrolled once. */
    isScroll,
    handleScroll: () => startTransition(() => setIsScroll(true)),
  };
}
