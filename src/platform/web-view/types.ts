import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A page of another service by its address, or HTML of the app itself. */
export type WebPage = { uri: string } | { html: string };

export interface WebViewHandle {
  /**
   * Calls a function of the page. Browsers don't allow that in pages of other services, which get
   * the message `{ eventName, eventData }` with the function's name and its argument instead.
   */
  call(name: string, input?: unknown): void;
  /** Sends a message to the page's window. */
  post(message: unknown): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: WebPage;
  /** Accessible name of the page. */
  title?: string;
  /**
   * True to allow a redirect to another service: the page at the end of the first load then counts
   * as the requested one. Not for pages that receive confidential data.
   */
  allowRedirect?: boolean;
  /**
   * Called when the page has sent a text. Messages from any other page that was loaded instead,
   * such as the login page of a network, are ignored, and such a page receives none.
   */
  onMessage?: (text: string) => void;
  /**
   * Called at the end of the load. `isLoaded` is false after a failure, an error status, or when a
   * page of another service was loaded instead; a browser can't detect these.
   */
  onLoadEnd?: (isLoaded: boolean) => void;
  /**
   * Called before the page navigates to another address; return false to prevent it. In a browser
   * it is called afterwards, and only for addresses of the app's own server.
   */
  onNavigate?: (address: string) => boolean;
  /** Rendered instead of a page that can't be loaded. Browsers show their own error page. */
  renderFailure?: (retry: () => void) => ReactNode;
  /** Script that runs in the loaded page. Browsers don't allow that. */
  script?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export type WebView = (props: WebViewProps) => ReactNode;
