import { isCurrentTimeInRange } from './off-peak';

afterEach(() => jest.useRealTimers());

test.each([
  ['11 PM to 6 AM', [23, 0], true],
  ['11 PM to 6 AM', [6, 0], true],
  ['11 PM to 6 AM', [6, 30], false],
  ['11 PM to 6 AM', [22, 59], false],
  ['1 AM to 5 AM', [0, 30], false],
  ['12 AM to 12:30 AM', [0, 30], true],
  ['11 PM to 6 AM, 1 PM to 2 PM', [13, 30], true],
  ['11 PM - 6 AM', [23, 30], false],
  ['', [0, 0], false],
] as const)('"%s" at %j: %s', (windows, [hour, minute], isInside) => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, hour, minute) });
  expect(isCurrentTimeInRange(windows)).toBe(isInside);
});
