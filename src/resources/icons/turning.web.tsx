import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

const turn = {
  flex: 1,
  animationKeyframes: { '100%': { transform: 'rotate(360deg)' } },
  animationDuration: '1100ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

/** The browser turns it by itself, off the thread that the app runs on. */
export function Turning({ children }: { children: ReactNode }) {
  return <View style={turn as ViewStyle}>{children}</View>;
}
