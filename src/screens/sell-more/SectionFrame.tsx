import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/display/Text';
import { WavyBorder } from '#/components/display/WavyBorder';
import { color } from '#/components/theme/colors';
import { typography } from '#/components/theme/fonts';
import { widthPercent } from '#/utils/viewport';

interface SectionFrameProps {
  title?: string;
  hasWaveAbove?: boolean;
  hasWaveBelow?: boolean;
  children: ReactNode;
  testID: string;
}

export function SectionFrame({
  title,
  hasWaveAbove = false,
  hasWaveBelow = false,
  children,
  testID,
}: SectionFrameProps) {
  return (
    <View style={styles.section} testID={testID}>
      {hasWaveAbove && <WavyBorder style={styles.wave} />}
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {children}
      {hasWaveBelow && <WavyBorder style={styles.wave} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: widthPercent(5),
    paddingTop: widthPercent(6),
    paddingHorizontal: widthPercent(6),
  },
  wave: { marginTop: 0 },
  title: typography('DomineBold', 'h4', color._171717),
});
