import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivitySlugTypes, VideoType } from '#/constants';
import type { ActivityContentItem } from '#/hooks/activities/use-activity-surveys';
import type { ScreenParams } from '#/hooks/navigation/screen-params';
import { useAppSelector } from '#/state/hooks';
import { getParameters } from '#/utils/dialogs';
import { useActivityReport } from '../use-activity-report';

export interface VideoScreen {
  route: { params?: object };
}

/** One video of the store's content. Only activities earn points at their end. */
export function useVideoInfo(screen: VideoScreen) {
  const { videoId, videoType } = getParameters<ScreenParams['VideoInfo']>(screen);
  const activity = useActivityReport(ActivitySlugTypes.VideoActivity);
  const videoItem: ActivityContentItem | undefined = useAppSelector(({ global }) =>
    global.contentDataWithToken.find(({ id }) => id === videoId),
  );
  const navigation = useNavigation();
  const [isFullScreen, setFullScreen] = useState(false);
  const [isSkipped, setSkipped] = useState(false);
  const isActivity = videoType === VideoType.ActivityVideo;
  const isCompletedWatchingActivity = videoItem?.activity?.activityCompleted === true;
  const video = videoItem?.videos?.[0];

  const reportEnd = () => {
    const isOpen = videoItem?.activity?.activityCompleted === false && !activity.earned;
    if (isOpen) void activity.report(videoItem);
  };

  return {
    videoItem,
    isActivity,
    /** Opened from the tips on how to sell more. */
    isLearning: videoType === VideoType.ActivitySellMoreKeyTipsLearnVideo,
    isCompletedWatchingActivity,
    /** Props of the player; undefined when there is no video. */
    player: video && {
      source: video.video,
      poster: video.metaData?.posterImage,
      navigation,
      /** A video that can still earn points isn't reset at its end. */
      resetVideo: !isActivity || isCompletedWatchingActivity,
      isFullScreen,
      onExitFullScreen: () => setFullScreen(false),
      onSeek: isActivity && (() => setSkipped(true)),
      onEnd: isActivity && reportEnd,
      testID: videoId,
    },
    showFullScreen: () => setFullScreen(true),
    notices: { activity, isSkipped, onCloseSkipModal: () => setSkipped(false) },
  };
}

export type VideoInfo = ReturnType<typeof useVideoInfo>;
