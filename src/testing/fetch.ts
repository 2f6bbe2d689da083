import axios from 'axios';

/** The set-up of the tests has a `fetch` that reaches no server. */
export async function fetchFromServer(address: RequestInfo | URL, init: RequestInit = {}) {
  const { status, data } = await axios.request<string>({
    url: String(address),
    method: init.method,
    headers: init.headers as Record<string, string>,
    data: init.body,
    responseType: 'text',
    transformResponse: (text) => text,
    validateStatus: () => true,
  });
  return { ok: status < 300, status, json: async () => JSON.parse(data) } as Response;
}
