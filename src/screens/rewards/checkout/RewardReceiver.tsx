import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { H6 } from '#/components/display/H6';
import { ProductSummary } from '#/components/products/ProductSummary';
import { RewardOrderSummary } from '#/constants/text-keys';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import type { DeliveryParameters } from './use-reward-delivery';

interface RewardReceiverProps {
  vendorName?: string;
  /** Initial selection on the page that the link opens. */
  choice: DeliveryParameters;
}

/** The network operator ("vendor") of the phone that gets the reward, and a link to change both. */
export function RewardReceiver({ vendorName, choice }: RewardReceiverProps) {
  const { Translate, translateTo } = useTranslate();
  const { RedirectToView } = useNavigate();
  return (
    <View style={styles.section}>
      <H6>{Translate.RewardOrderSummary_delivery_information}</H6>
      {!!vendorName && (
        <ProductSummary
          title={translateTo(RewardOrderSummary.deliver_to_selected_provider)}
          value={vendorName}
          hideColon
        />
      )}
      <SecondaryLinkButton
        title={
          vendorName
            ? Translate.RewardOrderSummary_edit_address
            : translateTo(RewardOrderSummary.select_vendor_option)
        }
        onPress={() => RedirectToView(views.rewardOrderSummary, choice)}
        style={styles.link}
        testID="choose_reward_delivery"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(2) },
  link: { alignSelf: 'flex-start' },
});
