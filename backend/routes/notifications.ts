import type {
  NOTIFICATION_LANDING_PAGE,
  NOTIFICATION_TYPE,
} from '../../src/hooks/notifications/kinds';
import type { NotificationRecord } from '../../src/utils/notifications/notification-record';
import { readBody, requireStore, requireUser } from '../authorisation';
import type { BackendContext, RouteModule } from '../context';
import { ownState } from '../state';

type Values<Table> = Table[keyof Table];

interface Draft {
  type: Values<typeof NOTIFICATION_TYPE>;
  landingPage?: Values<typeof NOTIFICATION_LANDING_PAGE>;
  title: string;
  subTitle: string;
  description: string;
  daysAgo: number;
  isRead?: boolean;
}

/** What comes with each week's order. */
const listOrderNews = (weeksAgo: number): Draft[] => [
  {
    type: 'Order Delivered',
    title: 'Your order has arrived',
    subTitle: 'Thank you for ordering with us',
    description: 'Is everything there? Open the order to see what was delivered.',
    daysAgo: weeksAgo * 7,
    isRead: true,
  },
  {
    type: 'Order In Progress',
    title: 'Your order is on its way',
    subTitle: 'We’re packing it now',
    description: 'The truck comes on your next route day.',
    daysAgo: weeksAgo * 7 + 2,
    isRead: true,
  },
];

const drafts: Draft[] = [
  {
    type: 'Order Delivered',
    title: 'Your order has arrived',
    subTitle: 'Thank you for ordering with us',
    description: 'Is everything there? Open the order to see what was delivered.',
    daysAgo: 0,
  },
  {
    type: 'New Promotion',
    title: 'New promotions for your store',
    subTitle: 'This week only',
    description: 'Buy two cases of soda and get one free.',
    daysAgo: 1,
  },
  {
    type: 'Target Reminder',
    title: 'Your target ends soon',
    subTitle: 'Five days left',
    description: 'Two more cases and 200 points are yours.',
    daysAgo: 2,
  },
  {
    type: 'Manual Push',
    landingPage: 'Rewards Catalogue',
    title: 'New rewards',
    subTitle: 'Fresh in the catalogue',
    description: 'See what you can get for your points.',
    daysAgo: 4,
    isRead: true,
  },
  {
    type: 'Order Reminder',
    title: 'Time to order',
    subTitle: 'Delivery on your next route day',
    description: 'Order before the cut-off time and the truck stops at your door.',
    daysAgo: 9,
    isRead: true,
  },
  {
    type: 'Order Cancellation',
    title: 'Your order was cancelled',
    subTitle: 'We couldn’t deliver this time',
    description: 'Call our helpline if you have questions, or order again for the next route day.',
    daysAgo: 12,
    isRead: true,
  },
  {
    type: 'Target Achieved',
    title: 'You’ve reached your target',
    subTitle: '200 points are yours',
    description: 'See what you can get for them.',
    daysAgo: 16,
    isRead: true,
  },
  {
    type: 'Points Expiry',
    title: 'Some of your points expire soon',
    subTitle: 'Use them while they last',
    description: '150 points expire at the end of the month.',
    daysAgo: 20,
    isRead: true,
  },
  ...Array.from({ length: 12 }, (_, week) => listOrderNews(week + 3)).flat(),
];

/** By store id. */
const getLists = ownState(() => new Map<string, NotificationRecord[]>());

function getNotifications(context: BackendContext, storeId: string): NotificationRecord[] {
  const lists = getLists(context);
  const known = lists.get(storeId);
  if (known) return known;
  const list = drafts.map(({ daysAgo, isRead = false, landingPage = '', ...draft }, index) => ({
    ...draft,
    id: `${storeId}${index}`,
    landingPage,
    imageURL: '',
    isUnread: !isRead,
    date: new Date(Date.now() - daysAgo * 86_400_000).toISOString().slice(0, 10),
  }));
  lists.set(storeId, list);
  return list;
}

const countUnread = (list: NotificationRecord[]) => list.filter(({ isUnread }) => isUnread).length;

interface Filter {
  type?: string;
  search?: string;
  startDate?: string;
  endDate?: string;
  order?: string;
  offset?: string;
  limit?: string;
}

function filterNotifications(
  list: NotificationRecord[],
  { type, search = '', startDate, endDate, order, offset = '0', limit }: Filter,
) {
  const phrase = search.toLowerCase();
  const found = list.filter(
    ({ isUnread, date = '', title, subTitle, description }) =>
      (type !== 'unread' || isUnread) &&
      (type !== 'read' || !isUnread) &&
      (!startDate || date >= startDate) &&
      (!endDate || date <= endDate) &&
      [title, subTitle, description].some((text) => text.toLowerCase().includes(phrase)),
  );
  if (order?.toLowerCase() === 'asc') found.reverse();
  const start = Number(offset);
  return {
    notification: found.slice(start, limit ? start + Number(limit) : undefined),
    totalCount: found.length,
  };
}

/** What the push service has sent to a store. Both services, the old and the new, answer alike. */
export const notificationRoutes: RouteModule = (app, context) => {
  app.on('GET', ['/api/:version/notification/sentMessages', '/bff/:version/cct-service'], (c) => {
    const { storeId } = requireStore(c, context);
    const list = getNotifications(context, storeId);
    const others = c.req.queries('multiStore') ?? [];
    const multiStores = others.map((id) => {
      requireStore(c, context, id);
      return [id, { unreadCount: countUnread(getNotifications(context, id)) }];
    });
    const { notification, totalCount } = filterNotifications(list, c.req.query());
    return c.json({
      notification,
      metadata: {
        totalCount,
        unreadCount: countUnread(list),
        multiStores: Object.fromEntries(multiStores),
      },
    });
  });

  app.on(
    'POST',
    ['/api/:version/notification/processRead', '/bff/:version/cct-service/processRead'],
    async (c) => {
      requireUser(c, context);
      const { notificationID } = await readBody(c);
      const ids = String(notificationID).split(',');
      const lists = [...getLists(context).values()];
      for (const notification of lists.flat()) {
        if (ids.includes(notification.id)) notification.isUnread = false;
      }
      return c.json({ success: true, status: true });
    },
  );
};
