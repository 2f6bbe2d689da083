import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from '#/components/display/Text';
import { renderInApp } from '#/testing/render';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { ScreenErrorFallback } from './ScreenErrorFallback';

const read = jest.fn((): string => {
  throw new Error('No name');
});
const Rewards = () => <Text>{read()}</Text>;

test('a screen that can’t be rendered shows an error in its place, and can be retried', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderInApp(
    <>
      <Text>Basket</Text>
      <ScreenErrorBoundary
        renderFailure={(onRetry) => <ScreenErrorFallback canGoBack onRetry={onRetry} />}
      >
        <Rewards />
      </ScreenErrorBoundary>
    </>,
  );
  screen.getByText('Basket');
  screen.getByText('We couldn’t load this.');
  read.mockReturnValue('Rewards');
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText('Rewards');
});
