import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { SeekBar } from '#/components/inputs/SeekBar';
import { color } from '#/components/theme/colors';
import { centered, centeredRow, fill, surface, widthPercent } from '#/utils/viewport';
import { MediaButton } from './MediaButton';

interface ControlStripProps {
  paused: boolean;
  onPause: () => void;
  muted: boolean;
  onMute: () => void;
  isFullScreen: boolean;
  onFullScreen: () => void;
  /** Position in the video, in seconds. */
  value: number;
  duration: number;
  onSeek: (seconds: number) => void;
  getValueText: (seconds: number) => string;
  /** Text beside the bar; empty to hide it. */
  time: string;
  /** Controls between the sound and the full screen. */
  children?: ReactNode;
  /** Distance from the bottom edge of the video. */
  bottom?: number;
  /** Prefix of the bar's test id. */
  seekBarId: string;
  fullScreenId?: string;
  testID: string;
}

/** A play button and a bar with all other controls of a video. */
export function ControlStrip({
  paused,
  onPause,
  muted,
  onMute,
  isFullScreen,
  onFullScreen,
  value,
  duration,
  onSeek,
  getValueText,
  time,
  children,
  bottom = 0,
  seekBarId,
  fullScreenId,
  testID,
}: ControlStripProps) {
  const play = useAccessibilityLabel('play');
  const pause = useAccessibilityLabel('pause');
  const position = useAccessibilityLabel('position');
  const sound = useAccessibilityLabel('sound');
  const fullScreen = useAccessibilityLabel('fullScreen');
  return (
    <View style={[styles.strip, { bottom }]}>
      <MediaButton
        label={paused ? play : pause}
        onPress={onPause}
        activeOpacity={1}
        style={styles.play}
        testID={`video_control_pause_icon_container_${testID}`}
      >
        <Icon
          type={Icon.Types.Ionicons}
          name={paused ? 'play' : 'pause'}
          size={widthPercent(3.5)}
          color={color._WHITE}
          testID={`video_control_pause_icon_${testID}`}
        />
      </MediaButton>
      <View style={styles.bar} testID={`video_control_slider_container_${testID}`}>
        <SeekBar
          aria-label={position}
          value={value}
          maximum={duration}
          onRelease={onSeek}
          getValueText={getValueText}
          style={fill}
          testID={seekBarId + testID}
        />
        {time !== '' && (
          <Text style={styles.time} testID={`video_control_display_time_title_${testID}`}>
            {time}
          </Text>
        )}
        <MediaButton
          label={sound}
          isOn={!muted}
          onPress={onMute}
          testID={`video_control_volume_icon_${testID}`}
        >
          <StripIcon name={muted ? 'volume-off' : 'volume-high'} />
        </MediaButton>
        {children}
        <MediaButton
          label={fullScreen}
          isOn={isFullScreen}
          onPress={onFullScreen}
          testID={fullScreenId}
        >
          <StripIcon name={isFullScreen ? 'fullscreen-exit' : 'fullscreen'} />
        </MediaButton>
      </View>
    </View>
  );
}

function StripIcon({ name }: { name: string }) {
  return (
    <Icon
      type={Icon.Types.MaterialCommunityIcons}
      name={name}
      size={widthPercent(5)}
      color={color._WHITE}
      shouldReverse={false}
    />
  );
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    gap: widthPercent(2),
    marginHorizontal: widthPercent(2),
    marginBottom: widthPercent(1),
  },
  play: { width: 40, ...centered, ...surface(color._00ADEF, 1) },
  bar: {
    flex: 1,
    height: widthPercent(6),
    ...centeredRow,
    gap: widthPercent(3),
    paddingHorizontal: widthPercent(3),
    ...surface(color._LIGHT_COLOR5, 1),
  },
  time: { fontSize: widthPercent(4), color: color._WHITE },
});
