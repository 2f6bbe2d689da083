import { useEffect, useEffectEvent } from 'react';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { OTPVerifyModal, type OTPVerifyModalProps } from './OTPVerifyModal';

export type VerifyRequestCodeProps = Omit<
  OTPVerifyModalProps,
  'showLockedErrorModalView' | 'triggerFrom'
>;

/** The code before a reward is redeemed. It asks for the code itself, where the country wants one. */
export function VerifyRequestCode(props: VerifyRequestCodeProps) {
  const { startVerificationFlow, check, onVerified } = props;
  const { YourProductRewards_EnableOTP: isNeeded } = useFeatureFlagHook();
  const begin = useEffectEvent(() => {
    if (isNeeded) void check.send();
    else onVerified();
  });
  useEffect(() => {
    if (startVerificationFlow) begin();
  }, [startVerificationFlow]);
  return isNeeded && <OTPVerifyModal {...props} />;
}
