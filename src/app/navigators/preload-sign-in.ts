import { iconFonts } from '#/design-system/icon-fonts';
import { views } from '#/hooks/navigation/routes';
import { MainTab } from './main-tab';
import { preloadScreen } from './root-screens';

/** The icon fonts of the store selection and of Home. */
const nextFonts = [iconFonts.Feather, iconFonts.MaterialIcons, iconFonts.Ionicons];

/**
 * Preloads the code of the login and of the screens behind it while the user reads and types.
 * Errors are ignored, since a screen that isn't loaded yet is loaded when it opens.
 */
export async function preloadSignIn(): Promise<void> {
  try {
    await preloadScreen(views.login);
    await Promise.all([MainTab.preload(), preloadScreen(views.storeSelection)]);
    await Promise.all([
      ...nextFonts.map(async (font) => (await font.load()).loadFont()),
      import('#/screens/home/HomeSections'),
      import('#/screens/home/HomeNotices'),
      import('#/screens/home/easy-order/EasyOrderSection'),
    ]);
  } catch {}
}
