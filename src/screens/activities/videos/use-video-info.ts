import { ActivitySlugTypes, VideoType } from '#/constants';
import type { ActivityContentItem } from '#/hooks/activities/use-activity-surveys';
import { useAppSelector } from '#/state/hooks';
import { getParameters } from '#/utils/dialogs';
import { useActivityReport } from '../use-activity-report';

interface VideoParameters {
  videoId?: string;
  videoType?: (typeof VideoType)[keyof typeof VideoType];
}

export interface VideoScreen {
  route: { params?: object };
}

/** One film of the store's content. Only activities earn points at their end. */
export function useVideoInfo(screen: VideoScreen) {
  const { videoId, videoType } = getParameters<VideoParameters>(screen);
  const activity = useActivityReport(ActivitySlugTypes.VideoActivity);
  const videoItem: ActivityContentItem | undefined = useAppSelector(({ global }) =>
    global.contentDataWithToken.find(({ id }) => id === videoId),
  );
  const isActivity = videoType === VideoType.ActivityVideo;
  const isCompletedWatchingActivity = videoItem?.activity?.activityCompleted === true;
  return {
    videoItem,
    isActivity,
    isLearning: videoType === VideoType.ActivitySellMoreKeyTipsLearnVideo,
    isCompletedWatchingActivity,
    activity,
    /** A film that can still earn points stays at its end. */
    resetVideo: !isActivity || isCompletedWatchingActivity,
    onEnd() {
      const isOpen = videoItem?.activity?.activityCompleted === false && !activity.earned;
      if (isActivity && isOpen) void activity.report(videoItem);
    },
  };
}

export type VideoInfo = ReturnType<typeof useVideoInfo>;
