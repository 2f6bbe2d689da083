import type { ComponentProps } from 'react';
import { growthBookFeatureFlags } from '#/constants';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { EntryFrame } from '../login/EntryFrame';

/**
 * Layout of the steps to a new password. In the newer design, and for stores with WhatsApp, it has
 * no helpline.
 */
export function RecoveryFrame(props: ComponentProps<typeof EntryFrame>) {
  const { isOn, isWhatsAPPEnabled } = useGBFeatureFlagHook();
  const isNew = isOn(growthBookFeatureFlags.ENABLE_NEW_FORGOT_PASSWORD_UI);
  return <EntryFrame {...props} hasHelpline={!isWhatsAPPEnabled && !isNew} />;
}
