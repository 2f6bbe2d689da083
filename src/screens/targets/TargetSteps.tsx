import {
  type TargetBarModel,
  TargetStepProgressBar,
} from '#/components/loyalty/TargetStepProgressBar';
import { useTranslate } from '#/i18n/use-translate';
import type { FormattedTargetData } from '#/utils/targets/sales-target';
import { ProgressStepDescription } from './ProgressStepDescription';

interface TargetStepsProps {
  target: FormattedTargetData;
  /** The bar of the steps, which begins with the point where the store stands. */
  model: TargetBarModel;
  /** Status of these steps; a level of a target has one of its own. */
  status: string;
  /** Ending of the test ids. */
  id: string | number;
}

/** Some steps of a target, on a bar and below that in words. */
export function TargetSteps({ target, model, status, id }: TargetStepsProps) {
  const { Translate } = useTranslate();
  const { isEndDatePassed, pointAwardedText, targetData, targetType, tierTableOriginalData } =
    target;
  return (
    <>
      <TargetStepProgressBar
        progressBarModel={model}
        status={status}
        targetData={{ ...targetData, isEndDatePassed, tierTableOriginalData }}
        pointAwardedText={pointAwardedText}
        Translate={Translate}
        id={id}
      />
      {model.steps.slice(1).map((step) => (
        <ProgressStepDescription
          key={step.stepNo}
          step={step}
          progressBarModel={model}
          status={status}
          targetType={targetType}
        />
      ))}
    </>
  );
}
