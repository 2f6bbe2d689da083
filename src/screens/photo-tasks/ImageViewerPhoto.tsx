import { Image, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/components/buttons/CloseButton';
import { Text } from '#/components/display/Text';
import { SafeView } from '#/components/layout/SafeView';
import { PopupWindow } from '#/components/popups/PopupWindow';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { replayClass } from '#/utils/replay-class';
import { centeredRow, widthPercent } from '#/utils/viewport';

interface ImageViewerPhotoProps {
  taskTitle: string;
  isVisible: boolean;
  onClose: () => void;
  /** The photo as a `data:` URL, or its address. */
  imageBase64?: string;
  /** Date of the photo, formatted for display. */
  imageCreatedAt: string;
}

export function ImageViewerPhoto({ isVisible, ...photo }: ImageViewerPhotoProps) {
  return isVisible && <Viewer {...photo} />;
}

function Viewer({
  taskTitle,
  onClose,
  imageBase64,
  imageCreatedAt,
}: Omit<ImageViewerPhotoProps, 'isVisible'>) {
  return (
    <PopupWindow onRequestClose={onClose} accessibilityLabel={taskTitle}>
      <SafeView style={styles.screen}>
        <View style={styles.head}>
          <View style={styles.texts}>
            <Text role="heading" style={[styles.text, styles.title]}>
              {taskTitle}
            </Text>
            <Text style={styles.text}>{imageCreatedAt}</Text>
          </View>
          <CloseButton
            onPress={onClose}
            size={26}
            color={color._WHITE}
            testID="vw_close_container"
            iconTestID="img_viewer_close"
          />
        </View>
        <Image
          {...replayClass('fs-mask')}
          source={{ uri: imageBase64 }}
          resizeMode="contain"
          style={styles.photo}
          testID="photo_viewer"
        />
      </SafeView>
    </PopupWindow>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color._BLACK },
  head: { ...centeredRow, gap: widthPercent(4), padding: widthPercent(5) },
  texts: { flex: 1, gap: widthPercent(1) },
  text: typography('SourceSansProRegular', [3.8, 5.4], color._WHITE),
  title: typography('SourceSansProBold', 4.6),
  photo: { flex: 1, width: '100%', marginBottom: widthPercent(5) },
});
