import { CountrySiteId, type SiteId } from '#/constants';

const { Argentina, Brazil, Chile, Mexico, Romania } = CountrySiteId;

/** How countries differ in what the login screen asks and does. */
const sites = {
  /** Accounts move to another system with their next sign-in. */
  isMigrationSite: [Romania],
  /** Before a new password is chosen the terms are accepted again. */
  isTermsConditionsPermitted: [Romania],
  /** Whoever types their credentials is remembered unless they say no. */
  isRememberMeChecked: [Argentina, Brazil, Chile, Mexico],
} as const satisfies Record<string, readonly number[]>;

export function getLoginRules(siteId: SiteId): Readonly<Record<keyof typeof sites, boolean>> {
  const isListed = (list: readonly number[]) => list.includes(Number(siteId));
  return {
    isMigrationSite: isListed(sites.isMigrationSite),
    isTermsConditionsPermitted: isListed(sites.isTermsConditionsPermitted),
    isRememberMeChecked: isListed(sites.isRememberMeChecked),
  };
}
