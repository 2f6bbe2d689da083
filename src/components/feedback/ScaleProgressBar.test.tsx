import { act, fireEvent, screen } from '@testing-library/react-native';
import { STATUS, targetTypes } from '#/constants';
import { renderInApp } from '#/testing/render';
import { ScaleProgressBar } from './ScaleProgressBar';

const rack = { status: STATUS.FAILURE, targetType: targetTypes.RacksAndCoolersTarget };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [{ value: 50, maxValue: 100 }, '50%', 50],
  [{ value: 150, maxValue: 100 }, '100%', 100],
  [{ value: 15, minValue: 10, maxValue: 20 }, '50%', 15],
  [{ value: 5, minValue: 10, maxValue: 20 }, '0%', 5],
  [{ value: -3, maxValue: 10 }, '0%', undefined],
  [{ value: 5, maxValue: 0 }, '0%', 5],
  [{ value: 0, maxValue: 4, ...rack }, '100%', 0],
  [{ value: 1, maxValue: 4, ...rack }, '25%', 1],
] as const)('%j fills %s', (props, width, figure) => {
  const tell = jest.fn();
  renderInApp(<ScaleProgressBar {...props} onAnimatedValue={tell} />);
  const layout = { nativeEvent: { layout: { width: 300 } } };
  fireEvent(screen.getByTestId('scale_progress_bar_container'), 'layout', layout);
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByTestId(/^scale_progress_bar_filled/)).toHaveStyle({ width });
  if (figure !== undefined) expect(tell).toHaveBeenLastCalledWith(figure);
});
