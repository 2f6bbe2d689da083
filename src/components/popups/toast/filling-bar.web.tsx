import { StyleSheet, View, type ViewStyle } from 'react-native';
import { toastDurationMs } from '#/hooks/ui/toast-host';
import { barLook, type FillingBarProps } from './bar-look';

/** A CSS animation, which runs outside the main thread. */
export function FillingBar({ isRunning, color }: FillingBarProps) {
  return <View style={[barLook(color), styles.empty, isRunning && styles.filling]} />;
}

const styles = StyleSheet.create({
  empty: { transform: [{ scaleX: 0 }] },
  filling: {
    animationKeyframes: { '0%': { transform: 'scaleX(0)' }, '100%': { transform: 'scaleX(1)' } },
    animationDuration: `${toastDurationMs}ms`,
    animationTimingFunction: 'ease-in-out',
  } as ViewStyle,
});
