import { ContentTag } from '../../src/constants';
import type { AcceptedDocument } from '../../src/state/user/types';
import type { Draft } from './items';

type Section = [heading: string, text: string];

const toHtml = (sections: Section[]) =>
  sections.map(([heading, text]) => `<h3>${heading}</h3><p>${text}</p>`).join('');

const helpline =
  'Write to help@trevalo.example or call our helpline, Monday to Saturday, 7 am to 7 pm.';

const privacySections: Section[] = [
  [
    'What we collect',
    'Your name, phone number and email address, the details of your stores, what you order, and how you use this app.',
  ],
  [
    'Why we need it',
    'To deliver your orders, to keep your points, to tell you about deliveries and promotions, and to make the app better. We never sell your data.',
  ],
  [
    'Who sees it',
    'Trevalo, the partners that deliver your orders and process your payments, and nobody else.',
  ],
  [
    'How long we keep it',
    'As long as your account is open. After you close it we keep invoices for as long as the law asks for.',
  ],
  [
    'Your rights',
    `You can see, correct and delete your data at any time under Your profile. ${helpline}`,
  ],
];

/** Documents whose acceptance is kept with the user, each under its id and version. */
const acceptedAtRegistration: Draft[] = [
  {
    id: ContentTag.TERMS_AND_CONDITION_ID,
    tags: [ContentTag.TERMS_AND_CONDITION],
    version_number: 3,
    title: 'Terms and conditions',
    text: toHtml([
      [
        'Who can use the app',
        'Owners of stores that buy from Trevalo, and the people who work for them. You need an account for each person, and you keep your password to yourself.',
      ],
      [
        'Ordering',
        'An order is binding once the app shows its number. You can change or cancel it until the cut-off time shown at the checkout. Prices are those of the day you order.',
      ],
      [
        'Delivery and payment',
        'We deliver on the day shown at the checkout. Check the goods when they arrive and tell the driver about anything missing or damaged. You pay in the way agreed for your store.',
      ],
      [
        'Points',
        'Orders, targets and activities earn Velmira points. Points belong to the store, have no cash value and expire after twelve months.',
      ],
      [
        'Closing your account',
        'You can close your account at any time under Your profile. Points that you have not used are lost.',
      ],
      ['Questions', helpline],
    ]),
  },
  {
    id: ContentTag.LEGAL_POLICY_ID,
    tags: [ContentTag.LEGAL_POLICY, ContentTag.LEGAL_POLICY_ID, ContentTag.PUBLIC_PRIVACY_POLICY],
    version_number: 2,
    title: 'Privacy policy',
    text: toHtml(privacySections),
  },
  {
    id: ContentTag.PRIVACY_NOTICE,
    tags: [ContentTag.PRIVACY_NOTICE],
    title: 'Privacy notice',
    text: toHtml(privacySections.slice(0, 3)),
  },
  {
    id: ContentTag.PRIVACY_POLICY_NOTE,
    tags: [ContentTag.PRIVACY_POLICY_NOTE],
    page: ContentTag.PRIVACY_POLICY_NOTE,
    title: 'Privacy policy and notices',
    text: toHtml(privacySections),
  },
  {
    id: ContentTag.GDPR_ID,
    tags: [ContentTag.GDPR],
    title: 'Data protection',
    text: toHtml([
      [
        'Who is responsible',
        'Trevalo decides why and how your personal data is used, and answers for it.',
      ],
      ...privacySections.slice(0, 2),
      [
        'Complaints',
        'You can turn to the data protection authority of your country. We would like to hear from you first.',
      ],
    ]),
  },
  {
    id: ContentTag.GDPR_ADDITIONAL_ID,
    tags: [ContentTag.GDPR_ADDITIONAL],
    title: 'Offers made for you',
    text: toHtml([
      [
        'What you agree to',
        'We look at what your store has ordered to suggest products and promotions that suit it.',
      ],
      ['It is your choice', 'Without it you see the same offers as everybody else.'],
    ]),
  },
];

const others: Draft[] = [
  {
    id: ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID,
    tags: [ContentTag.CHECKOUT_TERM_AND_CONDITIONS],
    title: 'Conditions of this order',
    page: ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID,
    text: toHtml([
      [
        'Prices',
        'The total holds all taxes, deposits and discounts. It can go down when a product is missing at delivery, never up.',
      ],
      [
        'Changes',
        'You can change or cancel the order until the cut-off time of your delivery day.',
      ],
    ]),
  },
  {
    id: ContentTag.VISA_TERMS_AND_CONDITIONS_ID,
    tags: [ContentTag.VISA_TERMS_AND_CONDITIONS],
    title: 'Prepaid card conditions',
    text: toHtml([
      [
        'Your card',
        'The card arrives by text message within two working days and is good for six months.',
      ],
      ['Where it works', 'In every shop that takes cards, and online. It pays out no cash.'],
    ]),
  },
  {
    id: 'sales-agreement',
    tags: [ContentTag.SALES_AGREEMENT],
    title: 'Sales agreement',
    text: toHtml([
      ['Goods', 'Trevalo sells the goods listed in each order to the store named in it.'],
      ['Ownership', 'The goods belong to Trevalo until they are paid.'],
    ]),
  },
  {
    id: 'distance-sales-contract',
    tags: [ContentTag.DISTANCE_SALES_CONTRACT],
    title: 'Distance sales contract',
    text: toHtml([
      ['Parties', 'Trevalo as the seller, and the store owner who places the order.'],
      ['Right to withdraw', 'You can send the goods back within 14 days, unopened.'],
    ]),
  },
  {
    id: 'preliminary-information-form',
    tags: [ContentTag.PRELIMINARY_INFORMATION_FORM],
    title: 'Before you order',
    text: toHtml([
      ['What you get', 'The reward shown, delivered to the address that you choose.'],
      ['What you pay', 'The points shown, and the rest by card where the points are not enough.'],
    ]),
  },
  {
    id: 'menu-club',
    tags: [ContentTag.MENU_CLUB],
    title: 'Velmira club rules',
    text: toHtml([
      ['Taking part', 'Every store with an account takes part, free of charge.'],
      ['Points', 'Order, reach targets and do activities to earn points; trade them for rewards.'],
    ]),
  },
  {
    id: ContentTag.OWNER_OUTLET_CONFIRMATION,
    tags: [ContentTag.OWNER_OUTLET_CONFIRMATION],
    title: 'I own this store',
    text: '<p>I confirm that I own this store or may order for it.</p>',
  },
];

/** Rows of the legal menu, in this order. */
const menu: Draft[] = [
  ['menutermsandconditions', 'Terms and conditions'],
  ['menulegalpolicy', 'Privacy policy'],
  ['privacynotice', 'Privacy notice'],
  ['menusalesagreement', 'Sales agreement'],
  ['menucookiespreference', 'Cookie settings'],
].map(([id = '', title]) => ({ id, tags: [ContentTag.LEGAL_POLICY_MENU], title }));

export const legalDrafts = [...acceptedAtRegistration, ...others, ...menu];

/** What somebody accepted who has seen all documents as they are now. */
export function acceptAllDocuments(): AcceptedDocument[] {
  return acceptedAtRegistration.map(({ id, version_number = 1 }) => ({
    contentId: id,
    version_number: Number(version_number),
  }));
}
