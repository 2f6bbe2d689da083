import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppImagesId } from '#/constants';
import { stopNavigationTimer } from '#/hooks/app/monitoring';
import { views } from '#/hooks/navigation/routes';
import { useTranslate } from '#/i18n/use-translate';
import { ActivityList } from '../ActivityList';
import { ActivityGamesListItem } from './ActivityGamesListItem';
import { QuotaWarning } from './QuotaWarning';
import { useActivityGames } from './use-activity-games';

/** All games of the store, as a tab of the classic activities. */
export function ActivityGameView() {
  const { ActivityTab, GamesViewTranslation } = useTranslate();
  const isFocused = useIsFocused();
  const { cards, closeWarning, handleRedirectToView, isShowWarningModal, loading, retry } =
    useActivityGames({ callApi: true });

  useEffect(() => {
    if (isFocused && !loading) stopNavigationTimer(views.activity);
  }, [isFocused, loading]);

  return (
    <>
      <ActivityList
        data={cards}
        renderItem={(game) => (
          <ActivityGamesListItem dataItem={game} handleRedirectToView={handleRedirectToView} />
        )}
        title={GamesViewTranslation.Header_Title}
        endSpace={20}
        loading={loading}
        onRetry={retry}
        empty={{
          imageId: AppImagesId.ActivityGamesImage,
          // Empty lists of videos and of games have the same title.
          title: ActivityTab.activityVideoTitle,
          text: ActivityTab.activityGamesContent,
        }}
      />
      <QuotaWarning visible={isShowWarningModal} onClose={closeWarning} />
    </>
  );
}
