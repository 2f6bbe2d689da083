import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '#/components/feedback/Loader';
import { StepIndicatorControl } from '#/components/feedback/StepIndicator';
import { ContainerView } from '#/components/layout/ContainerView';
import { ScrollView, type ScrollViewProps } from '#/components/layout/ScrollView';
import { color, theme } from '#/components/theme/colors';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';

interface CheckoutPageProps {
  title?: string;
  /** Current step: 0 for the delivery, 1 for the order. Without it no steps are shown. */
  step?: number;
  isLoading?: boolean;
  onBackClick?: () => void;
  onScroll?: ScrollViewProps['onScroll'];
  /** Rendered over the end of the page. */
  overlay?: ReactNode;
  children: ReactNode;
  testID: string;
}

/** Layout of the pages on which rewards are ordered. */
export function CheckoutPage({
  title,
  step,
  isLoading = false,
  onBackClick,
  onScroll,
  overlay,
  children,
  testID,
}: CheckoutPageProps) {
  const { Translate } = useTranslate();
  const steps = [
    { label: Translate.RewardOrderSummary_delivery_label },
    { label: Translate.RewardOrderSummary_Order_label },
  ];
  return (
    <ContainerView
      testID={testID}
      toolbarTitle={title ?? Translate.RewardOrderSummary_header_title}
      headerProps={{ onBackClick }}
      containerStyle={styles.screen}
      disableScrollView
    >
      <View style={styles.fill}>
        <ScrollView onScroll={onScroll} style={styles.fill} contentContainerStyle={styles.content}>
          {step !== undefined && (
            <StepIndicatorControl
              stepData={steps}
              stepIndex={step}
              activeStep={step - 1}
              stepIcon
              customStyles={stepColors}
              labelStyle={styles.step}
              testID="place_reward_step_indicator_control"
            />
          )}
          {children}
        </ScrollView>
        {overlay}
      </View>
      <Loader loading={isLoading} />
    </ContainerView>
  );
}

const stepColors = {
  stepIndicatorFinishedColor: theme.PRIMARY_COLOR,
  stepIndicatorCurrentColor: theme.PRIMARY_COLOR,
  stepIndicatorUnFinishedColor: color._B2D5F3,
  separatorFinishedColor: theme.PRIMARY_COLOR,
  separatorUnFinishedColor: color._B2D5F3,
};

const styles = StyleSheet.create({
  screen: { backgroundColor: color._WHITE },
  fill: { flex: 1 },
  step: { textAlign: 'center', color: color._171717 },
  content: { flexGrow: 1, gap: widthPercent(5), padding: widthPercent(6) },
});
