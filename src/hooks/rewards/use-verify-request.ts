import { useEffect, useEffectEvent, useState } from 'react';
import { responseStatus } from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { sendVerificationCode } from '#/hooks/login/send-verification-code';
import { stackViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { GetUser } from '#/hooks/session/user-record';
import { useAppSelector } from '#/state/hooks';
import { codeResetError, codeVerifyLocked } from '#/state/reward/reducer';
import { verifyVerificationCode } from '#/state/reward/verification';
import { selectCustomer } from '#/state/selectors';

const noticeTime = 10_000;

/** The code by which an owner proves that the phone is theirs before a reward is ordered. */
export function useVerifyRequest() {
  const { dispatch, dispatchApi } = useReduxApi();
  const { RedirectToView } = useNavigate();
  const { Config_MobileSuffix = '', YourProductRewards_EnableOTP } = useFeatureFlagHook();
  const customer = useAppSelector(selectCustomer);
  const wrongCode = useAppSelector((state) => state.reward.wrongCode);
  const showLockedErrorModal = useAppSelector((state) => state.reward.showLockedErrorModal);
  const [isCodeAsked, setShowVerifyCodeModal] = useState(false);
  const [showNotification, handleShowNotification] = useState(false);

  const resetVerificationCodeError = () => {
    dispatch(codeResetError());
  };
  const forgetLastVisit = useEffectEvent(resetVerificationCodeError);
  useEffect(() => forgetLastVisit(), []);

  useEffect(() => {
    if (!showNotification) return;
    const timer = setTimeout(() => handleShowNotification(false), noticeTime);
    return () => clearTimeout(timer);
  }, [showNotification]);

  /** The code entry is closed for good: a new code has to be asked for. */
  const leaveLockOut = () => {
    setShowVerifyCodeModal(false);
    resetVerificationCodeError();
  };

  return {
    isFlagEnabled: YourProductRewards_EnableOTP,
    /** What stands between stars becomes bold. */
    getParsedBoldTextComponent: (text: string) => text.replace(/\*([^*]+)\*/g, '<b>$1</b>'),
    /** Whether a code is on its way. */
    onSendVerification: async ({
      mobile,
      alternateMobile,
    }: {
      mobile: string;
      alternateMobile?: string;
    }) => {
      resetVerificationCodeError();
      const answer = await dispatchApi(sendVerificationCode, {
        userId: mobile + Config_MobileSuffix,
        userIdType: 'Phone',
        alternativePhone: alternateMobile,
      });
      if (answer === responseStatus.LOCKED_OTP_VERIFICATION) dispatch(codeVerifyLocked());
      return answer === true;
    },
    /** Whether the code is the right one; nothing when nobody has judged. */
    onCodeVerification: ({ code }: { code: string }) => {
      const { defaultMobile = '' } = GetUser(customer) ?? {};
      return dispatchApi(verifyVerificationCode, {
        userId: defaultMobile + Config_MobileSuffix,
        code,
      });
    },
    closeLockModal: () => {
      leaveLockOut();
      RedirectToView(views.MainTab, { screen: stackViews.homeTab });
    },
    redirectToVerification: leaveLockOut,
    wrongCode,
    showLockedErrorModal,
    showNotification,
    handleShowNotification,
    resetVerificationCodeError,
    codeVerificationLength: 6,
    showVerifyCodeModal: isCodeAsked && !showLockedErrorModal,
    setShowVerifyCodeModal,
  };
}
