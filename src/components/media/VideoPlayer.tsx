import { useVideoPlayer, type VideoPlayerOptions } from '#/hooks/device/use-video-player';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/viewport';
import { VideoCard } from './VideoCard';
import { VideoFrame } from './VideoFrame';
import { VideoPlayerControls } from './VideoPlayerControls';

interface VideoPlayerProps extends VideoPlayerOptions {
  poster?: string;
  /** Shows controls. Without them, a press on the video still pauses and resumes it. */
  controls?: boolean;
  testID?: string;
}

/** A video between other content on a screen. Its poster is shown until the user presses play. */
export function VideoPlayer({ poster, controls = true, testID, ...options }: VideoPlayerProps) {
  const { ErrorTranslation } = useTranslate();
  const player = useVideoPlayer(options);
  if (!player.viewPlayer) {
    return (
      <VideoCard
        imagePath={poster}
        onPress={player.handleOnPlay}
        message={player.hasFailed ? ErrorTranslation.something_went_wrong : undefined}
        testID={testID}
      />
    );
  }
  return (
    <VideoFrame player={player} height={widthPercent(70)} testID={testID}>
      <VideoPlayerControls {...player} visible={controls} testID={testID} />
    </VideoFrame>
  );
}
