import { CountrySiteId, type SiteId } from '#/constants';

const { Argentina, Brazil, Chile, Mexico, Romania } = CountrySiteId;

/** Differences between countries on the login screen. */
const sites = {
  /** Accounts migrate to the identity provider on their next sign-in. */
  isMigrationSite: [Romania],
  /** Users accept the terms again before they choose a new password. */
  isTermsConditionsPermitted: [Romania],
  /** "Remember me" is ticked as soon as the user types. */
  isRememberMeChecked: [Argentina, Brazil, Chile, Mexico],
} as const satisfies Record<string, readonly number[]>;

/** A mapped type, so that editors show the descriptions above wherever a rule is used. */
type LoginRules = { readonly [Rule in keyof typeof sites]: boolean };

export function getLoginRules(siteId: SiteId): LoginRules {
  const isListed = (list: readonly number[]) => list.includes(Number(siteId));
  return {
    isMigrationSite: isListed(sites.isMigrationSite),
    isTermsConditionsPermitted: isListed(sites.isTermsConditionsPermitted),
    isRememberMeChecked: isListed(sites.isRememberMeChecked),
  };
}
