import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export interface BlurViewProps {
  blurType?: 'dark' | 'light';
  blurAmount?: number;
  style?: ViewProps['style'];
  /** False keeps the container a view of its own. */
  collapsable?: boolean;
  children?: ReactNode;
}

const tints = { dark: 'rgba(22, 24, 25, 0.6)', light: 'rgba(255, 255, 255, 0.6)' };

/** Blurs what lies behind it where the system can; its tint dims it everywhere. */
export function BlurView({
  blurType = 'dark',
  blurAmount = 2,
  style,
  collapsable,
  children,
}: BlurViewProps) {
  // Browsers know this property, phones leave it alone.
  const blur = { backdropFilter: `blur(${blurAmount * 2}px)` } as ViewStyle;
  return (
    <View style={style} collapsable={collapsable}>
      <View style={[StyleSheet.absoluteFill, blur, { backgroundColor: tints[blurType] }]} />
      {children}
    </View>
  );
}
