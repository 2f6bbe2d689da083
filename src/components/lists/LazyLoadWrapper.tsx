import { type ReactNode, useEffect, useState } from 'react';
import { type DimensionValue, View } from 'react-native';
import { afterInteractions } from '#/platform/interactions';

interface LazyLoadWrapperProps {
  /** Height that is kept free until the content is rendered. */
  height?: DimensionValue;
  children?: ReactNode;
}

/** Renders its children after the transition to the screen has ended. */
export function LazyLoadWrapper({ height, children }: LazyLoadWrapperProps) {
  const [isReady, setReady] = useState(false);
  useEffect(() => afterInteractions(() => setReady(true)), []);
  // The key prevents React from reusing this view for the content: in browsers `onLayout` must be
  // set on the first render.
  return isReady ? children : <View key="placeholder" style={{ height }} />;
}
