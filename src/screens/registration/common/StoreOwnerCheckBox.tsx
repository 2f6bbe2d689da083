import { View } from 'react-native';
import { CheckBox } from '#/components/inputs/CheckBox';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { BoxError } from '../default/BoxError';
import type { Registration, StepProps } from '../registration';

/**
 * Returns true if the registration asks whether the user owns the store. This requires that it
 * starts with the phone number.
 */
export function useStoreOwnerQuestion({ rules }: Registration): boolean {
  const { showStoreOwnerFlag } = useGBFeatureFlagHook();
  return showStoreOwnerFlag && rules.RegistrationWithPhoneNumber;
}

export function StoreOwnerCheckBox({ registration }: StepProps) {
  const { Translate } = useTranslate();
  const { state, update } = registration.states;
  const { isStoreOwnerConfirmed, storeOwnerError } = state;
  if (!useStoreOwnerQuestion(registration)) return null;
  return (
    <View>
      <CheckBox
        value={isStoreOwnerConfirmed}
        onPress={() =>
          update({ isStoreOwnerConfirmed: !isStoreOwnerConfirmed, storeOwnerError: false })
        }
        checkboxError={storeOwnerError}
        title={Translate.RegistrationView_store_owner_confirmation}
        testID="cb_store_owner"
      />
      <BoxError
        isError={storeOwnerError}
        errorMessage={Translate.RegistrationView_store_owner_error}
      />
    </View>
  );
}
