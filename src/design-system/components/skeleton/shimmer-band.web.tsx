import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BandGradient, type BandProps } from './band-gradient';

/**
 * Style that moves the band. React Native Web ignores keyframes in inline styles, so they must be
 * in a `StyleSheet`.
 */
const createSweep = (from: number) =>
  StyleSheet.create({
    band: {
      animationKeyframes: {
        '0%': { transform: `translateX(${from}%)` },
        '100%': { transform: 'translateX(100%)' },
      },
      animationIterationCount: 'infinite',
    } as ViewStyle,
  }).band;

/** A CSS animation, which runs outside the main thread. */
export function ShimmerBand({ width, from, duration, isLinear = false, children }: BandProps) {
  const timing = {
    width,
    height: '100%',
    animationDuration: `${duration}ms`,
    animationTimingFunction: isLinear ? 'linear' : 'ease-in-out',
  };
  const sweep = createSweep(width > 0 ? (from / width) * 100 : 0);
  return (
    <View aria-hidden style={[sweep, timing as ViewStyle]}>
      {children ?? <BandGradient />}
    </View>
  );
}
