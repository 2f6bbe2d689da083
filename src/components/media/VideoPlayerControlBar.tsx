import { Icon } from '#/components/display/Icon';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { color } from '#/components/theme/colors';
import { type ResizeMode, ResizeModes } from '#/constants';
import type { VideoPlayerState } from '#/hooks/device/use-video-player';
import { formatTime } from '#/utils/dates/durations';
import { widthPercent } from '#/utils/viewport';
import { ControlStrip } from './ControlStrip';
import { MediaButton } from './MediaButton';

interface VideoPlayerControlBarProps
  extends Pick<
    VideoPlayerState,
    | 'paused'
    | 'updatePause'
    | 'muted'
    | 'updateMuted'
    | 'duration'
    | 'currentTime'
    | 'updateOnSeekEnd'
    | 'fullscreen'
    | 'updateFullScreen'
    | 'updateResizeMode'
  > {
  resizeMode: ResizeMode['type'];
  calculateTime: () => string;
  testID?: string;
}

/** The controls of a `TitledVideoPlayer`. */
export function VideoPlayerControlBar({
  resizeMode,
  updateResizeMode,
  calculateTime,
  testID = '',
  ...player
}: VideoPlayerControlBarProps) {
  const pictureSize = useAccessibilityLabel('pictureSize');
  const { duration, fullscreen } = player;
  return (
    <ControlStrip
      paused={player.paused}
      onPause={player.updatePause}
      muted={player.muted}
      onMute={player.updateMuted}
      isFullScreen={fullscreen}
      onFullScreen={player.updateFullScreen}
      value={Math.floor(player.currentTime)}
      duration={Math.floor(duration)}
      onSeek={player.updateOnSeekEnd}
      getValueText={(seconds) => formatTime(seconds, duration)}
      time={calculateTime()}
      seekBarId="video_control_slider_"
      fullScreenId={`video_control_fullscreen_icon_${testID}`}
      testID={testID}
    >
      {fullscreen && (
        <MediaButton
          label={pictureSize}
          onPress={updateResizeMode}
          testID={`video_control_resize_icon_${testID}`}
        >
          <Icon
            type={Icon.Types.AntDesign}
            name={resizeMode === ResizeModes.contain.type ? 'arrowsalt' : 'shrink'}
            size={widthPercent(5)}
            color={color._WHITE}
          />
        </MediaButton>
      )}
    </ControlStrip>
  );
}
