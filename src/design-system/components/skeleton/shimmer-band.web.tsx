import { View, type ViewStyle } from 'react-native';
import { BandGradient, type BandProps } from './band-gradient';

/** The browser moves the band by itself, off the thread that the app runs on. */
export function ShimmerBand({ width, from, duration, isEven = false, children }: BandProps) {
  const sweep = {
    width,
    height: '100%',
    animationKeyframes: {
      '0%': { transform: `translateX(${from}px)` },
      '100%': { transform: `translateX(${width}px)` },
    },
    animationDuration: `${duration}ms`,
    animationTimingFunction: isEven ? 'linear' : 'ease-in-out',
    animationIterationCount: 'infinite',
  };
  return <View style={sweep as ViewStyle}>{children ?? <BandGradient />}</View>;
}
