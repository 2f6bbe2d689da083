import { type ReactNode, useEffect, useState } from 'react';
import { type DimensionValue, View } from 'react-native';
import { afterInteractions } from '#/platform/interactions';

interface LazyLoadWrapperProps {
  /** Height that is kept free until the content is rendered. */
  height?: DimensionValue;
  children?: ReactNode;
}

/** Renders its content when the screen has come to rest. */
export function LazyLoadWrapper({ height, children }: LazyLoadWrapperProps) {
  const [isReady, setReady] = useState(false);
  useEffect(() => afterInteractions(() => setReady(true)), []);
  // The key keeps this view from becoming the content's: in a browser `onLayout` must be there from the start.
  return isReady ? children : <View key="place" style={{ height }} />;
}
