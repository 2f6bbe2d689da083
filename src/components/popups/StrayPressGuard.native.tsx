import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { startStopwatch } from '#/utils/stopwatch';

/** Milliseconds. Longer than between two quick presses, and shorter than it takes to read a button. */
const settlingMs = 300;

/**
 * Ignores touches in a window that has just appeared: they were meant for what it covers. Screen
 * readers press without a touch.
 */
export function StrayPressGuard({ children }: PropsWithChildren) {
  const [getAge] = useState(startStopwatch);
  return (
    <View style={styles.window} onStartShouldSetResponderCapture={() => getAge() < settlingMs}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
