import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';
import { clearEncryptedStorage, getLocalItem, setLocalItem } from '#/api/storage';
import { getCurrentRoute } from '#/hooks/navigation/container';
import { views } from '#/hooks/navigation/routes';
import { useAuth } from '#/hooks/session/use-auth';
import { useInternetStatus } from '#/platform/connectivity';
import { useAppSelector } from '#/state/hooks';
import { selectConfiguration, selectIsLoading } from '#/state/selectors';
import { invokeAsync } from '#/utils/deferred';

const firstInstallCleanUp = 'isinstallFirstTimeCleanUp';

/** Deletes what an earlier owner of the phone has left: iOS keeps secrets of a deleted app. */
async function cleanUpFirstInstall(): Promise<void> {
  if (getLocalItem(firstInstallCleanUp) === 'true') return;
  setLocalItem(firstInstallCleanUp, 'true');
  await clearEncryptedStorage();
}

const isIos = Platform.OS === 'ios';

/** Hands over to the sign-in check once everything is there. Tells whether there is still work. */
export function useConfigureSplash(areDataLoading: boolean): boolean {
  const { initializeOkta } = useAuth();
  const { executeWhenConnected } = useInternetStatus();
  const loading = useAppSelector(selectIsLoading);
  const configuration = useAppSelector(selectConfiguration);
  const isTimedOut = useAppSelector(
    ({ global }) =>
      global.isContentTimedOut ||
      global.isFeatureFlagsTimedOut ||
      global.isGrowthBookFeatureFlagsTimedOut ||
      global.isTranslationTimedOut,
  );

  const handOver = useEffectEvent(async () => {
    // A message over the splash ends the start.
    if (getCurrentRoute() !== views.splash) return;
    if (isIos) await cleanUpFirstInstall();
    await initializeOkta(views.splash);
  });
  const check = useEffectEvent(() =>
    executeWhenConnected(() => invokeAsync(() => void handOver(), isIos ? 500 : 0)),
  );
  useEffect(() => {
    if (!areDataLoading && !isTimedOut && configuration.length > 0) check();
  }, [areDataLoading, isTimedOut, configuration]);

  return loading || areDataLoading;
}
