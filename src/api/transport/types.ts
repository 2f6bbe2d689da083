export interface TransportRequest {
  method: 'get' | 'post' | 'put' | 'delete';
  url: string;
  headers: Record<string, string>;
  /** Sent as JSON, or as a form. */
  data?: unknown;
  signal?: AbortSignal;
}

export interface TransportResponse {
  status: number;
  text: string;
}

/** Sends a request. Resolves with any response, whatever its status; rejects without one. */
export type Transport = (request: TransportRequest) => Promise<TransportResponse>;
