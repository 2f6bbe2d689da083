import type { Transport } from './types';

/** For a form the browser writes the content type itself, together with the parts' boundary. */
const withoutType = (headers: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(headers).filter(([name]) => name.toLowerCase() !== 'content-type'),
  );

export const transport: Transport = async ({ method, url, headers, data, signal }) => {
  const response = await fetch(url, {
    method: method.toUpperCase(),
    headers: {
      accept: 'application/json, text/plain, */*',
      ...(data instanceof FormData ? withoutType(headers) : headers),
    },
    body: data === undefined || data instanceof FormData ? data : JSON.stringify(data),
    // The stores' catalogues have the same address. With its cache, Chromium would let the request
    // for one store wait until that for another has its response.
    cache: 'no-store',
    signal,
  });
  return { status: response.status, text: await response.text() };
};
