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

/**
 * Deletes secrets of an earlier installation, which iOS keeps when an app is deleted. They may
 * belong to a previous owner of the phone.
 */
async function cleanUpFirstInstall(): Promise<void> {
  if (getLocalItem(firstInstallCleanUp) === 'true') return;
  setLocalItem(firstInstallCleanUp, 'true');
  await clearEncryptedStorage();
}

const isIos = Platform.OS === 'ios';

/**
 * Starts the sign-in check once everything is loaded. Returns true while there is still work to do.
 */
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

  const startSignIn = useEffectEvent(async () => {
    // Don't continue if an error screen is open above the splash screen.
    if (getCurrentRoute() !== views.splash) return;
    if (isIos) await cleanUpFirstInstall();
    await initializeOkta(views.splash);
  });
  const check = useEffectEvent(() =>
    executeWhenConnected(() => invokeAsync(() => void startSignIn(), isIos ? 500 : 0)),
  );
  useEffect(() => {
    if (!areDataLoading && !isTimedOut && configuration.length > 0) check();
  }, [areDataLoading, isTimedOut, configuration]);

  return loading || areDataLoading;
}
