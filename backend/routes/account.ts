import type { Context } from 'hono';
import { PaymentType, responseStatus, UserIdType } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import { type DemoUser, demoCode, findUser, phoneSuffix } from '../accounts';
import { requireStoreId, requireUser } from '../authorisation';
import type { BackendContext, RouteModule } from '../context';

type Body = Record<string, unknown>;

const text = (value: unknown) => (typeof value === 'string' ? value : '');
/** Passwords come wrapped: {"value": "..."}. */
const secret = (field: unknown) => text((field as { value?: unknown } | undefined)?.value);

/** A form tells these refusals apart, so they come with status 200. */
function refuse(c: Context, errorCode: string, msg: string) {
  return c.json({ success: false, errorCode, msg });
}

const wrongCodeLimit = 3;
const passwordRules: [RegExp, string, string][] = [
  [/^.{8,}$/, responseStatus.COMMONLY_USED_PASSWORD, 'Use at least 8 characters'],
  [/\d/, responseStatus.COMMONLY_USED_PASSWORD, 'Use at least one number'],
  [/^(?!.*password)/i, responseStatus.COMMONLY_USED_PASSWORD, 'This password is used too often'],
];

function findPasswordProblem(user: DemoUser, password: string) {
  if (password === user.password) {
    return [responseStatus.PASSWORD_USED_BEFORE, 'This password was used before'] as const;
  }
  const broken = passwordRules.find(([pattern]) => !pattern.test(password));
  return broken && ([broken[1], broken[2]] as const);
}

/** Stores as registration and recovery see them before anybody is signed in. */
function describeStore({ storeId, storeName, postalCode, addresses }: StoreRecord) {
  return { storeId, storeName, name: storeName, postalCode, city: addresses?.city, addresses };
}

function findStores({ state }: BackendContext, query: Record<string, string>): StoreRecord[] {
  const stores = state.users.flatMap(({ customer }) => customer.contact ?? []);
  const id = query.storeId ?? query.customerId ?? query.erpId;
  return stores.filter(
    (store) =>
      (!id || store.storeId === id) &&
      (!query.mobile || store.mobile === query.mobile) &&
      (!query.taxId || store.taxId === query.taxId),
  );
}

