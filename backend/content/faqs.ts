import type { FaqSection } from '../../src/api/endpoints/content';
import { ContentTag, Platform } from '../../src/constants';
import type { BackendContext } from '../context';
import { localise } from '../market';

type Question = [question: string, answer: string];

const categories: {
  tag: string;
  title: string;
  section: string;
  stores: string[];
  questions: Question[];
}[] = [
  {
    tag: ContentTag.ABOUT_FAQ,
    title: 'About the app',
    section: 'Your account',
    stores: ['CE', 'DO', 'CEDO'],
    questions: [
      [
        'Who can use Trevalo?',
        'Owners of stores that buy from us, and the people who work for them.',
      ],
      [
        'I forgot my password. What now?',
        'Press “Forgot your password?” on the login page. We send a code to your phone, and you choose a new password.',
      ],
      [
        'Can I use one account for several stores?',
        'Yes. Add them under Your stores, and change between them at the top of the home page.',
      ],
    ],
  },
  {
    tag: ContentTag.ORDERING_FAQ,
    title: 'Ordering',
    section: 'Orders and deliveries',
    stores: ['DO', 'CEDO'],
    questions: [
      [
        'Until when can I order for my next delivery?',
        'The checkout shows the cut-off time. Whatever you order before it arrives on the day shown.',
      ],
      [
        'Can I change an order?',
        'Until the cut-off time you can cancel it under Your orders and place it again.',
      ],
      [
        'Something was missing in my delivery.',
        'We only charge what arrived. Open the order under Your orders to see what was delivered.',
      ],
    ],
  },
  {
    tag: ContentTag.PRODUCT_FAQ,
    title: 'Products',
    section: 'Stock and quantities',
    stores: ['CE', 'DO', 'CEDO'],
    questions: [
      [
        'Why is a product out of stock?',
        'Our warehouse has none left. Most products are back within two days.',
      ],
      [
        'What does “sold in multiples of” mean?',
        'Some products come in cases. The app then counts in steps of one case.',
      ],
    ],
  },
  {
    tag: ContentTag.REWARDS_FAQ,
    title: 'Points and rewards',
    section: 'Earning points',
    stores: ['CE', 'CEDO'],
    questions: [
      [
        'How do I earn points?',
        'With every order, by reaching targets, and with games, videos and surveys.',
      ],
      ['When do my points arrive?', 'Points for an order arrive once it has been delivered.'],
      ['Do points expire?', 'Yes, twelve months after you earned them. We remind you in time.'],
    ],
  },
];

export function createFaqs({ country }: BackendContext): FaqSection[] {
  return categories.map(({ tag, title, section, stores, questions }, index) => ({
    tags: [Platform.Mobile, ContentTag.ALL_FAQ, tag, ...stores],
    displayOrder: index + 1,
    title: localise(country, title),
    image: '',
    section: [
      {
        title: localise(country, section),
        faqs: questions.map(([question, answer]) => ({
          question: localise(country, question),
          answer: localise(country, `<p>${answer}</p>`),
        })),
      },
    ],
  }));
}
