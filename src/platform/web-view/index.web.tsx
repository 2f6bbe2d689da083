import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { getOrigin } from './origin';
import type { WebView as WebViewType } from './types';

/**
 * Returns pages of the app the same interface as on a phone: calls of functions by name, and
 * `postMessage`.
 */
const bridge = `<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data && typeof window[data.eventName] === 'function') {
      window[data.eventName](data.eventData);
    }
  });
</script>`;

/**
 * The `sandbox` of an embedded page: everything is allowed, except replacing the app's own page.
 */
const permissions = [
  'allow-downloads',
  'allow-forms',
  'allow-modals',
  'allow-orientation-lock',
  'allow-pointer-lock',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-presentation',
  'allow-same-origin',
  'allow-scripts',
  'allow-storage-access-by-user-activation',
].join(' ');

/** Returns the address of the page in the iframe, if the browser reveals it. */
function readAddress(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}

export const WebView: WebViewType = ({
  ref,
  source,
  title,
  allowRedirect = false,
  onMessage,
  onLoadEnd,
  onNavigate,
  style,
  testID,
}) => {
  const frame = useRef<HTMLIFrameElement>(null);
  /**
   * Origin of the first page that has sent a message: browsers don't reveal redirects to other
   * services.
   */
  const landing = useRef<string>(undefined);
  // HTML without an address runs in a sandbox, whose origin is "null".
  const isHtml = 'html' in source;
  const origin = isHtml ? 'null' : getOrigin(source.uri);

  const handleMessage = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow) return;
    if (allowRedirect) landing.current = landing.current ?? event.origin;
    if (event.origin !== origin && event.origin !== landing.current) return;
    const { data } = event;
    onMessage?.(typeof data === 'string' ? data : JSON.stringify(data));
  });
  useEffect(() => {
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, []);

  useImperativeHandle(ref, () => {
    const post = (message: unknown) =>
      frame.current?.contentWindow?.postMessage(message, isHtml ? '*' : (origin ?? '/'));
    return { call: (eventName, eventData) => post({ eventName, eventData }), post };
  });

  return (
    <View style={style}>
      <iframe
        ref={frame}
        // An iframe needs an accessible name, even if that of its page isn't known.
        title={title || document.title}
        {...(isHtml
          ? { srcDoc: bridge + source.html, sandbox: 'allow-scripts allow-forms' }
          : // `origin` is undefined for addresses that aren't web pages, such as scripts.
            { src: origin && source.uri, sandbox: permissions })}
        allow="autoplay; fullscreen"
        onLoad={({ currentTarget }) => {
          const address = readAddress(currentTarget);
          if (address) onNavigate?.(address);
          onLoadEnd?.(true);
        }}
        style={{ width: '100%', height: '100%', border: 0 }}
        data-testid={testID}
      />
    </View>
  );
};
