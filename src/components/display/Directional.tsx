import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';

/** Turns one of the app's own arrows round where texts run from right to left. */
export function Directional({ children }: { children: ReactNode }) {
  return <View style={layoutDirection.isRightToLeft() && styles.mirrored}>{children}</View>;
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
