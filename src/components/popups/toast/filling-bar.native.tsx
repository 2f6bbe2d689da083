import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { toastDurationMs } from '#/hooks/ui/toast-host';
import { afterInteractions } from '#/platform/interactions';
import { barLook, type FillingBarProps } from './bar-look';

/** Animates the bar on the native side, so that the app stays responsive. */
export function FillingBar({ isRunning, color }: FillingBarProps) {
  const [share] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRunning) return;
    const fill = Animated.timing(share, {
      toValue: 1,
      duration: toastDurationMs,
      useNativeDriver: true,
      isInteraction: false,
    });
    const cancel = afterInteractions(() => fill.start(() => share.setValue(0)));
    return () => {
      cancel();
      fill.stop();
    };
  }, [isRunning, share]);
  return <Animated.View style={[barLook(color), { transform: [{ scaleX: share }] }]} />;
}
