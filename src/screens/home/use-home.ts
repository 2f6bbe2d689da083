import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import { CacheService, CONSTANTS } from '#/api/cache-service';
import { useGBFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useDeeplink } from '#/hooks/app/use-deeplink';
import { useLanguage } from '#/hooks/language/use-language';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { openChangedDocuments } from '#/hooks/session/routing';
import { useTranslate } from '#/i18n/use-translate';
import { afterInteractions } from '#/platform/interactions';
import { useAppSelector, useAppStore } from '#/state/hooks';

/** Asks the user to accept documents that have changed, also when they arrive later than Home. */
function useDocumentsCheck(): void {
  const { getState } = useAppStore();
  const content = useAppSelector(({ global }) => global.contentData);
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again when the content changes
  useEffect(() => void openChangedDocuments({ getState }), [content]);
}

export function useHome() {
  useDocumentsCheck();
  const { Translate } = useTranslate();
  const { currentLanguageCode } = useLanguage();
  const { RedirectToView } = useNavigate();
  const { performDeeplink } = useDeeplink();
  const { privacyPolicyFooter, enableHelpBottomSheet } = useLocalFeatureFlag();
  const { isTessaroDisabled, isSOLLMEnabled } = useGBFeatureFlagHook();
  const [isScroll, setIsScroll] = useState(false);

  const isFocused = useIsFocused();
  const isLinkFollowed = useRef(false);
  const followWaitingLink = useEffectEvent(() => {
    isLinkFollowed.current = true;
    performDeeplink(CacheService.getCache<string>(CONSTANTS.deeplink));
  });
  // Waits until the tabs are rendered, since the link's target depends on them. Doesn't run while a
  // pop-up has the focus, because navigating would close it.
  useEffect(() => {
    if (isFocused && !isLinkFollowed.current) return afterInteractions(() => followWaitingLink());
  }, [isFocused]);

  return {
    Translate,
    currentLanguageCode,
    RedirectToView,
    isPrivacyPolicyFooterVisible: privacyPolicyFooter,
    enableHelpBottomSheet,
    isTessaroDisabled,
    isSOLLMEnabled,
    /** The list has been scrolled once. */
    isScroll,
    handleScroll: () => startTransition(() => setIsScroll(true)),
  };
}
