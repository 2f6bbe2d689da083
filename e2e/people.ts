import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';

export const field = (page: Page, name: string) => page.getByTestId(`${name}-input-field`);

/** The tabs belong to who is signed in. The pop-up about the first points may lie over them. */
export const homeTab = (page: Page) => page.getByRole('tab', { includeHidden: true }).first();

export async function openLogin(app: RunningApp): Promise<Page> {
  const page = await app.freshPage();
  await page.goto('/');
  await page.getByTestId('btn_login_text').click();
  return page;
}

export async function signIn(page: Page, phone: string, password = demoPassword): Promise<void> {
  await field(page, 'txt_input_field_phone').fill(phone);
  await field(page, 'txt_login_field_password').fill(password);
  await page.getByTestId('btn_login').click();
}

/** The first sign-in of a day earns points. */
export const closePoints = (page: Page) => page.getByRole('button', { name: 'Continue' }).click();

/** The phone number of the owner of one store. */
export const tane = '0212223334';

/** Signs Tane in and waits for the home screen. */
export async function enter(app: RunningApp): Promise<Page> {
  const page = await openLogin(app);
  await signIn(page, tane);
  await closePoints(page);
  await page.getByText('Hi, Tane').waitFor();
  return page;
}
