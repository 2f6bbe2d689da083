import { ScaleProgressBarWithLabel } from '#/components/cards/ScaleProgressBarWithLabel';
import { TargetStepProgressBar } from '#/components/loyalty/TargetStepProgressBar';
import { Button } from '#/design-system/components/Button';
import { useLocalFeatureFlag } from '#/hooks/api/use-feature-flags';
import { useTargetFormats } from '#/hooks/targets/use-target-data';
import { useTranslate } from '#/i18n/use-translate';
import { getProgressEndLabel, getTopStartLabel } from '#/utils/targets/labels';
import type { FormattedTargetData } from '#/utils/targets/sales-target';
import { getProgressBarStepLayered } from '#/utils/targets/step-models';
import { getIsLayeredTarget } from '#/utils/targets/tiers';
import { OpportunityFrame } from './OpportunityFrame';

interface OpportunityCardProps {
  target: FormattedTargetData & { badgeText: string };
  onPress: () => void;
  /** For targets that count only once the store takes part. */
  onJoin: () => void;
}

/** A sales target among others. */
export function OpportunityCard({ target, onPress, onJoin }: OpportunityCardProps) {
  const { Translate } = useTranslate();
  const { id, optedIn } = target;
  return (
    <OpportunityFrame
      label={target.label}
      title={target.title}
      imageUrl={target.targetImageURL}
      badgeText={target.badgeText}
      status={target.status}
      endDate={target.endDate}
      onPress={onPress}
      testID={`opportunity_card_${id}`}
      action={
        !optedIn && (
          <Button
            size="medium"
            text={Translate.JoinCampaign_join_label}
            leadingIcon={false}
            trailingIcon={false}
            onPress={onJoin}
          />
        )
      }
    >
      {optedIn && <Progress target={target} />}
    </OpportunityFrame>
  );
}

function Progress({ target }: { target: FormattedTargetData }) {
  const formats = useTargetFormats();
  if (getIsLayeredTarget(target.targetType)) {
    const { isEndDatePassed, targetData, tierTableOriginalData } = target;
    return (
      <TargetStepProgressBar
        progressBarModel={getProgressBarStepLayered(target, formats)}
        status={target.status}
        targetData={{ ...targetData, isEndDatePassed, tierTableOriginalData }}
        pointAwardedText={target.pointAwardedText}
        Translate={formats.Translate}
        id="opportunity_card"
      />
    );
  }
  return (
    <>
      <Bar target={target} />
      {target.isPrerequisite && <Bar target={target} isPrerequisite />}
    </>
  );
}

/** One amount; a target that takes two of them has two bars, each with its category below. */
function Bar({
  target,
  isPrerequisite = false,
}: {
  target: FormattedTargetData;
  isPrerequisite?: boolean;
}) {
  const formats = useTargetFormats();
  const { isSpendExceedingTarget } = useLocalFeatureFlag();
  const figures = isPrerequisite ? target.prerequisiteData : target.targetData;
  const calculationType = target.isPrerequisite ? undefined : target.calculationType;
  return (
    <ScaleProgressBarWithLabel
      status={target.status}
      isPrerequisite={isPrerequisite}
      percentageValue={
        isPrerequisite ? target.showPreRequisitePercentValue : target.showProgressPercentValue
      }
      labels={{
        topStart: getTopStartLabel(figures, calculationType, formats),
        topEnd: getProgressEndLabel(figures, calculationType, formats),
        bottomStart: figures.category,
        bottomEnd: figures.totalDollarRequiredText,
      }}
      showBottomLabel={target.isPrerequisite}
      spendOverflowIndicator={isSpendExceedingTarget && !target.isPrerequisite}
      overriddenProgressEndLabel={figures.dollarSpendText}
    />
  );
}
