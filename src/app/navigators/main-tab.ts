import { iconFonts } from '#/design-system/icon-fonts';
import { LazyScreen } from './screen';

/** The area of a signed-in user. Nobody else needs its code, so it isn't part of the start. */
export const MainTab = new LazyScreen(async () => {
  const [screen] = await Promise.all([import('./MainTab'), iconFonts.MaterialIcons.load()]);
  return screen.MainTab;
});
