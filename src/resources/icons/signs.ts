import { badge, ink, line } from './picture';

const circle = 'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18z';
const tick = 'M7.8 12.4l2.9 2.9 5.6-6';
const cross = 'M8.8 8.8l6.4 6.4M15.2 8.8l-6.4 6.4';

const paths = {
  activities:
    'M12 3.2l2.7 5.6 6.1.8-4.5 4.2 1.1 6.1L12 17l-5.400 2.900 1.100-6.100-4.500-4.200 6.100-.8z',
  arrow: 'M20 12H4.500M11 5.500L4.500 12l6.500 6.500',
  bag: 'M5 8h14l-1.200 12.500H6.200zM8.800 10.500V7a3.200 3.200 0 0 1 6.400 0v3.500',
  basket:
    'M3 9.500h18l-2 10.500H5zM8 9.500L10.500 4M16 9.500L13.500 4M9 13v3.500M12 13v3.500M15 13v3.500',
  bell: 'M6 17v-6a6 6 0 0 1 12 0v6l1.500 1.500h-15zM10 20.700a2.200 2.200 0 0 0 4 0',
  bottle:
    'M10 2.500h4v4.500c0 2.500 2.500 3 2.500 5.500v9h-9v-9c0-2.500 2.500-3 2.500-5.500zM7.500 13.500h9M7.500 17.500h9',
  box: 'M4 7.500L12 3l8 4.500v9L12 21l-8-4.500zM4 7.500l8 4.500 8-4.500M12 12v9',
  card: 'M3 6h18v12.500H3zM3 10h18M6.500 15h4',
  cart: 'M3 4h2.500L8 15.500h10L20 8M9.500 19.700v.1M16.500 19.700v.1M13 4.500v6M10 7.500h6',
  chat: 'M4 20l1.200-4A8.300 8.300 0 1 1 8.200 19zM8.500 10.500h7M8.500 13.500h4.500',
  check: circle + tick,
  chevron: 'M9 5l7 7-7 7',
  close: circle + cross,
  cloud:
    'M7 18H6a4 4 0 0 1-.5-8A6.500 6.500 0 0 1 18 9.500a4.200 4.200 0 0 1 0 8.500h-1M12 12v8M9 17.500l3 3 3-3',
  crown: 'M4.500 19.500h15M4.500 16L3 7.500l5 3.500 4-6 4 6 5-3.500L19.500 16z',
  discount:
    'M3.500 12.500V4.500a1 1 0 0 1 1-1h8l8 8a1.500 1.500 0 0 1 0 2l-7 7a1.500 1.500 0 0 1-2 0zM8 8v.1M10 14.500l4.500-3',
  document: 'M6 3.500h8.500l4 4.500v12.500H6zM14 3.500V8.500h4.500M9 12.500h6M9 16h6',
  funnel: 'M4 5h16l-6.200 7.500V18l-3.600 2v-7.500z',
  gift: 'M4 9h16v4H4zM5.500 13v7.500h13V13M12 9v11.500M12 9C6.500 8.500 6.500 4 8.700 4S12 9 12 9zM12 9c5.500-.5 5.500-5 3.300-5S12 9 12 9z',
  headset:
    'M4.500 13.500V12a7.500 7.500 0 0 1 15 0v1.500M4.500 13.500h3v5h-3zM16.500 13.500h3v5h-3zM19.500 18.500c0 1.500-1.500 2.500-4.500 2.500',
  history: 'M3.600 9A9 9 0 1 1 3 12M3.500 4v5h5M12 7.500V12l3.200 2',
  home: 'M3.500 11L12 4l8.500 7M6 9.500V20h12V9.500M10 20v-5.500h4V20',
  info: `${circle}M12 11v5.500M12 7.600v.1`,
  legal: 'M6 3.500h8.500l4 4.500v12.500H6zM14 3.500V8.500h4.500M9 14l2.200 2.200 4-4',
  mail: 'M3.500 6h17v12.500h-17zM3.500 7l8.500 6.500L20.500 7',
  medal:
    'M12 9a6 6 0 1 1 0 12a6 6 0 1 1 0-12zM7 3l3 6.300M17 3l-3 6.300M12 12.300l.9 1.800 2 .3-1.500 1.400.4 2-1.800-1-1.800 1 .4-2-1.500-1.400 2-.3z',
  packet: 'M5.500 3.500h13l-1.200 3v11l1.200 3h-13l1.200-3v-11zM12 9a3 3 0 1 1 0 6a3 3 0 1 1 0-6z',
  pencil: 'M4 20l1-4.500L16.500 4 20 7.500 8.500 19z',
  phone:
    'M7 3.500L9.500 4l1.100 4-2 1.700a12 12 0 0 0 5.700 5.700l1.700-2 4 1.100.5 2.500c0 2-1.200 3.500-3 3.500C10.500 20.500 3.500 13.500 3.500 6.500c0-1.800 1.500-3 3.500-3z',
  points: `${circle}M12 7.300l1.400 3 3.200.4-2.400 2.200.6 3.200-2.800-1.600-2.800 1.600.6-3.200-2.400-2.200 3.200-.4z`,
  question: `${circle}M9.500 9.700a2.500 2.500 0 1 1 3.700 2.200c-.8.5-1.200 1-1.200 1.900M12 16.600v.1`,
  receipt:
    'M5.500 3.500h13v17l-2.200-1.500-2.100 1.500-2.200-1.500-2.200 1.500-2.100-1.500-2.200 1.500zM9 8h6M9 12h6',
  shop: 'M4.500 11.500V20h15v-8.500M3 8.500L5 4h14l2 4.500c0 3.700-4.500 3.700-4.500 0 0 3.700-4.500 3.700-4.500 0 0 3.700-4.500 3.700-4.500 0 0 3.700-4.500 3.700-4.500 0zM10 20v-4.500h4V20',
  sort: 'M7 5v14M4 16l3 3 3-3M13 7h8M13 12h6M13 17h4',
  target:
    'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18zM12 7.500a4.500 4.500 0 1 1 0 9a4.500 4.500 0 1 1 0-9zM12 12v.1',
  trophy:
    'M7 4h10v5.500a5 5 0 0 1-10 0zM7 5.500H3.500c0 3 1.500 5 3.700 5.200M17 5.500h3.500c0 3-1.500 5-3.700 5.200M12 14.500V18M8 20.500c0-1.700 1.200-2.500 4-2.500s4 .8 4 2.500z',
  unlock: 'M5.500 11h13v9.500h-13zM8.500 11V7.500a3.500 3.500 0 0 1 6.800-1.200M12 14.500v2.500',
  user: 'M12 4a4 4 0 1 1 0 8a4 4 0 1 1 0-8zM4.500 20.500c.5-4 3.500-6 7.500-6s7 2 7.500 6z',
  video: 'M3.500 5h17v14h-17zM10 9l5 3-5 3z',
  warning: 'M12 4L2.800 20h18.400zM12 10v4.500M12 17.200v.1',
};

