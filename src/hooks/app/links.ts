import { CacheService, CONSTANTS } from '#/api/cache-service';
import { RedirectionFAQLinks } from '#/constants';
import { getCurrentRoute, isInside } from '#/hooks/navigation/container';
import { openScreen } from '#/hooks/navigation/navigation';
import { stackViews, views } from '#/hooks/navigation/routes';
import { links } from '#/platform/links';
import type { RootState } from '#/state/root-state';
import { isSignedIn } from './signed-in';

type Opener = (name: string, state: RootState) => void;

const open: Opener = (name) => openScreen(name, {});
const openTopTab =
  (tab: string, screen: string): Opener =>
  (name) =>
    openScreen(tab, { screen, params: { screen: name } });

const openReward = openTopTab(stackViews.rewardsTab, views.rewards);
const openActivity = openTopTab(stackViews.activityTab, views.activity);
const openCatalogue = openTopTab(stackViews.orderTab, views.order);

/** The screens that links address by their names. */
const screenLinks = new Map<string, Opener>([
  [RedirectionFAQLinks.RewardsCatalogue, openReward],
  [RedirectionFAQLinks.Target, openReward],
  [RedirectionFAQLinks.PointsBreakdown, open],
  [views.yourRewardsView, open],
  [views.login, open],
  [views.home, open],
  [views.settingNotification, open],
  [views.legalPolicy, open],
  [views.htmlContent, open],
  [views.myStores, open],
  [views.editProfile, open],
  [views.orderHistory, (name, { store }) => openScreen(name, { permission: store.storeType })],
  [views.games, openActivity],
  [views.videos, openActivity],
  [views.surveys, openActivity],
  [views.sellMore, openActivity],
  [views.yourFavourites, openCatalogue],
  [views.promotionCatalogue, openCatalogue],
  [views.easyOrderSOContainer, openCatalogue],
  [views.productCatalogue, openCatalogue],
  [views.browseBrands, openCatalogue],
]);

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

/** The stored link, when it has led somewhere already. It is not followed again. */
let followedLink: string | undefined;

/** Whether a link led to a screen. */
export function followLink(link: string, state: RootState, hasEntered: boolean): boolean {
  const { name, argument } = readLink(link);
  const isPage = argument === RedirectionFAQLinks.HtmlContent;
  const opener = mayOpen(name, state, hasEntered) ? screenLinks.get(name) : undefined;
  opener?.(name, state);
  if (isPage) {
    openScreen(views.htmlContent, { contentTag: name });
  } else if (argument === RedirectionFAQLinks.CallCenter && name) {
    links.open(`tel:${name.replace(/[- ()]/g, '')}`).catch(() => {});
  }
  return isPage || opener !== undefined;
}

/** Takes a link that arrives while the app runs. Tells whether it may be carried out right away. */
export function receiveLink(link: string, state: RootState): boolean {
  CacheService.setCache(CONSTANTS.deeplink, link);
  const route = getCurrentRoute();
  // What can't be followed yet waits for the home screen.
  const isStarting = route === undefined || route === views.splash;
  const hasEntered = isInside();
  followedLink = !isStarting && followLink(link, state, hasEntered) ? link : undefined;
  // Who is signed out may be led to the registration. Nobody is led out of a sign-in.
  return !isStarting && (hasEntered || !isSignedIn(state));
}

/** Follows a stored link to a screen that nobody has followed yet. */
export function followStoredLink(link: string, state: RootState): void {
  const { name, argument } = readLink(link);
  const isScreen = screenLinks.has(name) || argument === RedirectionFAQLinks.HtmlContent;
  // Who is signed out is led to the login; all else waits for the home screen.
  const isDue = isSignedIn(state) || name === views.login;
  if (link === followedLink || !isScreen || !isDue) return;
  CacheService.deleteCache(CONSTANTS.deeplink);
  followLink(link, state, true);
}
