// The same clock for everybody, and west of Greenwich: there a day that a server sends as midnight
// in UTC is shown as the day before, unless it is read as a day.
process.env.TZ = 'America/Mexico_City';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  setupFiles: ['<rootDir>/jest.setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/each-test.ts'],
  // Packages that ship modules only; the preset's own list has the usual ones.
  transformIgnorePatterns: [
    '/node_modules/(?!(.pnpm|(jest-)?react-native|@react-native|expo|@expo|react-navigation|@react-navigation|@shopify|@noble|@ua|@fullstory|@appdynamics|immer|react-redux|@reduxjs))',
  ],
  // Only a test that hangs takes this long, however busy the machine is.
  testTimeout: 60_000,
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    // What phones get; the package's own file for Node.js doesn't load.
    '^@appdynamics/react-native-agent$':
      '<rootDir>/node_modules/@appdynamics/react-native-agent/src',
  },
  testPathIgnorePatterns: [
    '/node_modules/',
    '<rootDir>/e2e/',
    '<rootDir>/phone/',
    '<rootDir>/dist/',
  ],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/build/'],
};
