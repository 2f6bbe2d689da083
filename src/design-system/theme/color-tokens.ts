import {
  auxiliary,
  auxiliaryDark,
  blue,
  blueDark,
  cyan,
  cyanDark,
  gray,
  grayDark,
  green,
  greenDark,
  orange,
  orangeDark,
  primary,
  primaryDark,
  red,
  redDark,
  secondary,
  secondaryDark,
  tertiary,
  tertiaryDark,
  yellow,
  yellowDark,
} from './palettes';

/** Has the shape of the props of `LinearGradient`. */
export interface Gradient {
  readonly colors: readonly [string, string];
  readonly start: { readonly x: number; readonly y: number };
  readonly end: { readonly x: number; readonly y: number };
}

export const backgroundColorLightTokens = {
  colorBackgroundDefault: blue[150],
  colorBackgroundLayer01: blue[50],
  colorBackgroundLayer02: blue[200],
  colorBackgroundLayer03: blue[600],
  colorBackgroundInverse: gray[800],
  colorBackgroundUtilityHighContrast: gray[500],
  colorBackgroundUtilityLowContrast: gray[100],
} as const satisfies Record<string, string>;

export const backgroundColorDarkTokens = {
  colorBackgroundDefault: grayDark[900],
  colorBackgroundLayer01: grayDark[850],
  colorBackgroundLayer02: grayDark[800],
  colorBackgroundLayer03: grayDark[950],
  colorBackgroundInverse: blueDark[50],
  colorBackgroundUtilityHighContrast: grayDark[500],
  colorBackgroundUtilityLowContrast: grayDark[700],
} as const satisfies Record<string, string>;

export const borderColorLightTokens = {
  colorBorderDefault: blue[500],
  colorBorderDivider: gray[100],
} as const satisfies Record<string, string>;

export const borderColorDarkTokens = {
  colorBorderDefault: grayDark[600],
  colorBorderDivider: grayDark[600],
} as const satisfies Record<string, string>;

export const buttonColorLightTokens = {
  colorButtonPrimary: primary[500],
  colorButtonPrimaryHover: primary[600],
  colorButtonPrimaryPressed: primary[700],
  colorButtonSecondary: secondary[500],
  colorButtonSecondaryHover: secondary[600],
  colorButtonSecondaryPressed: secondary[700],
  colorButtonOutlined: primary[500],
  colorButtonOutlinedHover: primary[600],
  colorButtonBorderless: primary[500],
  colorButtonBorderlessHover: primary[600],
  colorButtonDangerHover: red[600],
  colorButtonDangerPressed: red[700],
} as const satisfies Record<string, string>;

export const buttonColorDarkTokens = {
  colorButtonPrimary: primaryDark[500],
  colorButtonPrimaryHover: primaryDark[600],
  colorButtonPrimaryPressed: primaryDark[700],
  colorButtonSecondary: secondaryDark[600],
  colorButtonSecondaryHover: secondaryDark[700],
  colorButtonSecondaryPressed: secondaryDark[800],
  colorButtonOutlined: primaryDark[400],
  colorButtonOutlinedHover: primaryDark[500],
  colorButtonBorderless: primaryDark[400],
  colorButtonBorderlessHover: primaryDark[500],
  colorButtonDangerHover: redDark[600],
  colorButtonDangerPressed: redDark[700],
} as const satisfies Record<string, string>;

export const buttonGroupColorLightTokens = {
  colorButtonGroupDefault: blue[200],
  colorButtonGroupHover: blue[300],
  colorButtonGroupSelected: blue[400],
  colorButtonGroupActive: primary[500],
  colorButtonGroupText: primary[500],
  colorButtonGroupBorder: blue[500],
  colorButtonGroupDisabled: blue[50],
} as const satisfies Record<string, string>;

export const buttonGroupColorDarkTokens = {
  colorButtonGroupDefault: grayDark[850],
  colorButtonGroupHover: grayDark[900],
  colorButtonGroupSelected: grayDark[800],
  colorButtonGroupActive: primaryDark[500],
  colorButtonGroupText: primaryDark[400],
  colorButtonGroupBorder: grayDark[500],
  colorButtonGroupDisabled: grayDark[850],
} as const satisfies Record<string, string>;

