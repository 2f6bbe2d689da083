import { BackHandler } from 'react-native';
import type { BackHandlerModule } from './types';

export const backHandler: BackHandlerModule = {
  onPress(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
  followScreens: () => {},
  openWindow: () => () => {},
};
