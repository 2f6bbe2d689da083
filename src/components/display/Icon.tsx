import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isMirrored } from '#/design-system/glyph-direction';
import { hasInlineIcon, InlineIcon } from '#/design-system/InlineIcon';
import { PressableGlyph } from '#/design-system/PressableGlyph';
import { antDesignNames, type IconFamily, iconFamilies } from './icon-families';

export interface IconProps {
  /** One of `Icon.Types`. */
  type?: IconFamily;
  name?: string;
  color?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
  adjustsFontSizeToFit?: boolean;
  /** Makes the glyph a button. */
  onPress?: () => void;
  /** Accessibility label of the button. */
  accessibilityLabel?: string;
  testID?: string;
  /** Mirrors an icon that points in a direction in right-to-left languages. */
  shouldReverse?: boolean;
}

/**
 * Fonts with some glyphs that are bundled as SVG too, and so don't have to wait for the font. Each has
 * a prefix of its own there, since one name can be another glyph in another font.
 */
const inlinePrefixes = new Map<IconFamily, string>([
  [iconFamilies.MaterialIcons, ''],
  [iconFamilies.MaterialCommunityIcons, ''],
  [iconFamilies.AntDesign, 'ant-design/'],
  [iconFamilies.Feather, 'feather/'],
  [iconFamilies.Ionicons, 'ionicons/'],
  [iconFamilies.Octicons, 'octicons/'],
  [iconFamilies.FontAwesome, 'font-awesome/'],
]);

/** Glyphs that every icon font has, and that look alike. */
const commonGlyphs = ['close', 'close-circle-outline'];

function findInlineIcon(type: IconFamily, name: string): string | undefined {
  const prefix = commonGlyphs.includes(name) ? '' : inlinePrefixes.get(type);
  return prefix !== undefined && hasInlineIcon(prefix + name) ? prefix + name : undefined;
}

/** One glyph of a vector icon font. */
export function Icon({ onPress, accessibilityLabel, ...glyph }: IconProps) {
  const { type, name, size, style } = glyph;
  if (!type || !name) return null;
  if (!onPress) return <Glyph {...glyph} type={type} name={name} />;
  return (
    <PressableGlyph
      name={name}
      label={accessibilityLabel}
      size={size || 24}
      onPress={onPress}
      style={style}
    >
      {(glyphStyle) => <Glyph {...glyph} type={type} name={name} style={glyphStyle} />}
    </PressableGlyph>
  );
}

type GlyphProps = IconProps & Required<Pick<IconProps, 'type' | 'name'>>;

function Glyph({
  type,
  name,
  color,
  size,
  style,
  adjustsFontSizeToFit = false,
  testID,
  shouldReverse = true,
}: GlyphProps) {
  const Family = type;
  const isReversed = shouldReverse && isMirrored(name);
  const merged = {
    transform: [{ scaleX: isReversed ? -1 : 1 }, { scaleY: 1 }],
    ...StyleSheet.flatten(style),
  };
  const inlineName = findInlineIcon(type, name);
  if (inlineName) {
    return (
      <InlineIcon
        name={inlineName}
        size={size || 24}
        color={color}
        style={merged}
        testID={testID}
      />
    );
  }
  return (
    <Family
      name={type === iconFamilies.AntDesign ? (antDesignNames[name] ?? name) : name}
      size={size || 24}
      color={color}
      style={merged}
      adjustsFontSizeToFit={adjustsFontSizeToFit}
      testID={testID}
      // The icon is decorative: the component that renders it has the accessibility label.
      aria-hidden
    />
  );
}

Icon.Types = iconFamilies;
