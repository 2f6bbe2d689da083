import type { ComponentProps } from 'react';
import { EntryFrame } from '#/components/sign-in/EntryFrame';
import { growthBookFeatureFlags } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';

/**
 * Layout of the steps to a new password. It has no helpline in the newer design, nor where users can
 * ask for help by WhatsApp.
 */
export function RecoveryFrame(props: ComponentProps<typeof EntryFrame>) {
  const { isOn, isWhatsAPPEnabled } = useGBFeatureFlagHook();
  const isNew = isOn(growthBookFeatureFlags.ENABLE_NEW_FORGOT_PASSWORD_UI);
  return <EntryFrame {...props} hasHelpline={!isWhatsAPPEnabled && !isNew} />;
}
