import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';

interface WrapperProps {
  /** May contain animated values. */
  wrapperStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  children?: ReactNode;
}

/** The container of a product line; without children it is the separator between two lines. */
export function ProductCardWrapper({ wrapperStyle, children }: WrapperProps) {
  return <Animated.View style={[styles.card, wrapperStyle]}>{children}</Animated.View>;
}

export function ProductCardContentWrapper({ wrapperStyle, children }: WrapperProps) {
  return <Animated.View style={[styles.cardContent, wrapperStyle]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: widthPercent(0.25), borderBottomColor: color._E0E4E8 },
  cardContent: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
});
