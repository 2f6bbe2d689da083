import { Platform } from 'react-native';
import { modalViews, stackViews, stepViews, views } from '#/hooks/navigation/routes';
import { type Edition, openPhone } from './phone';

const names = Object.values({ ...stackViews, ...views, ...stepViews, ...modalViews });

/** Number of pages over each other: nobody opens more, and each makes the next one slower. */
const maxPages = 8;

/**
 * Opens every other screen of the app, in one edition of it on each kind of phone. Those that
 * Android leaves out in one design it opens in the other, and iPhones the other way round: so each
 * screen is rendered by both, in both designs, and all of it takes half the time.
 */
export function testScreens(editions: Record<'android' | 'ios', Edition>): void {
  test('screens draw what a phone can draw, and come to rest', async () => {
    const edition = editions[Platform.OS as 'android' | 'ios'];
    const first = (Platform.OS === 'ios') === Boolean(edition.isNewDesign) ? 0 : 1;
    const phone = await openPhone(edition);
    try {
      const places = new Map<string, string[]>();
      const check = async (place: string, rest?: number) => {
        await phone.settle(rest);
        for (const fault of phone.takeFaults()) {
          places.set(fault, [...(places.get(fault) ?? []), place]);
        }
      };
      await check('the start');
      for (const [index, name] of names.filter((_, place) => place % 2 === first).entries()) {
        if (index % maxPages === 0) phone.controls.openScreen(views.home);
        phone.controls.openScreen(name);
        await check(name);
      }
      phone.controls.openScreen(views.home);
      // All tabs are open by now, and none of them may wake another one.
      await check('Home, left alone', 3_000);
      // A page below the one in front is rendered, too, so the first place is the one to look at.
      expect(Object.fromEntries(places)).toEqual({});
    } finally {
      phone.close();
    }
  });
}
