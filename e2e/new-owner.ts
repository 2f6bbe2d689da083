import type { Page } from '@playwright/test';
import type { RunningApp } from './app';
import { getButton } from './shopping';

// The steps that a registration has in most countries.

export const expectHeading = (page: Page, name: string) =>
  page.getByRole('heading', { name }).waitFor();
export const expectAlert = (page: Page, text: string) =>
  page.getByRole('alert').filter({ hasText: text }).waitFor();

/** The texts that lead to the registration: the start page's button and the first step's title. */
export interface StartTexts {
  button: string;
  title: string;
}

const englishTexts: StartTexts = { button: 'Register', title: 'Tell us which store is yours' };

export async function openRegistration(
  app: RunningApp,
  { button, title } = englishTexts,
): Promise<Page> {
  const page = await app.freshPage();
  await page.goto('/');
  await getButton(page, button).click();
  await expectHeading(page, title);
  return page;
}

export async function typeStore(page: Page, customerNumber: string, taxNumber: string) {
  await page.getByLabel('Tax number').fill(taxNumber);
  await page.getByLabel('Customer number').fill(customerNumber);
  await getButton(page, 'Next').click();
}

export async function typePhone(page: Page, phone = '0215557777'): Promise<void> {
  await page.getByLabel('Phone number').fill(phone);
  await getButton(page, 'Confirm').click();
}

export async function typeName(page: Page): Promise<void> {
  await page.getByLabel('First name').fill('Ana');
  await page.getByLabel('Last name').fill('Rangi');
}

export async function typePassword(page: Page): Promise<void> {
  for (const name of ['Password', 'Password again']) {
    await page.getByLabel(name, { exact: true }).fill('Harbour2027!');
  }
}

/** Checks all boxes of the step. */
export async function tickAll(page: Page): Promise<void> {
  for (const box of await page.getByRole('checkbox').all()) await box.check();
}
