import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Blur } from '#/platform/blur';
import type { BlurProps } from '#/platform/blur/types';

export interface BlurViewProps {
  blurType?: BlurProps['type'];
  blurAmount?: number;
  style?: ViewProps['style'];
  /** False prevents React Native from removing the container from the native view hierarchy. */
  collapsable?: boolean;
  children?: ReactNode;
}

/** A container that blurs the content behind it. */
export function BlurView({
  blurType = 'dark',
  blurAmount = 2,
  style,
  collapsable,
  children,
}: BlurViewProps) {
  return (
    <View style={style} collapsable={collapsable}>
      <Blur type={blurType} amount={blurAmount} />
      {children}
    </View>
  );
}
