// What the script engine of the phones lacks, and Node.js has. Whatever of the app or its packages calls
// one of these fails here as it would there. The lint rule phone-engine.grit names most of them, too.
const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
const missing: readonly [holder: object, names: string][] = [
  [Array.prototype, 'toSorted'],
  [Array, 'fromAsync'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Intl, 'PluralRules RelativeTimeFormat ListFormat DisplayNames Segmenter Locale DurationFormat'],
  [iterators, 'map filter take drop flatMap reduce toArray forEach some every find'],
];
for (const [holder, names] of missing) {
  for (const name of names.split(' ')) Reflect.deleteProperty(holder, name);
}

// Devices that the unit tests have no need of.
jest.mock('expo-in-app-updates', () => ({
  checkForUpdate: async () => ({ updateAvailable: false }),
  startUpdate: async () => true,
}));

jest.mock('expo-sensors', () => ({
  Accelerometer: { setUpdateInterval() {}, addListener: () => ({ remove() {} }) },
}));
jest.mock('expo-video', () => {
  const film = { play() {}, pause() {}, addListener: () => ({ remove() {} }) };
  return { VideoView: 'VideoView', useVideoPlayer: () => film };
});

// The settings of the build. Each test fills them in for the backend that it has started.
jest.mock('expo-constants', () => {
  const constants = jest.requireActual('expo-constants');
  const expoConfig = { value: { extra: {} } };
  return {
    ...constants,
    __esModule: true,
    default: Object.create(constants.default, { expoConfig }),
  };
});

// As often as a phone renders: the set-up of the tests would do it without a pause.
const frame = 16;
Object.assign(globalThis, {
  requestAnimationFrame: (draw: (time: number) => void) =>
    setTimeout(() => draw(Date.now()), frame),
});

// The toolkit looks up its parts again for each use, which is quick on a phone but not here.
const toolkit = jest.requireActual('react-native');
for (const [name, { get }] of Object.entries(Object.getOwnPropertyDescriptors(toolkit))) {
  if (!get) continue;
  const keep = () => {
    const value = get.call(toolkit);
    Object.defineProperty(toolkit, name, { value });
    return value;
  };
  Object.defineProperty(toolkit, name, { get: keep });
}
