import type AntDesign from '@expo/vector-icons/AntDesign';
import type Entypo from '@expo/vector-icons/Entypo';
import type EvilIcons from '@expo/vector-icons/EvilIcons';
import type Feather from '@expo/vector-icons/Feather';
import type FontAwesome from '@expo/vector-icons/FontAwesome';
import type Ionicons from '@expo/vector-icons/Ionicons';
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type Octicons from '@expo/vector-icons/Octicons';

/** Fonts of glyphs. Each brings a list of thousands of names, so it is only read when one is drawn. */
export const iconFonts = {
  AntDesign: (): typeof AntDesign => require('@expo/vector-icons/AntDesign').default,
  Entypo: (): typeof Entypo => require('@expo/vector-icons/Entypo').default,
  EvilIcons: (): typeof EvilIcons => require('@expo/vector-icons/EvilIcons').default,
  Feather: (): typeof Feather => require('@expo/vector-icons/Feather').default,
  FontAwesome: (): typeof FontAwesome => require('@expo/vector-icons/FontAwesome').default,
  Ionicons: (): typeof Ionicons => require('@expo/vector-icons/Ionicons').default,
  MaterialCommunityIcons: (): typeof MaterialCommunityIcons =>
    require('@expo/vector-icons/MaterialCommunityIcons').default,
  MaterialIcons: (): typeof MaterialIcons => require('@expo/vector-icons/MaterialIcons').default,
  Octicons: (): typeof Octicons => require('@expo/vector-icons/Octicons').default,
};