/** Sign-in checks, one-time codes, recovery and registration: nobody is signed in yet. */
function registerSignIn(app: Parameters<RouteModule>[0], context: BackendContext): void {
  const post = (path: string, answer: (c: Context, body: Body) => Response) =>
    app.post(`/api/:version/auth${path}`, async (c) => answer(c, await c.req.json()));

  app.get('/api/:version/auth/verifyUserId', (c) => {
    const user = findUser(context.state.users, c.req.query('userId') ?? '');
    if (!user) {
      const { CUSTOMER_NOT_EXIST_113 } = responseStatus;
      return c.json({ errorCode: CUSTOMER_NOT_EXIST_113, msg: 'Unknown user' }, 400);
    }
    return c.json({ status: 'ACTIVE', numberUpdateInProgress: false, oktaStatus: 'ACTIVE' });
  });

  post('/verifyMigrationStatus', (c) => c.json({ migrationStatus: 'Completed' }));

  app.get('/api/:version/auth/stores', (c) =>
    c.json({ data: findStores(context, c.req.query()).map(describeStore) }),
  );
  app.get('/api/:version/auth/verifyStore', (c) => {
    const [store] = findStores(context, { storeId: c.req.query('storeId') ?? '' });
    return c.json({ message: store ? 'VALID' : 'INVALID', data: store && describeStore(store) });
  });

  const validateStore = (c: Context, { taxId, erpId, erpID }: Body) => {
    const [store] = findStores(context, { taxId: text(taxId), erpId: text(erpId ?? erpID) });
    if (!store) return refuse(c, responseStatus.INCORRECT_COMBINATION_100, 'No such store');
    return refuse(c, responseStatus.USER_ALREADY_REGISTERED_103, 'This store has a user already');
  };
  post('/validateTaxId', validateStore);
  post('/validateInvoiceNumber', validateStore);
  post('/validateProfile', (c, body) => {
    const name = text(body.userId) || text(body.phoneNumber) || text(body.mobileNumber);
    if (!findUser(context.state.users, name)) {
      return refuse(c, responseStatus.ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114, 'Unknown number');
    }
    return c.json({ success: true, msg: `The code is ${demoCode}` });
  });

  const sendCode = (c: Context) => c.json({ success: true, msg: `The code is ${demoCode}` });
  for (const path of ['/generateCode', '/resendOtp', '/newEmailOTP', '/newUserIdOTP']) {
    post(path, sendCode);
  }
  post('/verifyCode', (c, { userId, code }) => {
    const { wrongCodes } = context.state;
    const name = text(userId);
    const failures = wrongCodes.get(name) ?? 0;
    if (failures >= wrongCodeLimit) {
      const { INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110 } = responseStatus;
      return c.json({
        success: false,
        locked: true,
        errorCode: INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110,
      });
    }
    if (text(code) !== demoCode) {
      wrongCodes.set(name, failures + 1);
      return refuse(c, responseStatus.INCORRECT_OTP_VERIFICATION_CODE_105, 'Wrong code');
    }
    wrongCodes.delete(name);
    return c.json({ success: true });
  });

  post('/forgotpwd', (c, { username }) => {
    const user = findUser(context.state.users, text(username));
    if (!user) return refuse(c, responseStatus.CUSTOMER_NOT_EXIST_113, 'Unknown user');
    return c.json({ status: 'RECOVERY', recoveryToken: `recovery-${user.id}` });
  });
  post('/forgotpwd/verifyRecovery', (c, { recoveryToken, code }) => {
    if (!text(recoveryToken).startsWith('recovery-')) {
      return refuse(c, responseStatus.INVALID_TOKEN_IN_FORGOT_PASS_123, 'The recovery has expired');
    }
    if (text(code) !== demoCode) {
      return refuse(c, responseStatus.INCORRECT_OTP_VERIFICATION_CODE_105, 'Wrong code');
    }
    const stateToken = text(recoveryToken).replace('recovery-', 'reset-');
    return c.json({ status: 'PASSWORD_RESET', stateToken });
  });
  post('/credentials/reset_password', (c, { stateToken, newPassword }) => {
    const user = context.state.users.find(({ id }) => `reset-${id}` === stateToken);
    if (!user) {
      return refuse(c, responseStatus.INVALID_TOKEN_IN_FORGOT_PASS_123, 'The recovery has expired');
    }
    const problem = findPasswordProblem(user, text(newPassword));
    if (problem) return refuse(c, ...problem);
    user.password = text(newPassword);
    user.failedSignIns = 0;
    return c.json({ status: 'SUCCESS' });
  });

  post('/emailtocallcentre', (c) => c.json({ success: true }));
  app.post('/api/:version/auth', async (c) => {
    const { profile = {}, credentials }: { profile?: Body; credentials?: Body } =
      await c.req.json();
    const phone = text(profile.mobilePhone) || text(profile.userId).replace(phoneSuffix, '');
    if (findUser(context.state.users, phone)) {
      return refuse(c, responseStatus.PHONE_NO_ALREADY_REGISTERED_104, 'This number has a user');
    }
    const password = secret(credentials?.password);
    if (!phone || !password) {
      return refuse(c, responseStatus.REGISTRATION_NOT_SUCCESS_112, 'Phone or password is missing');
    }
    const [template] = context.state.users;
    if (template) {
      const customer = structuredClone(template.customer);
      Object.assign(customer, { ...profile, id: `C${Date.now()}`, phone });
      const id = customer.id ?? '';
      const email = text(profile.email);
      context.state.users.push({ id, phone, email, password, failedSignIns: 0, customer });
    }
    return c.json({ success: true });
  });
}

const changeableFields = [
  'firstName',
  'lastName',
  'secondLastName',
  'email',
  'termsAccepted',
  'consent',
  'preferences',
  'showOnBoardingScreen',
  'shouldSendNotificationReminder',
  'customAddresses',
];

