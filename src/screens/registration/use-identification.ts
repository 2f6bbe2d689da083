import type { RegistrationData } from '#/api/endpoints/auth';
import { setLocalItem } from '#/api/storage';
import {
  accountExistsCodes,
  InstrumentationValues,
  OtpTypes,
  responseStatus,
  shownOnboardingModal,
} from '#/constants';
import { useFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import type { FormEnd } from '#/hooks/forms/use-form-submission';
import { reportRegistration } from '#/hooks/session/monitors';
import { useSessionApi } from '#/hooks/session/session-api';
import { findOtherForm } from '#/hooks/session/sign-in';
import { useTranslate } from '#/i18n/use-translate';
import { updateSelectedStore } from '#/state/store/actions';
import { verifyMobileProfileAction, verifyUserProfileAction } from '#/state/user/verification';
import type { IdentificationResult, StoreAndPhone, StoreIdentity } from './registration';
import type { RegistrationState, RegistrationStates } from './registration-state';
import type { RegistrationRules } from './site-rules';
import { RegistrationSteps } from './steps';
import type { ShowFailure } from './use-failure-popup';

const {
  CUST_INVOICE_COMBINATION_NOT_MATCHING_134,
  ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114,
  INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110,
  PHONE_NO_ALREADY_REGISTERED_104,
  USER_ALREADY_REGISTERED_103,
  VAT_PHONE_COMBINATION_NOT_MATCHING_121,
} = responseStatus;

/** Returns the numbers of a store in the fields that the country's servers expect. */
function describeStore(rules: RegistrationRules, identity: StoreIdentity): RegistrationData {
  const { personalId, sapNumber, invoiceNumber, rut, crNumber, customerId } = identity;
  if (rules.isRutCustomerIdFirstStep) return { taxId: rut, erpId: customerId };
  if (rules.isCustomerID) return { erpID: personalId, invoiceNumber };
  if (rules.registrationFlowWithCRNAndCustomerID) return { taxId: crNumber, erpId: customerId };
  return { taxId: personalId, erpId: sapNumber };
}

/**
 * Returns the request that checks the phone number of a store, with the fields that the country's
 * servers expect.
 */
function describePhone(
  rules: RegistrationRules,
  { taxId, erpId }: Pick<RegistrationState, 'taxId' | 'erpId'>,
  phoneNumber: string,
): PhoneCheck {
  if (rules.validateProfileWithVAT) return { taxId, erpId };
  if (rules.isRutCustomerIdFirstStep) return { erpID: erpId, taxId, phoneNumber };
  if (rules.isCustomerID) return { erpID: erpId };
  if (rules.registrationFlowWithCRNAndCustomerID) return { erpId, taxId, phoneNumber };
  return { mobileNumber: phoneNumber, erpID: erpId };
}

type PhoneCheck = Omit<Parameters<typeof verifyMobileProfileAction>[0], 'userIdType' | 'userId'>;

interface Options {
  rules: RegistrationRules;
  states: RegistrationStates;
  showFailure: ShowFailure;
}

/** Finds the new user's store, and has a code sent to the store's phone number. */
export function useIdentification({ rules, states: { state, update }, showFailure }: Options) {
  const api = useSessionApi();
  const { Translate, translateTo } = useTranslate();
  const { Config_MobileSuffix = '' } = useFeatureFlagHook();

  const onValidateProfileSubmit = async (identity: StoreIdentity): IdentificationResult => {
    reportRegistration({ SapId: identity.sapNumber });
    setLocalItem(shownOnboardingModal, false);
    const store = describeStore(rules, identity);
    if (rules.isRutCustomerIdFirstStep && store.erpId) {
      // The servers of this country read the store from the headers of all further requests.
      api.dispatch(updateSelectedStore({ currentStore: { storeId: store.erpId } }));
    }
    const { status, errorCode } = await api.dispatchApi(verifyUserProfileAction, store);
    if (status === true) {
      reportRegistration({ ValidateTaxID: InstrumentationValues.Success });
      update({
        taxId: store.taxId ?? '',
        erpId: store.erpId ?? store.erpID ?? '',
        invoiceNumber: store.invoiceNumber ?? '',
        registrationStep: RegistrationSteps.MobileVerifyStep,
      });
      return undefined;
    }
    const { ProfileNotExists, Registered } = InstrumentationValues;
    const outcome = errorCode === USER_ALREADY_REGISTERED_103 ? Registered : ProfileNotExists;
    reportRegistration({ ValidateTaxID: outcome + errorCode });
    await showFailure(errorCode);
    return errorCode;
  };

  /**
   * Sends a code. Resolves to the error code of a rejection, to an empty string without a usable
   * response, and to undefined on success.
   */
  const requestCode = async (phone: string, check: PhoneCheck): IdentificationResult => {
    reportRegistration({ RegisteredMobileNumber: phone });
    if (await findOtherForm(phone, api)) return PHONE_NO_ALREADY_REGISTERED_104;
    const { success, msg, errorCode } = await api.dispatchApi(verifyMobileProfileAction, {
      userIdType: OtpTypes.PHONE,
      userId: phone + Config_MobileSuffix,
      ...check,
    });
    reportRegistration({ ValidateMobileNumber: msg + errorCode });
    const isLocked = errorCode === INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110;
    if (success || isLocked) {
      update({
        phoneNumber: phone,
        verifyMobileRequestCodeVisible: success,
        showLockedErrorModal: isLocked,
      });
    }
    return success ? undefined : errorCode;
  };

  return {
    onValidateProfileSubmit,

    async handleValidateProfileSubmit(values: StoreAndPhone): IdentificationResult {
      const { phoneNumber, customerId, invoiceNumber, taxId } = values;
      update({
        taxId: taxId ?? '',
        erpId: customerId ?? '',
        incorrectPhoneNumberCorrectVat: false,
      });
      const errorCode = await requestCode(phoneNumber, {
        mobileNumber: phoneNumber,
        erpID: customerId || undefined,
        invoiceNumber: customerId ? invoiceNumber : undefined,
        taxID: customerId ? undefined : taxId,
      });
      if (errorCode === undefined) return undefined;
      // The user has requested too many codes, which doesn't mean that these numbers are wrong.
      if (errorCode === INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110) return '';
      const isOtherPhone =
        errorCode === VAT_PHONE_COMBINATION_NOT_MATCHING_121 ||
        errorCode === CUST_INVOICE_COMBINATION_NOT_MATCHING_134;
      update({
        incorrectPhoneNumberCorrectVat: isOtherPhone && rules.isCallToCallCenterAtRegistration,
      });
      await showFailure(errorCode);
      return errorCode;
    },

    async onValidateUserProfile({ phone }: { phone: string }): Promise<FormEnd> {
      const errorCode = await requestCode(phone, describePhone(rules, state, phone));
      if (errorCode === undefined || errorCode === INCORRECT_CODE_MORE_THAN_3_ATTEMPTS_110) {
        return undefined;
      }
      const title = await showFailure(errorCode);
      if (errorCode === '') return undefined;
      if (accountExistsCodes.includes(errorCode)) return { refusal: title };
      return {
        refusal:
          errorCode === ERP_CUSTOMER_PROFILE_NOT_EXIST_PHONE_114
            ? Translate.MobileVerify_wrong_phone_number
            : translateTo('authentication.Incorrect_phone_number_Please_try_again'),
      };
    },
  };
}
