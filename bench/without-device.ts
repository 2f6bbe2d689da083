import Module from 'node:module';
import { CountrySiteId } from '../src/constants';

// Must be imported first: native modules can't be loaded in Node.js.

const mocks: Record<string, object | undefined> = {
  '#/platform/build-config': { buildConfig: { API_SITE_ID: String(CountrySiteId.NewZealand) } },
};

// As in a production build.
Object.assign(globalThis, { __DEV__: false });

interface Loader {
  _load: (request: string, ...others: unknown[]) => unknown;
}

const loader = Module as unknown as Loader;
const load = loader._load;

loader._load = (request, ...others) =>
  /^(#\/platform\/(?!feature-flags)|\.\/transport$|react-native|expo)/.test(request)
    ? (mocks[request] ?? {})
    : load(request, ...others);
