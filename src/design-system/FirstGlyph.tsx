import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { firstGlyphs } from '#/resources/icons/first-glyphs';

interface FirstGlyphProps {
  name: string;
  size: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** Whether a glyph can be rendered without its font. */
export const isFirstGlyph = (name: string): boolean => Object.hasOwn(firstGlyphs, name);

/** Renders a glyph as its font would: the colour and size of a style come before those of the glyph. */
export function FirstGlyph({ name, size, color, style, testID }: FirstGlyphProps) {
  const { color: fill = color, fontSize = size, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <Svg
      aria-hidden
      testID={testID}
      width={fontSize}
      height={fontSize}
      viewBox="0 0 24 24"
      // Browsers let a picture shrink beside a long text.
      style={{ flexShrink: 0, ...box }}
    >
      <Path d={firstGlyphs[name]} fill={fill} />
    </Svg>
  );
}
