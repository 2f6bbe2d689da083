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

/** "01:15", and from an hour on "01:02:05". */
export function getTime(seconds: number): string {
  return formatTime(seconds, Number.POSITIVE_INFINITY, false, seconds >= hour);
}

/** A control strip with a way to settings, for videos whose owner keeps their state. */
export function MediaControls({ testID = '', ...film }: MediaControlsProps) {
  const settings = useAccessibilityLabel('settings');
  return (
    <ControlStrip
      paused={film.pause}
      onPause={film.onPaused}
      muted={film.muted}
      onMute={film.onMuted}
      isFullScreen={film.fullScreenEnabled}
      onFullScreen={film.onFullScreen}
      value={film.sliderValue}
      duration={film.duration}
      onSeek={film.onSlide}
      getValueText={getTime}
      time={getTime(film.progress)}
      seekBarId="video_progress_slider_"
      testID={testID}
    >
      <MediaButton label={settings} onPress={film.onSettingOpen}>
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