export const feedbackColorLightTokens = {
  colorFeedbackSuccess: green[500],
  colorFeedbackSuccessBackground: green[50],
  colorFeedbackSuccessHighContrast: green[600],
  colorFeedbackError: red[500],
  colorFeedbackErrorBackground: red[50],
  colorFeedbackErrorHighContrast: red[500],
  colorFeedbackInfo: blue[950],
  colorFeedbackInfoBackground: blue[200],
  colorFeedbackInfoHighContrast: blue[950],
  colorFeedbackWarning: orange[600],
  colorFeedbackWarningBackground: orange[50],
  colorFeedbackWarningHighContrast: orange[700],
} as const satisfies Record<string, string>;

export const feedbackColorDarkTokens = {
  colorFeedbackSuccess: greenDark[500],
  colorFeedbackSuccessBackground: greenDark[900],
  colorFeedbackSuccessHighContrast: greenDark[300],
  colorFeedbackError: redDark[500],
  colorFeedbackErrorBackground: redDark[900],
  colorFeedbackErrorHighContrast: redDark[300],
  colorFeedbackInfo: primary[500],
  colorFeedbackInfoBackground: primary[900],
  colorFeedbackInfoHighContrast: primary[300],
  colorFeedbackWarning: orangeDark[600],
  colorFeedbackWarningBackground: orangeDark[900],
  colorFeedbackWarningHighContrast: orangeDark[400],
} as const satisfies Record<string, string>;

const diagonal = { start: { x: 0.2, y: 0.2 }, end: { x: 0.8, y: 0.8 } } as const;
const vertical = { start: { x: 0.5, y: 0 }, end: { x: 0.5, y: 1 } } as const;

export const gradientColorLightTokens = {
  colorGradientPrimary01: { colors: ['#004A96', '#337DC9'], ...diagonal },
  colorGradientPrimary02: { colors: ['#337DC9', '#004A96'], ...diagonal },
  colorGradientSecondary01: { colors: ['#117D9F', '#70B1C5'], ...vertical },
  colorGradientSecondary02: { colors: ['#70B1C5', '#117D9F'], ...vertical },
} as const satisfies Record<string, Gradient>;

export const gradientColorDarkTokens = {
  colorGradientPrimary01: { colors: ['#0054AC', '#3387DF'], ...diagonal },
  colorGradientPrimary02: { colors: ['#3387DF', '#0054AC'], ...diagonal },
  colorGradientSecondary01: { colors: ['#0097BD', '#66C1D7'], ...vertical },
  colorGradientSecondary02: { colors: ['#66C1D7', '#0097BD'], ...vertical },
} as const satisfies Record<string, Gradient>;

export const iconColorLightTokens = {
  colorIconDefault: gray[700],
} as const satisfies Record<string, string>;

export const iconColorDarkTokens = {
  colorIconDefault: grayDark[50],
} as const satisfies Record<string, string>;

export const interactionColorLightTokens = {
  colorInteractionActive: primary[500],
  colorInteractionActiveBackground: primary[500],
  colorInteractionHover: blue[400],
  colorInteractionFocus: primary[400],
  colorInteractionDisabled: gray[300],
  colorInteractionDisabledBackground: gray[150],
  colorInteractionFormBackground: blue[50],
  colorInteractionFormBorder: gray[200],
  colorInteractionFormBorderHover: gray[400],
  colorInteractionBorderHover: blue[600],
} as const satisfies Record<string, string>;

export const interactionColorDarkTokens = {
  colorInteractionActive: primaryDark[300],
  colorInteractionActiveBackground: primaryDark[500],
  colorInteractionHover: grayDark[700],
  colorInteractionFocus: primaryDark[400],
  colorInteractionDisabled: grayDark[500],
  colorInteractionDisabledBackground: grayDark[400],
  colorInteractionFormBackground: grayDark[800],
  colorInteractionFormBorder: grayDark[600],
  colorInteractionFormBorderHover: grayDark[400],
  colorInteractionBorderHover: grayDark[500],
} as const satisfies Record<string, string>;

export const linkColorLightTokens = {
  colorLinkDefault: primary[500],
  colorLinkHover: primary[600],
  colorLinkVisited: tertiary[600],
  colorLinkDisabled: gray[300],
} as const satisfies Record<string, string>;

