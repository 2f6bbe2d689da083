import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

interface WrapperProps {
  /** May contain animated values. */
  wrapperStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  children?: ReactNode;
  testID?: string;
}

/** The container of a product line; without children it is the separator between two lines. */
export function ProductCardWrapper({ wrapperStyle, children, testID }: WrapperProps) {
  return (
    <Animated.View style={[styles.card, wrapperStyle]} testID={testID}>
      {children}
    </Animated.View>
  );
}

export function ProductCardContentWrapper({
  wrapperStyle,
  children,
}: Omit<WrapperProps, 'testID'>) {
  return <Animated.View style={[styles.cardContent, wrapperStyle]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: widthPercent(0.25), borderBottomColor: color._E0E4E8 },
  cardContent: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
});
