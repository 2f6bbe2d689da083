import { GameWarningModal } from '#/components/popups/GameWarningModal';
import type { useActivityGamesQuiz } from './use-activity-games-quiz';

interface GameWarningProps {
  details: ReturnType<typeof useActivityGamesQuiz>['errorDetails'];
  onPrimary: () => void;
  onTransparent: () => void;
}

/** A warning with the texts of its kind. */
export function GameWarning({ details, onPrimary, onTransparent }: GameWarningProps) {
  return (
    <GameWarningModal
      {...details}
      isShowWarningModal={details !== undefined}
      isShowTransparentButton={details?.transparentButtonLabel !== undefined}
      handlePrimaryButtonClick={onPrimary}
      handleTransparentButtonClick={onTransparent}
    />
  );
}
