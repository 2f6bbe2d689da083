import axios from 'axios';

/** The set-up of the tests has a `fetch` that reaches no server. */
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
