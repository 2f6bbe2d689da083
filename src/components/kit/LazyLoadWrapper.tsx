import { type ReactNode, useEffect, useState } from 'react';
import { type DimensionValue, View } from 'react-native';
import { afterInteractions } from '#/platform/interactions';

interface LazyLoadWrapperProps {
  /** Kept free until the content is drawn. */
  height?: DimensionValue;
  children?: ReactNode;
}

/** Draws its content when the screen has come to rest. */
export function LazyLoadWrapper({ height, children }: LazyLoadWrapperProps) {
  const [isReady, setReady] = useState(false);
  useEffect(() => afterInteractions(() => setReady(true)), []);
  return isReady ? children : <View style={{ height }} />;
}
