import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { OpenScreen } from './screen-params';

/** Lets hooks and services open screens. */
export interface NavigationService {
  /** Opens a screen or a tab. */
  RedirectToView: OpenScreen;
  GoBack(): void;
  /** Replaces all open screens, so that the user can't go back. */
  ResetToInitial: OpenScreen;
  /** Returns the name of the visible screen. */
  getCurrentRoute(): string | undefined;
}

/** Set by the app shell when navigation is ready; before that there is no screen to leave. */
export const navigationService: { current?: NavigationService } = {};

/** Route names of the screens between the start and the tabs. `views` contains these names too. */
export const sessionViews = {
  splash: 'Splash',
  welcome: 'Welcome',
  login: 'Login',
  registration: 'Registration',
  storeSelection: 'StoreSelection',
  loginTermsAndCondition: 'LoginTermsAndCondition',
  OnBoarding: 'OnBoarding',
  welcomePoints: 'WelcomePoints',
  MainTab: 'MainTab',
} as const;

export interface ScreenProps {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}
