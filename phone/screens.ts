import { Platform } from 'react-native';
import { modalViews, stackViews, stepViews, views } from '#/hooks/navigation/routes';
import { type Edition, openPhone } from './phone';

const names = Object.values({ ...stackViews, ...views, ...stepViews, ...modalViews });

/**
 * Maximum number of screens in the stack. Users don't open more, and each one makes the next one
 * slower.
 */
const maxPages = 8;

/**
 * Opens all screens of the app, one half on each platform. The half that Android skips in one
 * design is opened there in the other design, and on iPhones vice versa. So both platforms and both
 * designs render every screen, in half the time.
 */
export function testScreens(editions: Record<'android' | 'ios', Edition>): void {
  test('screens render only what phones support, and stop re-rendering', async () => {
    const edition = editions[Platform.OS as 'android' | 'ios'];
    const first = (Platform.OS === 'ios') === Boolean(edition.isNewDesign) ? 0 : 1;
    const phone = await openPhone(edition);
    try {
      const screensByProblem = new Map<string, string[]>();
      const check = async (screen: string, quietMs?: number) => {
        await phone.settle(quietMs);
        for (const problem of phone.takeProblems()) {
          screensByProblem.set(problem, [...(screensByProblem.get(problem) ?? []), screen]);
        }
      };
      await check('the first screen');
      for (const [count, name] of names.filter((_, index) => index % 2 === first).entries()) {
        if (count % maxPages === 0) phone.controls.openScreen(views.home);
        phone.controls.openScreen(name);
        await check(name);
      }
      phone.controls.openScreen(views.home);
      // All tabs are open now. None of them may cause another one to render.
      await check('Home, left alone', 3_000);
      // Screens below the current one are rendered too, so the first one in a list is the one to
      // check.
      expect(Object.fromEntries(screensByProblem)).toEqual({});
    } finally {
      phone.close();
    }
  });
}
