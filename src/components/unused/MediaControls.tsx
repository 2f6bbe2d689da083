import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '#/components/display/Icon';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { ControlStrip } from '#/components/media/ControlStrip';
import { MediaButton } from '#/components/media/MediaButton';
import { color } from '#/components/theme/colors';
import { formatTime } from '#/utils/dates/durations';
import { widthPercent } from '#/utils/viewport';

interface MediaControlsProps {
  pause: boolean;
  /** This and the next two are seconds. */
  sliderValue: number;
  duration: number;
  progress: number;
  muted: boolean;
  fullScreenEnabled: boolean;
  onPaused: () => void;
  onSlide: (seconds: number) => void;
  onMuted: () => void;
  onSettingOpen: () => void;
  onFullScreen: () => void;
  testID?: string;
}

const hour = 3_600;

/** Height of a phone's status bar, unless there is a notch in it. */
const plainStatusBar = 24;

/** "01:15", and from an hour on "01:02:05". */
export function getTime(seconds: number): string {
  return formatTime(seconds, Number.POSITIVE_INFINITY, false, seconds >= hour);
}

/** The controls of a video with a settings button. The parent component keeps the state. */
export function MediaControls({ testID = '', ...video }: MediaControlsProps) {
  const settings = useAccessibilityLabel('settings');
  const { top, left, right } = useSafeAreaInsets();
  const hasNotch = Math.max(top, left, right) > plainStatusBar;
  return (
    <ControlStrip
      paused={video.pause}
      onPause={video.onPaused}
      muted={video.muted}
      onMute={video.onMuted}
      isFullScreen={video.fullScreenEnabled}
      onFullScreen={video.onFullScreen}
      value={video.sliderValue}
      duration={video.duration}
      onSeek={video.onSlide}
      getValueText={getTime}
      time={getTime(video.progress)}
      bottom={hasNotch && video.fullScreenEnabled ? widthPercent(5.5) : 0}
      seekBarId="video_progress_slider_"
      testID={testID}
    >
      <MediaButton label={settings} onPress={video.onSettingOpen}>
        <Icon
          type={Icon.Types.Ionicons}
          name="settings-sharp"
          size={widthPercent(5)}
          color={color._WHITE}
        />
      </MediaButton>
    </ControlStrip>
  );
}
