import { createHash } from 'node:crypto';
import type { Context } from 'hono';
import { html } from 'hono/html';
import type { BackendContext, RouteModule } from '../context';
import { admitGuest, describePerson } from '../guests';
import type { Wording } from '../market';
import { drawPage } from '../page';
import { registrationProvider } from '../remote-settings';
import { checkPassword, createToken, openSession } from '../sessions';
import { routeState } from '../state';

const base = '/oauth2/default';

interface SignInCode {
  userId: string;
  challenge: string;
  redirectUri: string;
}

/** Codes with which the sign-in page sends somebody back, good once. */
const getSignInCodes = routeState(() => new Map<string, SignInCode>());

function refuse(c: Context, error: string, description: string, status?: string) {
  return c.json({ error, error_description: description, status }, 400);
}

type Fields = Record<string, string>;

const grants: Record<string, (c: Context, context: BackendContext, fields: Fields) => Response> = {
  password(c, context, { username = '', password = '' }) {
    const { user, reason = '', status } = checkPassword(context, username, password);
    if (!user) return refuse(c, 'invalid_grant', reason, status);
    return c.json(openSession(context, user.id));
  },

  // A refresh token is good once; the session goes on under new ones.
  refresh_token(c, context, { refresh_token }) {
    const session = [...context.state.sessions.values()].find(
      ({ refreshToken }) => refreshToken === refresh_token,
    );
    if (!session || !describePerson(context, session.userId)) {
      return refuse(c, 'invalid_grant', 'The refresh token is not valid');
    }
    session.refreshToken = createToken();
    return c.json(openSession(context, session.userId));
  },

  authorization_code(c, context, { code = '', code_verifier = '', redirect_uri }) {
    const codes = getSignInCodes(context);
    const known = codes.get(code);
    codes.delete(code);
    const challenge = createHash('sha256').update(code_verifier).digest('base64url');
    if (known?.challenge !== challenge || known.redirectUri !== redirect_uri) {
      return refuse(c, 'invalid_grant', 'The code is not valid');
    }
    return c.json(openSession(context, known.userId));
  },
};

/** The app on a phone, or a page of this machine: the app's own, or that of its development server. */
function isOwnAddress(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  return protocol === 'trevalo:' || ['127.0.0.1', 'localhost'].includes(hostname);
}

const getQuery = (c: Context) => new URL(c.req.url).search.slice(1);

interface Field {
  name: string;
  label: Wording;
  type: 'text' | 'email' | 'password';
  autocomplete: string;
}

interface SignInForm {
  title: Wording;
  button: Wording;
  fields: Field[];
  /** Finds the user who has filled in the form, or the reason why there is none. */
  findPerson(context: BackendContext, values: Fields): { user?: { id: string }; reason?: string };
}

const passwordForm: SignInForm = {
  title: { en: 'Sign in to Trevalo', es: 'Inicia sesión en Trevalo', ar: 'سجّل الدخول إلى Trevalo' },
  button: { en: 'Sign in', es: 'Iniciar sesión', ar: 'تسجيل الدخول' },
  fields: [
    {
      name: 'username',
      label: {
        en: 'Phone or email',
        es: 'Teléfono o correo electrónico',
        ar: 'الهاتف أو البريد الإلكتروني',
      },
      type: 'text',
      autocomplete: 'username',
    },
    {
      name: 'password',
      label: { en: 'Password', es: 'Contraseña', ar: 'كلمة المرور' },
      type: 'password',
      autocomplete: 'current-password',
    },
  ],
  findPerson: (context, { username = '', password = '' }) =>
    checkPassword(context, username, password),
};

/** Stands for Google's own page, which knows whoever has a Google account. */
const googleForm: SignInForm = {
  title: { en: 'Continue with Google', es: 'Continuar con Google', ar: 'المتابعة عبر Google' },
  button: { en: 'Continue', es: 'Continuar', ar: 'متابعة' },
  fields: [
    {
      name: 'firstName',
      label: { en: 'First name', es: 'Nombre', ar: 'الاسم الأول' },
      type: 'text',
      autocomplete: 'given-name',
    },
    {
      name: 'lastName',
      label: { en: 'Last name', es: 'Apellido', ar: 'اسم العائلة' },
      type: 'text',
      autocomplete: 'family-name',
    },
    {
      name: 'email',
      label: { en: 'Email', es: 'Correo electrónico', ar: 'البريد الإلكتروني' },
      type: 'email',
      autocomplete: 'email',
    },
  ],
  findPerson: (context, { firstName = '', lastName = '', email = '' }) =>
    email.includes('@')
      ? { user: admitGuest(context, { firstName, lastName, email }) }
      : { reason: 'Enter your email address' },
};

const getForm = (c: Context) =>
  c.req.query('idp') === registrationProvider ? googleForm : passwordForm;

