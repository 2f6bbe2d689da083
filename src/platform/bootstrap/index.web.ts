import { handOverSignIn } from '#/platform/identity/sign-in-page.web';
import { keyValueStorage } from '#/platform/key-value-storage';
import { layoutDirection } from '#/platform/layout-direction';
import { followWindow } from './follow-window';
import { measureTogether } from './measure-elements';
import type { PreparePlatform } from './types';

export const preparePlatform: PreparePlatform = async () => {
  if (await handOverSignIn()) {
    // Some browsers don't close the window. The app is waiting in the other one and must not start
    // here.
    document.body.textContent = 'You can close this window.';
    await new Promise(() => {});
  }
  followWindow();
  measureTogether();
  await keyValueStorage.prepare();
  layoutDirection.restore();
};
