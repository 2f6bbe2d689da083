import { LazyScreen } from './screen';

/** The area of a signed-in user. Nobody else needs its code, so it isn't part of the start. */
export const MainTab = new LazyScreen(async () => (await import('./MainTab')).MainTab);