/** The signed-in user's own record. */
function registerProfile(app: Parameters<RouteModule>[0], context: BackendContext): void {
  const describe = ({ customer }: DemoUser) => ({
    currency: 'NZD',
    metadata: { paymentType: Object.values(PaymentType).join(',') },
    customers: customer,
  });

  app.on('GET', ['/api/:version/account', '/bff/:version/account'], (c) =>
    c.json(describe(requireUser(c, context))),
  );
  app.put('/api/:version/account', async (c) => {
    const user = requireUser(c, context);
    const changes: Body = await c.req.json();
    for (const field of changeableFields) {
      if (field in changes) Object.assign(user.customer, { [field]: changes[field] });
    }
    if ('alternateMobile' in changes) user.customer.alternateNumber = text(changes.alternateMobile);
    return c.json(describe(user));
  });

  app.post('/api/:version/account/changeLanguage', (c) => {
    requireUser(c, context);
    return c.json({ success: true });
  });
  app.post('/api/:version/auth/changepwd', async (c) => {
    const user = requireUser(c, context);
    const { oldPassword, newPassword }: Body = await c.req.json();
    if (secret(oldPassword) !== user.password) {
      return refuse(c, responseStatus.INCORRECT_CURRENT_PASSWORD, 'The current password is wrong');
    }
    const problem = findPasswordProblem(user, secret(newPassword));
    if (problem) return refuse(c, ...problem);
    user.password = secret(newPassword);
    return c.json({ success: true, password: {} });
  });
  app.post('/api/:version/auth/changeUserId', async (c) => {
    const user = requireUser(c, context);
    const { profile = {} }: { profile?: Body } = await c.req.json();
    const next = text(profile.newUserId).replace(phoneSuffix, '');
    if (findUser(context.state.users, next)) {
      return refuse(c, responseStatus.PHONE_NUMBER_ALREADY_REGISTERED_175, 'Taken already');
    }
    const kind = next.includes('@') ? UserIdType.Email : UserIdType.Phone;
    if (kind === UserIdType.Email) user.email = next;
    else user.phone = next;
    Object.assign(user.customer, { email: user.email, phone: user.phone });
    return c.json({ success: true });
  });
  app.post('/api/:version/auth/deactivate', (c) => {
    const user = requireUser(c, context);
    const { state } = context;
    state.users = state.users.filter((other) => other !== user);
    return c.json({ success: true });
  });

  app.get('/api/:version/jiraEnrolledStatus', (c) => {
    const stores = requireUser(c, context).customer.contact ?? [];
    return c.json({
      tin: stores.map(({ taxId, enrolledJiraStatus, issueLink = null }) => ({
        taxId,
        enrolledJiraStatus,
        issueLink,
      })),
    });
  });

  // Pictures are kept as they came: a data address is one too.
  app.post('/api/:version/account/customerImage', async (c) => {
    const user = requireUser(c, context);
    const { imagebase64 }: Body = await c.req.json();
    user.customer.profileImgUrl = `data:image/jpeg;base64,${text(imagebase64)}`;
    return c.json({ success: true, imageURL: user.customer.profileImgUrl });
  });
  app.delete('/api/:version/account/customerImage', (c) => {
    requireUser(c, context).customer.profileImgUrl = '';
    return c.json({ success: true });
  });
  app.on(['POST', 'DELETE'], '/api/:version/account/storeMapImage', async (c) => {
    const storeId = requireStoreId(c, context);
    const store = requireUser(c, context).customer.contact?.find((one) => one.storeId === storeId);
    const body: Body = c.req.method === 'POST' ? await c.req.json() : {};
    const image = body.imagebase64 ? `data:image/jpeg;base64,${text(body.imagebase64)}` : null;
    if (store) store.image = image;
    return c.json({ success: true, imageURL: image });
  });
}

export const accountRoutes: RouteModule = (app, context) => {
  registerSignIn(app, context);
  registerProfile(app, context);
};
