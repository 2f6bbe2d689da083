import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { color } from '#/components/theme/colors';
import { SourceSansProBold } from '#/components/theme/fonts';
import { watchTilt } from '#/platform/tilt';
import { centered } from '#/utils/viewport';
import { useCameraTexts } from './use-camera-texts';

/** Maximum tilt in degrees. Beyond it, rows of products look crooked. */
const maxTilt = 10;

/** A frame for the shelf, which changes when the phone is tilted too far. */
export function TiltDetectionBox() {
  const cameraText = useCameraTexts();
  const [isTilted, setTilted] = useState(false);
  useEffect(() => watchTilt((degrees) => setTilted(degrees > maxTilt)), []);
  return (
    <View style={styles.overlay}>
      <View style={[styles.frame, isTilted && styles.tilted]} />
      {isTilted && (
        <Text aria-live="polite" style={styles.text}>
          {cameraText('holdStraight')}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none', ...centered },
  frame: {
    width: '80%',
    height: '60%',
    borderWidth: 2,
    borderColor: '#2e8b57',
    borderRadius: 10,
  },
  tilted: { borderColor: color._DA291C },
  text: {
    position: 'absolute',
    bottom: 140,
    fontFamily: SourceSansProBold,
    fontSize: 20,
    color: color._WHITE,
  },
});
