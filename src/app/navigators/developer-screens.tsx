import type { StackScreen } from './ScreenStack';
import { LazyScreen } from './screen';

/**
 * Shows every component in all its states, in development builds only. To open it, call
 * `appControls.openScreen('Gallery')` in the debugger.
 */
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
