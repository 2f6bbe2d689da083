import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from '#/platform/web-view';
import type { WebViewHandle } from '#/platform/web-view/types';
import type { PaymentSite as PaymentSiteType } from './types';
import { createWrapperPage } from './wrapper-page';

/**
 * The payment site sends messages to its parent window. On a phone, that is a page that the app
 * creates.
 */
export const PaymentSite: PaymentSiteType = ({ ref, url, title, onMessage }) => {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    send: (order) => view.current?.call('initiateWebView', order),
  }));
  return (
    <WebView
      ref={view}
      source={{ html: createWrapperPage(url) }}
      title={title}
      onMessage={onMessage}
      style={styles.page}
      testID="webView_payment_gateway"
    />
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
