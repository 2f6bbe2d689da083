import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

export interface Received {
  /** Method and address, such as "GET /main/survey". */
  call: string;
  headers: IncomingHttpHeaders;
  body: string;
}

export interface Reply {
  status?: number;
  /** A string is sent unchanged, anything else as JSON. */
  body?: unknown;
  /** Sends no response: keeps the caller waiting, or closes the connection. */
  silence?: 'wait' | 'hang up';
}

/** Starts a local server that records its requests and responds with the current `reply`. */
export async function startServer() {
  const received: Received[] = [];
  const state = { url: '', received, reply: {} as Reply | ((call: string) => Reply) };
  const server = createServer(async (request, response) => {
    const call = `${request.method} ${request.url}`;
    received.push({ call, headers: request.headers, body: await text(request) });
    const { reply } = state;
    const { status = 200, body = {}, silence } = typeof reply === 'function' ? reply(call) : reply;
    if (silence === 'hang up') response.destroy();
    if (silence) return;
    response.writeHead(status);
    response.end(typeof body === 'string' ? body : JSON.stringify(body));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  state.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const close = () => {
    server.close();
    server.closeAllConnections();
  };
  return Object.assign(state, { close });
}

export type TestServer = Awaited<ReturnType<typeof startServer>>;
