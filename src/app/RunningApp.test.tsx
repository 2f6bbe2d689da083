import { render, waitFor } from '@testing-library/react-native';
import { RunningApp } from './RunningApp';

const mockStores: unknown[] = [];
jest.mock('./Root', () => ({
  Root: function Root() {
    mockStores.push(jest.requireActual('react-redux').useStore());
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('screens that are mounted again in a running process get its state', async () => {
  for (const count of [1, 2]) {
    const { unmount } = render(<RunningApp />);
    await waitFor(() => expect(mockStores).toHaveLength(count));
    unmount();
  }
  expect(mockStores[1]).toBe(mockStores[0]);
});
