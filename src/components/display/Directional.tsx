import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layoutDirection } from '#/platform/layout-direction';

/** Mirrors one of the app's own arrows in right-to-left languages. */
export function Directional({ children }: { children: ReactNode }) {
  return <View style={layoutDirection.isRightToLeft() && styles.mirrored}>{children}</View>;
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
