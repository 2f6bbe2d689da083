import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Calls whenever the screen comes back into view. What stands on no screen is never called. */
export function useOnFocus(onFocus: () => void): void {
  const navigation = use(NavigationContext);
  const focus = useEffectEvent(onFocus);
  useEffect(() => navigation?.addListener('focus', () => focus()), [navigation]);
}
