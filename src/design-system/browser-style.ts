import { Platform, type ViewStyle } from 'react-native';

/** Returns CSS that only browsers know and that is missing in React Native's types. */
export const webOnlyStyle = (style: object): ViewStyle | false =>
  Platform.OS === 'web' && (style as ViewStyle);
