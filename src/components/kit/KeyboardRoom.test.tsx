import { act, screen } from '@testing-library/react-native';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { renderInApp } from '#/testing/render';
import { KeyboardRoom } from './KeyboardRoom';

test('what stands in the room ends where the keyboard begins', () => {
  const handlers = new Map<string, (event: object) => void>();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, handler) => {
    handlers.set(name, handler as (event: object) => void);
    return { remove: () => handlers.delete(name) } as never;
  });
  renderInApp(
    <KeyboardRoom>
      <Text>Phone number</Text>
    </KeyboardRoom>,
  );
  const getTaken = () =>
    screen
      .UNSAFE_getAllByType(View)
      .map(({ props }) => StyleSheet.flatten(props.style)?.paddingBottom)
      .find((padding) => padding !== undefined);
  const move = (name: string, height: number) =>
    act(() => handlers.get(name)?.({ duration: 0, endCoordinates: { height } }));

  move('keyboardWillShow', 336);
  expect(getTaken()).toBe(336);
  move('keyboardWillHide', 0);
  expect(getTaken()).toBe(0);
});
