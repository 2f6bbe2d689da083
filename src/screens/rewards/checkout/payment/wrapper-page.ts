import { getOrigin } from '#/platform/web-view/origin';
import { escapeHtml } from '#/utils/texts';

/** A text as a script of a page may hold it: nothing in it ends the script. */
const toScript = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c');

/** Holds the payment site in a frame, and hands on what the site and the app say to each other. */
export function createWrapperPage(url: string): string {
  const origin = getOrigin(url);
  // A script or a file is an address too, but nothing to pay at.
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
