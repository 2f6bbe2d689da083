import { StyleSheet, View } from 'react-native';
import { environment } from '#/api/environment';
import { ContainerView } from '#/components/common/ContainerView';
import { ControlledInputField } from '#/components/forms/ControlledInputField';
import { color } from '#/components/kit/theme/colors';
import { CountrySiteId, keyboardTypeForCountry } from '#/constants';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { entryStyles } from '../login/entry-styles';
import { SubmitButton } from '../login/SubmitButton';
import { useAddStore } from './use-add-store';

/** A further store, by the numbers that the maker knows it by. */
export function AddStoreView() {
  const { Translate } = useTranslate();
  const { form, rules, submission, cnpgNumberLength, sapNumberLength } = useAddStore();
  const { control, formState, resetField } = form;
  // The RUT of Chile ends in a letter.
  const takesLetters = Number(environment.API_SITE_ID) === CountrySiteId.Chile;
  return (
    <ContainerView
      testID="add_store"
      toolbarTitle={Translate.MyProfileView_add_new_store}
      containerStyle={styles.screen}
    >
      <View style={[entryStyles.form, styles.form]}>
        <ControlledInputField
          control={control}
          name="personalId"
          rules={rules.personalId}
          withoutBlanks
          autoFocus
          title={Translate.Authentication_registration_personal_id_label}
          placeholder={Translate.Authentication_registration_personal_id_placeholder}
          keyboardType={keyboardTypeForCountry(takesLetters)}
          length={cnpgNumberLength}
          fsClass="fs-mask"
          showClearIcon
          onErrorIconClick={() => resetField('personalId')}
          testID="txt_add_store_tax_id"
        />
        <ControlledInputField
          control={control}
          name="sapNumber"
          rules={rules.sapNumber}
          withoutBlanks
          title={Translate.Authentication_registration_sap_number_label}
          placeholder={Translate.Authentication_registration_sap_number_placeholder}
          keyboardType="numeric"
          length={sapNumberLength}
          fsClass="fs-mask"
          showClearIcon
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
