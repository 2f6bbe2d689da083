import { openScreen } from '#/hooks/navigation/navigation';
import type { StackScreen } from './ScreenStack';
import { LazyScreen } from './screen';

/** In development builds, every control in all its states: `openScreen('Gallery')` in the debugger. */
export const developerScreens: StackScreen[] = __DEV__
  ? [
      {
        name: 'Gallery',
        source: new LazyScreen(async () => {
          const { GalleryScreen } = await import('#/screens/gallery/GalleryScreen');
          return () => <GalleryScreen />;
        }),
      },
    ]
  : [];

if (__DEV__) Object.assign(globalThis, { openScreen });
