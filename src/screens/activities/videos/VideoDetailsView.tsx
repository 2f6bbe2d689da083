import { StyleSheet } from 'react-native';
import { PressableTextWithImageCard } from '#/components/buttons/PressableTextWithImageCard';
import { ContainerView } from '#/components/layout/ContainerView';
import { COLOR } from '#/components/theme/colors';
import { useTranslate } from '#/i18n/use-translate';
import { getBadgeDesign } from '../OpportunityActivityItem';
import { useActivityVideos } from './use-activity-videos';

/** All videos of the store, on the page that their section `Video` leads to. */
export function VideoDetailsView() {
  const { ActivityTab, VideoViewTranslation } = useTranslate();
  const { badgeIconDesignChanges, isShowBadgeIcon, redirectToVideoPlayerView, videoCards } =
    useActivityVideos();
  return (
    <ContainerView
      testID="videos"
      toolbarTitle={ActivityTab.activityVideo}
      header={{
        title: VideoViewTranslation.Header_Title,
        subtitle: VideoViewTranslation.videos_sub_title,
      }}
      containerStyle={styles.page}
    >
      {videoCards.map(({ badgeText, descriptionText, id, imagePath, titleText }) => (
        <PressableTextWithImageCard
          key={id}
          title={titleText}
          description={descriptionText}
          imagePath={imagePath}
          badgeText={badgeText}
          isShowBadgeIcon={isShowBadgeIcon}
          badgeIconDesignChanges={getBadgeDesign(badgeIconDesignChanges)}
          onPress={() => redirectToVideoPlayerView(id)}
          testID={`activity_card_${id}`}
        />
      ))}
    </ContainerView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR.WHITE } });
