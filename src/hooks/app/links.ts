import { CacheService, CONSTANTS } from '#/api/cache-service';
import { RedirectionFAQLinks } from '#/constants';
import { getCurrentRoute, isInside } from '#/hooks/navigation/container';
import { openScreen } from '#/hooks/navigation/navigation';
import { views } from '#/hooks/navigation/routes';
import { links } from '#/platform/links';
import type { RootState } from '#/state/root-state';
import { isSignedIn } from './signed-in';

/** The screens that links address by their names. */
const linkedScreens = [
  views.rewardsCatalogue,
  views.target,
  views.pointsBreakdown,
  views.yourRewardsView,
  views.login,
  views.home,
  views.settingNotification,
  views.legalPolicy,
  views.htmlContent,
  views.myStores,
  views.editProfile,
  views.orderHistory,
  views.games,
  views.videos,
  views.surveys,
  views.sellMore,
  views.yourFavourites,
  views.promotionCatalogue,
  views.easyOrderSOContainer,
  views.productCatalogue,
  views.browseBrands,
] as const;

type LinkedScreen = (typeof linkedScreens)[number];

const isLinkedScreen = (name: string): name is LinkedScreen =>
  linkedScreens.some((screen) => screen === name);

function openLinkedScreen(name: LinkedScreen, { store }: RootState): void {
  if (name === views.orderHistory) openScreen(name, { permission: store.storeType });
  // All products stand in the order tab, also where it shows them by brands.
  else openScreen(name === views.productCatalogue ? views.browseBrands : name, {});
}

/** Anybody may read these, also in the middle of a sign-in: it can ask for documents to be accepted. */
const documents: readonly string[] = [views.htmlContent, views.legalPolicy];

function mayOpen(screen: string, state: RootState, hasEntered: boolean): boolean {
  if (documents.includes(screen)) return true;
  const isLogin = screen === views.login;
  // The sign-in decides alone what comes first: it may still turn the user away.
  return isSignedIn(state) ? hasEntered && !isLogin : isLogin;
}

/** What every record has by itself, such as `constructor`, must not be found under a link's words. */
const readWord = (word = '') => (word in {} ? '' : word);

/** Only the end of a link counts: the name of what it opens, and before it what that is told. */
export function readLink(link: string): { name: string; argument: string } {
  const [name, argument] = link.split('/').reverse();
  return { name: readWord(name), argument: readWord(argument) };
}

/** The stored link that has led somewhere already, and is not followed again. */
let followedLink: string | undefined;

/** Whether a link led to a screen. */
export function followLink(link: string, state: RootState, hasEntered: boolean): boolean {
  const { name, argument } = readLink(link);
  const isPage = argument === RedirectionFAQLinks.HtmlContent;
  const isScreen = isLinkedScreen(name) && mayOpen(name, state, hasEntered);
  if (isScreen) openLinkedScreen(name, state);
  if (isPage) {
    openScreen(views.htmlContent, { contentTag: name });
  } else if (argument === RedirectionFAQLinks.CallCenter && name) {
    links.open(`tel:${name.replace(/[- ()]/g, '')}`).catch(() => {});
  }
  return isPage || isScreen;
}

/** Takes a link that arrives while the app runs. Tells whether it may be carried out right away. */
export function receiveLink(link: string, state: RootState): boolean {
  CacheService.setCache(CONSTANTS.deeplink, link);
  const route = getCurrentRoute();
  // What can't be followed yet waits for the home screen.
  const isStarting = route === undefined || route === views.splash;
  const hasEntered = isInside();
  followedLink = !isStarting && followLink(link, state, hasEntered) ? link : undefined;
  // Signed-out users may be led to the registration. Nobody is led out of a sign-in.
  return !isStarting && (hasEntered || !isSignedIn(state));
}

/** Follows a stored link to a screen that nobody has followed yet. */
export function followStoredLink(link: string, state: RootState): void {
  const { name, argument } = readLink(link);
  const isScreen = isLinkedScreen(name) || argument === RedirectionFAQLinks.HtmlContent;
  // Signed-out users are led to the login; all else waits for the home screen.
  const isDue = isSignedIn(state) || name === views.login;
  if (link === followedLink || !isScreen || !isDue) return;
  CacheService.deleteCache(CONSTANTS.deeplink);
  followLink(link, state, true);
}
