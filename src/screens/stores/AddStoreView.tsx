import { StyleSheet, View } from 'react-native';
import { ContainerView } from '#/components/layout/ContainerView';
import { entryStyles } from '#/components/sign-in/entry-styles';
import {
  CustomerNumberField,
  TaxNumberField,
} from '#/components/sign-in/fields/store-number-fields';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { color } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { useAddStore } from './use-add-store';

/** Form for another store, which the user identifies by the maker's numbers for it. */
export function AddStoreView() {
  const { Translate } = useTranslate();
  const { form, submission } = useAddStore();
  const { control, formState, resetField } = form;
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  // A wrong number can be cleared in the classic design, any number in the new one.
  const clearing = { isRight: true, showClearIcon: isNewDesignEnabled };
  return (
    <ContainerView
      testID="add_store"
      toolbarTitle={Translate.MyProfileView_add_new_store}
      containerStyle={styles.screen}
    >
      <View style={[entryStyles.form, styles.form]}>
        <TaxNumberField
          control={control}
          name="personalId"
          autoFocus
          {...clearing}
          onErrorIconClick={() => resetField('personalId')}
          testID="txt_add_store_tax_id"
        />
        <CustomerNumberField
          control={control}
          name="sapNumber"
          {...clearing}
          onErrorIconClick={() => resetField('sapNumber')}
          onSubmitEditing={() => void submission.submit()}
          testID="txt_add_store_number"
        />
        <SubmitButton
          title={Translate.MyProfileView_add_new_store}
          onPress={() => void submission.submit()}
          isReady={formState.isValid}
          isBusy={submission.isBusy}
          failure={submission.failure}
          testID="btn_add_store"
        />
      </View>
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._WHITE },
  form: { padding: widthPercent(6) },
});
