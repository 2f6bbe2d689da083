/** @jest-environment node */

import { createBuildConfig } from '../../../backend/build-config';
import { startTestBackend } from '../../../backend/testing';
import type { CallConfig } from '../api-config';
import { startServer, type TestServer } from '../testing/server';
import { AccountAPI, CreditAPI } from './account';
import { AuthAPI } from './auth';
import { CartAPI, EvaluateCartAPI, GetCartAPI, PersistCart } from './cart';
import { ProductAPI, PromotionAPI } from './catalogue';
import { ContentAPI, FeatureFlagAPI } from './content';
import {
  OrderDeliveryDataApi,
  OrderDeliveryEstimateApi,
  OrderDeliveryValidationDataApi,
} from './deliveries';
import { GrowthBookFeaturesAPI } from './growth-book';
import { NotificationAPI } from './notifications';
import {
  AllOrdersAPI,
  OrderAPI,
  OrderEstimatedPointsApi,
  SplitOrderDecisionTableApi,
} from './orders';
import { StripeAPI, startPaymentTrace } from './payments';
import { RewardAPI, TargetAPI, TierAPI } from './rewards';
import { GSCAFApi } from './smart-order';
import { CustomerServiceApi, type OwnerIdentity } from './support';

let server: TestServer;

beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());
beforeEach(() => {
  server.received.length = 0;
  server.reply = {};
});

const createConfig = (): CallConfig => ({
  API_URL: `${server.url}/main/`,
  API_URL_BFF: `${server.url}/bff/`,
  BRAIN_CAF_URL: `${server.url}/smart/`,
  GROWTH_BOOK_HOST: `${server.url}/flags/`,
  GROWTH_BOOK_CLIENT_KEY: 'client',
  GPG_HOST: `${server.url}/payments-gateway/`,
  CUSTOMER_SUPPORT_URL: `${server.url}//support/`,
  CUSTOMER_SUPPORT_APPLICATION_ID: 'app/',
  API_SITE_ID: '10',
  STOREID: 'S1',
  TOKEN: 'token',
});

const order = { request: [] };
const store = { storeId: 'S 1' };
const user = { userIdType: 'Phone', userId: 'u' };
const photo = { storeId: 'S1', countryName: 'New Zealand', siteId: 10, txnId: '', isLast: true };

const owner: OwnerIdentity = {
  name: 'Mia',
  businessOperationId: 1,
  streetNumber: '0',
  streetAddress1: '',
  streetAddress2: '',
  zipcode: '0',
  colony: '0',
  city: '0',
  stateId: '0',
  municipalId: '0',
  landmarkReference: '',
  telephoneNumber: '',
  mobileNumber: '',
  trevaloUid: 'C1',
};

type Call = (config: CallConfig) => unknown;

