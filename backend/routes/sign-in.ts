import { responseStatus } from '../../src/constants';
import { findUser } from '../accounts';
import { httpError, requireUser } from '../authorisation';
import { findCodeProblem, isLastTarget } from '../codes';
import type { RouteModule } from '../context';
import { findPasswordProblem, setPassword } from '../passwords';
import { checkPassword, createToken, openSession } from '../sessions';
import { routeState } from '../state';
import { addFormRoutes, rejectForm, sendCode, text } from './forms';

/** Ids of users who are recovering their password, by the token of each of the two steps. */
const getRecoveries = routeState(() => ({
  started: new Map<string, string>(),
  verified: new Map<string, string>(),
}));

/** Sign-in checks, one-time codes and password recovery, which don't require a signed-in user. */
export const signInRoutes: RouteModule = (app, context) => {
  app.get('/api/:version/auth/verifyUserId', (c) => {
    if (!findUser(context.state.users, c.req.query('userId') ?? '')) {
      throw httpError(400, responseStatus.CUSTOMER_NOT_EXIST_113, 'Unknown user');
    }
    return c.json({ status: 'ACTIVE', numberUpdateInProgress: false, oktaStatus: 'ACTIVE' });
  });

  addFormRoutes(app, {
    'auth/login'(c, { username, password }) {
      const { user, reason = '' } = checkPassword(context, text(username), text(password));
      if (!user) throw httpError(401, responseStatus.INCORRECT_COMBINATION_100, reason);
      return c.json({ token: openSession(context, user.id).access_token });
    },

    'auth/verifyMigrationStatus'(c, { userId }) {
      return findUser(context.state.users, text(userId))
        ? c.json({ migrationStatus: 'Completed' })
        : c.json({ errorCode: responseStatus.ERROR_WITH_MIGRATION_STATUS_125 });
    },

    'auth/generateCode'(c, { userId, alternativePhone }) {
      const target = text(alternativePhone) || undefined;
      const user = findUser(context.state.users, text(userId));
      if (user && target && requireUser(c, context) !== user) {
        return rejectForm(c, responseStatus.ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114);
      }
      return sendCode(c, context, userId, target);
    },
    'auth/resendOtp'(c, { userId, otpId }) {
      const target = text(otpId) || undefined;
      const user = findUser(context.state.users, text(userId));
      const owner = findUser(context.state.users, target ?? '');
      if (owner && owner !== user) {
        return rejectForm(c, responseStatus.PHONE_NO_ALREADY_REGISTERED_104, 'Taken already');
      }
      // Whoever gets a code can choose the password. A new number or address is only known here
      // after the signed-in user has asked to change to it.
      if (user && target && !owner && !isLastTarget(context, text(userId), target)) {
        return rejectForm(
          c,
          responseStatus.ERP_CUSTOMER_PROFILE_NOT_EXIST_EMAIL_122,
          'Not a contact of this account',
        );
      }
      return sendCode(c, context, userId, target);
    },
    'auth/verifyCode'(c, { userId, code }) {
      const problem = findCodeProblem(context, text(userId), code);
      if (!problem) return c.json({ success: true });
      const locked = problem === responseStatus.INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;
      return c.json({ success: false, errorCode: problem, locked, msg: 'Wrong code' });
    },

    'auth/forgotpwd'(c, { username }) {
      const user = findUser(context.state.users, text(username));
      if (!user) return rejectForm(c, responseStatus.CUSTOMER_NOT_EXIST_113, 'Unknown user');
      const recoveryToken = createToken();
      getRecoveries(context).started.set(recoveryToken, user.id);
      return c.json({ status: 'RECOVERY', recoveryToken });
    },
    'auth/forgotpwd/verifyRecovery'(c, { username, recoveryToken, code }) {
      const { started, verified } = getRecoveries(context);
      const userId = started.get(text(recoveryToken));
      if (!userId) return rejectForm(c, responseStatus.INVALID_TOKEN_IN_FORGOT_PASS_123);
      const problem = findCodeProblem(context, text(username), code);
      if (problem) return rejectForm(c, problem, 'Wrong code');
      started.delete(text(recoveryToken));
      const stateToken = createToken();
      verified.set(stateToken, userId);
      return c.json({ status: 'PASSWORD_RESET', stateToken });
    },
    'auth/credentials/reset_password'(c, { stateToken, newPassword }) {
      const { verified } = getRecoveries(context);
      const user = context.state.users.find(({ id }) => id === verified.get(text(stateToken)));
      if (!user) return rejectForm(c, responseStatus.INVALID_TOKEN_IN_FORGOT_PASS_123);
      const problem = findPasswordProblem(user, text(newPassword));
      if (problem) return rejectForm(c, problem, 'Choose another password');
      verified.delete(text(stateToken));
      setPassword(user, text(newPassword));
      return c.json({ status: 'SUCCESS' });
    },
  });
};
