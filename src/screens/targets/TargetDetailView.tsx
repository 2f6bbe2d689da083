import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/kit/Text';
import { COLOR } from '#/components/kit/theme/colors';
import { NotoSansRegular } from '#/components/kit/theme/fonts';
import { TargetSteps } from '#/components/loyalty/TargetSteps';
import { VerticalStepProgressBar } from '#/components/loyalty/VerticalStepProgressBar';
import { targetTypes } from '#/constants';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTargetFormats } from '#/hooks/targets/use-target-data';
import { useTargetProductsButton } from '#/hooks/targets/use-target-products';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import { selectCatalogue } from '#/state/selectors';
import { widthPercent } from '#/utils/frame';
import { getOpportunityBadge } from '#/utils/targets/opportunity-badge';
import { findTargetProducts } from '#/utils/targets/products';
import type { FormattedTargetData } from '#/utils/targets/sales-target';
import { getProgressBarStepLayered } from '#/utils/targets/step-models';
import { SpendBars } from './SpendBars';
import { TaskPage } from './TaskPage';

/** One sales target: how far the store has come, and the way to the products that count. */
export function TargetDetailView() {
  const { target }: { target?: FormattedTargetData } = useRoute().params ?? {};
  const { Translate } = useTranslate();
  return target ? (
    <TargetDetail target={target} />
  ) : (
    <TaskPage header={Translate.RewardView_tab_target_tab} testID="target_detail" />
  );
}

function TargetDetail({ target }: { target: FormattedTargetData }) {
  const formats = useTargetFormats();
  const switches = useLocalFeatureFlag();
  const catalogue = useAppSelector(selectCatalogue);
  const { isPrerequisite, prerequisiteTargets: other } = target;
  const ids = [...(target.products ?? []), ...((isPrerequisite && other?.product) || [])];
  // Without products of its own all of them count.
  const products = ids.length > 0 ? findTargetProducts(catalogue, ids) : (catalogue ?? []);
  const button = useTargetProductsButton(target.id, products);
  return (
    <TaskPage
      header={target.headerTitle}
      title={target.title}
      description={target.excerpt}
      imageUrl={target.targetImageURL}
      badgeText={getOpportunityBadge(target, formats, switches)}
      status={target.status}
      tag={target.targetMode}
      endDate={target.endDate}
      button={button}
      testID="target_detail"
    >
      <Progress target={target} />
      {target.terms && (
        <Text isHtml style={styles.terms}>
          {target.terms}
        </Text>
      )}
    </TaskPage>
  );
}

function Progress({ target }: { target: FormattedTargetData }) {
  if (target.targetType === targetTypes.layeredTarget) {
    return <VerticalStepProgressBar target={target} />;
  }
  if (target.targetType === targetTypes.monthlyTargetLayered) {
    return <MonthlyLayeredDetail target={target} />;
  }
  return <SpendBars target={target} />;
}

/** The steps of the level that the store is in. */
function MonthlyLayeredDetail({ target }: { target: FormattedTargetData }) {
  const model = getProgressBarStepLayered(target, useTargetFormats());
  return (
    <View style={styles.steps}>
      <TargetSteps target={target} model={model} status={target.status} id="target_detail" />
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { gap: widthPercent(3) },
  terms: {
    fontFamily: NotoSansRegular,
    fontSize: widthPercent(3.2),
    lineHeight: widthPercent(4.8),
    color: COLOR.SECONDARY_TEXT,
  },
});
