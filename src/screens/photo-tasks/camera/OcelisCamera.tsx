import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { color, theme } from '#/components/theme/colors';
import { SourceSansProBold, SourceSansProRegular } from '#/components/theme/fonts';
import { LiveCamera } from '#/platform/camera';
import { centered, circle, widthPercent } from '#/utils/viewport';
import { ImageQualityPopup } from './ImageQualityPopup';
import { TiltDetectionBox } from './TiltDetectionBox';
import { useCameraTexts } from './use-camera-texts';
import { type CameraResult, type ShelfCamera, useShelfCamera } from './use-shelf-camera';

interface OcelisCameraProps {
  /** The user may send a faulty photo once more than this many were rejected. */
  retryCountLimit?: number;
  CameraCallback: (result: CameraResult) => void;
}

/** Takes one photo of a shelf and looks whether the products on it can be recognised. */
export function OcelisCamera({ retryCountLimit = 1, CameraCallback }: OcelisCameraProps) {
  const cameraText = useCameraTexts();
  const shelf = useShelfCamera(CameraCallback);
  return (
    <View style={styles.screen} testID="shelf_camera">
      <Stage {...shelf} />
      <TouchableWrapper
        aria-label={cameraText('back')}
        onPress={shelf.goBack}
        style={styles.back}
        testID="btn_camera_back"
      >
        <Icon type={Icon.Types.MaterialIcons} name="arrow-back" size={28} color={color._WHITE} />
      </TouchableWrapper>
      {shelf.isChecking && <Checking />}
      <ImageQualityPopup {...shelf} retryCountLimit={retryCountLimit} />
    </View>
  );
}

function Stage(shelf: ShelfCamera) {
  const cameraText = useCameraTexts();
  if (shelf.isAllowed === undefined) return null;
  if (!shelf.isAllowed) {
    return (
      <Notice text={cameraText('permission')}>
        <Button
          title={cameraText('grantPermission')}
          onPress={() => void shelf.request()}
          variant="inverse"
        />
      </Notice>
    );
  }
  if (!shelf.hasCamera) return <Notice text={cameraText('noCamera')} />;
  return shelf.photo ? <Review {...shelf} uri={shelf.photo.uri} /> : <Preview {...shelf} />;
}

function Notice({ text, children }: { text: string; children?: ReactNode }) {
  return (
    <View style={styles.notice}>
      <Text style={styles.noticeText}>{text}</Text>
      {children}
    </View>
  );
}

function Preview({ camera, handleNoCamera, takePhoto }: ShelfCamera) {
  const cameraText = useCameraTexts();
  return (
    <>
      <LiveCamera
        ref={camera}
        onUnavailable={handleNoCamera}
        style={StyleSheet.absoluteFill}
        testID="live_camera"
      />
      <TiltDetectionBox />
      <TouchableWrapper
        aria-label={cameraText('takePhoto')}
        onPress={() => void takePhoto()}
        style={styles.capture}
        testID="btn_camera_capture"
      >
        <View style={styles.captureDisc} />
      </TouchableWrapper>
    </>
  );
}

function Review({ confirm, retake, uri }: ShelfCamera & { uri: string }) {
  const cameraText = useCameraTexts();
  return (
    <>
      <Image source={{ uri }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.choices}>
        <Choice icon="replay" title={cameraText('retake')} onPress={retake} />
        <Choice icon="check" title={cameraText('confirm')} onPress={confirm} />
      </View>
    </>
  );
}

function Choice({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) {
  return (
    <TouchableWrapper onPress={onPress} style={styles.choice}>
      <View style={styles.choiceDisc}>
        <Icon type={Icon.Types.MaterialIcons} name={icon} size={30} color={theme.PRIMARY_COLOR} />
      </View>
      <Text style={styles.choiceText}>{title}</Text>
    </TouchableWrapper>
  );
}

function Checking() {
  const cameraText = useCameraTexts();
  return (
    <View style={styles.veil}>
      <ActivityIndicator size="large" color={color._WHITE} />
      <View style={styles.checking}>
        <Text aria-live="polite" style={styles.checkingText}>
          {cameraText('processingImage')}
        </Text>
      </View>
    </View>
  );
}

const captureSize = 80;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color._BLACK },
  back: {
    position: 'absolute',
    top: '8%',
    start: '8%',
    ...circle(44),
    ...centered,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  notice: { flex: 1, justifyContent: 'center', gap: 24, padding: widthPercent(8) },
  noticeText: {
    textAlign: 'center',
    fontFamily: SourceSansProRegular,
    fontSize: 18,
    lineHeight: 26,
    color: color._WHITE,
  },
  capture: {
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    ...circle(captureSize),
    ...centered,
    borderWidth: 4,
    borderColor: color._WHITE,
  },
  captureDisc: { ...circle(60), backgroundColor: color._WHITE },
  choices: {
    position: 'absolute',
    bottom: 40,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
  },
  choice: { alignItems: 'center', gap: 8 },
  choiceDisc: { ...circle(60), ...centered, backgroundColor: color._WHITE },
  choiceText: {
    fontFamily: SourceSansProBold,
    fontSize: 16,
    color: color._WHITE,
    textShadowColor: color._BLACK,
    textShadowRadius: 4,
  },
  veil: { ...StyleSheet.absoluteFill, ...centered, gap: 16, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  checking: { padding: 12, borderRadius: 8, backgroundColor: color._WHITE },
  checkingText: { fontFamily: SourceSansProBold, fontSize: 16, color: color._171717 },
});
