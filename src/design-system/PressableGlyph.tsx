import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { TouchableWrapper } from './Touchable';

const glyphKeys = new Set(['color', 'fontSize', 'lineHeight', 'transform']);

interface PressableGlyphProps {
  /** Name of the glyph; read by screen readers if there is no label. */
  name: string;
  label?: string;
  size: number;
  disabled?: boolean;
  onPress: () => void;
  /** Style of the button: layout properties apply to the press area, the others to the glyph. */
  style?: StyleProp<TextStyle>;
  children: (glyphStyle: TextStyle) => ReactNode;
}

/**
 * A glyph as a button: with an accessible name, keyboard support and a press area large enough for
 * a finger.
 */
export function PressableGlyph({
  name,
  label,
  size,
  disabled,
  onPress,
  style,
  children,
}: PressableGlyphProps) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const pick = (isOfGlyph: boolean) =>
    Object.fromEntries(entries.filter(([key]) => glyphKeys.has(key) === isOfGlyph));
  return (
    <TouchableWrapper
      aria-label={label ?? name.replaceAll('-', ' ')}
      disabled={disabled}
      onPress={() => onPress()}
      hitSlop={Math.max(0, (44 - size) / 2)}
      style={pick(false)}
    >
      {children(pick(true))}
    </TouchableWrapper>
  );
}
