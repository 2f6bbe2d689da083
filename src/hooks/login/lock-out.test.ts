import { getLockOutSeconds, removeLocalData, setLocalData } from './lock-out';

const user = '0211234567@phone.example';
const period = 300;

afterEach(() => {
  removeLocalData(user);
  jest.useRealTimers();
});

test('a lock-out starts at the first rejection, and can start again after it has ended', () => {
  jest.useFakeTimers({ now: 1_000_000 });
  expect(getLockOutSeconds(user, period)).toBe(period);
  setLocalData(user, period);
  jest.advanceTimersByTime(100_000);
  setLocalData(user, period);
  expect(getLockOutSeconds(user, period)).toBe(200);
  expect(getLockOutSeconds('somebody@else', period)).toBe(period);
  jest.advanceTimersByTime(200_001);
  expect(getLockOutSeconds(user, period)).toBe(period);
  setLocalData(user, period);
  jest.advanceTimersByTime(100_000);
  expect(getLockOutSeconds(user, period)).toBe(200);
});
