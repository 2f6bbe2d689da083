import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { useGBFeatureFlagHook } from '#/hooks/api/use-feature-flags';
import { appImages } from '#/resources/icons/app-images';
import { centered, surface, widthPercent } from '#/utils/viewport';

interface PhotoTaskFrameProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The container of everything related to photos of racks, with an image of them at its side. */
export function PhotoTaskFrame({ children, style, testID }: PhotoTaskFrameProps) {
  const { isNewDesignEnabled } = useGBFeatureFlagHook();
  const side = widthPercent(isNewDesignEnabled ? 18 : 25);
  const Picture = appImages.racksSnacksImg;
  return (
    <View style={[styles.box, style]} testID={testID}>
      <View style={[centered, { width: side }]}>
        <Picture width={side * 0.9} height={side * 0.72} />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', overflow: 'hidden', ...surface(color._WHITE, 3, color._E6E8EA) },
  content: {
    flex: 1,
    gap: widthPercent(3),
    paddingVertical: widthPercent(3.5),
    paddingEnd: widthPercent(3.5),
  },
});
