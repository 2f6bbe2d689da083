import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';
import { useCameraTexts } from './use-camera-texts';
import { blockingFaults, type ShelfCamera } from './use-shelf-camera';

/**
 * Explains what is wrong with a photo. After several attempts the user may send it nevertheless.
 */
export function ImageQualityPopup({
  failedResult,
  failures,
  keepPhoto,
  retake,
  retryCountLimit,
}: ShelfCamera & { retryCountLimit: number }) {
  const cameraText = useCameraTexts();
  const faults = blockingFaults.filter((fault) => failedResult?.Issue[fault] !== 'No');
  return (
    <OverlayModal
      visible={failedResult !== undefined}
      onRequestClose={retake}
      renderBody={() => (
        <View style={styles.body} testID="image_quality_popup">
          <Icon
            type={Icon.Types.MaterialIcons}
            name="warning-amber"
            size={widthPercent(12)}
            color={color._DA291C}
          />
          <Text role="heading" style={styles.title}>
            {cameraText('turnedDown')}
          </Text>
          {faults.map((fault) => (
            <Text key={fault} style={styles.text}>
              {cameraText(fault)}
            </Text>
          ))}
          <Button title={cameraText('retake')} onPress={retake} />
          {failures > retryCountLimit && (
            <Button isTextButton title={cameraText('keep')} onPress={keepPhoto} />
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: widthPercent(3) },
  title: { textAlign: 'center', ...typography('DomineBold', 'h4', color._171717) },
  text: { textAlign: 'center', ...typography('SourceSansProRegular', [4, 5.6], color._565E66) },
});
