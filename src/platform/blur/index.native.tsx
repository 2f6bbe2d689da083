import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import type { Blur as BlurType } from './types';

// Without transparency iOS shows the colour of the tint. White would hide white texts in front.
export const Blur: BlurType = ({ type, amount }) => (
  <BlurView tint={type} intensity={amount * 10} style={StyleSheet.absoluteFill} />
);