const calls: [string, Call][] = [
  ['GET /main/account?skipCache=true', (c) => AccountAPI.getAccount({ skipCache: true }, c)],
  ['GET /bff/account', (c) => AccountAPI.getAccount({ enableAccountBff: true }, c)],
  [
    'GET /bff/credit-management/v3?customerId=S1',
    (c) => AccountAPI.getCreditManagementData({ customerId: 'S1' }, c, true),
  ],
  ['GET /bff/credit-management/v2?customerId=S1', (c) => CreditAPI.getCreditInfo(c)],

  ['GET /main/auth/verifyUserId?userId=a%26b%20c', (c) => AuthAPI.verifyUserId('a&b c', c)],
  [
    'GET /main/auth/stores?storeId=S1&mobile=5',
    (c) => AuthAPI.getStoreData({ storeId: 'S1', mobile: '5' }, c),
  ],
  [
    'GET /main/auth/stores?mobile=5',
    (c) => AuthAPI.getStoreData({ type: 'mobile', mobile: '5', taxId: 'T' }, c),
  ],
  ['GET /main/auth/stores?erpId=E', (c) => AuthAPI.getStoreData({ erpId: 'E', taxId: 'T' }, c)],
  [
    'GET /main/auth/stores?mobile=5&taxId=T',
    (c) => AuthAPI.getStoreData({ isCountryDO: true, mobile: '5', erpId: 'E', taxId: 'T' }, c),
  ],
  ['POST /main/auth/validateProfile', (c) => AuthAPI.validateUserProfile(user, c)],
  [
    'POST /main/auth/validateInvoiceNumber',
    (c) => AuthAPI.validateUserProfile({ ...user, invoiceNumber: '1' }, c),
  ],
  [
    'POST /bff/rewards/points/500120',
    (c) =>
      AuthAPI.logUserActivity({ storeId: '500120', activityType: 'login', useRewardsBFF: true }, c),
  ],

  ['GET /main/cart?orderType=ZOR', (c) => CartAPI.getCart('ZOR', c)],
  ['GET /bff/carts', (c) => GetCartAPI.getCart({}, c)],
  ['POST /main/order', (c) => OrderAPI.submitOrder(order, c)],
  ['POST /bff/orders', (c) => OrderAPI.submitOrder({ ...order, isBFFEnabled: true }, c)],
  [
    'POST /bff/orders/rewards',
    (c) => OrderAPI.submitOrder({ ...order, isBFFEnabled: true, rewardOrderBFFEnabled: true }, c),
  ],
  ['GET /main/order?orderType=ZOR', (c) => AllOrdersAPI.getOrder({ orderType: 'ZOR' }, c)],
  [
    'GET /main/order/rewardsEstimatedPoints?internalTotalPrice=1.5&externalTotalPrice=0&productIds=a,b%2Cc',
    (c) => OrderEstimatedPointsApi.getEstimatedPoints(c, 1.5, 0, ['a', 'b,c']),
  ],
  [
    'POST /bff/rewards/rewardsEstimatedPoints',
    (c) => OrderEstimatedPointsApi.getEstimatedPoints(c, 1, 0, [], true),
  ],
  [
    'GET /main/order/deliveryEstimate?storeId=S%201',
    (c) => OrderDeliveryEstimateApi.getDeliveryEstimate(c, store),
  ],
  [
    'GET /main/order/deliveryEstimate?storeId=S%201&routeTypeId=30',
    (c) => OrderDeliveryEstimateApi.getDeliveryEstimate(c, { ...store, routeTypeId: 30 }),
  ],
  [
    'GET /bff/delivery-services?storeId=S%201',
    (c) => OrderDeliveryEstimateApi.getDeliveryEstimate(c, store, true, true),
  ],
  [
    'GET /bff/orders/hasOrderForDeliveryDate?requestedDeliveryDate=2030-01-02&routeTypeId=30',
    (c) =>
      OrderDeliveryValidationDataApi.validateDeliveryData(c, {
        deliveryDate: '2030-01-02',
        routeTypeId: 30,
      }),
  ],

  [
    'GET /bff/products/v2?locationIds=1%2C2&storeType=DO',
    (c) => ProductAPI.getProductBFF({ bffVersion: 'v2', locationIds: '1,2', storeType: 'DO' }, c),
  ],
  ['GET /bff/products?storeType=DO', (c) => ProductAPI.getProductBFF({ storeType: 'DO' }, c)],
  ['GET /main/content?tags[]=Promotions', (c) => PromotionAPI.getPromotionContent(undefined, c)],
  [
    'GET /bff/content?storeId=S1&tags[]=Promotions',
    (c) => ContentAPI.getAllContentWithStorID(c, { enableBff: true, tags: ['T&C'] }),
  ],
  ['GET /main/content?storeId=S1', (c) => ContentAPI.getAllContentWithStorID(c, { tags: [] })],
  [
    'GET /main/content?plainText=true&&tags[]=T%26C',
    (c) => ContentAPI.getContentDataByTag('T&C', c),
  ],
  [
    'GET /bff/cct-service?storeId=S1&type=all&limit=24',
    (c) =>
      NotificationAPI.getNotificationList(
        { isCCTNotificationEnabled: true, queryParams: 'type=all&limit=24' },
        c,
      ),
  ],
  [
    'GET /main/notification/sentMessages?offset=0',
    (c) => NotificationAPI.getNotificationList({ queryParams: { offset: 0 } }, c),
  ],
  ['GET /main/notification/sentMessages', (c) => NotificationAPI.getNotificationList({}, c)],

  [
    'GET /bff/rewards/balance?useRewardsBFF=true&rewardType=All',
    (c) => RewardAPI.getRewards({ useRewardsBFF: true, rewardType: 'All' }, c),
  ],
  [
    'GET /main/rewards?useRewardsBFF=false&rewardType=All',
    (c) => RewardAPI.getRewards({ useRewardsBFF: false, rewardType: 'All' }, c),
  ],
  ['GET /main/activity/history/S%201', (c) => RewardAPI.getPointsBreakdown(store, c)],
  [
    'GET /main/activity/history/S%201?type%5B%5D=a&type%5B%5D=b',
    (c) => RewardAPI.getPointsBreakdown({ ...store, args: { type: ['a', 'b'] } }, c),
  ],
  [
    'GET /bff/rewards/users/activities/S%201?type=a%2Cb',
    (c) =>
      RewardAPI.getPointsBreakdown(
        { ...store, useRewardsBFF: true, args: { type: ['a', 'b'] } },
        c,
      ),
  ],
  [
    'POST /bff/rewards/targets/S%201/7',
    (c) => TargetAPI.setJoinCampaign(c, { ...store, targetId: 7, useRewardsBFF: true }),
  ],
  [
    'GET /bff/rewards/tier/store-details?storeId=S1&country=NZ',
    (c) => TierAPI.getTiers(c, { storeId: 'S1', country: 'NZ' }),
  ],

  ['GET /smart/smart-orders/status', (c) => GSCAFApi.getSmartOrderStatus(c)],
  [
    'POST /smart/images?countryName=New%20Zealand&storeId=S1&siteId=10&txnId=&isLast=true&message=a%26b%3Dc',
    (c) =>
      GSCAFApi.sendSmartOrderImage(
        c,
        { ...photo, message: 'a&b=c' },
        { uri: 'file:///shelf.jpg', type: 'image/jpeg', name: 'shelf.jpg' },
      ),
  ],

  ['GET /flags/api/features/client', (c) => GrowthBookFeaturesAPI.getFeatureFlags(c)],
  [
    'GET /payments-gateway/payments/config?application=trevalo',
    (c) => StripeAPI.config(c, { applicationName: 'trevalo' }),
  ],
  [
    'GET /support/app/tickets?customerId=S1&apiVersion=v1.0',
    (c) => CustomerServiceApi.listTickets({ customerId: 'S1' }, c),
  ],
  [
    'POST /support/app/register/C%2F1?apiVersion=v1.0',
    (c) => CustomerServiceApi.generateIDPV(c, { customerId: 'C/1' }, owner),
  ],
  [
    'POST /support/app/ticket/?apiVersion=v1.0',
    (c) =>
      CustomerServiceApi.createTicket(c, {
        customerId: '500120',
        description: '',
        additionalInfo: { idempresa: '1' },
        createdBy: 'C1',
      }),
  ],
];

