import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import EvilIcons from '@expo/vector-icons/EvilIcons';
import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import Octicons from '@expo/vector-icons/Octicons';
import { type ComponentType, createElement } from 'react';

type Glyph = ComponentType<Record<string, unknown>>;

/** A font with its list of glyphs is large; it is set up when the first of them is drawn. */
const family =
  (getFont: () => unknown): Glyph =>
  (glyph) =>
    createElement(getFont() as Glyph, glyph);

export const iconFamilies = {
  AntDesign: family(() => AntDesign),
  Ionicons: family(() => Ionicons),
  MaterialCommunityIcons: family(() => MaterialCommunityIcons),
  MaterialIcons: family(() => MaterialIcons),
  Feather: family(() => Feather),
  Entypo: family(() => Entypo),
  Octicons: family(() => Octicons),
  FontAwesome: family(() => FontAwesome),
  EvilIcons: family(() => EvilIcons),
};

export type IconFamily = (typeof iconFamilies)[keyof typeof iconFamilies];

/** AntDesign renamed its glyphs; screens know them by the old names. */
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
  pluscircleo: 'plus-circle',
  questioncircleo: 'question-circle',
};
