import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/components/buttons/CloseButton';
import { FastImage } from '#/components/display/FastImage';
import { PopupWindow } from '#/components/popups/PopupWindow';
import { color } from '#/components/theme/colors';
import { useViewportSize, widthPercent } from '#/utils/viewport';

interface AnnoucementClubModelProps {
  imagePath?: string;
  modalVisible: boolean;
  /** Closes the pop-up. */
  setModalVisible: () => void;
}

/** Announcement of the loyalty club: a picture over the whole screen. */
export function AnnoucementClubModel({
  imagePath,
  modalVisible,
  setModalVisible,
}: AnnoucementClubModelProps) {
  const { width } = useViewportSize();
  if (!modalVisible) return null;
  return (
    <PopupWindow
      animationType="slide"
      onRequestClose={() => setModalVisible()}
      testID="ab_overLay_Modal"
    >
      <View style={styles.page} testID="ab_overLay_Modal_v">
        <CloseButton
          onPress={() => setModalVisible()}
          size={widthPercent(7)}
          color={color._WHITE}
          style={styles.close}
          testID="right_image"
        />
        <FastImage
          imagePath={imagePath}
          imageWrapperStyle={[styles.picture, { maxWidth: width * 0.9 }]}
          testID="vw_faq_image"
        />
      </View>
    </PopupWindow>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    gap: widthPercent(4),
    padding: widthPercent(6),
    paddingTop: widthPercent(10),
    backgroundColor: color._LIGHT_COLOR6,
  },
  close: { alignSelf: 'flex-end' },
  picture: { flex: 1, width: '100%' },
});
