import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useTranslate } from '#/i18n/use-translate';
import { OpportunityActivityItem } from '../OpportunityActivityItem';
import { useActivityVideos } from './use-activity-videos';

/** The first videos of the store, among its other activities. */
export function Video() {
  const { Translate } = useTranslate();
  const { RedirectToView } = useNavigate();
  const { badgeIconDesignChanges, isShowBadgeIcon, redirectToVideoPlayerView, videoCards } =
    useActivityVideos();
  if (videoCards.length === 0) return null;
  return (
    <OpportunityActivityItem
      title={Translate.Opportunities_activities_video_label}
      showArrow
      onPressMore={() => RedirectToView(views.videoDetailsView)}
      data={videoCards}
      onPressItem={({ id }) => redirectToVideoPlayerView(id)}
      isShowBadgeIcon={isShowBadgeIcon}
      badgeIconDesignChanges={badgeIconDesignChanges}
    />
  );
}
