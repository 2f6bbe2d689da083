import { type ComponentType, createContext } from 'react';

/**
 * Components of the app that the design system renders inside its own ones. They are built with the
 * design system themselves, so the app passes them in at its root. A missing component renders
 * nothing.
 */
export interface InjectedComponents {
  /** The help contact card of an alert. */
  HelplineCard?: ComponentType<{
    /** White with a border instead of light blue; new design only. */
    designWithBorderAndWhiteBG?: boolean;
    /** Shows the e-mail address of the help; new design only. */
    showHelplineEmail?: boolean;
    /** Shows the text for a store without deliveries. */
    helplineRouteTypeErrorText?: boolean;
    containerStyle?: object;
    onCloseModal?: () => void;
  }>;
  /** Renders toasts inside a sheet, which covers the app's own toast host. */
  SheetToasts?: ComponentType;
  /** Loads the code of a route's screen before the route opens. */
  preloadScreen?: (routeName: string) => Promise<unknown>;
}

export const InjectedComponentsContext = createContext<InjectedComponents>({});
