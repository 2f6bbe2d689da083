import { Platform, type ViewStyle } from 'react-native';

/** What only browsers have to be told, in words that phones and React Native's types don't know. */
export const onlyInBrowsers = (style: object): ViewStyle | false =>
  Platform.OS === 'web' && (style as ViewStyle);
