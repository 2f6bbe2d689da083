import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Renders its content without colours, for what can't be had just now: the picture of a product
 * that is sold out.
 */
export const GreyedOut = ({ children }: PropsWithChildren) => (
  <View style={styles.picture}>{children}</View>
);

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', opacity: 0.7, filter: 'grayscale(1)' },
});
