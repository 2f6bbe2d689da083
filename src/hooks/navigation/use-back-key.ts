import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backHandler } from '#/platform/back-handler';

/** Asks the handler about the back key while its screen is in front; true means that it has dealt with it. */
export function useBackKey(handler: () => boolean): void {
  const isFocused = useIsFocused();
  const press = useEffectEvent(handler);
  useEffect(() => (isFocused ? backHandler.onPress(() => press()) : undefined), [isFocused]);
}

/**
 * The back key of a phone and that of a browser lead through the steps of a screen, as the arrow in its
 * header does. From the first one they lead out by themselves.
 */
export function useStepBack(isFirst: boolean, onBack: () => void): void {
  useBackKey(() => {
    if (!isFirst) onBack();
    return !isFirst;
  });
}