const tab = { size: 28, color: ink.gray };
const openTab = { size: 28, color: ink.blue, tint: ink.sky };

/** Icons for tabs, rows, notices and buttons. */
export const signs = {
  HomeIcon: line(paths.home, tab),
  HomeIconFocused: line(paths.home, openTab),
  ProductsIcon: line(paths.box, tab),
  ProductsIconFocused: line(paths.box, openTab),
  CrownMenuIcon: line(paths.crown, tab),
  CrownFocused: line(paths.crown, openTab),
  ActivitiesTabIcon: line(paths.activities, tab),
  ActivitiesTabIconFocused: line(paths.activities, openTab),
  RewardsIcon: line(paths.gift, tab),
  RewardIconFocused: line(paths.gift, openTab),
  BasketIcon: line(paths.basket, tab),
  BasketIconFocused: line(paths.basket, openTab),

  AllRewardsIcon: line(paths.gift),
  AllOffersIcon: line(paths.discount),
  CrownTagStroke: line(paths.crown),
  ActivitiesIcon: line(paths.activities),

  BackArrow: line(paths.arrow),
  BackArrowWhite: line(paths.arrow, { color: ink.white }),
  RightArrowIcon: line(paths.chevron, { size: 20 }),
  sortByIconImage: line(paths.sort),
  Funnel: line(paths.funnel),
  EditAvatar: line(paths.pencil),
  AddShoppingCart: line(paths.cart),
  CloudDownload: line(paths.cloud),
  Description: line(paths.document),
  RewardBagIcon: line(paths.bag),
  ClubBagIcon: line(`${paths.bag}M12 12.500v4.500M9.800 14.700h4.400`),
  BeverageIcon: line(paths.bottle),
  SnackIcon: line(paths.packet),
  InvoiceIcon: line(paths.receipt),

  UserIcon: line(paths.user),
  YourOrderIcon: line(paths.receipt),
  NotificationIcon: line(paths.bell),
  LegalIcon: line(paths.legal),
  PointsIcon: line(paths.points),
  MedalIcon: line(paths.medal),
  CreditBalanceIcon: line(paths.card),
  VideoPlayerIcon: line(paths.video, { size: 48, tint: ink.pale }),
  ProductIcon: line(paths.box, { size: 40, tint: ink.pale }),

  Crown: line(paths.crown, { color: ink.gold, tint: ink.amber }),
  CrownTier: line(paths.crown, { color: ink.gold, tint: ink.amber }),
  CrownWhiteIcon: line(paths.crown, { color: ink.white }),
  TierCrown: line(paths.crown),
  TierHistory: line(paths.history),
  TierRewards: line(paths.gift),
  historyIcon: line(paths.history),
  shopIcon: line(paths.shop),
  medalIcon: line(paths.medal),
  unlockIcon: line(paths.unlock),
  targetCompleteIcon: line(paths.check, { color: ink.green, tint: '#DEFFEB' }),
  targetPurpleFill: line(paths.target, { color: ink.violet, tint: ink.lavender }),
  activityGamesLeaderboardIcon: line(paths.trophy),
  pointsEarnedIcon: line(paths.points, { color: ink.violet }),

  WarningIcon: line(paths.warning, { color: ink.red }),
  WarningIcon2: line(paths.warning, { color: ink.red }),
  WarningIconBlack: line(paths.warning, { color: ink.black }),
  WarningIconNotification: line(paths.bell, { color: ink.blue, tint: ink.pale }),
  warnningAmber: line(paths.warning, { color: '#B25E00', tint: '#FFF2D9' }),
  AlertIcon: line(paths.warning, { size: 56, color: '#B25E00', tint: '#FFF2D9' }),
  circleInfoIcon: line(paths.info),
  InfoLavender: line(paths.info, { color: ink.violet, tint: ink.lavender }),
  CheckCircleOutLine: line(paths.check, { color: ink.green }),
  CheckIconBlack: line(paths.check, { color: ink.black }),
  CancelIconBlack: line(paths.close, { color: ink.black }),
  OulinedCancel: line(paths.close, { color: ink.gray }),
  CircleCheckmark: badge('M5 12.500l5 5 9-10', ink.green),
  CheckIcon: badge('M5 12.500l5 5 9-10', ink.green),
  discountIcon: line(paths.discount, { tint: ink.pale }),

  EmailIcon: line(paths.mail),
  EmailNewIcon: line(paths.mail),
  TelephoneIcon: line(paths.phone),
  TelephoneNewIcon: line(paths.phone),
  PhoneCall: line(paths.phone),
  MailIconRound: badge(paths.mail, ink.blue),
  ChatIconRound: badge(paths.chat, ink.green),
  WhatsAppIconRound: badge(paths.chat, '#0B7A3E'),

  FAQ: line(paths.question),
  CustomerSupport: line(paths.headset),
  Helpline: line(paths.phone),
  AllFaq: line(paths.question),
  AboutFaq: line(paths.info),
  CartFaq: line(paths.basket),
  OrderFaq: line(paths.receipt),
  RewardFaq: line(paths.gift),
  doNotificationCardIcon: badge(paths.shop, ink.blue),
  pmNotificationCardIcon: badge(paths.chat, ink.blue),
};
