import { type FontSource, loadAsync } from 'expo-font';
import { layoutDirection } from '#/platform/layout-direction';

const families = {
  DomineBold: require('@expo-google-fonts/domine/700Bold/Domine_700Bold.ttf'),
  DomineRegular: require('@expo-google-fonts/domine/400Regular/Domine_400Regular.ttf'),
  InterBold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  InterMedium: require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
  InterRegular: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  'Noto Sans': require('@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf'),
  'Noto Sans Bold': require('@expo-google-fonts/noto-sans/700Bold/NotoSans_700Bold.ttf'),
  NotoSansBold: require('@expo-google-fonts/noto-sans/700Bold/NotoSans_700Bold.ttf'),
  NotoSansRegular: require('@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf'),
  NotoSansSemiBold: require('@expo-google-fonts/noto-sans/600SemiBold/NotoSans_600SemiBold.ttf'),
  SourceSansProBold: require('@expo-google-fonts/source-sans-pro/SourceSansPro_700Bold.ttf'),
  SourceSansProRegular: require('@expo-google-fonts/source-sans-pro/SourceSansPro_400Regular.ttf'),
  SourceSansProSemiBold: require('@expo-google-fonts/source-sans-pro/SourceSansPro_600SemiBold.ttf'),
} satisfies Record<string, FontSource>;

const regular: FontSource = require('@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf');
const semiBold: FontSource = require('@expo-google-fonts/ibm-plex-sans-arabic/600SemiBold/IBMPlexSansArabic_600SemiBold.ttf');
const bold: FontSource = require('@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf');

/**
 * The fonts above have no Arabic letters, and the phone's own Arabic fonts have only one weight.
 * This font has Latin letters too.
 */
const arabicFamilies: Record<keyof typeof families, FontSource> = {
  DomineBold: bold,
  DomineRegular: regular,
  InterBold: bold,
  InterMedium: semiBold,
  InterRegular: regular,
  'Noto Sans': regular,
  'Noto Sans Bold': bold,
  NotoSansBold: bold,
  NotoSansRegular: regular,
  NotoSansSemiBold: semiBold,
  SourceSansProBold: bold,
  SourceSansProRegular: regular,
  SourceSansProSemiBold: semiBold,
};

/**
 * Loads the fonts on phones; in a browser the page does it. After a failure the device's default
 * font is used.
 */
export async function loadFonts(): Promise<void> {
  try {
    await loadAsync(layoutDirection.isRightToLeft() ? arabicFamilies : families);
  } catch (error) {
    console.warn('The fonts could not be loaded.', error);
  }
}
