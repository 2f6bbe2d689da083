import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { setLocalItem } from '#/api/storage';
import { defaultLanguageCode } from '#/hooks/language/languages';
import type { AppStore } from '#/state/thunk';
import { RunningApp } from './RunningApp';

const mockStores: AppStore[] = [];
const mockRender = jest.fn();
jest.mock('./Root', () => ({
  Root: function Root() {
    mockRender();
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

test('an error outside of the screens leaves a page with which the user can start again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  mockRender.mockImplementation(() => {
    throw new Error('No navigator');
  });
  render(<RunningApp />);
  const retry = await screen.findByRole('button');
  const count = mockStores.length;
  mockRender.mockReset();
  fireEvent.press(retry);
  await waitFor(() => expect(mockStores.length).toBeGreaterThan(count));
  expect(screen.queryByRole('button')).toBeNull();
});
