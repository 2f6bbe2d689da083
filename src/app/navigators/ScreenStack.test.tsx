import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { getCurrentRoute, navigationRef } from '#/hooks/navigation/container';
import { createDestination } from '#/hooks/navigation/destinations';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useOnFocus } from '#/hooks/navigation/use-on-focus';
import { createDeferred } from '#/testing/deferred';
import { createTestStore } from '#/testing/store';
import { ScreenStack } from './ScreenStack';
import { LazyScreen } from './screen';

const Nothing = () => null;

function Reward() {
  const { GoBack } = useNavigate();
  return <Text onPress={GoBack}>Back</Text>;
}

const Rewards = () => (
  <ScreenStack
    screens={[
      { name: 'rewards', source: Nothing },
      { name: 'reward', source: Reward },
    ]}
  />
);
const Tabs = () => <ScreenStack screens={[{ name: 'rewardsTab', source: Rewards }]} />;

const load = jest.fn();

function Targets() {
  useOnFocus(load);
  return <Text>Targets</Text>;
}

const TargetStack = () => <ScreenStack screens={[{ name: 'targets', source: Targets }]} />;

const renderStack = (screens: ComponentProps<typeof ScreenStack>['screens']) =>
  render(
    <Provider store={createTestStore()}>
      <NavigationContainer ref={navigationRef}>
        <ScreenStack screens={screens} />
      </NavigationContainer>
    </Provider>,
  );

test('a screen that was opened before its code was loaded is the current one, and can be left', async () => {
  const code = createDeferred<typeof Tabs>();
  const source = new LazyScreen(() => code.promise);
  renderStack([
    { name: 'start', source: Nothing },
    { name: 'tabs', source },
  ]);
  const { name, params } = createDestination({ path: ['tabs', 'rewardsTab', 'reward'] });
  act(() => navigationRef.navigate(name, params));
  await act(async () => code.resolve(Tabs));
  const back = await screen.findByText('Back');
  expect(getCurrentRoute()).toBe('reward');
  fireEvent.press(back);
  expect(getCurrentRoute()).toBe('rewards');
});

test('an error when the user comes back to a screen affects this screen alone', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderStack([
    { name: 'area', source: TargetStack },
    { name: 'video', source: Nothing },
  ]);
  act(() => navigationRef.navigate('video'));
  load.mockImplementation(() => {
    throw new Error('No targets');
  });
  act(() => navigationRef.goBack());
  screen.getByText('We couldn’t load this.');
  expect(getCurrentRoute()).toBe('targets');
});
