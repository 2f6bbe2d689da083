import { ActivitySlugTypes as activities, POINTS_TYPE } from '#/constants';
import type { PointsEntry } from '#/types/rewards';
import { GetPoint, type PointsRowSettings } from './points-history';

const settings: PointsRowSettings = {
  pointsLabel: 'pts',
  translate: (key) => `<${key}>`,
  languageCode: 'en',
  stores: [{ storeId: '7', name: 'Beach Road' }],
};
const content = { en: { title: 'Tidy cooler', description: 'Keep it full' } };
const row = (entry: Partial<PointsEntry>, more: Partial<PointsRowSettings> = {}) =>
  GetPoint({ id: 1, display_content: content, ...entry }, { ...settings, ...more });

const video = { tags: activities.VideoActivity };
const transfer = { tags: activities.TransferOut, metadata: { ToStoreUser: '7' } };
const order = {
  tags: activities.OrderActivity,
  identifier: '1234',
  metadata: { ActivitySlug: POINTS_TYPE.PURCHASE },
};
const isNew = { isNewDesign: true };

test.each<[string, Partial<PointsEntry>, Partial<PointsRowSettings>, (string | undefined)[]]>([
  ['a video', video, {}, ['<reward-points::video-activity>', 'Tidy cooler']],
  [
    'a video by its event',
    { ...video, event_name: 'Film', display_content: {} },
    isNew,
    ['<reward-points::video-activity:NewDesign>', 'Film'],
  ],
  [
    'an expiry, whatever its tag',
    { ...video, metadata: { ActivitySlug: POINTS_TYPE.EXPIRATION } },
    {},
    ['<reward-points::expire-points>', 'Tidy cooler'],
  ],
  [
    'points to a store of the user',
    transfer,
    {},
    ['<reward-points::transfer-points-out>', 'Beach Road'],
  ],
  [
    'points to another store',
    { ...transfer, metadata: { ToStoreUser: '8' } },
    {},
    ['<reward-points::transfer-points-out>', ''],
  ],
  ['a photo task', { tags: activities.StoreExecutionOcelis }, {}, ['Tidy cooler', 'Keep it full']],
  ['an order', order, {}, ['<reward-points::product-purchase>', '']],
  [
    'an order in the new design',
    order,
    isNew,
    ['<reward-points::product-purchase>', '<reward.orderIDTitle>1234'],
  ],
  [
    'a rejected order',
    { ...order, pointStatus: 'redeemed', points: -200 },
    { showCancelledOrderText: true },
    ['<reward-points::product-rejection>', ''],
  ],
  [
    'an order that was not rejected',
    { ...order, pointStatus: 'redeemed', points: 200 },
    { showCancelledOrderText: true },
    ['<reward-points::product-purchase>', ''],
  ],
  ['an unknown entry', { display_content: undefined }, {}, [undefined, '']],
])('the texts of %s', (_name, entry, more, expected) => {
  const { title, subtitle } = row(entry, more);
  expect([title, subtitle]).toEqual(expected);
});

test('date, time and balance', () => {
  const created = '2026-03-09T10:05:00';
  const entry = { created, metadata: { EndingPointBalance: 120 } };
  expect(row(entry)).toMatchObject({
    date: '09/03/2026',
    time: '10:05',
    remainingPoints: '120 pts',
  });
  expect(row(entry, { isRightToLeft: true }).date).toBe('2026/03/09');
  expect(row({})).toMatchObject({ date: undefined, time: undefined, remainingPoints: '' });
});
