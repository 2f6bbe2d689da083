import './without-device';
import { setImmediate as nextTurn } from 'node:timers/promises';
import type { BffCatalogue } from '../src/api/endpoints/catalogue';
import { parseRecords } from '../src/api/odd-records';
import { permissions } from '../src/constants';
import { applyCatalogueAction } from '../src/state/product/bff-catalogue';
import { extractProductBffResponse } from '../src/state/product/bff-response';
import { createCatalogue } from '../src/state/product/testing/catalogue';
import { createCatalogueStore } from '../src/state/product/testing/store';
import {
  fetchSearchedProductsAction,
  prepareProductSearchAction,
} from '../src/state/search/products';
import { median, medianTime, report } from './measure';

const products = 5000;
const body = JSON.stringify(createCatalogue(products));

/** Returns the longest time for which the work has blocked the event loop. */
async function measureLongestBlock(work: () => Promise<unknown>): Promise<number> {
  let longest = 0;
  let isFinished = false;
  const watch = async () => {
    let last = performance.now();
    while (!isFinished) {
      await nextTurn();
      longest = Math.max(longest, performance.now() - last);
      last = performance.now();
    }
  };
  const watcher = watch();
  await nextTurn();
  await work();
  isFinished = true;
  await watcher;
  return longest;
}

async function load() {
  const { getState, dispatch, run } = createCatalogueStore();
  let total = 0;
  const longest = await measureLongestBlock(async () => {
    const start = performance.now();
    const response = { data: (await parseRecords(body)) as BffCatalogue };
    const result = extractProductBffResponse({ response, siteId: '10', storeId: 'A' });
    await run(applyCatalogueAction, { result, permission: permissions.CEDO, isVersion2: true });
    total = performance.now() - start;
  });
  dispatch(prepareProductSearchAction({ langCode: 'en' }));
  const start = performance.now();
  dispatch(fetchSearchedProductsAction({ searchPhrase: 'c', langCode: 'en' }));
  const firstLetter = performance.now() - start;
  return { dispatch, getState, longest, total, firstLetter };
}

async function measure() {
  const runs = [];
  for (let count = 0; count < 13; count += 1) runs.push(await load());
  const warm = runs.slice(2);
  const total = median(warm.map((one) => one.total));
  const longest = median(warm.map((one) => one.longest));
  report(`A catalogue of ${products} products`, `${total.toFixed(0)} ms`, 'at most 300 ms');
  report('The longest time without a pause', `${longest.toFixed(0)} ms`, 'at most 40 ms');

  const firstLetter = median(warm.map((one) => one.firstLetter));
  report('The first letter of a search', `${firstLetter.toFixed(2)} ms`, 'at most 4 ms');
  const { dispatch, getState } = runs.at(-1)!;
  const search = () =>
    dispatch(fetchSearchedProductsAction({ searchPhrase: 'cafe latte 49', langCode: 'en' }));
  const time = medianTime(search);
  const { length } = getState().search.searchedProductList ?? [];
  report(`A search that finds ${length} of them`, `${time.toFixed(2)} ms`, 'at most 4 ms');
}

void measure();
