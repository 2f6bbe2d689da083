import assert from 'node:assert/strict';
import type { Page } from '@playwright/test';
import { type AxeResults, source } from 'axe-core';

const runOnly = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];

/** Selector of a pop-up that is covered by another one, so that nobody can reach it. */
const covered = '[aria-modal]:not([role])';

/** Returns the violations of WCAG 2.2 AA on the visible screen. */
export async function findViolations(page: Page): Promise<string[]> {
  // Injecting the script takes longer than a check, so each page gets it only once.
  if (!(await page.evaluate("'axe' in globalThis"))) await page.evaluate(source);
  // Only violations are reported, because describing passed rules takes longer than checking them.
  const runOptions = { runOnly, resultTypes: ['violations'] };
  const inputs = [{ exclude: [covered] }, runOptions].map((input) => JSON.stringify(input));
  const { violations } = await page.evaluate<Pick<AxeResults, 'violations'>>(
    `axe.run(${inputs}).then(({ violations }) => ({ violations }))`,
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html, failureSummary }) => `${id}: ${html.slice(0, 300)}\n${failureSummary}`),
  );
}

/**
 * Checks again after a moment, because elements that are still fading in fail the contrast check.
 */
export async function checkAccessibility(page: Page): Promise<void> {
  if ((await findViolations(page)).length === 0) return;
  await page.waitForTimeout(1_000);
  assert.deepEqual(await findViolations(page), []);
}
