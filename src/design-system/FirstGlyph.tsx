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

/** Whether a glyph can be drawn without its font. */
export const isFirstGlyph = (name: string): boolean => Object.hasOwn(firstGlyphs, name);

/** Drawn as its font would: the colour of a style comes before the one of the glyph. */
export function FirstGlyph({ name, size, color, style, testID }: FirstGlyphProps) {
  const { color: styleColor, ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <Svg aria-hidden testID={testID} width={size} height={size} viewBox="0 0 24 24" style={box}>
      <Path d={firstGlyphs[name]} fill={styleColor ?? color} />
    </Svg>
  );
}
