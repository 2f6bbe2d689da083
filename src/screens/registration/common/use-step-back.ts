import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backKey } from '#/platform/back-key';

/** The back key of a phone and that of a browser lead through the steps, as the header's button does. */
export function useStepBack(isFirst: boolean, onBack: () => void): void {
  const isFocused = useIsFocused();
  const goBack = useEffectEvent(onBack);
  useEffect(() => {
    // A document may lie over this screen, and from the first step the key leads out by itself.
    if (isFirst || !isFocused) return;
    return backKey.onPress(() => {
      goBack();
      return true;
    });
  }, [isFirst, isFocused]);
}
