import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backHandler } from '#/platform/back-handler';

/**
 * Calls the handler on a press of Android's back button while the screen is in front. It returns
 * true if it has handled the press.
 */
export function useBackKey(handler: () => boolean): void {
  const isFocused = useIsFocused();
  const press = useEffectEvent(handler);
  useEffect(() => (isFocused ? backHandler.onPress(() => press()) : undefined), [isFocused]);
}

/**
 * Makes the back buttons of Android and of browsers go back through the steps of a screen, like the
 * arrow in its header. On the first step they leave the screen as usual.
 */
export function useStepBack(isFirst: boolean, onBack: () => void): void {
  useBackKey(() => {
    if (!isFirst) onBack();
    return !isFirst;
  });
}
