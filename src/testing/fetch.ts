import axios from 'axios';

/** Sends real requests, which the `fetch` of the test setup doesn't. */
export async function fetchFromServer(address: RequestInfo | URL, init: RequestInit = {}) {
  const { status, headers, data } = await axios.request<string>({
    url: String(address),
    method: init.method,
    headers: init.headers as Record<string, string>,
    data: init.body,
    maxRedirects: init.redirect === 'manual' ? 0 : undefined,
    responseType: 'text',
    transformResponse: (text) => text,
    validateStatus: () => true,
  });
  return {
    ok: status < 300,
    status,
    headers: new Map(Object.entries(headers)) as unknown as Headers,
    json: async () => JSON.parse(data),
  } as Response;
}
