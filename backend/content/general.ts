import { ContentTag } from '../../src/constants';
import type { Draft } from './items';

const everyStore = ['CE', 'DO', 'CEDO'];

/** What the app shows before anybody has signed in, and at a first sign-in. */
export const generalDrafts: Draft[] = [
  {
    id: 'welcome-order',
    tags: [ContentTag.WELCOME, ContentTag.WELCOMEANIMATED],
    displayOrder: 1,
    title: {
      en: 'Order in a minute',
      es: 'Pide en un minuto',
      ar: 'اطلب في دقيقة',
    },
    text: {
      en: 'All our products, your prices, delivered to your store.',
      es: 'Todos nuestros productos, a tus precios, en tu tienda.',
      ar: 'كل منتجاتنا بأسعارك الخاصة، تصل إلى متجرك.',
    },
    pictures: ['spot-basket-blue'],
  },
  {
    id: 'welcome-points',
    tags: [ContentTag.WELCOME, ContentTag.WELCOMEANIMATED],
    displayOrder: 2,
    title: {
      en: 'Earn with every order',
      es: 'Gana con cada pedido',
      ar: 'اكسب مع كل طلب',
    },
    text: {
      en: 'Collect Velmira points and trade them for rewards.',
      es: 'Junta puntos Velmira y cámbialos por premios.',
      ar: 'اجمع نقاط فيلميرا واستبدلها بالمكافآت.',
    },
    pictures: ['spot-coins-violet'],
  },
  {
    id: 'welcome-delivery',
    tags: [ContentTag.WELCOME, ContentTag.WELCOMEANIMATED],
    displayOrder: 3,
    title: {
      en: 'Know when it arrives',
      es: 'Sabe cuándo llega',
      ar: 'اعرف موعد الوصول',
    },
    text: {
      en: 'Follow each order from the basket to your door.',
      es: 'Sigue cada pedido desde la cesta hasta tu puerta.',
      ar: 'تابع كل طلب من السلة حتى بابك.',
    },
    pictures: ['spot-truck-teal'],
  },
  {
    id: 'welcome-help',
    tags: [ContentTag.SYSTEMINFOSECTION],
    title: 'New here?',
    text: '<p>Register with the customer number from your invoice. It takes three minutes.</p>',
    pictures: ['banner-receipt-blue'],
  },
  {
    id: 'brands',
    tags: [ContentTag.BRANDIMAGES, ContentTag.WEB_BRANDIMAGES],
    title: 'Our brands',
    pictures: ['badge-can-red', 'badge-bag-teal', 'badge-can-green', 'badge-bag-violet'],
  },
  {
    id: 'registration-video',
    tags: [ContentTag.REGISTRATIONVIDEO],
    title: 'How to register',
    film: { poster: 'banner-store-blue' },
  },
  {
    id: 'customer-number',
    tags: [ContentTag.REGISTRATION_INVOICE],
    title: 'Where is my customer number?',
    text: '<p>At the top right of every invoice, below the date. It has six digits.</p>',
    pictures: ['banner-idCard-blue'],
  },
  {
    id: 'invoice-number',
    tags: [ContentTag.REGISTRATION_INVOICE_NUMBER],
    title: 'Where is my invoice number?',
    text: '<p>In the first line of every invoice. Take it from one of the last three months.</p>',
    pictures: ['banner-receipt-blue'],
  },
  {
    id: 'migration-faq',
    tags: [ContentTag.Migration_FAQ],
    title: 'Your account has moved',
    text: '<p>Sign in with your phone number as before. We send you a code once, and you choose a new password.</p>',
  },
  {
    id: 'app-qr-code',
    tags: [ContentTag.APP_QR_CODE],
    title: 'Get the app',
    text: '<p>Find Trevalo in the app store of your phone.</p>',
    pictures: ['spot-phone-blue'],
  },
  {
    id: 'onboarding-points',
    tags: [ContentTag.OnBoarding, ContentTag.OnboardingWelcomeStep, 'CE', 'CEDO'],
    displayOrder: 1,
    title: 'A present to begin with',
    text: 'Thank you for joining. Your first points are waiting for you.',
    pictures: ['spot-coins-violet'],
  },
  {
    id: 'onboarding-order',
    tags: [ContentTag.OnBoarding, 'DO', 'CEDO'],
    displayOrder: 2,
    title: 'Order whenever you like',
    text: 'Browse by category, search, or repeat an earlier order with one press.',
    pictures: ['spot-basket-blue'],
  },
  {
    id: 'onboarding-rewards',
    tags: [ContentTag.OnBoarding, ContentTag.REWARDS, 'CE', 'CEDO'],
    displayOrder: 3,
    title: 'Choose your reward',
    text: 'Products for your store, vouchers or something for yourself.',
    pictures: ['spot-gift-violet'],
  },
  {
    id: 'onboarding-help',
    tags: [ContentTag.OnBoarding, ...everyStore],
    displayOrder: 4,
    title: 'We are here to help',
    text: 'The question mark on every screen leads to answers and to our team.',
    pictures: ['spot-headset-blue'],
  },
  {
    id: ContentTag.FAQ_GENERAL,
    tags: [ContentTag.FAQ_GENERAL],
    title: 'Help',
    text: 'How can we help you?',
    pictures: [
      {
        id: 'help-center',
        picture: 'spot-headset-blue',
        caption: 'Our team answers Monday to Saturday, 7 am to 7 pm',
      },
    ],
  },
  ...[
    ['PASSPORT', 'Passport'],
    ['DRIVER', 'Driver licence'],
    ['ID', 'National identity card'],
  ].map(([id = '', text = '']) => ({
    id: `beneficiary-${id.toLowerCase()}`,
    tags: [ContentTag.REWARD_BENEFICIARY_ID_TYPES],
    title: id,
    text,
  })),
];
