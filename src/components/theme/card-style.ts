import { Platform, type ViewStyle } from 'react-native';

/** The shadow of cards and floating buttons. */
export function cardStyle(elevation = 3): ViewStyle {
  if (Platform.OS === 'android') return { elevation };
  return {
    shadowColor: '#000000',
    shadowOpacity: 0.37,
    shadowRadius: 6.5,
    shadowOffset: { width: 0, height: elevation },
  };
}
