import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { H6 } from '#/components/display/H6';
import { TitledWavyBorder } from '#/components/display/TitledWavyBorder';
import { LoadFailure } from '#/components/feedback/LoadFailure';
import { Spinner } from '#/components/feedback/Spinner';
import { MissingHint } from '#/components/inputs/MissingHint';
import { ClearAllConfirmation } from '#/components/popups/ClearAllConfirmation';
import { SubmitButton } from '#/components/sign-in/SubmitButton';
import { RewardOrderSummary } from '#/constants/text-keys';
import { stepViews, views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useScreenParams } from '#/hooks/navigation/use-screen-params';
import { useTranslate } from '#/i18n/use-translate';
import type { RecordId } from '#/types/common';
import { widthPercent } from '#/utils/viewport';
import { CheckoutPage } from './CheckoutPage';
import { ChoiceType, ChoosePhoneNumberCard } from './ChoosePhoneNumberCard';
import { type Receiver, useRewardDelivery, useVendors } from './use-reward-delivery';
import { VendorCard } from './VendorCard';

/**
 * Page on which the user selects the phone that gets a reward, and its network operator ("vendor").
 */
export function RewardOrderSummaryView() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const parameters = useScreenParams<'RewardOrderSummary'>();
  const delivery = useRewardDelivery(parameters);
  const { vendors, isLoading, hasFailed, retry } = useVendors();
  const [vendorId, setVendorId] = useState(parameters.vendorId);
  const vendor = vendors.find((one) => one.vendorId === vendorId);

  const handleContinue = () => {
    if (!vendor) return;
    const { receiver } = delivery;
    const beneficiary = {
      account: undefined,
      alternate: { beneficiaryPhone: delivery.alternateNumber },
      beneficiary: delivery.beneficiary,
    }[receiver];
    const { name: vendorName } = vendor;
    RedirectToView(views.placeRewardOrder, { vendorId, vendorName, receiver, beneficiary });
  };

  return (
    <CheckoutPage step={0} testID="reward_delivery">
      <TitledWavyBorder
        title={Translate.RewardOrderSummary_delivery_information}
        style={styles.heading}
      />
      <Receivers delivery={delivery} />
      {hasFailed ? (
        <LoadFailure onRetry={retry} />
      ) : (
        <Vendors
          vendors={vendors}
          isLoading={isLoading}
          chosenId={vendorId}
          onChoose={setVendorId}
        />
      )}
      <MissingHint isShown={vendors.length > 0 && !vendor} />
      <SubmitButton
        title={Translate.RewardOrderSummary_continue}
        onPress={handleContinue}
        isReady={vendor !== undefined}
        testID="btn_reward_delivery_continue"
      />
    </CheckoutPage>
  );
}

function Receivers({ delivery }: { delivery: ReturnType<typeof useRewardDelivery> }) {
  const { RewardsViewTranslation: texts, Translate, translateTo } = useTranslate();
  const { RedirectToView } = useNavigate();
  const [isRemoving, setRemoving] = useState(false);
  const { accountNumber, alternateNumber, beneficiary, receiver, setReceiver } = delivery;
  const getOptionProps = (option: Receiver) => ({
    isSelected: receiver === option,
    onPress: () => setReceiver(option),
  });
  const openNumber = (isEdit: boolean) =>
    RedirectToView(stepViews.alternatePhoneNumber, { isEdit });
  const openBeneficiary = () => RedirectToView(stepViews.rewardBeneficiary);
  return (
    <View style={styles.section}>
      <H6>{translateTo(RewardOrderSummary.choose_phone_number)}</H6>
      <ChoosePhoneNumberCard
        {...getOptionProps('account')}
        heading={translateTo(RewardOrderSummary.use_my_phone_number)}
        subHeading={accountNumber}
      />
      {!!alternateNumber && (
        <ChoosePhoneNumberCard
          {...getOptionProps('alternate')}
          heading={translateTo(RewardOrderSummary.alternatePhoneNumberTitle)}
          subHeading={alternateNumber}
          showEditButton
          EditButtonTitle={Translate.RewardOrderSummary_edit_address}
          handleShowEditAlternateNumber={() => openNumber(true)}
        />
      )}
      {beneficiary && (
        <ChoosePhoneNumberCard
          {...getOptionProps('beneficiary')}
          type={ChoiceType.Beneficiary}
          heading={beneficiary.beneficiaryName}
          subHeading={beneficiary.beneficiaryPhone}
          showEditButton
          editBeneficiaryTitle={texts.reward_beneficiary_edit_title}
          handleShowAlternateBeneficiary={openBeneficiary}
          updateDeleteBeneficiaryModal={setRemoving}
        />
      )}
      {!alternateNumber && (
        <PlusButton
          title={Translate.RewardOrderSummary_add_a_new_phone_number}
          onPress={() => openNumber(false)}
          testID="add_a_new_phone_number"
        />
      )}
      {!beneficiary && (
        <PlusButton
          title={Translate.Reward_Beneficiary_Add_New_Beneficiary_Label}
          onPress={openBeneficiary}
          testID="add_new_beneficiary"
        />
      )}
      <ClearAllConfirmation
        show={isRemoving}
        title={texts.reward_beneficiary_remove_phone_number_title}
        description={texts.reward_beneficiary_remove_phone_number_description}
        primaryBtnTitle={texts.reward_beneficiary_remove_phone_go_back_title}
        secondaryBtnTitle={texts.reward_beneficiary_remove_phone_yes_remove_title}
        onClose={() => setRemoving(false)}
        onContinue={() => {
          setRemoving(false);
          void delivery.handleRemoveBeneficiary();
        }}
        testID="remove_beneficiary"
      />
    </View>
  );
}

interface PlusButtonProps {
  title: string;
  onPress: () => void;
  testID: string;
}

function PlusButton({ title, onPress, testID }: PlusButtonProps) {
  return (
    <ButtonRightArrow
      title={title}
      iconName="plus"
      onPress={() => onPress()}
      touchableOpacityTestID={testID}
    />
  );
}

interface VendorsProps {
  vendors: ReturnType<typeof useVendors>['vendors'];
  isLoading: boolean;
  chosenId?: RecordId;
  onChoose: (vendorId: RecordId) => void;
}

function Vendors({ vendors, isLoading, chosenId, onChoose }: VendorsProps) {
  const { translateTo } = useTranslate();
  return (
    <View style={styles.section}>
      <H6>{translateTo(RewardOrderSummary.select_vendor_option)}</H6>
      <Spinner loading={isLoading} />
      <View role="radiogroup" style={styles.vendors}>
        {vendors.map(({ name, vendorId }, index) => (
          <View
            key={vendorId}
            style={styles.vendor}
            testID={`vendor_card_reward_order_summary_${index}`}
          >
            <VendorCard
              text={name}
              isSelected={vendorId === chosenId}
              onPress={() => onChoose(vendorId)}
              style={styles.vendorCard}
              testID={`vw_vendor_inner_container_${vendorId}`}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: 0 },
  section: { gap: widthPercent(3) },
  vendors: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: widthPercent(3),
  },
  vendor: { width: '48%' },
  vendorCard: { width: '100%' },
});
