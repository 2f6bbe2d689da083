/** @jest-environment node */
import dayjs from '../src/utils/dates/dayjs';
import { setClock, startTestBackend, type TestBackend } from './testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await startTestBackend({ site: 'NewZealand' });
});
afterEach(() => jest.useRealTimers());
afterAll(() => backend.close());

const zone = 'Pacific/Auckland';

const paths = [
  '/api/v1/targets/500120',
  '/api/v1/perfectstore/firstposition/500120',
  '/api/v1/perfectstore/musthaveproducts/500120',
  '/api/v1/perfectstore/racksandcoolers/500120',
  '/api/v1/perfectstore/storeexecution/500120',
  '/bff/v1/storeexecution/500120',
  '/bff/v1/nba-services/nbaProgress',
  '/api/v1/activity/history/500120',
  '/api/v1/order',
  '/api/v1/order?orderType=rewards',
  '/api/v1/order/credit',
  '/api/v1/order/delivery-data',
  '/api/v1/rewards?rewardType=bonus%20product',
  '/api/v1/notification/sentMessages',
  '/api/v1/game',
  '/api/v1/content?storeId=500120',
  '/support/trevalo/tickets?customerId=500120',
  // The other store has the rarer kinds.
  '/api/v1/targets/500121',
  '/api/v1/perfectstore/musthaveproducts/500121',
  '/api/v1/perfectstore/racksandcoolers/500121',
];

/** Named after the month of the calendar. */
const monthFields = ['month', 'targetActiveStartDate'];

/** A response on this day, with the number of days from today in place of each date. */
async function readResponse(path: string, token: string, now: dayjs.Dayjs): Promise<unknown> {
  const { body, status } = await backend.get(path, token);
  if (status !== 200) throw new Error(`${path} has status ${status}`);
  const today = dayjs.utc(now.format('YYYY-MM-DD'));
  const countDays = (date: string, time?: string) => {
    const day = time ? dayjs(date).tz(zone).format('YYYY-MM-DD') : date;
    return `day ${dayjs.utc(day).diff(today, 'day')}`;
  };
  const text = JSON.stringify(body, (key, value) => (monthFields.includes(key) ? '' : value));
  return JSON.parse(text.replace(/\d{4}-\d\d-\d\d(T[\d:.]+Z)?/g, countDays));
}

async function readAll(time: string): Promise<Record<string, unknown>> {
  const now = dayjs.tz(time, zone);
  setClock(now.valueOf());
  await backend.post('/__demo/reset');
  const token = await backend.signIn();
  const responses: Record<string, unknown> = {};
  for (const path of paths) responses[path] = await readResponse(path, token, now);
  return responses;
}

/** Ends and beginnings of months and of the year, and both days on which the clocks change. */
const times = [
  '2027-01-01 01:30',
  '2027-02-28 22:30',
  '2027-04-04 12:00',
  '2027-09-26 12:00',
  '2027-12-31 22:30',
];

test('a store has the same behind it and before it on every day', async () => {
  const usual = await readAll('2027-01-15 12:00');
  for (const time of times) expect({ time, ...(await readAll(time)) }).toEqual({ time, ...usual });

  // No bonus comes with the next orders, and nothing ends within a week.
  expect(usual['/api/v1/rewards?rewardType=bonus%20product']).toMatchObject({
    items: [],
    orderCount: 2,
    orderLimit: 5,
  });
  expect(JSON.stringify(usual)).not.toMatch(/(end|last)\w*":"day [0-7]"/i);
});
