import type { StatusBarProps } from 'react-native';
import { StatusBarStyle } from '#/components/theme/colors';
import { STATUS_BAR_CONTENT } from '#/constants';
import { views } from '#/hooks/navigation/routes';

/** Screens whose image extends below the status bar. */
const fullScreenRoutes: readonly string[] = [
  views.OnBoarding,
  views.racksAndCooler,
  views.racksAndCoolerDetail,
  views.activitySellMoreRacksCooler,
  views.heroSkuDetail,
  views.sellMoreAvailabilityDisplay,
  views.activityGameLaunch,
  views.activityGamesLeaderBoard,
  views.activityGamesLeaderBoardDetail,
];

export function getStatusBarProps(route: string, isPortrait: boolean): StatusBarProps {
  const colours = fullScreenRoutes.includes(route)
    ? { backgroundColor: 'transparent', barStyle: STATUS_BAR_CONTENT.LIGHT }
    : StatusBarStyle;
  return { ...colours, translucent: true, animated: true, hidden: !isPortrait };
}