export const linkColorDarkTokens = {
  colorLinkDefault: primaryDark[400],
  colorLinkHover: primaryDark[500],
  colorLinkVisited: tertiaryDark[600],
  colorLinkDisabled: grayDark[500],
} as const satisfies Record<string, string>;

export const textColorLightTokens = {
  colorTextPrimary: gray[700],
  colorTextSecondary: gray[500],
  colorTextTertiary: gray[300],
  colorTextInverse: gray[50],
  colorTextHighContrast: '#000000',
  colorTextHighContrastInverse: '#FFFFFF',
} as const satisfies Record<string, string>;

export const textColorDarkTokens = {
  colorTextPrimary: grayDark[50],
  colorTextSecondary: grayDark[150],
  colorTextTertiary: grayDark[500],
  colorTextInverse: grayDark[700],
  colorTextHighContrast: '#FFFFFF',
  colorTextHighContrastInverse: '#000000',
} as const satisfies Record<string, string>;

export const commonColorLightTokens = {
  colorPrimary: primary[500],
  colorWhite: '#FFFFFF',
  colorBlack: '#000000',
} as const satisfies Record<string, string>;

export const commonColorDarkTokens = {
  colorPrimary: primaryDark[500],
  colorWhite: '#FFFFFF',
  colorBlack: '#000000',
} as const satisfies Record<string, string>;

export const tagColorLightTokens = {
  colorTagCyan600: cyan[600],
  colorTagCyan500: cyan[500],
  colorTagGray100: gray[100],
  colorTagGray500: gray[500],
  colorTagAuxillary600: auxiliary[600],
  colorTagAuxillary300: auxiliary[300],
  colorTagGreen600: green[600],
  colorTagGreen150: green[150],
  colorTagYellow400: yellow[400],
  colorTagYellow150: yellow[150],
  colorTagRed600: red[600],
  colorTagRed100: red[100],
  colorTagOrange400: orange[400],
  colorTagOrange150: orange[150],
  colorTagGray600: grayDark[600],
  colorTagGreen500: green[500],
  colorTagRed500: red[500],
  colorTagOrange600: orange[600],
  colorTagBlue950: blue[950],
  colorTagAuxillary100: auxiliary[100],
  colorTagRed150: red[150],
  colorTagBlue500: blue[500],
} as const satisfies Record<string, string>;

export const tagColorDarkTokens = {
  ...tagColorLightTokens,
  colorTagCyan600: cyanDark[600],
  colorTagCyan500: cyanDark[500],
  colorTagGray100: grayDark[100],
  colorTagGray500: grayDark[500],
  colorTagAuxillary600: auxiliaryDark[600],
  colorTagAuxillary300: auxiliaryDark[300],
  colorTagGreen600: greenDark[600],
  colorTagGreen150: greenDark[150],
  colorTagYellow400: yellowDark[400],
  colorTagYellow150: yellowDark[150],
  colorTagRed600: redDark[600],
  colorTagRed100: redDark[100],
  colorTagOrange400: orangeDark[400],
  colorTagOrange150: orangeDark[150],
} as const satisfies Record<string, string>;

export const colorTokensLight = {
  background: backgroundColorLightTokens,
  border: borderColorLightTokens,
  button: buttonColorLightTokens,
  buttonGroup: buttonGroupColorLightTokens,
  feedback: feedbackColorLightTokens,
  gradient: gradientColorLightTokens,
  icon: iconColorLightTokens,
  interaction: interactionColorLightTokens,
  link: linkColorLightTokens,
  text: textColorLightTokens,
  common: commonColorLightTokens,
  Tag: tagColorLightTokens,
};

export const colorTokensDark = {
  background: backgroundColorDarkTokens,
  border: borderColorDarkTokens,
  button: buttonColorDarkTokens,
  buttonGroup: buttonGroupColorDarkTokens,
  feedback: feedbackColorDarkTokens,
  gradient: gradientColorDarkTokens,
  icon: iconColorDarkTokens,
  interaction: interactionColorDarkTokens,
  link: linkColorDarkTokens,
  text: textColorDarkTokens,
  common: commonColorDarkTokens,
  Tag: tagColorDarkTokens,
};
