import { fireEvent, screen } from '@testing-library/react-native';
import { BrokenScreen } from '#/app/navigators/BrokenScreen';
import { ScreenGuard } from '#/app/navigators/ScreenGuard';
import { Text } from '#/components/text/Text';
import { renderInApp } from '#/testing/render';
import { late } from './late';

const Rewards = ({ points }: { points: number }) => <Text>{`${points} points`}</Text>;

test('late code keeps its place, and what failed to come is loaded again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const load = jest.fn(async () => Rewards).mockRejectedValueOnce(new Error('No network'));
  const LateRewards = late(load);
  renderInApp(
    <ScreenGuard renderFailure={(onRetry) => <BrokenScreen canGoBack onRetry={onRetry} />}>
      <LateRewards points={5} waiting={<Text>A moment</Text>} />
    </ScreenGuard>,
  );
  screen.getByText('A moment');
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('5 points');
  expect(screen.queryByText('A moment')).toBeNull();
  expect(load).toHaveBeenCalledTimes(2);
});
