import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from '#/platform/web-view';
import type { WebViewHandle } from '#/platform/web-view/types';
import type { PaymentSite as PaymentSiteType } from './types';

/**
 * The payment site sends messages to its parent window. In a browser, that is the app's own window.
 */
export const PaymentSite: PaymentSiteType = ({ ref, url, title, onMessage }) => {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({ send: (order) => view.current?.post(order) }));
  return (
    <WebView
      ref={view}
      source={{ uri: url }}
      title={title}
      onMessage={onMessage}
      onLoadEnd={() => onMessage(JSON.stringify({ eventName: 'onLoadIFrame' }))}
      style={styles.page}
      testID="webView_payment_gateway"
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
