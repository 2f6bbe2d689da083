import Module from 'node:module';
import { CountrySiteId } from '../src/constants';

// Imported first: what follows runs in Node, where the modules of a device can't be loaded.

const standIns: Record<string, object | undefined> = {
  '#/platform/build-config': { buildConfig: { API_SITE_ID: String(CountrySiteId.NewZealand) } },
};

interface Loader {
  _load: (request: string, ...others: unknown[]) => unknown;
}

const loader = Module as unknown as Loader;
const load = loader._load;

loader._load = (request, ...others) =>
  /^(#\/platform\/|react-native|expo)/.test(request)
    ? (standIns[request] ?? {})
    : load(request, ...others);
