import { act, fireEvent, screen } from '@testing-library/react-native';
import { SeeAllButton } from '#/components/buttons/SeeAllButton';
import { renderInApp } from '#/testing/render';
import { AddToBasketButton } from './AddToBasketButton';

describe('a reward in the bag', () => {
  const item = { id: 7, points: 100, unitMultiplier: 6, minimumOrderQuantity: 1 };
  const renderScreen = (quantity: number, disableAdd = false) =>
    renderInApp(<AddToBasketButton id={7} item={item} disableAdd={disableAdd} />, {
      rewardCart: { rewardsData: quantity ? [{ id: 7, quantity, item }] : [] },
    });
  const settle = () => act(() => jest.advanceTimersByTime(500));
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('is counted in its steps, and leaves the bag with the last of them', () => {
    renderScreen(6);
    fireEvent.press(screen.getByRole('button', { name: 'Increase quantity' }));
    settle();
    expect(screen.getByDisplayValue('12')).toBeTruthy();
    for (const _ of [1, 2]) {
      fireEvent.press(screen.getByRole('button', { name: 'Decrease quantity' }));
      settle();
    }
    expect(screen.getByRole('button', { name: 'Add to basket' })).toBeTruthy();
  });

  test('that the store can’t afford once more can only be reduced', () => {
    renderScreen(12, true);
    fireEvent.press(screen.getByRole('button', { name: 'Increase quantity' }));
    settle();
    expect(screen.getByDisplayValue('12')).toBeTruthy();
    fireEvent.press(screen.getByRole('button', { name: 'Decrease quantity' }));
    settle();
    expect(screen.getByDisplayValue('6')).toBeTruthy();
  });
});

test('the button below a short list opens a screen if there is one, and otherwise expands the list', () => {
  const setShowAll = jest.fn();
  const onPress = jest.fn();
  const { rerender } = renderInApp(<SeeAllButton setShowAll={setShowAll} onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'See all' }));
  expect(setShowAll).not.toHaveBeenCalled();
  rerender(<SeeAllButton showAll setShowAll={setShowAll} />);
  fireEvent.press(screen.getByRole('button', { name: 'See less' }));
  expect(setShowAll).toHaveBeenCalledWith(false);
  expect(onPress).toHaveBeenCalledTimes(1);
});
