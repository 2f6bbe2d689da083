import { InstrumentationKeys, migrationStatus, responseStatus, userIdType } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { setUserData, setUserVarsFS } from '#/hooks/app/monitoring';
import { sendVerificationCode } from '#/hooks/login/send-verification-code';
import { verifyMigrationStatus } from '#/state/user/verification';
import type { LoginState, LoginStates } from './login-state';

/** What the monitor is told about an account that can't migrate, even after an error. */
const noMigration = 'No Migration Required';

function reportMigration(status: string): void {
  setUserData(InstrumentationKeys.LoginMigrationText, status);
  setUserVarsFS({ loginMigrationText: status });
}

/** Alerts for accounts that can't migrate, by error code. */
const alerts: Readonly<Record<string, LoginState['alert']>> = {
  [responseStatus.ERROR_WITH_MIGRATION_STATUS_190]: 'storeInactive',
  [responseStatus.ERROR_WITH_MIGRATION_STATUS_191]: 'registrationFailed',
};

interface Options {
  states: LoginStates;
  handleUserVerification: (user: { email: string; phone: string }) => Promise<void>;
}

/** Migrates accounts to the identity provider, where the first sign-in starts with a code. */
export function useAccountMigration({ states, handleUserVerification }: Options) {
  const { update } = states;
  const { dispatchApi } = useReduxApi();
  const { Config_MobileSuffix = '' } = useFeatureFlagHook();

  /** Handles a response without a status, which means that the account can't migrate now. */
  const handleUnknownMigrationStatus = (code: string | number | undefined) => {
    reportMigration(noMigration);
    update({
      isUserMigrate: false,
      userMigrationStatus: undefined,
      verifyMobileRequestCodeVisible: false,
      alert: alerts[String(code)] ?? 'codeFailure',
    });
  };

  return {
    /** Resolves to true if the account has migrated, so that its user can sign in as usual. */
    async onMigrationStatus(phone: string): Promise<boolean> {
      const user = { userIdType: userIdType.Phone, userId: phone + Config_MobileSuffix };
      const response = await dispatchApi(verifyMigrationStatus, user);
      const { migrationStatus: status, errorCode } = response;
      if (status === migrationStatus.Completed) {
        reportMigration(status);
        update({ isUserMigrate: true, userMigrationStatus: status });
        return true;
      }
      if (status === migrationStatus.Ready) {
        reportMigration(status);
        void dispatchApi(sendVerificationCode, user);
        update({
          phoneNumber: phone,
          isUserMigrate: false,
          isMigrationFlow: true,
          userMigrationStatus: status,
          verifyMobileRequestCodeVisible: true,
        });
      } else if (errorCode === responseStatus.ERROR_WITH_MIGRATION_STATUS_125) {
        // This code doesn't tell the reason. The user's profile does.
        await handleUserVerification({ email: '', phone });
        update({ userMigrationStatus: undefined });
      } else {
        handleUnknownMigrationStatus(errorCode);
      }
      return false;
    },
  };
}
