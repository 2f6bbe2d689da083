import { getOrigin } from '#/platform/web-view/origin';
import { escapeHtml } from '#/utils/texts';

/** Escapes a text for the script of a page, so that the text can't end the script. */
const toScript = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

/**
 * Returns a page with the payment site in an iframe. It forwards the messages between the site and
 * the app.
 */
export function createWrapperPage(url: string): string {
  const origin = getOrigin(url);
  // The address of a script or a file has no origin, and isn't a payment site.
  if (!origin) return '';
  return `<!doctype html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  body { margin: 0 }
  iframe { display: block; width: 100vw; height: 100vh; border: 0; outline: 0 }
</style>
<script>
  const siteOrigin = ${toScript(origin)};
  const getFrame = () => document.getElementById('myiFrame').contentWindow;
  const postMessage = (postData) => window.ReactNativeWebView.postMessage(JSON.stringify(postData));
  const onLoadIFrame = () => postMessage({ eventName: 'onLoadIFrame' });
  const initiateWebView = (data) => getFrame().postMessage(data, siteOrigin);
  addEventListener('message', (event) => {
    if (event.source === getFrame() && event.origin === siteOrigin) postMessage(event.data);
  });
</script>
</head>
<body><iframe id="myiFrame" src="${escapeHtml(url)}" onload="onLoadIFrame()"></iframe></body>
</html>`;
}
