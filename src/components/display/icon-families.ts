import { type ComponentType, createElement } from 'react';
import { FontGlyph, type IconFont } from '#/design-system/FontGlyph';
import { type IconFontSource, iconFonts } from '#/design-system/icon-fonts';

type Glyph = Record<string, unknown>;

const family =
  (font: IconFontSource<unknown>): ComponentType<Glyph> =>
  (glyph) =>
    createElement(FontGlyph<Glyph>, { font: font as IconFontSource<IconFont<Glyph>>, glyph });

export const iconFamilies = {
  AntDesign: family(iconFonts.AntDesign),
  Ionicons: family(iconFonts.Ionicons),
  MaterialCommunityIcons: family(iconFonts.MaterialCommunityIcons),
  MaterialIcons: family(iconFonts.MaterialIcons),
  Feather: family(iconFonts.Feather),
  Entypo: family(iconFonts.Entypo),
  Octicons: family(iconFonts.Octicons),
  FontAwesome: family(iconFonts.FontAwesome),
  EvilIcons: family(iconFonts.EvilIcons),
};

export type IconFamily = (typeof iconFamilies)[keyof typeof iconFamilies];

/** AntDesign has renamed these glyphs; screens use the old names. */
export const antDesignNames: Partial<Record<string, string>> = {
  arrowdown: 'arrow-down',
  arrowleft: 'arrow-left',
  arrowright: 'arrow-right',
  arrowsalt: 'arrows-alt',
  arrowup: 'arrow-up',
  caretdown: 'caret-down',
  caretup: 'caret-up',
  checkcircle: 'check-circle',
  checkcircleo: 'check-circle',
  closecircle: 'close-circle',
  closecircleo: 'close-circle',
  exclamationcircle: 'exclamation-circle',
  exclamationcircleo: 'exclamation-circle',
  infocirlce: 'info-circle',
  infocirlceo: 'info-circle',
  minuscircleo: 'minus-circle',
  play: 'play-circle',
  pluscircleo: 'plus-circle',
  questioncircleo: 'question-circle',
};
