import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders its children in greyscale, for something that isn't available at the moment, such as a
 * sold-out product.
 */
export const GreyedOut = ({ children }: PropsWithChildren) => (
  <View style={styles.picture}>{children}</View>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', opacity: 0.7, filter: 'grayscale(1)' },
});
