import { format } from 'node:util';

// Loaded before each test file. A passing test prints nothing: it fails for each error and warning
// that it doesn't expect with `jest.spyOn(console, 'error')`.
const reports: string[] = [];
const report = (...parts: unknown[]) => {
  const text = format(...parts);
  // Redux Toolkit warns about its own checks if the machine is slow.
  if (!/Middleware took \d+ms/.test(text)) reports.push(text);
};
Object.assign(console, { error: report, warn: report });

// What the app has scheduled, such as the end of a toast, must not keep a finished test running.
const startTimer = setTimeout;
Object.assign(globalThis, {
  setTimeout: (...parameters: Parameters<typeof startTimer>) => startTimer(...parameters).unref(),
});

beforeEach(() => {
  // Components also update when a response arrives, without the test's doing. Tests wait for that.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

afterEach(() => {
  const [first] = reports.splice(0);
  if (first) throw new Error(`The test printed: ${first}`);
});
