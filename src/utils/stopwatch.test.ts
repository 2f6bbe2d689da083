import { startStopwatch } from './stopwatch';

test('the time increases even if the clock is set back, and while the device sleeps', () => {
  const date = jest.spyOn(Date, 'now').mockReturnValue(1_000_000);
  const run = jest.spyOn(performance, 'now').mockReturnValue(0);
  const read = startStopwatch();
  run.mockReturnValue(5_000);
  date.mockReturnValue(0);
  expect(read()).toBe(5_000);
  date.mockReturnValue(1_060_000);
  expect(read()).toBe(60_000);
});
