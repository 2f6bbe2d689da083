import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FontGlyph } from './FontGlyph';

jest.mock('expo-font', () => ({ isLoaded: () => false }));

test('a glyph waits for its font, however slowly that comes', async () => {
  jest.useFakeTimers();
  const loadFont = jest
    .fn<Promise<void>, []>()
    .mockRejectedValueOnce(new Error('12000ms timeout exceeded'))
    .mockResolvedValue();
  const font = Object.assign(({ name }: { name: string }) => <Text>{name}</Text>, {
    getFontFamily: () => 'glyphs',
    loadFont,
  });
  await render(
    <FontGlyph font={{ get: () => font, load: async () => font }} glyph={{ name: 'heart' }} />,
  );
  expect(screen.queryByText('heart')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(screen.getByText('heart')).toBeTruthy();
});
