import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/**
 * Calls the function whenever the screen becomes visible again. It is never called for a component
 * outside a screen.
 */
export function useOnFocus(onFocus: () => void): void {
  const navigation = use(NavigationContext);
  const focus = useEffectEvent(onFocus);
  useEffect(() => navigation?.addListener('focus', () => focus()), [navigation]);
}
