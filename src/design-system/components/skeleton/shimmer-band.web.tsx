import { StyleSheet, View, type ViewStyle } from 'react-native';
import { BandGradient, type BandProps } from './band-gradient';

/**
 * Style that moves the band. Keyframes must be registered: written beside an element they are
 * passed over.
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

/** The browser moves the band by itself, off the thread that the app runs on. */
export function ShimmerBand({ width, from, duration, isEven = false, children }: BandProps) {
  const pace = {
    width,
    height: '100%',
    animationDuration: `${duration}ms`,
    animationTimingFunction: isEven ? 'linear' : 'ease-in-out',
  };
  const sweep = createSweep(width > 0 ? (from / width) * 100 : 0);
  return (
    <View aria-hidden style={[sweep, pace as ViewStyle]}>
      {children ?? <BandGradient />}
    </View>
  );
}
