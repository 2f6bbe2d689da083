import type { StackScreen } from './ScreenStack';
import { LazyScreen } from './screen';

/**
 * In development builds, every control in all its states: `appControls.openScreen('Gallery')` in the
 * debugger.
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
