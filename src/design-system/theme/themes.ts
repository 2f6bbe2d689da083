import { colorTokensDark, colorTokensLight } from './color-tokens';
import {
  borderDarkTokens,
  borderLightTokens,
  cornerRadiusTokens,
  elevationDarkTokens,
  elevationLightTokens,
  spacingTokens,
  typographyTokens,
} from './metrics';
import * as palettes from './palettes';

export const trevaloTheme = {
  colors: {
    primary: palettes.primary,
    secondary: palettes.secondary,
    tertiary: palettes.tertiary,
    auxiliary: palettes.auxiliary,
    purple: palettes.purple,
    cyan: palettes.cyan,
    green: palettes.green,
    orange: palettes.orange,
    red: palettes.red,
    yellow: palettes.yellow,
    blue: palettes.blue,
    gray: palettes.gray,
  },
  colorTokens: colorTokensLight,
  spacing: spacingTokens,
  elevation: elevationLightTokens,
  border: borderLightTokens,
  cornerRadius: cornerRadiusTokens,
  typography: typographyTokens,
};

/** The type of the tokens, with any other colours as values. */
type OtherColours<T> = T extends string
  ? string
  : T extends number
    ? number
    : { readonly [K in keyof T]: OtherColours<T[K]> };

export type Theme = Omit<typeof trevaloTheme, 'colorTokens' | 'elevation'> & {
  colorTokens: OtherColours<typeof colorTokensLight>;
  elevation: OtherColours<typeof elevationLightTokens>;
};

export const trevaloDarkTheme: Theme = {
  ...trevaloTheme,
  colors: {
    primary: palettes.primaryDark,
    secondary: palettes.secondaryDark,
    tertiary: palettes.tertiaryDark,
    auxiliary: palettes.auxiliaryDark,
    purple: palettes.purpleDark,
    cyan: palettes.cyanDark,
    green: palettes.greenDark,
    orange: palettes.orangeDark,
    red: palettes.redDark,
    yellow: palettes.yellowDark,
    blue: palettes.blueDark,
    gray: palettes.grayDark,
  },
  colorTokens: colorTokensDark,
  elevation: elevationDarkTokens,
  border: borderDarkTokens,
};

/** Doesn't subscribe to the system setting: the app always uses the light theme. */
export function useTheme(isDark = false): Theme {
  return isDark ? trevaloDarkTheme : trevaloTheme;
}
