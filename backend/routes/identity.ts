import { createHash, randomBytes } from 'node:crypto';
import type { Context } from 'hono';
import { html } from 'hono/html';
import { type DemoUser, findUser } from '../accounts';
import type { BackendContext, RouteModule } from '../context';

const base = '/oauth2/default';
const lifetime = 3600;
const allowedFailures = 5;

const randomToken = () => randomBytes(24).toString('base64url');

function refuse(c: Context, error: string, description: string, status?: string) {
  return c.json({ error, error_description: description, status }, 400);
}

function openSession({ state }: BackendContext, user: DemoUser) {
  const accessToken = randomToken();
  const refreshToken = randomToken();
  const expiresAt = Date.now() + lifetime * 1000;
  state.sessions.set(accessToken, { userId: user.id, accessToken, refreshToken, expiresAt });
  return {
    access_token: accessToken,
    refresh_token: refreshToken,
    id_token: randomToken(),
    token_type: 'Bearer',
    expires_in: lifetime,
  };
}

/** The user with this name and password, or the reason why there is none. */
function checkPassword({ state }: BackendContext, name: string, password: string) {
  const user = findUser(state.users, name);
  if (!user) return { reason: 'Unknown name or wrong password' };
  if (user.failedSignIns >= allowedFailures) {
    return { reason: 'This user is locked', status: 'LOCKED_OUT' };
  }
  if (user.password !== password) {
    user.failedSignIns += 1;
    return { reason: 'Unknown name or wrong password' };
  }
  user.failedSignIns = 0;
  return { user };
}

type Fields = Record<string, string>;

const grants: Record<string, (c: Context, context: BackendContext, fields: Fields) => Response> = {
  password(c, context, { username = '', password = '' }) {
    const { user, reason = '', status } = checkPassword(context, username, password);
    if (!user) return refuse(c, 'invalid_grant', reason, status);
    return c.json(openSession(context, user));
  },

  // A refresh token is good once; the session goes on under new ones.
  refresh_token(c, context, { refresh_token }) {
    const { sessions, users } = context.state;
    const session = [...sessions.values()].find(
      ({ refreshToken }) => refreshToken === refresh_token,
    );
    const user = users.find(({ id }) => id === session?.userId);
    if (!session || !user) return refuse(c, 'invalid_grant', 'The refresh token is not valid');
    session.refreshToken = randomToken();
    return c.json(openSession(context, user));
  },

  authorization_code(c, context, { code = '', code_verifier = '', redirect_uri }) {
    const { signInCodes, users } = context.state;
    const known = signInCodes.get(code);
    signInCodes.delete(code);
    const challenge = createHash('sha256').update(code_verifier).digest('base64url');
    const user = users.find(({ id }) => id === known?.userId);
    if (!user || known?.challenge !== challenge || known.redirectUri !== redirect_uri) {
      return refuse(c, 'invalid_grant', 'The code is not valid');
    }
    return c.json(openSession(context, user));
  },
};

function signInPage(query: string, problem = '') {
  return html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>Sign in to Trevalo</title>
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
        <h1>Sign in to Trevalo</h1>
        ${problem && html`<p role="alert">${problem}</p>`}
        <label>Phone or e-mail<input name="username" autocomplete="username" required autofocus /></label>
        <label>Password<input name="password" type="password" autocomplete="current-password" required /></label>
        <button>Sign in</button>
      </form>
    </html>`;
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
      code_challenge_methods_supported: ['S256'],
    });
  });

  app.get(`${base}/v1/authorize`, (c) => c.html(signInPage(new URL(c.req.url).search.slice(1))));

  app.post(`${base}/v1/authorize`, async (c) => {
    const { redirect_uri = '', state = '', code_challenge = '' } = c.req.query();
    const { username, password } = await c.req.parseBody();
    const { user, reason } = checkPassword(context, String(username), String(password));
    if (!user) return c.html(signInPage(new URL(c.req.url).search.slice(1), reason), 400);
    const isOwnAddress =
      redirect_uri.startsWith(context.url) || redirect_uri.startsWith('trevalo:');
    if (!isOwnAddress) return refuse(c, 'invalid_request', 'The address to return to is not known');
    const code = randomToken();
    const { signInCodes } = context.state;
    signInCodes.set(code, {
      userId: user.id,
      challenge: code_challenge,
      redirectUri: redirect_uri,
    });
    return c.redirect(`${redirect_uri}?${new URLSearchParams({ code, state })}`);
  });

  app.post(`${base}/v1/token`, async (c) => {
    const body = await c.req.parseBody();
    const fields = Object.fromEntries(
      Object.entries(body).map(([name, value]) => [name, String(value)]),
    );
    const grantName = fields.grant_type ?? '';
    const grant = Object.hasOwn(grants, grantName) ? grants[grantName] : undefined;
    if (!grant) return refuse(c, 'unsupported_grant_type', 'This way of signing in is not known');
    return grant(c, context, fields);
  });

  app.get(`${base}/v1/userinfo`, (c) => {
    const token = c.req.header('authorization')?.replace('Bearer ', '') ?? '';
    const session = context.state.sessions.get(token);
    const user = context.state.users.find(({ id }) => id === session?.userId);
    if (!user) return c.json({ error: 'invalid_token' }, 401);
    return c.json({
      sub: user.id,
      email: user.email,
      phone_number: user.phone,
      preferred_username: user.customer.userId,
    });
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
