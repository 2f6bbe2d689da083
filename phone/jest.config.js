const { dirname } = require('node:path');
const { setupFilesAfterEnv, testTimeout, ...unitTests } = require('../jest.config.js');

const rootDir = dirname(__dirname);
const scripts = '\\.[jt]sx?$';

/** The phone tests run twice, since each system gets files, components and values of its own. */
const phones = ['android', 'ios'].map((platform) => {
  const { transform } = require(`jest-expo/${platform}/jest-preset`);
  const [translator, options] = transform[scripts];
  return {
    ...unitTests,
    preset: `jest-expo/${platform}`,
    rootDir,
    testMatch: ['<rootDir>/phone/**/*.test.tsx'],
    testPathIgnorePatterns: ['/node_modules/'],
    setupFiles: [...unitTests.setupFiles, '<rootDir>/phone/setup.ts'],
    transform: {
      ...transform,
      [scripts]: [translator, { ...options, plugins: [require.resolve('./lazy-code.js')] }],
    },
    moduleNameMapper: {
      ...unitTests.moduleNameMapper,
      // The axios for browsers finds no way to the backend here.
      '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
    },
  };
});

/** @type {import('jest').Config} */
module.exports = { rootDir, testTimeout: 600_000, projects: phones };
