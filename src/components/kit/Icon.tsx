import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { FirstGlyph, isFirstGlyph } from '#/design-system/FirstGlyph';
import { layoutDirection } from '#/platform/layout-direction';
import { antDesignNames, type IconFamily, iconFamilies } from './icon-families';

export interface IconProps {
  /** One of `Icon.Types`. */
  type?: IconFamily;
  name?: string;
  color?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
  adjustsFontSizeToFit?: boolean;
  onPress?: () => void;
  testID?: string;
  /** Mirrored where texts run from right to left. */
  shouldReverse?: boolean;
}

/** The outlines are of these fonts; others have glyphs of the same names. */
const outlinedFamilies: IconFamily[] = [
  iconFamilies.MaterialIcons,
  iconFamilies.MaterialCommunityIcons,
];

/** One glyph of a vector icon font. */
export function Icon({
  type,
  name,
  color,
  size,
  style,
  adjustsFontSizeToFit = false,
  onPress,
  testID,
  shouldReverse = true,
}: IconProps) {
  if (!type || !name) return null;
  const Family = type;
  const merged = { ...StyleSheet.flatten(style) };
  merged.transform ??= [
    { scaleX: shouldReverse && layoutDirection.isRightToLeft() ? -1 : 1 },
    { scaleY: 1 },
  ];
  if (!onPress && outlinedFamilies.includes(type) && isFirstGlyph(name)) {
    return (
      <FirstGlyph name={name} size={size || 24} color={color} style={merged} testID={testID} />
    );
  }
  return (
    <Family
      name={type === iconFamilies.AntDesign ? (antDesignNames[name] ?? name) : name}
      size={size || 24}
      color={color}
      style={merged}
      adjustsFontSizeToFit={adjustsFontSizeToFit}
      onPress={onPress}
      testID={testID}
      accessibilityLabel={testID}
      // A glyph that can't be pressed is a decoration: whoever draws it has a label that can be spoken.
      aria-hidden={!onPress}
    />
  );
}

Icon.Types = iconFamilies;
