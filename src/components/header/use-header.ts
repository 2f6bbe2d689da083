import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { ImageLabel } from '#/constants';
import { useEnv } from '#/hooks/api/use-env';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { isSignedIn } from '#/hooks/app/signed-in';
import { useOpenSearch } from '#/hooks/catalogue/use-open-search';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useRecentSearchGlobal } from '#/hooks/stores/use-store-search';
import { afterInteractions } from '#/platform/interactions';
import { getCountryPicture } from '#/resources/icons/logos';
import { useAppSelector } from '#/state/hooks';
import { clearSearchedNotificationsAction } from '#/state/search/notifications';

/** Width of a container before its first layout. */
const INITIAL_WIDTH_STATE = -1;

export interface UseHeaderOptions {
  /** Replaces the default, which goes back one screen. */
  onBackClick?: () => void;
  onRegisterButtonClick?: () => void;
  /** The search icon opens the search for notifications, instead of that for products. */
  searchNotification?: boolean;
  /** The search icon opens the search for stores, instead of that for products. */
  searchData?: boolean;
  /** Opens the search for notifications. */
  toggleSearchNotificationDrawer?: () => void;
}

export function useHeader({
  onBackClick,
  onRegisterButtonClick,
  searchNotification,
  searchData,
  toggleSearchNotificationDrawer,
}: UseHeaderOptions) {
  const { API_SITE_ID } = useEnv();
  const { dispatch } = useReduxApi();
  const { GoBack, RedirectToView } = useNavigate();
  const openProductSearch = useOpenSearch();
  const { setClearSearchedList } = useRecentSearchGlobal();
  const loginStatus = useAppSelector(isSignedIn);
  const [leftContainerWidth, setLeftWidth] = useState(INITIAL_WIDTH_STATE);
  const [rightContainerWidth, setRightWidth] = useState(INITIAL_WIDTH_STATE);

  /** Keeps the first measured width and ignores later ones. */
  const keepFirst =
    (setWidth: (change: (width: number) => number) => void) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setWidth((width) => (width === INITIAL_WIDTH_STATE ? nativeEvent.layout.width : width));

  const openSearch = () => {
    if (searchNotification) {
      dispatch(clearSearchedNotificationsAction());
      toggleSearchNotificationDrawer?.();
    } else if (searchData) {
      setClearSearchedList();
      RedirectToView(views.searchStore);
    } else {
      openProductSearch();
    }
  };

  return {
    appLogo: getCountryPicture(
      loginStatus ? ImageLabel.AppIcon_White : ImageLabel.AppIcon,
      API_SITE_ID,
    ),
    loginStatus,
    INITIAL_WIDTH_STATE,
    leftContainerWidth,
    rightContainerWidth,
    handleLeftContainerLayout: keepFirst(setLeftWidth),
    handleRightContainerLayout: keepFirst(setRightWidth),
    handleBack: () => (onBackClick ?? GoBack)(),
    handleProfileClick: () => RedirectToView(views.account),
    handleRegisterClick: () => onRegisterButtonClick?.(),
    handleSearchClick: () => {
      afterInteractions(openSearch);
    },
  };
}
