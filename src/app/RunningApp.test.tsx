import { render, waitFor } from '@testing-library/react-native';
import { setLocalItem } from '#/api/storage';
import { defaultLanguageCode } from '#/hooks/language/languages';
import type { AppStore } from '#/state/thunk';
import { RunningApp } from './RunningApp';

const mockStores: AppStore[] = [];
jest.mock('./Root', () => ({
  Root: function Root() {
    mockStores.push(jest.requireActual('react-redux').useStore());
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('screens that come back to a living process find its state, in a language that the app has', async () => {
  setLocalItem('root', { global: { currentLanguage: 'xx' } });
  for (const count of [1, 2]) {
    const { unmount } = render(<RunningApp />);
    await waitFor(() => expect(mockStores).toHaveLength(count));
    unmount();
  }
  expect(mockStores[1]).toBe(mockStores[0]);
  expect(mockStores[0]?.getState().global.currentLanguage).toBe(defaultLanguageCode);
});
