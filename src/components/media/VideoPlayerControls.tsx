import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { SeekBar } from '#/components/inputs/SeekBar';
import { Icon } from '#/components/new-design/Icon';
import { COLOR } from '#/components/theme/colors';
import { ICON } from '#/components/theme/ui-constants';
import type { VideoPlayerState } from '#/hooks/device/use-video-player';
import { formatTime } from '#/utils/dates/durations';
import { centeredRow, fill, widthPercent } from '#/utils/viewport';
import { MediaButton } from './MediaButton';
import { VideoCard } from './VideoCard';

const { NAME } = ICON;

interface VideoPlayerControlsProps
  extends Pick<
    VideoPlayerState,
    | 'paused'
    | 'muted'
    | 'fullscreen'
    | 'duration'
    | 'currentTime'
    | 'calculateTime'
    | 'updateOnSeekEnd'
    | 'updatePause'
    | 'updateMuted'
    | 'updateFullScreen'
  > {
  visible?: boolean;
  testID?: string;
}

/** The controls of a `VideoPlayer`: a bar while it plays, and a play button over a paused one. */
export function VideoPlayerControls({
  visible = true,
  paused,
  muted,
  fullscreen,
  duration,
  currentTime,
  calculateTime,
  updateOnSeekEnd,
  updatePause,
  updateMuted,
  updateFullScreen,
  testID = '',
}: VideoPlayerControlsProps) {
  const position = useAccessibilityLabel('position');
  const sound = useAccessibilityLabel('sound');
  const fullScreen = useAccessibilityLabel('fullScreen');
  if (!visible) return null;
  if (paused) return <VideoCard hidePoster onPress={updatePause} testID={testID} />;
  return (
    <View style={styles.bar} testID={`video-control-inner-container-${testID}`}>
      <View style={fill}>
        <Text style={styles.time}>{calculateTime(false)}</Text>
        <SeekBar
          aria-label={position}
          value={Math.floor(currentTime)}
          maximum={Math.floor(duration)}
          getValueText={(value) => formatTime(value, duration, false, false, 1)}
          onRelease={updateOnSeekEnd}
          playedColor={COLOR.ROYAL_BLUE}
          restColor={COLOR.PORCELAIN}
          testID={`video-control-slider-${testID}`}
        />
      </View>
      <MediaButton
        label={sound}
        isOn={!muted}
        onPress={updateMuted}
        testID={
          muted
            ? `video-control-volume-icon-off-${testID}`
            : `video-control-volume-icon-on-${testID}`
        }
      >
        <Icon
          name={muted ? NAME.VOLUME_OFF_MOBILE : NAME.VOLUME_HIGH_MOBILE}
          color={COLOR.WHITE}
          shouldReverse={false}
        />
      </MediaButton>
      <MediaButton
        label={fullScreen}
        isOn={fullscreen}
        onPress={updateFullScreen}
        testID={
          fullscreen
            ? `video-control-exit-fullscreen-icon-${testID}`
            : `video-control-fullscreen-icon-${testID}`
        }
      >
        <Icon
          name={fullscreen ? NAME.CLOSE_FULLSCREEN_MOBILE : NAME.ASPECT_RATIO_MOBILE}
          color={COLOR.WHITE}
        />
      </MediaButton>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    ...centeredRow,
    gap: widthPercent(7),
    paddingHorizontal: widthPercent(4),
    paddingBottom: widthPercent(2),
    backgroundColor: COLOR.TRANSPARENT_BLACK_2,
  },
  time: { marginTop: widthPercent(2), fontSize: widthPercent(3.5), color: COLOR.WHITE },
});
