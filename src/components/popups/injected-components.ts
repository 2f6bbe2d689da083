import { type ComponentType, createContext } from 'react';

/**
 * Pieces of the app that the kit renders in its frames. They are built with the kit themselves, so
 * the app hands them in at its root; without one its place stays empty.
 */
export interface InjectedComponents {
  /** The help contact card of an alert. */
  HelplineCard?: ComponentType<{
    /** White with a frame, in place of light blue; new design only. */
    designWithBorderAndWhiteBG?: boolean;
    /** Shows the e-mail address of the help; new design only. */
    showHelplineEmail?: boolean;
    /** Shows the text for a store without deliveries. */
    helplineRouteTypeErrorText?: boolean;
    containerStyle?: object;
    onCloseModal?: () => void;
  }>;
  /** Shows the toasts that are raised while a sheet covers the app's own. */
  SheetToasts?: ComponentType;
  /** Fetches the code of a route's screen, so that it is there when the route opens. */
  prepareScreen?: (routeName: string) => Promise<unknown>;
}

export const InjectedComponentsContext = createContext<InjectedComponents>({});
