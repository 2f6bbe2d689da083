import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/**
 * Calls the function whenever the screen comes back into view. For a component that stands on no
 * screen it is never called.
 */
export function useOnFocus(onFocus: () => void): void {
  const navigation = use(NavigationContext);
  const focus = useEffectEvent(onFocus);
  useEffect(() => navigation?.addListener('focus', () => focus()), [navigation]);
}
