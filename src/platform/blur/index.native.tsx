import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import type { Blur as BlurType } from './types';

export const Blur: BlurType = ({ type, amount }) => (
  <BlurView tint={type} intensity={amount * 10} style={StyleSheet.absoluteFill} />
);
