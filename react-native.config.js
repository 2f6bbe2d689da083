const { existsSync } = require('node:fs');
const { join } = require('node:path');

// Expo's commands load this file themselves; builds in Xcode and Android Studio don't.
const settings = join(__dirname, '.env');
if (existsSync(settings)) process.loadEnvFile(settings);

const { services } = require('./services.config');

const packages = {
  push: '@ua/react-native-airship',
  monitor: '@appdynamics/react-native-agent',
  'session-replay': '@fullstory/react-native',
};

const excluded = Object.keys(packages).filter((service) => !services[service]);

module.exports = {
  dependencies: Object.fromEntries(
    excluded.map((service) => [packages[service], { platforms: { android: null, ios: null } }]),
  ),
};
