import { useVideoPlayer, type VideoPlayerOptions } from '#/hooks/device/use-video-player';
import { useTranslate } from '#/i18n/use-translate';
import { widthPercent } from '#/utils/frame';
import { FilmFrame } from './FilmFrame';
import { VideoCard } from './VideoCard';
import { VideoPlayerControls } from './VideoPlayerControls';

interface VideoPlayerProps extends VideoPlayerOptions {
  poster?: string;
  /** Shows controls. Without them a press on the film still stops it and lets it go on. */
  controls?: boolean;
  testID?: string;
}

/** A film among other things on a screen. Its picture waits for a press. */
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
    <FilmFrame player={player} height={widthPercent(70)} testID={testID}>
      <VideoPlayerControls {...player} visible={controls} testID={testID} />
    </FilmFrame>
  );
}
