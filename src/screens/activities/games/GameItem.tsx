import { useTranslate } from '#/i18n/use-translate';
import { OpportunityActivityItem } from '../OpportunityActivityItem';
import { QuotaWarning } from './QuotaWarning';
import { useActivityGames } from './use-activity-games';

/** The first games of the store, side by side. Without games there is nothing. */
export function GameItem() {
  const { Translate } = useTranslate();
  const { cards, closeWarning, handleRedirectToView, handleSeeMore, isShowWarningModal, loading } =
    useActivityGames({ callApi: true });
  if (!loading && cards.length === 0) return null;
  return (
    <>
      <OpportunityActivityItem
        title={Translate.Opportunities_activities_game_label}
        showArrow={!loading}
        onPressMore={handleSeeMore}
        onPressItem={handleRedirectToView}
        data={cards}
        loading={loading}
        isShowBadgeIcon={false}
      />
      <QuotaWarning visible={isShowWarningModal} onClose={closeWarning} />
    </>
  );
}
