import { act, screen } from '@testing-library/react-native';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { renderInApp } from '#/testing/render';
import { KeyboardRoom } from './KeyboardRoom';

const getTaken = () =>
  screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style)?.paddingBottom)
    .find((padding) => padding !== undefined);

test('the content ends where the keyboard begins', () => {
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
  const move = (name: string, height: number) =>
    act(() => handlers.get(name)?.({ duration: 0, endCoordinates: { height } }));

  move('keyboardWillShow', 336);
  expect(getTaken()).toBe(336);
  move('keyboardWillHide', 0);
  expect(getTaken()).toBe(0);
});

test('content that is mounted while the keyboard is open also stays clear of it', () => {
  jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const metrics = { screenX: 0, screenY: 464, width: 400, height: 336 };
  jest.spyOn(Keyboard, 'metrics').mockReturnValue(metrics);
  renderInApp(<KeyboardRoom>{null}</KeyboardRoom>);
  expect(getTaken()).toBe(336);
});
