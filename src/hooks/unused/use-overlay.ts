import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { hideOverlayAction, showOverlayAction } from '#/state/overlay/actions';

/**
 * The app-wide error message: its visibility, its text, and the functions that show and clear it.
 */
export function useOverlay() {
  const { showOverlay, errorMsg } = useAppSelector((state) => state.overlay);
  const { translateTo } = useTranslate();
  const { dispatchApi } = useReduxApi();
  return {
    showOverlay,
    errorMsg: errorMsg && translateTo(errorMsg),
    handleShowOverlay: async () => dispatchApi(showOverlayAction),
    handleHideOverlay: async () => dispatchApi(hideOverlayAction),
  };
}