const signInPage = (
  { country }: BackendContext,
  query: string,
  { title, button, fields }: SignInForm,
  problem = '',
) =>
  drawPage(
    country,
    title,
    (write) => html`
      <style>
        body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #f2f8fd; font: 16px/1.5 system-ui, sans-serif; color: #171717; }
        form { box-sizing: border-box; width: min(22rem, 92vw); padding: 2rem; background: #fff; border-radius: 16px; box-shadow: 0 8px 32px rgb(0 92 188 / 12%); }
        h1 { margin: 0 0 1.5rem; font-size: 1.4rem; color: #005cbc; }
        label { display: block; margin-bottom: 1rem; font-weight: 600; }
        input { box-sizing: border-box; width: 100%; margin-top: 0.25rem; padding: 0.7rem; border: 1px solid #89959f; border-radius: 8px; font: inherit; }
        button { width: 100%; padding: 0.8rem; border: 0; border-radius: 24px; background: #005cbc; color: #fff; font: inherit; font-weight: 600; }
        [role='alert'] { color: #c4221a; }
      </style>
      <form method="post" action="${base}/v1/authorize?${query}">
        <h1>${write(title)}</h1>
        ${problem && html`<p role="alert">${problem}</p>`}
        ${fields.map(
          ({ name, label, type, autocomplete }, index) =>
            html`<label>${write(label)}<input name="${name}" type="${type}" autocomplete="${autocomplete}" required ${index === 0 ? 'autofocus' : ''} /></label>`,
        )}
        <button>${write(button)}</button>
      </form>`,
  );

async function readFields(c: Context): Promise<Fields> {
  const body = await c.req.parseBody();
  return Object.fromEntries(Object.entries(body).map(([name, value]) => [name, String(value)]));
}

/** The maker's identity provider: OpenID Connect, as far as the app uses it. */
export const identityRoutes: RouteModule = (app, context) => {
  app.get(`${base}/.well-known/openid-configuration`, (c) => {
    const issuer = context.url + base;
    return c.json({
      issuer,
      authorization_endpoint: `${issuer}/v1/authorize`,
      token_endpoint: `${issuer}/v1/token`,
      userinfo_endpoint: `${issuer}/v1/userinfo`,
      revocation_endpoint: `${issuer}/v1/revoke`,
      end_session_endpoint: `${issuer}/v1/logout`,
      response_types_supported: ['code'],
      grant_types_supported: Object.keys(grants),
      code_challenge_methods_supported: ['S256'],
    });
  });

  // Nobody is sent anywhere, and no password is taken, for an address that is not the app's.
  app.use(`${base}/v1/authorize`, (c, next) => {
    const { redirect_uri = '', code_challenge, code_challenge_method } = c.req.query();
    if (!isOwnAddress(redirect_uri)) {
      return Promise.resolve(
        refuse(c, 'invalid_request', 'The address to return to is not the app’s'),
      );
    }
    if (!code_challenge || code_challenge_method !== 'S256') {
      return Promise.resolve(refuse(c, 'invalid_request', 'A code challenge is missing'));
    }
    return next();
  });
  app.get(`${base}/v1/authorize`, (c) => c.html(signInPage(context, getQuery(c), getForm(c))));
  app.post(`${base}/v1/authorize`, async (c) => {
    const { redirect_uri = '', state = '', code_challenge = '' } = c.req.query();
    const form = getForm(c);
    const { user, reason } = form.findPerson(context, await readFields(c));
    if (!user) return c.html(signInPage(context, getQuery(c), form, reason), 400);
    const code = createToken();
    const known = { userId: user.id, challenge: code_challenge, redirectUri: redirect_uri };
    getSignInCodes(context).set(code, known);
    const address = new URL(redirect_uri);
    address.search = new URLSearchParams({ code, state }).toString();
    return c.redirect(address.href);
  });

  app.post(`${base}/v1/token`, async (c) => {
    const fields = await readFields(c);
    const grantName = fields.grant_type ?? '';
    const grant = Object.hasOwn(grants, grantName) ? grants[grantName] : undefined;
    if (!grant) return refuse(c, 'unsupported_grant_type', 'This way of signing in is not known');
    return grant(c, context, fields);
  });

  app.get(`${base}/v1/userinfo`, (c) => {
    const token = c.req.header('authorization')?.replace('Bearer ', '') ?? '';
    const session = context.state.sessions.get(token);
    const person = describePerson(context, session?.userId);
    if (!person || !session || session.expiresAt <= Date.now()) {
      return c.json({ error: 'invalid_token' }, 401);
    }
    return c.json(person);
  });

  app.post(`${base}/v1/revoke`, async (c) => {
    const { token } = await c.req.parseBody();
    const { sessions } = context.state;
    for (const [accessToken, session] of sessions) {
      if (session.refreshToken === token || accessToken === token) sessions.delete(accessToken);
    }
    return c.json({});
  });

  app.all(`${base}/v1/logout`, (c) => c.json({}));
};
