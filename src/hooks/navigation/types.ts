import type { OpenScreen } from './screen-params';

/** How hooks and services move the user to another screen. */
export interface NavigationService {
  /** Opens a screen or a tab. */
  RedirectToView: OpenScreen;
  GoBack(): void;
  /** Makes a screen the only one: no way leads back. */
  ResetToInitial: OpenScreen;
  /** The name of the screen that is shown. */
  getCurrentRoute(): string | undefined;
}

/** The app shell fills it once it can navigate; before that there is no screen to leave. */
export const navigationService: { current?: NavigationService } = {};

/** The screens between the start and the tabs. The table of all screens contains these names. */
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
