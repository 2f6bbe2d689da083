import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders its children in greyscale. iOS has no filter for that, so a grey layer is blended over
 * them.
 */
export const GreyedOut = ({ children }: PropsWithChildren) => (
  <View style={styles.picture}>
    {children}
    <View style={styles.layer} />
  </View>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', opacity: 0.7, isolation: 'isolate' },
  layer: {
    ...StyleSheet.absoluteFill,
    backgroundColor: '#ffffff',
    mixBlendMode: 'saturation',
    pointerEvents: 'none',
  },
});
