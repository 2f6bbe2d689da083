import { readFileSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import type { Hono } from 'hono';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const compressible = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf', '.wasm']);

type Encoding = 'br' | 'gzip' | undefined;
const compressed = new Map<string, Buffer>();

/** Each file is compressed once, when it is first asked for. */
function encode(name: string, content: Buffer, encoding: Encoding): Buffer {
  if (!encoding) return content;
  const key = `${encoding}:${name}`;
  const known = compressed.get(key);
  if (known) return known;
  const result =
    encoding === 'br'
      ? brotliCompressSync(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } })
      : gzipSync(content);
  compressed.set(key, result);
  return result;
}

function readFile(folder: string, path: string): Buffer | undefined {
  const file = join(folder, normalize(join('/', path)));
  return statSync(file, { throwIfNoEntry: false })?.isFile() ? readFileSync(file) : undefined;
}

function insertSettings(page: Buffer, settings: Record<string, string>): Buffer {
  const json = JSON.stringify(settings).replaceAll('<', '\\u003c');
  const element = `<script type="application/json" id="build-config">${json}</script>`;
  return Buffer.from(page.toString().replace('</head>', `${element}</head>`));
}

/** The browser app: its files, and its page for every other address. */
export function serveStatic(app: Hono, folder: string, settings: Record<string, string>): void {
  const page = insertSettings(readFileSync(join(folder, 'index.html')), settings);

  app.get('*', (c) => {
    const path = decodeURIComponent(c.req.path);
    const file = path === '/' || path === '/index.html' ? undefined : readFile(folder, path);
    const extension = file ? extname(path) : '.html';
    // A missing picture or script is missing; only an address of the app is answered with the page.
    if (!file && extname(path) && path !== '/index.html') return c.notFound();

    const accepted = c.req.header('accept-encoding') ?? '';
    const best = accepted.includes('br') ? 'br' : accepted.includes('gzip') ? 'gzip' : undefined;
    const encoding = compressible.has(extension) ? best : undefined;
    const name = file ? folder + path : folder + JSON.stringify(settings);
    const isHashed = /[.-][0-9a-f]{32}\./.test(path);
    return new Response(new Uint8Array(encode(name, file ?? page, encoding)), {
      headers: {
        'content-type': types[extension] ?? 'application/octet-stream',
        'cache-control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
        // The browser's database is a WebAssembly module that needs a page of its own.
        'cross-origin-opener-policy': 'same-origin',
        'cross-origin-embedder-policy': 'credentialless',
        vary: 'accept-encoding',
        ...(encoding && { 'content-encoding': encoding }),
      },
    });
  });
}
