export interface IconFontSource<Font> {
  /** Gives the font; undefined while its code is on the way. */
  get(): Font | undefined;
  load(): Promise<Font>;
}

function late<Font>(read: () => Promise<{ default: Font }>): IconFontSource<Font> {
  let font: Font | undefined;
  return {
    get: () => font,
    async load() {
      font ??= (await read()).default;
      return font;
    },
  };
}

/** The icon fonts. Each brings a list of thousands of names, which comes with its first glyph. */
export const iconFonts = {
  AntDesign: late(() => import('@expo/vector-icons/AntDesign')),
  Entypo: late(() => import('@expo/vector-icons/Entypo')),
  EvilIcons: late(() => import('@expo/vector-icons/EvilIcons')),
  Feather: late(() => import('@expo/vector-icons/Feather')),
  FontAwesome: late(() => import('@expo/vector-icons/FontAwesome')),
  Ionicons: late(() => import('@expo/vector-icons/Ionicons')),
  MaterialCommunityIcons: late(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  MaterialIcons: late(() => import('@expo/vector-icons/MaterialIcons')),
  Octicons: late(() => import('@expo/vector-icons/Octicons')),
};
