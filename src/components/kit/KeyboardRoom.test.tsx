import { act, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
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
  const getRoom = () => screen.getByText('Phone number').parent?.parent;
  const move = (name: string, height: number) =>
    act(() => handlers.get(name)?.({ duration: 0, endCoordinates: { height } }));

  move('keyboardWillShow', 336);
  expect(getRoom()).toHaveStyle({ paddingBottom: 336 });
  move('keyboardWillHide', 0);
  expect(getRoom()).toHaveStyle({ paddingBottom: 0 });
});
