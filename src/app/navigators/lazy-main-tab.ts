import { LazyScreen } from './screen';

/**
 * Navigator for signed-in users. Its code isn't part of the start, because the sign-in doesn't need
 * it.
 */
export const MainTab = new LazyScreen(async () => (await import('./MainTab')).MainTab);
