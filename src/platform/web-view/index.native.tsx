import { useImperativeHandle, useRef } from 'react';
import NativeWebView from 'react-native-webview';
import { getOrigin } from './origin';
import type { WebView as WebViewType } from './types';

export const WebView: WebViewType = ({
  ref,
  source,
  title,
  onMessage,
  onLoadEnd,
  onNavigate,
  script,
  style,
  testID,
}) => {
  const view = useRef<NativeWebView>(null);
  const address = useRef<string>(undefined);
  const hasFailed = useRef(false);
  const origin = 'uri' in source ? getOrigin(source.uri) : undefined;
  const isOwn = (shown: string | undefined) => getOrigin(shown) === origin;

  useImperativeHandle(ref, () => {
    const run = (call: string) => {
      if (isOwn(address.current)) view.current?.injectJavaScript(`${call};true;`);
    };
    return {
      call: (name, input) => run(`${name}(${JSON.stringify(input) ?? ''})`),
      post: (message) => run(`window.postMessage(${JSON.stringify(message)}, '*')`),
    };
  });

  return (
    <NativeWebView
      ref={view}
      source={source}
      accessibilityLabel={title}
      injectedJavaScript={script}
      onMessage={({ nativeEvent }) => {
        if (isOwn(nativeEvent.url)) onMessage?.(nativeEvent.data);
      }}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isTopFrame === false || (onNavigate?.(url) ?? true)
      }
      onLoadStart={() => {
        hasFailed.current = false;
      }}
      onError={() => {
        hasFailed.current = true;
      }}
      onHttpError={() => {
        hasFailed.current = true;
      }}
      onLoadEnd={({ nativeEvent }) => {
        address.current = nativeEvent.url;
        onLoadEnd?.(!hasFailed.current && isOwn(nativeEvent.url));
      }}
      setBuiltInZoomControls={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      bounces={false}
      style={style}
      testID={testID}
    />
  );
};
