import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { getOrigin } from './origin';
import type { WebView as WebViewType } from './types';

/** Gives a page of the app's own what it finds on a phone: calls by name, and a way to send texts. */
const bridge = `<script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, '*') };
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data && typeof window[data.eventName] === 'function') {
      window[data.eventName](data.eventData);
    }
  });
</script>`;

/** The address of the page in the frame, where a browser tells it. */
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
  mayLeadOn = false,
  onMessage,
  onLoadEnd,
  onNavigate,
  style,
  testID,
}) => {
  const frame = useRef<HTMLIFrameElement>(null);
  /**
   * Origin of the first page that has spoken: browsers tell nobody where another service's address
   * leads.
   */
  const landing = useRef<string>(undefined);
  // A page without an address runs apart from the app, and has no origin that could be named.
  const isWritten = 'html' in source;
  const origin = isWritten ? 'null' : getOrigin(source.uri);

  const hear = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow) return;
    if (mayLeadOn) landing.current = landing.current ?? event.origin;
    if (event.origin !== origin && event.origin !== landing.current) return;
    const { data } = event;
    onMessage?.(typeof data === 'string' ? data : JSON.stringify(data));
  });
  useEffect(() => {
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  useImperativeHandle(ref, () => {
    const post = (message: unknown) =>
      frame.current?.contentWindow?.postMessage(message, isWritten ? '*' : (origin ?? '/'));
    return { call: (eventName, eventData) => post({ eventName, eventData }), post };
  });

  return (
    <View style={style}>
      <iframe
        ref={frame}
        // A frame must have a name, also while nobody knows that of its page.
        title={title || document.title}
        {...(isWritten
          ? { srcDoc: bridge + source.html, sandbox: 'allow-scripts allow-forms' }
          : // Scripts and the app itself are addresses too, but no pages to show here.
            { src: origin && source.uri })}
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
