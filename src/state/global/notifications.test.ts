import { NotificationAPI } from '#/api/endpoints/notifications';
import { createDeferred } from '#/testing/deferred';
import { createTestStore } from '#/testing/store';
import type { NotificationRecord } from '#/types/content';
import * as notifications from './notifications';

const ok = <Data>(data: Data) => ({ status: 200 as const, data, request: { url: '' } });
const rejected = { status: 500 as const, data: { msg: 'Not today' } };

const record = (id: string, date: string, isUnread = true): NotificationRecord => ({
  id,
  date,
  isUnread,
  type: 'Manual Push',
  title: id,
  subTitle: '',
  description: '',
  imageURL: '',
  landingPage: '',
});

const getList = () => jest.spyOn(NotificationAPI, 'getNotificationList');

beforeEach(() => {
  jest.restoreAllMocks();
});

test('the list query names the other stores, in the new design only', () => {
  const stores = [{ storeId: 'A' }, { storeId: 'B' }, { storeId: 'C' }];
  const query = { type: 'all', offset: 0, order: 'desc', limit: 24, search: null };
  const build = (isNewDesign: boolean, list?: typeof stores) =>
    notifications.buildQueryParams(isNewDesign, stores[0], list, query);
  const page = 'type=all&offset=0&order=desc&limit=24';
  expect(build(true, stores)).toBe(`${page}&multiStore=B&multiStore=C`);
  expect(build(true)).toBe(page);
  expect(build(false, stores)).toBe(page);
  expect(notifications.getFilterParams({ type: 'read', startDate: '', search: 'a&b' })).toBe(
    'type=read&search=a%26b',
  );
});

test('the list is grouped by date, the latest first', async () => {
  const { run, goToStore, getState } = createTestStore();
  expect(await run(notifications.getAllNotificationAction, {})).toBe(false);
  goToStore('A');
  getList().mockResolvedValue(
    ok({
      notification: [
        record('old', '2026-03-08'),
        record('new', '2026-03-10'),
        record('also old', '2026-03-08', false),
      ],
      metadata: { unreadCount: 2 },
    }),
  );
  expect(await run(notifications.getAllNotificationAction, {})).toBe(true);
  const shown = getState().global.notificationData.map(({ date, data }) => [
    date,
    data.map((n) => n.id),
  ]);
  expect(shown).toEqual([
    ['2026-03-10', ['new']],
    ['2026-03-08', ['old', 'also old']],
  ]);
  expect([
    getState().global.unreadNotificationCount,
    getState().global.bellNotificationCount,
  ]).toEqual([2, 2]);

  getList().mockResolvedValue(ok({ metadata: { unreadCount: 5 } }));
  await run(notifications.getAllNotificationAction, {});
  expect(getState().global).toMatchObject({ notificationData: [], bellNotificationCount: 5 });
});

test("notifications of the previous store aren't shown", async () => {
  const { run, goToStore, getState } = createTestStore();
  const response =
    createDeferred<Awaited<ReturnType<typeof NotificationAPI.getNotificationList>>>();
  getList().mockReturnValue(response.promise);
  goToStore('A');
  const list = run(notifications.getAllNotificationAction, {});
  const filtered = run(notifications.getAllFilteredNotificationActionApi, { type: 'read' });
  goToStore('B');
  response.resolve(ok({ notification: [record('of A', '2026-03-08')] }));
  expect(await list).toBe(false);
  await filtered;
  expect(getState().global).toMatchObject({ notificationData: [], notificationFilteredData: [] });
});

test('the filtered list keeps the order of the server', async () => {
  const { run, goToStore, getState } = createTestStore();
  goToStore('A');
  const get = getList().mockResolvedValue(
    ok({ notification: [record('old', '2026-03-08'), record('new', '2026-03-10')] }),
  );
  await run(notifications.getAllFilteredNotificationActionApi, {
    order: 'asc',
    isLoadMore: false,
  });
  expect(get.mock.calls[0]?.[0]).toMatchObject({
    isCCTNotificationEnabled: true,
    queryParams: 'order=asc',
  });
  expect(getState().global.notificationFilteredData).toMatchObject([
    { date: '2026-03-08' },
    { date: '2026-03-10' },
  ]);

  // When a further page fails, the list stays; when a new filter fails, the list becomes empty.
  get.mockResolvedValue(rejected);
  const fail = async (isLoadMore: boolean) => {
    await run(notifications.getAllFilteredNotificationActionApi, { type: 'read', isLoadMore });
    await new Promise((resolve) => setTimeout(resolve));
    return getState().global.notificationFilteredData;
  };
  expect(await fail(true)).toHaveLength(2);
  expect(await fail(false)).toEqual([]);
});

test('a read mark is sent to the service that sent the notification', async () => {
  const { run } = createTestStore();
  const response = ok({ success: true });
  const post = jest.spyOn(NotificationAPI, 'setNotificationStatus').mockResolvedValue(response);
  const mark = (isCCTNotificationEnabled: boolean) =>
    run(notifications.changeNotificationStatus, { notificationID: 7, isCCTNotificationEnabled });
  expect(await mark(false)).toBe(response);
  expect(post.mock.calls[0]?.[1]).toHaveProperty('bff', true);
  await mark(true);
  expect(post.mock.calls[1]?.[1]).not.toHaveProperty('bff');
  post.mockResolvedValue(rejected);
  expect(await mark(true)).toBe(false);
  post.mockRejectedValue(new Error('Network Error'));
  expect(await mark(true)).toBe(false);
});
