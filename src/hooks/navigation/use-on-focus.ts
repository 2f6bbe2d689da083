import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';

const rethrow = (error: unknown) => (): undefined => {
  throw error;
};

/**
 * Calls the function whenever the screen becomes visible again. It is never called for a component
 * outside a screen.
 */
export function useOnFocus(onFocus: () => void): void {
  const navigation = use(NavigationContext);
  const [, setState] = useState<undefined>();
  const focus = useEffectEvent(() => {
    try {
      onFocus();
    } catch (error) {
      // Thrown again by the screen, whose error boundary catches it. Here it would reach the
      // outermost navigator, and take down the whole app.
      setState(rethrow(error));
    }
  });
  useEffect(() => navigation?.addListener('focus', () => focus()), [navigation]);
}