test.each(calls)('%s', async (expected, call) => {
  await call(createConfig());
  expect(server.received.map((request) => request.call)).toEqual([expected]);
});

test('the local backend has a service for each of them', async () => {
  const backend = await startTestBackend();
  const config = {
    ...createBuildConfig(backend.url, 'NewZealand'),
    BRAIN_CAF_URL: `${backend.url}/smart/`,
    STOREID: '500120',
    TOKEN: await backend.signIn(),
  };
  const tryCall = async (call: Call) => call({ ...config });
  const outcomes = await Promise.allSettled(calls.map(([, call]) => tryCall(call)));
  await backend.close();
  const refusals = outcomes.flatMap((result) =>
    result.status === 'rejected' ? [result.reason.data ?? result.reason] : [],
  );
  expect(refusals.filter(({ msg }) => !msg || /is not known/.test(msg))).toEqual([]);
});

test('the second main API is used where the configuration has it', async () => {
  const create = () => ({ ...createConfig(), API_URL_V2: `${server.url}/second/` });
  const account = create();
  await AccountAPI.getAccount({}, account);
  expect(server.received[0]?.headers.storeid).toBeUndefined();
  const config = create();
  await OrderAPI.submitOrder(order, config);
  await OrderDeliveryDataApi.getDeliveryData(config, 'S1');
  await SplitOrderDecisionTableApi.getSplitOrderDecisionTable(config);
  await AccountAPI.getAccount({ enableAccountBff: true }, config);
  expect(config).toEqual(create());
  expect(server.received.map(({ call }) => call)).toEqual([
    'GET /second/account',
    'POST /second/order',
    'GET /second/order/delivery-data?storeId=S1',
    'GET /main/splitDecisionList',
    'GET /bff/account',
  ]);
});

