import type { CDPSession, Page } from '@playwright/test';
import { startApp } from '../e2e/app';
import { openScreen } from '../e2e/inside';
import { enter } from '../e2e/people';
import { crisps, getButton, openBasket, order, total } from '../e2e/shopping';
import { views } from '../src/hooks/navigation/routes';
import { median, report } from './measure';

const rounds = 10;
/** Number of rounds at either end that are compared. The first round of all also loads the screens. */
const compared = 4;

/** The steps that a store's owner repeats. Each ends when its screen is visible. */
const flow: Record<string, (page: Page) => Promise<unknown>> = {
  'Finding and adding a product': (page) => order(page, crisps, 5),
  'The basket': async (page) => {
    await openBasket(page);
    await total(page).waitFor();
  },
  'The checkout': async (page) => {
    await getButton(page, 'Checkout').click();
    await getButton(page, 'Place order').waitFor();
  },
  'The order': async (page) => {
    await getButton(page, 'Place order').click();
    await page.getByRole('heading', { name: 'All done!' }).waitFor();
  },
  'Back to Home': async (page) => {
    await getButton(page, 'Go to home').click();
    await page.getByText('Hi, Mia').waitFor();
  },
  'The history': async (page) => {
    await openScreen(page, views.orderHistory);
    await page.getByTestId('txt_date').first().waitFor();
  },
  'Home again': async (page) => {
    await openScreen(page, views.home);
    await page.getByText('Hi, Mia').waitFor();
  },
};

interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

/** Types of memory that belong to the browser, not to the app: compiled code, styles, images. */
const browserTypes = ['code', 'native'];

/** Returns the number of bytes that the app uses. */
function sumAppMemory({ nodes, snapshot: { meta } }: Snapshot): number {
  const width = meta.node_fields.length;
  const size = meta.node_fields.indexOf('self_size');
  const type = meta.node_fields.indexOf('type');
  const browserTypeIds = new Set(browserTypes.map((name) => meta.node_types[0].indexOf(name)));
  let bytes = 0;
  for (let node = 0; node < nodes.length; node += width) {
    if (!browserTypeIds.has(nodes[node + type] ?? 0)) bytes += nodes[node + size] ?? 0;
  }
  return bytes;
}

async function takeSnapshot(session: CDPSession): Promise<number> {
  // Collects more garbage than a snapshot does by itself.
  await session.send('HeapProfiler.collectGarbage');
  const chunks: string[] = [];
  const keep = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  session.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  session.off('HeapProfiler.addHeapSnapshotChunk', keep);
  return sumAppMemory(JSON.parse(chunks.join('')));
}

/**
 * Returns the memory once it no longer decreases, which is after the catalogue was saved in the
 * offline database.
 */
async function readMemory(page: Page, session: CDPSession): Promise<number> {
  let usedMemory = Number.POSITIVE_INFINITY;
  for (;;) {
    await page.waitForTimeout(10_000);
    const bytes = await takeSnapshot(session);
    if (bytes > usedMemory * 0.99) return bytes;
    usedMemory = bytes;
  }
}

async function run(): Promise<void> {
  const app = await startApp();
  const page = await enter(app, 'Mia');
  const session = await page.context().newCDPSession(page);
  const times: Record<string, number[]> = {};
  let memoryAfterFirst = 0;
  for (let round = 0; round < rounds; round += 1) {
    for (const [name, runStep] of Object.entries(flow)) {
      const start = performance.now();
      await runStep(page);
      times[name] = [...(times[name] ?? []), performance.now() - start];
    }
    memoryAfterFirst ||= await readMemory(page, session);
  }
  const growth = (await readMemory(page, session)) / memoryAfterFirst;
  report(
    `Memory after ${rounds} orders, to that after the first`,
    `${growth.toFixed(2)} x`,
    'at most 1.1 x',
  );
  for (const [name, all] of Object.entries(times)) {
    const early = median(all.slice(1, 1 + compared));
    const late = median(all.slice(-compared));
    report(`${name}, late to early`, `${(late / early).toFixed(2)} x`, 'about 1 x');
  }
  await app.close();
}

run();
