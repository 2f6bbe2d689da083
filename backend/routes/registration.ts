import type { Context } from 'hono';
import { RegistrationTypes, responseStatus } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import type { AcceptedDocument, Consent } from '../../src/state/user/types';
import { createUser, findUser, getPlainName } from '../accounts';
import { type Body, requireUser } from '../authorisation';
import type { BackendContext, RouteModule } from '../context';
import { findPasswordProblem } from '../passwords';
import { changePoints } from '../points';
import { ownState } from '../state';
import { answerForms, refuse, secret, sendCode, text } from './forms';

const welcomePoints = 100;

/** Tax number of the stores that somebody has named, by their plain sign-in name. */
const getIdentified = ownState(() => new Map<string, string>());

/** Stores as registration sees them before anybody is signed in. */
function describeStore({ storeId, storeName, postalCode, addresses }: StoreRecord) {
  return { storeId, storeName, name: storeName, postalCode, city: addresses?.city, addresses };
}

interface StoreQuery {
  storeId?: string;
  taxId?: string;
  mobile?: string;
}

function findStores(stores: StoreRecord[], { storeId, taxId, mobile }: StoreQuery): StoreRecord[] {
  if (!storeId && !taxId && !mobile) return [];
  return stores.filter(
    (store) =>
      (!storeId || store.storeId === storeId) &&
      (!taxId || store.taxId === taxId) &&
      (!mobile || store.mobile === mobile),
  );
}

const getOwnedStores = ({ state }: BackendContext) =>
  state.users.flatMap(({ customer }) => customer.contact ?? []);

/** The forms of the countries spell these fields differently. */
function readQuery({ erpId, erpID, taxId, taxID }: Body): StoreQuery {
  return { storeId: text(erpId) || text(erpID), taxId: text(taxId) || text(taxID) };
}

/** Why these numbers can't be registered; nothing when a store is waiting under them. */
function findStoreProblem(context: BackendContext, query: StoreQuery): string | undefined {
  if (findStores(context.state.openStores, query).length > 0) return undefined;
  return findStores(getOwnedStores(context), query).length > 0
    ? responseStatus.USER_ALREADY_REGISTERED_103
    : responseStatus.INCORRECT_COMBINATION_100;
}

/** Who names a store, or the number of one of its invoices, and a phone is sent a code. */
function identify(c: Context, context: BackendContext, body: Body) {
  const userName = text(body.userId) || text(body.mobileNumber) || text(body.phoneNumber);
  if (body.registrationType === RegistrationTypes.UPDATE) {
    return findUser(context.state.users, userName)
      ? sendCode(c, context, userName)
      : refuse(c, responseStatus.ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114, 'Unknown number');
  }
  if (findUser(context.state.users, userName)) {
    return refuse(c, responseStatus.PHONE_NO_ALREADY_REGISTERED_104, 'This number has a user');
  }
  const [store] = findStores(context.state.openStores, readQuery(body));
  if (!store) {
    return refuse(c, responseStatus.VAT_PHONE_COMBINATION_NOT_MATCHING_121, 'No such store');
  }
  getIdentified(context).set(getPlainName(userName), store.taxId ?? '');
  return sendCode(c, context, userName);
}

/** From the numbers on an invoice to an account with its stores. */
export const registrationRoutes: RouteModule = (app, context) => {
  app.get('/api/:version/auth/stores', (c) => {
    const { storeId, customerId, erpId, taxId, mobile } = c.req.query();
    const query = { storeId: storeId ?? customerId ?? erpId, taxId, mobile };
    const stores = [...context.state.openStores, ...getOwnedStores(context)];
    return c.json({ data: findStores(stores, query).map(describeStore) });
  });
  app.get('/api/:version/auth/verifyStore', (c) => {
    const [store] = findStores(context.state.openStores, { storeId: c.req.query('storeId') });
    if (!store) return refuse(c, responseStatus.CUSTOMER_ID_INVALID, 'No such store');
    return c.json({ success: true, data: describeStore(store) });
  });

  answerForms(app, {
    'auth/validateTaxId'(c, body) {
      const problem = findStoreProblem(context, readQuery(body));
      return problem ? refuse(c, problem, 'Not open for registration') : c.json({ success: true });
    },

    // An invoice number of the demo begins with the number of its store.
    'auth/validateInvoiceNumber'(c, body) {
      const query = readQuery(body);
      const problem = findStoreProblem(context, query);
      if (problem) return refuse(c, problem, 'Not open for registration');
      if (!query.storeId || !text(body.invoiceNumber).startsWith(query.storeId)) {
        return refuse(c, responseStatus.CUST_INVOICE_COMBINATION_NOT_MATCHING_134);
      }
      return body.userId ? identify(c, context, body) : c.json({ success: true });
    },

    // A signed-in user has another phone checked, such as the one for reward deliveries.
    'auth/validateProfile': (c, body) =>
      c.req.header('authorization')
        ? sendCode(c, context, requireUser(c, context).phone)
        : identify(c, context, body),

    'auth/emailtocallcentre': (c) => c.json({ success: true }),

    auth(c, { profile, credentials, termsAccepted, consent }) {
      const { userId, firstName, lastName, email, mobilePhone } = (profile ?? {}) as Body;
      const phone = getPlainName(text(mobilePhone) || text(userId));
      const { state } = context;
      if (findUser(state.users, phone)) {
        return refuse(c, responseStatus.PHONE_NO_ALREADY_REGISTERED_104, 'This number has a user');
      }
      const taxId = getIdentified(context).get(getPlainName(text(userId)));
      const stores = findStores(state.openStores, taxId ? { taxId } : { mobile: phone });
      if (stores.length === 0) return refuse(c, responseStatus.REGISTRATION_NOT_SUCCESS_112);

      const password = secret((credentials as Body | undefined)?.password);
      const problem = findPasswordProblem({ password: '', formerPasswords: [] }, password);
      if (problem) return refuse(c, problem, 'Choose another password');
      const user = createUser({
        id: `C${2000 + state.users.length}`,
        firstName: text(firstName),
        lastName: text(lastName),
        phone,
        email: text(email).toLowerCase(),
        stores,
      });
      user.password = password;
      Object.assign(user.customer, {
        termsAccepted: termsAccepted as AcceptedDocument[],
        consent: consent as Consent,
        showOnBoardingScreen: true,
      });
      state.users.push(user);
      state.openStores = state.openStores.filter((store) => !stores.includes(store));
      for (const [index, store] of stores.entries()) {
        store.default = index === 0;
        Object.assign(store, {
          welcomePointsEarned: welcomePoints,
          newCustomerWelcomeSegmentFlag: true,
        });
        const slug = 'reward-points::welcome-activity';
        changePoints(context, store, { points: welcomePoints, slug, title: 'Welcome to Velmira' });
      }
      return c.json({ success: true });
    },

    'auth/addStore'(c, body) {
      const user = requireUser(c, context);
      const stores = user.customer.contact ?? [];
      const query = readQuery(body);
      if (findStores(stores, query).length > 0) {
        return refuse(c, responseStatus.STORE_ALREADY_EXISTS, 'This store is yours already');
      }
      const { state } = context;
      const [store] = query.storeId && query.taxId ? findStores(state.openStores, query) : [];
      if (!store) return refuse(c, responseStatus.STORE_DETAILS_INCORRECT, 'No such store');
      state.openStores = state.openStores.filter((other) => other !== store);
      user.customer.contact = [...stores, store];
      return c.json({ success: true });
    },
  });
};