test('carts stay on the device while a flag is set', async () => {
  const cart = { cartId: '', customerId: 'S1', items: [], promoIds: [] };
  const disabled = { ...cart, disablePersistCartAPI: true };
  const responses = [
    await PersistCart.persistCartUpdate('S1', createConfig(), true, cart),
    await EvaluateCartAPI.evaluateCart(disabled, createConfig()),
    await GetCartAPI.getCart(disabled, createConfig()),
  ];
  expect(responses.map(({ status }) => status)).toEqual([undefined, undefined, undefined]);
  expect(server.received).toEqual([]);
});

test('fields that a body leaves out', async () => {
  const transfer = { fromAccountId: 'A', toAccountId: 'B', points: '5', activitySlug: 'slug' };
  const texts = { identifier: '', tags: '', metadata: '' };
  await RewardAPI.transferPoints({ ...transfer, ...texts, useRewardsBFF: false }, createConfig());
  const mark = { notificationID: 7, isCCTNotificationEnabled: true };
  await NotificationAPI.setNotificationStatus(mark, createConfig());
  const [points, read] = server.received.map(({ body }) => JSON.parse(body));
  expect(points).toEqual({ fromAccountId: 'A', toAccountId: 'B', points: '5', ...texts });
  expect(read).toEqual({ notificationID: '7', isCCTNotificationEnabled: true });
});

test.each<[string, string[], object]>([
  ['from its file', ['GET /file.json?timestamp=*'], { featureFlags: [{ uid: 'a' }] }],
  [
    'from the main API when the file has none',
    ['GET /file.json?timestamp=*', 'GET /main/featuresList'],
    {},
  ],
])('the remote configuration is loaded %s', async (_name, calls, file) => {
  const config = { ...createConfig(), FEATURE_JSON_URL: `${server.url}/file.json` };
  server.reply = (call) => ({ body: call.includes('file') ? file : { featureFlags: [] } });
  expect(await FeatureFlagAPI.getFeatureFlag(config)).toMatchObject({ status: 200 });
  expect(server.received.map(({ call }) => call.replace(/\d{13}/, '*'))).toEqual(calls);
});

test('the payments gateway can trace a payment through its requests', async () => {
  await StripeAPI.customer(createConfig(), { data: { customerId: 'C1' } });
  startPaymentTrace();
  await StripeAPI.customer(createConfig(), { data: { customerId: 'C1' } });
  const [before, after] = server.received;
  expect(before?.headers).not.toHaveProperty('requesttraceid');
  expect(after).toMatchObject({
    body: '{"customerId":"C1"}',
    headers: {
      country: 'NZ',
      authorization: 'Bearer token',
      requesttraceid: expect.stringMatching(/^[\da-f-]{36}$/),
    },
  });
});

test('external services throw error responses, except for an expired session', async () => {
  const body = { msg: 'no' };
  server.reply = { status: 403, body };
  await expect(GrowthBookFeaturesAPI.getFeatureFlags(createConfig())).rejects.toEqual(body);
  await expect(CustomerServiceApi.getAllRatings(createConfig())).rejects.toMatchObject({
    status: 403,
    data: body,
  });
  server.reply = { status: 401, body };
  await expect(GrowthBookFeaturesAPI.getFeatureFlags(createConfig())).resolves.toMatchObject({
    status: 401,
  });
});
