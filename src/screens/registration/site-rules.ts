import {
  type CountryName,
  CountrySiteId,
  consentCountrySiteID,
  GdprChangesForCountries,
  getCountryFlags,
  getCountryName,
  getSapNumberLength,
  getTaxIdLength,
  type SiteId,
} from '#/constants';

/**
 * How a new user is identified. `registration-steps.tsx` has the forms. Mexico has its own
 * registration.
 */
export type RegistrationSequence =
  'default' | 'phoneNumber' | 'commercialRegister' | 'customerIdAndPhone' | 'mexico';

/** The sequence of steps in countries that don't have the default one. */
const sequences: Partial<Record<CountryName, RegistrationSequence>> = {
  Mexico: 'mexico',
  Poland: 'phoneNumber',
  Portugal: 'phoneNumber',
  Spain: 'phoneNumber',
  Thailand: 'phoneNumber',
  Russia: 'phoneNumber',
  SaudiArabia: 'commercialRegister',
  Egypt: 'customerIdAndPhone',
};

const { Argentina, Chile, Romania, Thailand } = CountrySiteId;

/** Number of digits in the commercial register of Saudi Arabia. */
const registerNumberLength = 10;

export function getRegistrationRules(siteId: SiteId) {
  const site = Number(siteId);
  const flags = getCountryFlags(site);
  const sequence = sequences[getCountryName(site) ?? 'NewZealand'] ?? 'default';
  return {
    sequence,
    /** The first step asks for the phone number. */
    RegistrationWithPhoneNumber: sequence === 'phoneNumber',
    /** Saudi Arabia: the first step asks for commercial register and customer number. */
    registrationFlowWithCRNAndCustomerID: flags.registrationFlowWithCRNAndCustomerID,
    /** Chile: the first step asks for the tax number (RUT) and the customer number. */
    isRutCustomerIdFirstStep: site === Chile,
    /** Romania: the first step asks for the customer number and the number of an invoice. */
    isCustomerID: site === Romania,
    /** The phone number is checked together with the numbers of the first step. */
    validateProfileWithVAT: site === Argentina,
    /** The call centre helps where the phone doesn't fit the tax number. */
    isCallToCallCenterAtRegistration: site === Thailand,
    /** Each step has its heading and number above the form, and not in the coloured bar. */
    useNewRegistrationLayout: flags.showNewLoginLayout,
    /** The store's documents are checked before the new user can sign in. */
    isRegistrationJiraValidationVisible: flags.isShowJiraValidationWarning,
    /** New users see the points that they start with. */
    showWelcomePointsPage: flags.showWelcomePointsPage,
    /** New users open the app without the slides about it. */
    removeOnboardingAfterRegistration: flags.removeOnboardingAfterRegistration,
    /** The link to the login is in the first step only. */
    removeHeaderLoginButtonAtRight: flags.removeHeaderLoginButtonAtRight,

    // Legal documents and consents
    /** The first step asks whether the privacy policy was read. */
    isPrivacyPolicyCheckboxVisible: flags.privacyPolicyCheckbox,
    /** Data protection is accepted on its own page, not with a box. */
    GDPR_WithoutCheckbox: GdprChangesForCountries.includes(site),
    /** The user chooses the channels for news about promotions. */
    isConsentShow: site in consentCountrySiteID,

    // Lengths of the numbers to type; null accepts any length
    VatMinNumberLength: flags.requiresFullTaxNumber ? getTaxIdLength(site) : null,
    VatNumberLength: flags.limitsTaxNumberLength ? getTaxIdLength(site) : null,
    CustomerIdLength: getSapNumberLength(site),
    CrMaxLength: registerNumberLength,
  };
}

export type RegistrationRules = Readonly<ReturnType<typeof getRegistrationRules>>;
