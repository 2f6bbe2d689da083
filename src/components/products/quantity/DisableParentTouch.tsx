import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

/**
 * Keeps presses beside and on its disabled buttons from the card around it, which would open the
 * product. Screen readers and the tab key pass through to the buttons.
 */
export function DisableParentTouch({ children }: { children: ReactNode }) {
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={(event) => event.stopPropagation()}>
      {children}
    </Pressable>
  );
}
