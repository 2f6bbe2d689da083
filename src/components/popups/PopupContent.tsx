import { type ReactNode, use } from 'react';
import { KeyboardRoom } from '#/components/pages/KeyboardRoom';
import { WholeWindow } from '#/components/pages/window-insets';
import { DarkGroundContext } from '#/components/theme/dark-ground';
import { useStoreNews } from '#/state/screen-store';
import { AppPiecesContext } from './app-pieces';

/** What a pop-up holds, on phones and in browsers. */
export function PopupContent({ children }: { children: ReactNode }) {
  const { SheetToasts } = use(AppPiecesContext);
  // The pop-up lies over whatever is open, so it must also close when its screen has gone out of view.
  useStoreNews();
  return (
    <WholeWindow>
      <DarkGroundContext value={false}>
        <KeyboardRoom>{children}</KeyboardRoom>
      </DarkGroundContext>
      {SheetToasts && <SheetToasts />}
    </WholeWindow>
  );
}
