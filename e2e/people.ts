import { expect, type Page } from '@playwright/test';
import { demoCode, demoPassword } from '../backend/accounts';
import type { RunningApp } from './app';

export const field = (page: Page, name: string) => page.getByTestId(`${name}-input-field`);

/** The first tab, which is rendered if a user is signed in. A pop-up about points may cover it. */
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

/** Types a code into the code pop-up, in any language. The one for rewards has another button. */
export async function typeCode(page: Page, code = demoCode): Promise<void> {
  await field(page, 'txt_default_number_input_field_code').fill(code);
  await page.getByTestId(/^pop_verify_default_(number)?_btn_verify$/).click();
}

export async function choosePassword(page: Page, password = demoPassword): Promise<void> {
  await field(page, 'txt_new_password').fill(password);
  await field(page, 'txt_confirm_password').fill(password);
  await page.getByTestId('btn_save_password').click();
}

/** Presses the back arrow of the visible screen. The ones below it also have one. */
export const goBack = (page: Page) =>
  page.getByTestId('btn_header_back').filter({ visible: true }).last().click();

/**
 * Closes the pop-up with the points for the day's first sign-in. The text of its button depends on
 * whether a new store's welcome discount is already loaded.
 */
export const closePoints = (page: Page) =>
  page.getByRole('button', { name: /^(Continue|See your welcome gift)$/ }).click();

/** Selects a store in the open sheet of the user's stores. A press can be lost while it slides in. */
export async function selectStore(page: Page, name: string): Promise<void> {
  const store = page.getByRole('radio', { name });
  await expect(async () => {
    await store.click();
    await expect(store).toBeChecked({ timeout: 1_000 });
  }).toPass({ timeout: 30_000 });
}

export const tane = '0212223334';

/** Demo users. Those with several stores select this one after the sign-in. */
const owners: Record<'Tane' | 'Mia' | 'Wiremu' | 'Hana', { phone: string; store?: string }> = {
  Tane: { phone: tane },
  Mia: { phone: '0211234567', store: 'Harbour Street Dairy' },
  // Two photo tasks of this store have just been completed.
  Hana: { phone: '0213334444', store: 'Riverside Grill' },
  // This user has two hundred stores.
  Wiremu: { phone: '0214445555', store: 'Kōwhai Dairy 1' },
};

/**
 * Lets the next start of a signed-in user wait for a new token, so that the splash screen stays until
 * `app.demo('release')`.
 */
export async function holdNextStart(app: RunningApp, page: Page): Promise<void> {
  await page.evaluate((key) => {
    const tokens = JSON.parse(sessionStorage.getItem(key) ?? '');
    sessionStorage.setItem(key, JSON.stringify({ ...tokens, expiresAt: 0 }));
  }, 'identity.tokens');
  await app.demo('fail', { path: '/token', hold: true, times: 1 });
}

/** Signs in a user on a new page and waits for the home screen. */
export async function enter(app: RunningApp, name: keyof typeof owners = 'Tane'): Promise<Page> {
  const { phone, store } = owners[name];
  const page = await openLogin(app);
  await signIn(page, phone);
  if (store) {
    const choice = { name: store };
    await page.getByRole('radio', choice).or(page.getByRole('button', choice)).click();
    // In the new design, a press on the store is enough.
    const confirm = page.getByTestId('btn_confirm_store');
    if (await confirm.isVisible()) await confirm.click();
  }
  await closePoints(page);
  await page.getByText(`Hi, ${name}`).waitFor();
  return page;
}
