import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from '#/components/kit/Text';
import { navigation, renderInApp } from '#/testing/render';
import { ScreenContent, type ScreenProps } from './screen';

const read = jest.fn((): string => {
  throw new Error('No name');
});
const Rewards = () => <Text>{read()}</Text>;

test('a screen that can’t be drawn says so in its own place, and can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const props = { navigation: { ...navigation, canGoBack: () => true } } as unknown as ScreenProps;
  renderInApp(
    <>
      <Text>Basket</Text>
      <ScreenContent source={Rewards} {...props} />
    </>,
  );
  screen.getByText('Basket');
  await screen.findByText('Something went wrong. Please try again.');
  read.mockReturnValue('Rewards');
  fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  await screen.findByText('Rewards');
});
