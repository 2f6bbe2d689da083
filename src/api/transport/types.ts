export interface TransportRequest {
  method: 'get' | 'post' | 'put' | 'delete';
  /** Base address. The path is joined to it by one "/"; without a path it is the whole address. */
  baseURL: string;
  path: string;
  headers: Record<string, string>;
  /** Query parameters. */
  params?: object;
  /** Sent as JSON, or as a form. */
  data?: unknown;
  signal: AbortSignal;
}

/** Sends a request. Resolves with any response, whatever its status; rejects without one. */
export type Transport = (
  request: TransportRequest,
) => Promise<{ url: string; status: number; text: string }>;
