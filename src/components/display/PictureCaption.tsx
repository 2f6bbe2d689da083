import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

interface PictureCaptionProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Texts on the lower part of a picture. However long they are, the picture is dark enough for white
 * letters from the first line on.
 */
export function PictureCaption({ style, children }: PictureCaptionProps) {
  return (
    <View style={[styles.caption, style]}>
      <LinearGradient
        colors={[COLOR.MIDNIGHT_BLUE_0, COLOR.MIDNIGHT_BLUE_70]}
        style={styles.edge}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  caption: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    padding: widthPercent(4),
    pointerEvents: 'box-none',
    backgroundColor: COLOR.MIDNIGHT_BLUE_70,
  },
  edge: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: '100%',
    height: widthPercent(10),
    pointerEvents: 'none',
  },
});
