import { GameWarningModal } from '#/components/popups/GameWarningModal';
import { useTranslate } from '#/i18n/use-translate';

/** Says over a list of games that no tries are left; in a game `ActivityGameOverlayModal` does. */
export function QuotaWarning({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { GamesViewTranslation: texts } = useTranslate();
  return (
    <GameWarningModal
      isShowWarningModal={visible}
      title={texts.activities_games_popUp_title}
      subTitle={texts.activities_games_popUp_subTitle}
      primaryButtonLabel={texts.activities_games_close_btn_label}
      handlePrimaryButtonClick={onClose}
    />
  );
}
