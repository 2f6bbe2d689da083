import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { backKey } from '#/platform/back-key';

/** Asks the handler about the back key while its screen is in front; true means that it has dealt with it. */
export function useBackKey(handler: () => boolean): void {
  const isFocused = useIsFocused();
  const press = useEffectEvent(handler);
  useEffect(() => (isFocused ? backKey.onPress(() => press()) : undefined), [isFocused]);
}
