import type { Page } from 'playwright-core';
import { demoCode, demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';

export const field = (page: Page, name: string) => page.getByTestId(`${name}-input-field`);

/** The first tab, which shows that a user is signed in. A pop-up about points may lie over it. */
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

/** Types a code into the pop-up that asks for it, in any language. */
export async function typeCode(page: Page, code = demoCode): Promise<void> {
  await field(page, 'txt_default_number_input_field_code').fill(code);
  await page.getByTestId('pop_verify_default__btn_verify').click();
}

export async function choosePassword(page: Page, password = demoPassword): Promise<void> {
  await field(page, 'txt_new_password').fill(password);
  await field(page, 'txt_confirm_password').fill(password);
  await page.getByTestId('btn_save_password').click();
}

/** Presses the back arrow of the page in front: those below it have one too. */
export const goBack = (page: Page) =>
  page.getByTestId('btn_header_back').filter({ visible: true }).last().click();

/** The first sign-in of a day earns points. Its button names a new store's welcome discount once that is known. */
export const closePoints = (page: Page) =>
  page.getByRole('button', { name: /^(Continue|See your welcome gift)$/ }).click();

export const tane = '0212223334';

/** Owners of the demo. One with several stores chooses one of them after the sign-in. */
const owners: Record<'Tane' | 'Mia' | 'Wiremu' | 'Hana', { phone: string; store?: string }> = {
  Tane: { phone: tane },
  Mia: { phone: '0211234567', store: 'Harbour Street Dairy' },
  // The photos of its displays have been praised.
  Hana: { phone: '0213334444', store: 'Riverside Grill' },
  // This owner has two hundred stores.
  Wiremu: { phone: '0214445555', store: 'Kōwhai Dairy 1' },
};

/** Signs somebody in on a new page and waits for the home screen. */
export async function enter(app: RunningApp, name: keyof typeof owners = 'Tane'): Promise<Page> {
  const { phone, store } = owners[name];
  const page = await openLogin(app);
  await signIn(page, phone);
  if (store) {
    await page.getByRole('radio', { name: store }).click();
    await page.getByTestId('btn_confirm_store').click();
  }
  await closePoints(page);
  await page.getByText(`Hi, ${name}`).waitFor();
  return page;
}
