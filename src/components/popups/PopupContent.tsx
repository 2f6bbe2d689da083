import { type ReactNode, use } from 'react';
import { KeyboardRoom } from '#/components/layout/KeyboardRoom';
import { WholeWindow } from '#/components/layout/window-insets';
import { DarkBackgroundContext } from '#/components/theme/dark-background';
import { useNeverFrozen } from '#/state/frozen-while-hidden';
import { InjectedComponentsContext } from './injected-components';

/** What a pop-up holds, on phones and in browsers. */
export function PopupContent({ children }: { children: ReactNode }) {
  const { SheetToasts } = use(InjectedComponentsContext);
  // The pop-up lies over whatever is open, so it must also close when its screen has gone out of view.
  useNeverFrozen();
  return (
    <WholeWindow>
      <DarkBackgroundContext value={false}>
        <KeyboardRoom>{children}</KeyboardRoom>
      </DarkBackgroundContext>
      {SheetToasts && <SheetToasts />}
    </WholeWindow>
  );
}
