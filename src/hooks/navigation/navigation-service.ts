import type { OpenScreen } from './screen-params';

/** Opens screens for hooks and services that may outlive the screen that called them. */
interface NavigationService {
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
