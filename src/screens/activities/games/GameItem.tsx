import { LoadFailure } from '#/components/feedback/LoadFailure';
import { useTranslate } from '#/i18n/use-translate';
import { OpportunityActivityItem } from '../OpportunityActivityItem';
import { QuotaWarning } from './QuotaWarning';
import { useActivityGames } from './use-activity-games';

/** The first games of the store, side by side. Renders nothing if there are none. */
export function GameItem() {
  const { Translate } = useTranslate();
  const games = useActivityGames({ callApi: true });
  const { cards, closeWarning, handleRedirectToView, isShowWarningModal, loading, retry } = games;
  if (retry) return <LoadFailure onRetry={retry} />;
  if (!loading && cards.length === 0) return null;
  return (
    <>
      <OpportunityActivityItem
        title={Translate.Opportunities_activities_game_label}
        showArrow={!loading}
        onPressMore={games.handleSeeMore}
        onPressItem={handleRedirectToView}
        data={cards}
        loading={loading}
        isShowBadgeIcon={false}
      />
      <QuotaWarning visible={isShowWarningModal} onClose={closeWarning} />
    </>
  );
}
