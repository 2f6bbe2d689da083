import { View } from 'react-native';
import { OTPVerifyModal } from '#/components/sign-in/codes/OTPVerifyModal';
import { entryStyles } from '#/components/sign-in/entry-styles';
import { PhoneField } from '#/components/sign-in/fields/PhoneField';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { AppImagesId, Error as ErrorTexts, responseStatus } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { useFieldForm } from '#/hooks/forms/use-field-form';
import { useTranslate } from '#/i18n/use-translate';
import { NumberHelp } from '../common/NumberHelp';
import { useFirstStep } from '../common/use-first-step';
import type { StepProps } from '../registration';
import { useCodePopups } from '../use-code-popups';
import { FixedNumberField } from './FixedNumberField';

const { CUSTOMER_ID_INVALID, PHONE_NO_ALREADY_REGISTERED_104, PHONE_NUMBER_NOT_FOUND } =
  responseStatus;

/** Finds a store by the maker's number and the phone number that the maker has for it. */
export function UserCustomerIdWithPhoneNumber({ registration }: StepProps) {
  const { Translate, translateTo } = useTranslate();
  const { getAppImagesById } = useAppImage();
  const { phone } = useCodePopups(registration);
  const { rules, states } = registration;
  const form = useFieldForm({
    defaultValues: { customerId: states.state.erpId, phoneNumber: states.state.phoneNumber },
  });
  const next = useFirstStep({
    registration,
    form,
    identify: registration.handleValidateProfileSubmit,
    getErrorMessages(errorCode, accountExistsMessage) {
      switch (errorCode) {
        case CUSTOMER_ID_INVALID:
          return { customerId: Translate.error_title_181 };
        case PHONE_NUMBER_NOT_FOUND:
          return { phoneNumber: Translate.error_title_182 };
        case PHONE_NO_ALREADY_REGISTERED_104:
          return { phoneNumber: translateTo(ErrorTexts.error_title_104) };
        default:
          return {
            customerId: '',
            phoneNumber:
              accountExistsMessage ?? Translate.Authentication_Incorrect_cr_or_customerid,
          };
      }
    },
  });
  return (
    <View style={entryStyles.form} testID="vw_customer_id_and_phone">
      <FixedNumberField
        control={form.control}
        name="customerId"
        kind="CUSTOMER_ID"
        length={rules.CustomerIdLength}
        onErrorIconClick={() => form.resetField('customerId', { defaultValue: '' })}
        autoFocus
        testID="txt_customer_id"
      />
      <NumberHelp
        title={Translate.Customer_ID_Query}
        text={Translate.Customer_ID_Answer}
        image={getAppImagesById(AppImagesId.BottomSheetImage)}
        testID="customer_id_help"
      />
      <PhoneField
        control={form.control}
        name="phoneNumber"
        title={Translate.MobileVerify_title}
        placeholder={Translate.MobileVerify_placeHolder}
        onErrorIconClick={() => form.resetField('phoneNumber', { defaultValue: '' })}
        onSubmitEditing={next.onPress}
        isShowErrorIcon
        testID="txt_phone_number"
      />
      <SubmitButton
        {...next}
        title={Translate.Authentication_next_step_button_label}
        testID="btn_customer_id_and_phone_next"
      />
      <OTPVerifyModal
        {...phone}
        headerLabel={Translate.Authentication_Verify_phone_number_heading}
      />
    </View>
  );
}
