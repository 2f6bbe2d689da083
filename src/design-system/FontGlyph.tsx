import { isLoaded } from 'expo-font';
import { type ComponentType, createElement, useEffect, useState } from 'react';
import { Text } from 'react-native';

interface LoadableFont {
  getFontFamily(): string;
  loadFont(): Promise<void>;
}

export type IconFont<Glyph> = ComponentType<Glyph> & LoadableFont;

const pause = 2_000;

/** A browser has to fetch the font first. Where that takes long it gives up; this asks again. */
function useLoadedFont(font: LoadableFont): boolean {
  const [isReady, setReady] = useState(() => isLoaded(font.getFontFamily()));
  useEffect(() => {
    if (isReady) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isGone = false;
    const load = () =>
      font.loadFont().then(
        () => setReady(true),
        () => {
          if (!isGone) timer = setTimeout(load, pause);
        },
      );
    load();
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [font, isReady]);
  return isReady;
}

/** One glyph of an icon font. */
export function FontGlyph<Glyph extends object>({
  font,
  glyph,
}: {
  font: IconFont<Glyph>;
  glyph: Glyph;
}) {
  return useLoadedFont(font) ? createElement(font, glyph) : <Text />;
}
