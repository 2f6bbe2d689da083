import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

/**
 * Catches presses beside and on its disabled buttons, which would otherwise open the product of the
 * card around it. Screen readers and the Tab key still reach the buttons.
 */
export function DisableParentTouch({ children }: { children: ReactNode }) {
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={(event) => event.stopPropagation()}>
      {children}
    </Pressable>
  );
}
