import { views } from '#/hooks/navigation/routes';
import { MainTab } from './main-tab';
import { prepareScreen } from './root-screens';

/**
 * Loads what somebody needs who signs in, in the order in which they come to it: a slow line has time
 * for that while they read and type. What fails is loaded when it is needed.
 */
export async function preloadSignIn(): Promise<void> {
  try {
    await prepareScreen(views.login);
    await MainTab.preload();
    await Promise.all([
      import('#/screens/home/HomeSections'),
      import('#/screens/home/HomeNotices'),
      import('#/screens/home/easy-order/EasyOrderSection'),
    ]);
  } catch {}
}
