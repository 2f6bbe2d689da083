import type { ComponentProps } from 'react';
import { appImages } from '#/resources/icons/app-images';
import { widthPercent } from '#/utils/viewport';
import { CustomAlertModalPopup } from './CustomAlertModal';
import { OverlayModal, type OverlayModalProps } from './OverlayModal';

interface Answer {
  title: string;
  onPress: () => void;
}

interface Props extends Pick<OverlayModalProps, 'visible' | 'onCloseModal' | 'onRequestClose'> {
  /** In place of the warning sign. */
  icon?: ComponentProps<typeof CustomAlertModalPopup>['icon'];
  title: string;
  text?: string;
  /** The second one looks less inviting. */
  answers: readonly [Answer, Answer];
  /** Shows the way to get help below the answers. */
  showHelpline?: boolean;
}

/** Asks before something is lost. */
export function QuestionModal({
  icon,
  title,
  text,
  answers,
  showHelpline = false,
  ...window
}: Props) {
  const [primary, secondary] = answers;
  return (
    <OverlayModal
      {...window}
      renderBody={() => (
        <CustomAlertModalPopup
          svgIcon={icon ? undefined : <appImages.WarningIcon width={signSize} height={signSize} />}
          icon={icon}
          subTitle={title}
          subText={text}
          primaryButton={{ enabled: true, ...primary }}
          secondaryButton={{ enabled: true, ...secondary }}
          showHelpline={showHelpline}
        />
      )}
    />
  );
}

const signSize = widthPercent(12);
