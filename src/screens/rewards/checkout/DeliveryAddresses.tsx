import { StyleSheet, View } from 'react-native';
import { SecondaryLinkButton } from '#/components/buttons/SecondaryLinkButton';
import { H6 } from '#/components/display/H6';
import { RewardOrderSummary } from '#/constants/text-keys';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { DeliveryAddressButtonCard } from './DeliveryAddressButtonCard';
import { DeliveryAddressRadioCard } from './DeliveryAddressRadioCard';
import type { useRewardOrderAddress } from './use-reward-order-address';

export function DeliveryAddresses({
  addresses,
  onPressAddAddress,
  onPressAddressRadioCard,
  onPressEditOfAddress,
}: ReturnType<typeof useRewardOrderAddress>) {
  const { Translate, translateTo } = useTranslate();
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  return (
    <View style={styles.section}>
      <H6>{translateTo(RewardOrderSummary.delivery_address)}</H6>
      {addresses.map(({ data, id, ...address }) => {
        const card = {
          ...address,
          onPress: () => onPressAddressRadioCard(id),
          onPressEdit: () => onPressEditOfAddress(data),
        };
        return isNewDesignEnabled ? (
          <DeliveryAddressButtonCard
            key={id}
            {...card}
            title={card.disableText}
            translate={Translate}
          />
        ) : (
          <DeliveryAddressRadioCard key={id} {...card} />
        );
      })}
      {onPressAddAddress && (
        <SecondaryLinkButton
          title={translateTo(RewardOrderSummary.add_new_address)}
          onPress={onPressAddAddress}
          style={styles.link}
          testID="add_delivery_address"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: widthPercent(3) },
  link: { alignSelf: 'flex-start' },
});
