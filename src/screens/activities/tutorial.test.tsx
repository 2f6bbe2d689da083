import { act, fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import { growthBook } from '#/api/remote-flags';
import { growthBookFeatureFlags as keys } from '#/constants';
import { views } from '#/hooks/navigation/routes';
import { renderInApp } from '#/testing/render';
import { createTestStore, type TestState } from '#/testing/store';
import { ActivityTutorial } from './ActivityTutorial';

const tabs = [{ name: views.sellMore }, { name: views.surveys }];
const user = (id: string): TestState => ({ user: { userDetail: { customers: { id } } } });

beforeEach(() =>
  act(() =>
    growthBook.setFeatures({
      [keys.SHOW_TOOLTIPS]: { defaultValue: true },
      [keys.SHOW_ACTIVITY_TOOLTIPS]: { defaultValue: true },
    }),
  ),
);
afterEach(() => act(() => growthBook.setFeatures({})));

test("each user of a device sees the tutorial of the store's tabs once", async () => {
  const store = createTestStore(user('Mia'));
  const { unmount } = renderInApp(<ActivityTutorial tabs={tabs} />, store);
  expect(screen.getByText('Sell more')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Next'));
  await screen.findByText('Surveys');
  fireEvent.press(screen.getByText('Finish'));
  await waitForElementToBeRemoved(() => screen.queryByText('Surveys'));
  unmount();

  renderInApp(<ActivityTutorial tabs={tabs} />, store).unmount();
  expect(store.getState().tutorial.showTutorial).toBe(false);

  const { tutorialScreens } = store.getState();
  renderInApp(<ActivityTutorial tabs={tabs} />, { ...user('Tane'), tutorialScreens });
  expect(screen.getByText('Sell more')).toBeOnTheScreen();
});

test('without its own flag the tutorial is not shown', () => {
  act(() => growthBook.setFeatures({ [keys.SHOW_TOOLTIPS]: { defaultValue: true } }));
  renderInApp(<ActivityTutorial tabs={tabs} />, user('Mia'));
  expect(screen.queryByText('Sell more')).toBeNull();
});
