import { Platform } from 'react-native';
import { color } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProRegular } from '#/components/theme/fonts';
import { parseRecord } from '#/utils/records';
import { widthPercent } from '#/utils/viewport';

// The messages between the app and the web page on which the user types the card. The card's data
// never leaves that page.

interface Problem {
  error?: { message?: string };
}

/** The data of the page's messages, by name. */
export interface PageMessages {
  'stripe.event.ready': {
    /** Height of the page's content. The name field and the button are shown once it isn't 0. */
    scrollHeight?: number;
  };
  'stripe.event.change': {
    value?: {
      payment_method?: {
        billing_details?: { name?: string | null; address?: { country?: string | null } | null };
      };
    };
  };
  'stripe.validateElements': Problem;
  'stripe.configuration.error': { error?: object };
  'stripe.confirmationToken': Problem & { confirmationToken?: { id?: string } };
}

export type PageMessageName = keyof PageMessages;

type PageMessage = {
  [Name in PageMessageName]: { eventName: Name; eventData: PageMessages[Name] };
}[PageMessageName];

/** Reads a message of the card page; undefined for any other text. */
export function readPageMessage(text: string): PageMessage | undefined {
  const message = parseRecord(text);
  return message && ({ ...message, eventData: message.eventData ?? {} } as PageMessage);
}

function describeFont(family: string) {
  const file = `${Platform.OS === 'android' ? 'file:///android_asset/fonts/' : ''}${family}.ttf`;
  return { family, src: `local("${family}"), url("${file}") format("truetype")` };
}

interface StartSettings {
  publishableKey: string;
  /** Gives the page access to the user's saved cards. */
  clientSecret: string;
  locale: string;
  currency: string;
  maxVisiblePaymentMethods?: number;
}

/** The input of the page's `initStripe`. */
export const createStartOptions = ({
  publishableKey,
  clientSecret,
  locale,
  currency,
  maxVisiblePaymentMethods,
}: StartSettings) => ({
  stripe: {
    publishableKey,
    options: {
      betas: ['blocked_card_brands_beta_2', 'deferred_intent_pe_optional_amount_beta_0'],
      locale,
    },
    elementOptions: {
      appearance: {
        theme: 'stripe',
        variables: { colorPrimary: color._0073da, fontSizeBase: '1rem' },
        rules: {
          '.AccordionItem': { fontSize: widthPercent(4.5) },
          '.Label': { fontSize: widthPercent(4) },
          '.Input:disabled': { backgroundColor: color._Disabled_Textinput_Color },
        },
      },
      customerSessionClientSecret: clientSecret,
      currency,
      allowedCardBrands: ['visa', 'mastercard'],
      fonts: [SourceSansProRegular, SourceSansProBold].map(describeFont),
    },
    paymentElementOptions: {
      fields: { billingDetails: 'never' },
      savePaymentMethod: { maxVisiblePaymentMethods },
    },
  },
});

/** The input of the page's `getConfirmationToken`. */
export const createBillingDetails = (name: string, country = '') => ({
  payment_method_data: {
    billing_details: {
      name,
      email: '',
      phone: '',
      address: { city: '', country, line1: '', line2: '', postal_code: '', state: '' },
    },
  },
});
