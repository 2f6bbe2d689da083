import { StyleSheet, View } from 'react-native';
import { TouchableWrapper } from '#/components/buttons/Touchable';
import { FastImage } from '#/components/display/FastImage';
import { useAccessibilityLabel } from '#/components/display/use-accessibility-label';
import { Icon } from '#/components/new-design/Icon';
import { color } from '#/components/theme/colors';
import { ICON, IMAGE_CONTAINER_TYPE } from '#/components/theme/ui-constants';
import { appImages } from '#/resources/icons/app-images';
import { centered, circle, square, thinBorder, widthPercent } from '#/utils/viewport';

export type ImageContainerType = (typeof IMAGE_CONTAINER_TYPE)[keyof typeof IMAGE_CONTAINER_TYPE];

const looks = {
  [IMAGE_CONTAINER_TYPE.PROFILE_VIEW]: { icon: ICON.NAME.PERSON_OUTLINE, size: widthPercent(26) },
  [IMAGE_CONTAINER_TYPE.STORE_VIEW]: { icon: ICON.NAME.BUSINESS, size: widthPercent(22) },
};

interface PhotoCircleProps {
  type: ImageContainerType;
  imagePath?: string;
  onEdit: () => void;
  imageTestID?: string;
}

/** The photo of a person or a store, with a pencil to change it. */
export function PhotoCircle({ type, imagePath, onEdit, imageTestID }: PhotoCircleProps) {
  const label = useAccessibilityLabel('changePhoto');
  const { icon, size } = looks[type];
  return (
    <View style={square(size)}>
      <View style={[styles.circle, { borderRadius: size / 2 }]}>
        {imagePath ? (
          <FastImage
            imagePath={imagePath}
            resizeMode="cover"
            imageWrapperStyle={square(size)}
            fsClass="fs-mask"
            testID={imageTestID}
          />
        ) : (
          <Icon
            name={icon}
            size="large"
            color={color._005CAE}
            shouldReverse={false}
            testID="vw_store_info_pencil_circle"
          />
        )}
      </View>
      <TouchableWrapper
        aria-label={label}
        onPress={onEdit}
        hitSlop={6}
        style={styles.pencil}
        testID="vw_text_button"
      >
        <appImages.EditAvatar width={18} height={18} />
      </TouchableWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { flex: 1, ...centered, overflow: 'hidden', backgroundColor: color._E5F1FB },
  pencil: {
    position: 'absolute',
    end: -4,
    bottom: -4,
    ...circle(36),
    ...centered,
    ...thinBorder(color._C4CBD2),
    backgroundColor: color._WHITE,
  },
});
