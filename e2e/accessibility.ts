import assert from 'node:assert/strict';
import { type AxeResults, source } from 'axe-core';
import type { Page } from 'playwright-core';

const runOnly = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** Selector of a pop-up below another one, which can't be reached. */
const covered = '[aria-modal]:not([role])';

/** What of the shown screen somebody can't see, hear or reach, by WCAG 2.2 AA. */
export async function findBarriers(page: Page): Promise<string[]> {
  // To hand the script over takes longer than a check, so each page gets it once.
  if (!(await page.evaluate("'axe' in globalThis"))) await page.evaluate(source);
  // What is in order isn't described, which takes longer than finding out.
  const options = { runOnly, resultTypes: ['violations'] };
  const inputs = [{ exclude: [covered] }, options].map((one) => JSON.stringify(one));
  const { violations } = await page.evaluate<Pick<AxeResults, 'violations'>>(
    `axe.run(${inputs}).then(({ violations }) => ({ violations }))`,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html, failureSummary }) => `${id}: ${html.slice(0, 300)}\n${failureSummary}`),
  );
}

/** What is still fading in can't be read yet; a real barrier is there a moment later, too. */
export async function checkAccessibility(page: Page): Promise<void> {
  if ((await findBarriers(page)).length === 0) return;
  await page.waitForTimeout(1_000);
  assert.deepEqual(await findBarriers(page), []);
}
