import { fireEvent, screen } from '@testing-library/react-native';
import { ScreenErrorBoundary } from '#/app/navigators/ScreenErrorBoundary';
import { ScreenErrorFallback } from '#/app/navigators/ScreenErrorFallback';
import { Text } from '#/components/display/Text';
import { renderInApp } from '#/testing/render';
import { lazyComponent } from './lazy-component';

const Rewards = ({ points }: { points: number }) => <Text>{`${points} points`}</Text>;

test('lazy code shows its fallback, and is loaded again after an error', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn(async () => Rewards).mockRejectedValueOnce(new Error('No network'));
  const LazyRewards = lazyComponent(load);
  renderInApp(
    <ScreenErrorBoundary
      renderFailure={(onRetry) => <ScreenErrorFallback canGoBack onRetry={onRetry} />}
    >
      <LazyRewards points={5} waiting={<Text>A moment</Text>} />
    </ScreenErrorBoundary>,
  );
  screen.getByText('A moment');
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('5 points');
  expect(screen.queryByText('A moment')).toBeNull();
  expect(load).toHaveBeenCalledTimes(2);
});
