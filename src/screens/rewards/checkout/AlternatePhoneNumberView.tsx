import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useUser } from '#/hooks/session/use-user';
import { useFailureToast } from '#/hooks/ui/use-failure-toast';
import { useTranslate } from '#/i18n/use-translate';
import { getOwnAlternateNumber, readBeneficiary } from './beneficiary';
import { CheckoutPage } from './CheckoutPage';
import { UserAlternatePhoneNumber } from './UserAlternatePhoneNumber';

export function AlternatePhoneNumberView() {
  const { isEdit = false } = useScreenParams<'AlternatePhoneNumber'>();
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { getUserDetail, handleSetAlternateNumber } = useUser();
  const showFailure = useFailureToast();
  const user = getUserDetail();
  const stored = getOwnAlternateNumber(user?.alternateNumber, readBeneficiary());

  const save = async (alternateMobile: string) => {
    if (await handleSetAlternateNumber({ alternateMobile })) {
      RedirectToView(views.rewardOrderSummary, { selectAlternateNumber: true });
    } else showFailure();
  };

  const texts = isEdit
    ? {
        headerTitle: Translate.RewardOrderSummary_EditPhoneNumber_Header,
        phoneNumberInputLabel: Translate.RewardOrderSummary_EditPhoneNumber_Label,
      }
    : {
        headerTitle: Translate.RewardOrderSummary_AddNewPhoneNumber_Header,
        phoneNumberInputLabel: Translate.RewardOrderSummary_NewPhoneNumber_Label,
      };
  return (
    <CheckoutPage
      onBackClick={() => RedirectToView(views.rewardOrderSummary)}
      testID="alternate_phone_number"
    >
      {/* The user has at most one such number: they add it if it is missing, and edit it later. */}
      {isEdit === Boolean(stored) && (
        <UserAlternatePhoneNumber
          {...texts}
          phoneNumberInputPlaceholder={Translate.Authentication_mobile_placeholder}
          btnText={Translate.Profile_save_changes}
          userPhone={user?.defaultMobile ?? ''}
          userAlternatePhone={stored}
          onSaveAlternateNumber={(number) => void save(number)}
        />
      )}
    </CheckoutPage>
  );
}
