import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Blur as BlurType } from './types';

const tints = { dark: 'rgba(22, 24, 25, 0.6)', light: 'rgba(255, 255, 255, 0.6)' };

export const Blur: BlurType = ({ type, amount }) => {
  const blur = { backdropFilter: `blur(${amount * 2}px)`, backgroundColor: tints[type] };
  return <View style={[StyleSheet.absoluteFill, blur as ViewStyle]} />;
};
