import axios from 'axios';
import type { Transport } from './types';

// Not the `fetch` that phones have from Expo: it refuses a form with the record of a file.
const http = axios.create({
  responseType: 'text',
  // Not undefined: without a body the library removes the `Content-Type` header.
  transformRequest: (data) =>
    data === undefined ? null : data instanceof FormData ? data : JSON.stringify(data),
  transformResponse: (text) => text,
  validateStatus: () => true,
});

export const transport: Transport = async ({ path, ...request }) => {
  const options = { ...request, url: path };
  const { status, data } = await http.request<string>(options);
  return { url: http.getUri(options), status, text: data };
};
