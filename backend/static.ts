import { readdirSync, readFileSync } from 'node:fs';
import { extname, join, relative } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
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
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const compressible = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf']);

const encoders = {
  br: (content: Buffer) =>
    promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: promisify<Buffer, Buffer>(gzip),
};

type Encoding = keyof typeof encoders;

const endings: Record<Encoding, string> = { br: '.br', gzip: '.gz' };

interface StaticFile {
  path: string;
  content: Buffer;
  encoded: Partial<Record<Encoding, Promise<Buffer>>>;
}

const createFile = (path: string, content: Buffer): StaticFile => ({ path, content, encoded: {} });

function readFiles(folder: string): Map<string, StaticFile> {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true });
  const contents = new Map(
    entries
      .filter((entry) => entry.isFile())
      .map(({ parentPath, name }) => {
        const file = join(parentPath, name);
        return [`/${relative(folder, file).replaceAll('\\', '/')}`, readFileSync(file)];
      }),
  );
  const files = new Map<string, StaticFile>();
  for (const [path, content] of contents) {
    const file = createFile(path, content);
    // The build has compressed what it could.
    for (const [encoding, ending] of Object.entries(endings)) {
      const prepared = contents.get(path + ending);
      if (prepared) file.encoded[encoding as Encoding] = Promise.resolve(prepared);
    }
    files.set(path, file);
  }
  return files;
}

function chooseEncoding({ path }: StaticFile, accepted: string): Encoding | undefined {
  if (!compressible.has(extname(path))) return undefined;
  return (['br', 'gzip'] as const).find((encoding) => accepted.includes(encoding));
}

/** Compresses a file on the first request and caches the result. */
async function encode(file: StaticFile, encoding: Encoding | undefined): Promise<Buffer> {
  if (!encoding) return file.content;
  file.encoded[encoding] ??= encoders[encoding](file.content);
  return file.encoded[encoding];
}

function insertSettings(page: Buffer, settings: object): Buffer {
  const json = JSON.stringify(settings).replaceAll('<', '\\u003c');
  const element = `<script type="application/json" id="build-config">${json}</script>`;
  return Buffer.from(page.toString().replace('</head>', () => `${element}</head>`));
}

/** Serves the browser app: its files, and its page for all other addresses that a browser opens. */
export function serveStatic(app: Hono, folder: string, settings: object): void {
  const files = readFiles(folder);
  const content = readFileSync(join(folder, 'index.html'));
  const page = createFile('/index.html', insertSettings(content, settings));
  files.set('/', page).set(page.path, page);

  app.get('*', async (c) => {
    const path = decodeURIComponent(c.req.path);
    // Only page navigations get the app's page. A script that requests the address expects data.
    const isOpened = c.req.header('accept')?.includes('text/html') && !extname(path);
    const file = files.get(path) ?? (isOpened ? page : undefined);
    if (!file) return c.notFound();
    const encoding = chooseEncoding(file, c.req.header('accept-encoding') ?? '');
    const isHashed = /[.-][0-9a-f]{32}\./.test(path);
    return c.body(new Uint8Array(await encode(file, encoding)), 200, {
      'content-type': types[extname(file.path)] ?? 'application/octet-stream',
      'cache-control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      ...(encoding && { 'content-encoding': encoding }),
    });
  });
}
