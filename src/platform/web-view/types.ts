import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Another service's page by its address, or a page that the app has written itself. */
export type WebPage = { uri: string } | { html: string };

export interface WebViewHandle {
  /**
   * Calls a function of the page. Browsers let nobody do that in another service's page, so there the
   * page gets a message `{ eventName, eventData }` with the function's name and its input.
   */
  call(name: string, input?: unknown): void;
  /** Sends a message to the page's window. */
  post(message: unknown): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: WebPage;
  /** What a screen reader calls the page. */
  title?: string;
  /**
   * Lets the address lead on to another service's: the page is what stands there when the first
   * load has ended. Not for pages that get anything confidential.
   */
  mayLeadOn?: boolean;
  /**
   * The page has sent a text. Only the page itself is heard: whatever may have been loaded in its
   * place, such as a network's sign-in page, neither sends nor gets anything.
   */
  onMessage?: (text: string) => void;
  /**
   * Loading is over. `isLoadedOrLoading` is false after a failure, an error status, or when another
   * service's page came instead; a browser can't tell these.
   */
  onLoadEnd?: (isLoaded: boolean) => void;
  /**
   * Asked before the page goes to another address; false keeps it where it is. A browser tells it
   * afterwards, and of addresses of the app's own server only.
   */
  onNavigate?: (address: string) => boolean;
  /** Stands in place of a page that can't be had. A browser says so itself. */
  renderFailure?: (retry: () => void) => ReactNode;
  /** Runs in the page when it has loaded. Browsers allow that to nobody. */
  script?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export type WebView = (props: WebViewProps) => ReactNode;
