import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { getLocalItem } from '#/api/storage';
import { ContentTag } from '#/constants';
import { customData, startCustomTimer } from '#/hooks/app/monitoring';
import { useContent } from '#/hooks/content/use-content';
import { useLanguage } from '#/hooks/language/use-language';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { prefetchPicture } from '#/platform/remote-image';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { resetExtraDataLoadingAction } from '#/state/product-cart/actions';
import { selectConfiguration } from '#/state/selectors';
import type { ContentItem } from '#/types/content';
import { wait } from '#/utils/deferred';

/**
 * Milliseconds after which a guest's start continues with saved data, if no newer data has arrived.
 * Home is shown with saved data immediately, and renders newer data when they arrive.
 */
const startTimeoutMs = 1_000;

/** Preloads the pictures of the first screen while its texts are still loading. */
function fetchSlides(content: ContentItem[] = []): void {
  for (const { tags, images } of content) {
    const picture = images?.[0]?.image;
    if (picture && tags?.includes(ContentTag.WELCOMEANIMATED)) void prefetchPicture(picture);
  }
}

/**
 * Loads the content and the texts that the first screens need. Returns true while they are loading.
 */
export function useLoadSplashData(): boolean {
  const { dispatch, getState } = useAppStore();
  const isFocused = useIsFocused();
  const { handleAllContent } = useContent();
  const { handleGetTranslation } = useLanguage();
  const { executeWhenConnected } = useInternetStatus();
  const configuration = useAppSelector(selectConfiguration);
  const [isLoading, setLoading] = useState(true);

  useEffect(
    () =>
      afterInteractions(() => {
        startCustomTimer(customData.Home_API);
        startCustomTimer(customData.Splash_New);
        dispatch(resetExtraDataLoadingAction());
      }),
    [dispatch],
  );

  const load = useEffectEvent(async () => {
    setLoading(true);
    const content = handleAllContent({ refresh: false, forceChange: true }).then((items) => {
      if (!getState().user.loginstatus) fetchSlides(items);
    });
    // Each request may fail in its own way, but the waiting must end.
    const loads = Promise.allSettled([content, handleGetTranslation({ refresh: true })]);
    const { contentData, translation } = getState().global;
    const isSaved = contentData.length > 0 && Object.keys(translation).length > 0;
    if (!isSaved) await loads;
    else if (!getLocalItem('account.id')) await Promise.race([loads, wait(startTimeoutMs)]);
    setLoading(false);
  });
  const start = useEffectEvent(() => {
    if (isFocused) executeWhenConnected(() => void load());
  });
  // Starts immediately: the user can't do anything else yet, and the app waits for this.
  useEffect(() => {
    if (configuration.length > 0) start();
  }, [configuration]);

  return isLoading;
}
