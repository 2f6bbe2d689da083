import type { iconFonts as fontsOfBrowsers } from './icon-fonts.web';

const onPhone = <Font>(read: () => Font) => ({ get: read, load: async () => read() });

/**
 * The icon fonts. Each contains thousands of glyph names, so it is only loaded when one of its
 * glyphs is rendered.
 */
export const iconFonts: typeof fontsOfBrowsers = {
  AntDesign: onPhone(() => require('@expo/vector-icons/AntDesign').default),
  Entypo: onPhone(() => require('@expo/vector-icons/Entypo').default),
  EvilIcons: onPhone(() => require('@expo/vector-icons/EvilIcons').default),
  Feather: onPhone(() => require('@expo/vector-icons/Feather').default),
  FontAwesome: onPhone(() => require('@expo/vector-icons/FontAwesome').default),
  Ionicons: onPhone(() => require('@expo/vector-icons/Ionicons').default),
  MaterialCommunityIcons: onPhone(
    () => require('@expo/vector-icons/MaterialCommunityIcons').default,
  ),
  MaterialIcons: onPhone(() => require('@expo/vector-icons/MaterialIcons').default),
  Octicons: onPhone(() => require('@expo/vector-icons/Octicons').default),
};
