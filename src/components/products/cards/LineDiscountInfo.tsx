import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';
import { ProductDiscountLabels, type ProductDiscountLabelsProps } from './ProductDiscountLabels';

interface LineDiscountInfoProps
  extends Omit<ProductDiscountLabelsProps, 'isProductProof' | 'hasSplitRule'> {
  /** The discount is the one for orders in the app. */
  isOnlineFixedDiscount?: boolean;
  outStock?: boolean;
  /** True if the promotion applies to every order. */
  withoutConditionPromo?: boolean;
  // These replace the default styles for a layered discount, which lowers the price step by step.
  layeredPromoRewardPointStyle?: StyleProp<ViewStyle>;
  layeredPromoContainerStyle?: StyleProp<ViewStyle>;
}

/** The labels of one product line in the classic design. */
export function RenderOldDiscountInfo(props: LineDiscountInfoProps) {
  return (
    <ChosenLabels
      {...props}
      layeredGround={styles.classicLayered}
      contractualDiscountStyle={styles.seal}
      contractualPercentStyle={styles.sealText}
    />
  );
}

/** The labels of one product line in the new design. */
export function RenderNewDiscountInfo(props: LineDiscountInfoProps) {
  return <ChosenLabels {...props} isProductProof layeredGround={styles.layered} />;
}

function ChosenLabels({
  isOnlineFixedDiscount,
  outStock,
  withoutConditionPromo,
  layeredPromoRewardPointStyle,
  layeredPromoContainerStyle,
  layeredGround,
  ...labels
}: LineDiscountInfoProps & { isProductProof?: boolean; layeredGround: ViewStyle }) {
  const hasNothingToSay = isOnlineFixedDiscount || outStock || withoutConditionPromo;
  if (labels.isLayeredPromo) {
    return (
      <ProductDiscountLabels
        {...labels}
        canDisplayContractual={!hasNothingToSay}
        rewardPointStyle={[layeredPromoRewardPointStyle, layeredGround]}
        containerStyle={layeredPromoContainerStyle}
        isFixedPromoApplied={false}
        isBasketView={false}
      />
    );
  }
  return !hasNothingToSay && <ProductDiscountLabels {...labels} />;
}

const styles = StyleSheet.create({
  // Positions the badge on the corner of the image, not on the line above.
  seal: { height: widthPercent(7), marginStart: widthPercent(2), marginTop: widthPercent(2) },
  sealText: {
    fontSize: widthPercent(2.5),
    marginStart: widthPercent(0.5),
    marginTop: widthPercent(0.5),
  },
  classicLayered: { backgroundColor: color._FBC598 },
  layered: { backgroundColor: color._FFF3B7 },
});
