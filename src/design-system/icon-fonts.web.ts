export interface IconFontSource<Font> {
  /** Returns the font, or undefined while its code is loading. */
  get(): Font | undefined;
  load(): Promise<Font>;
}

function createLazyFont<Font>(load: () => Promise<{ default: Font }>): IconFontSource<Font> {
  let font: Font | undefined;
  return {
    get: () => font,
    async load() {
      font ??= (await load()).default;
      return font;
    },
  };
}

/**
 * The icon fonts. Each contains thousands of glyph names, so it is only loaded when one of its
 * glyphs is rendered.
 */
export const iconFonts = {
  AntDesign: createLazyFont(() => import('@expo/vector-icons/AntDesign')),
  Entypo: createLazyFont(() => import('@expo/vector-icons/Entypo')),
  EvilIcons: createLazyFont(() => import('@expo/vector-icons/EvilIcons')),
  Feather: createLazyFont(() => import('@expo/vector-icons/Feather')),
  FontAwesome: createLazyFont(() => import('@expo/vector-icons/FontAwesome')),
  Ionicons: createLazyFont(() => import('@expo/vector-icons/Ionicons')),
  MaterialCommunityIcons: createLazyFont(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: createLazyFont(() => import('@expo/vector-icons/MaterialIcons')),
  Octicons: createLazyFont(() => import('@expo/vector-icons/Octicons')),
};
