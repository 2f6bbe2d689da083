import type { iconFonts as fontsOfBrowsers } from './icon-fonts.web';

const createInstalledFont = <Font>(load: () => Font) => ({ get: load, load: async () => load() });

/**
 * The icon fonts. Each contains thousands of glyph names, so it is only loaded when one of its
 * glyphs is rendered.
 */
export const iconFonts: typeof fontsOfBrowsers = {
  AntDesign: createInstalledFont(() => require('@expo/vector-icons/AntDesign').default),
  Entypo: createInstalledFont(() => require('@expo/vector-icons/Entypo').default),
  EvilIcons: createInstalledFont(() => require('@expo/vector-icons/EvilIcons').default),
  Feather: createInstalledFont(() => require('@expo/vector-icons/Feather').default),
  FontAwesome: createInstalledFont(() => require('@expo/vector-icons/FontAwesome').default),
  Ionicons: createInstalledFont(() => require('@expo/vector-icons/Ionicons').default),
  MaterialCommunityIcons: createInstalledFont(
    () => require('@expo/vector-icons/MaterialCommunityIcons').default,
  ),
  MaterialIcons: createInstalledFont(() => require('@expo/vector-icons/MaterialIcons').default),
  Octicons: createInstalledFont(() => require('@expo/vector-icons/Octicons').default),
};
