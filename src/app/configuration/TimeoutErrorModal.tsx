import { useEffect, useEffectEvent, useState } from 'react';
import { environment } from '#/api/environment';
import { NavigationModalWrapper } from '#/components/popups/NavigationModalWrapper';
import { AppImagesId, AppStates } from '#/constants';
import { useFeatureFlagHook, useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useAppImage } from '#/hooks/app/use-app-image';
import { modalViews } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { appState } from '#/platform/app-state';
import { backHandler } from '#/platform/back-handler';
import { useInternetStatus } from '#/platform/connectivity';
import { afterInteractions } from '#/platform/interactions';
import { appImages } from '#/resources/icons/app-images';
import { resetTranslationAndContentTimeoutAction } from '#/state/global/actions';
import { useAppSelector, useAppStore } from '#/state/hooks';
import type { RootState } from '#/state/root-state';
import { localTimeoutErrorPopupTranslation as ownTexts } from './timeout-texts';

/** Counts the loads required for the start that have timed out. */
const countTimeouts = ({ global }: RootState) =>
  [
    global.isContentTimedOut,
    global.isTranslationTimedOut,
    global.isFeatureFlagsTimedOut,
    global.isGrowthBookFeatureFlagsTimedOut,
  ].filter(Boolean).length;

const allLoads = 4;

/** Decides whether to show that the start has failed or that the servers are under maintenance. */
export function useTimeoutErrorModal() {
  const store = useAppStore();
  const { Config_Mobile_Maintenance: isMaintenance } = useFeatureFlagHook();
  const isConfigurationChecked = useAppSelector(({ global }) => global.isConfigurationChecked);
  const { internetStatus } = useInternetStatus();
  const timeouts = useAppSelector(countTimeouts);
  const [cause, setCause] = useState<'failure' | 'maintenance'>();
  const showTimeoutErrorPopUp = cause !== undefined;
  const [isClosed, setClosed] = useState(false);

  useEffect(
    () =>
      afterInteractions(() => {
        if (internetStatus && timeouts > 0) setCause('failure');
        else if (internetStatus && isMaintenance && isConfigurationChecked) setCause('maintenance');
        // The next failure is then counted anew. Only after the message is visible: without these
        // flags the splash screen would continue.
        if (showTimeoutErrorPopUp && timeouts === allLoads) {
          store.dispatch(resetTranslationAndContentTimeoutAction());
        }
      }),
    [store, timeouts, internetStatus, isMaintenance, isConfigurationChecked, showTimeoutErrorPopUp],
  );

  const handleCloseApp = () => {
    // Where an app can't close itself, the message stays, because the user could continue
    // otherwise.
    if (!appState.canEnd) return;
    store.dispatch(resetTranslationAndContentTimeoutAction());
    appState.end();
    setClosed(true);
  };

  /** The restarted app sends all these requests again. */
  const tryAgain = () => {
    store.dispatch(resetTranslationAndContentTimeoutAction());
    void appState.restart();
  };

  const isMaintenanceOver = cause === 'maintenance' && !isMaintenance;
  const continueAfterMaintenance = useEffectEvent(tryAgain);
  useEffect(() => {
    if (isMaintenanceOver) continueAfterMaintenance();
  }, [isMaintenanceOver]);

  // Android only moves the app to the background. When the user returns, it must start again.
  useEffect(() => {
    if (!isClosed) return;
    return appState.onStateChange((state) => {
      if (state === AppStates.Active) void appState.restart();
    });
  }, [isClosed]);

  const close = useEffectEvent(handleCloseApp);
  useEffect(() => {
    if (!showTimeoutErrorPopUp) return;
    return backHandler.onPress(() => {
      close();
      return true;
    });
  }, [showTimeoutErrorPopUp]);

  return { showTimeoutErrorPopUp, handleCloseApp, tryAgain };
}

/** Shows that the app can't start, because required data is neither loaded nor saved. */
export function TimeoutErrorModal() {
  const { showTimeoutErrorPopUp, handleCloseApp, tryAgain } = useTimeoutErrorModal();
  return showTimeoutErrorPopUp && <TimeoutError onClose={handleCloseApp} onRetry={tryAgain} />;
}

function TimeoutError({ onClose, onRetry }: { onClose: () => void; onRetry: () => void }) {
  const { Translate } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { isShowPurpleColorImage } = useLocalFeatureFlag();
  const language = environment.API_DEFAULT_LANGUAGE_CODE;
  const buttonText = appState.canEnd
    ? Translate.Error_API_Timeout_closeBtn_title
    : Translate.No_Internet_Try_Again;
  return (
    <NavigationModalWrapper
      visible
      autoHideDialogue={appState.canEnd}
      routeName={modalViews.showTimeoutErrorPopUp}
      uniqueModalId={modalViews.showTimeoutErrorPopUp}
      imgSourceUrl={getAppImagesById(AppImagesId.UpdateAvailableImage)}
      source={isShowPurpleColorImage ? appImages.UpdateAppRU : appImages.UpdateApp}
      headerText={Translate.Error_title_general || ownTexts.title(language)}
      messageText={Translate.Error_description_general || ownTexts.subTitle(language)}
      confirmationText={buttonText || ownTexts.buttonTitle(language)}
      onConfirm={appState.canEnd ? onClose : onRetry}
      onCloseModal={onClose}
      showHelpLineBanner={Boolean(Translate.Helpline_number)}
      testID="vw_confirmation_modal_popup"
    />
  );
}
