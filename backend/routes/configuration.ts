import { createHash } from 'node:crypto';
import { CountryIdentifier } from '../../src/constants';
import { getUid } from '../../src/utils/remote-configuration';
import { createBuildConfig } from '../build-config';
import type { RouteModule } from '../context';
import { createConfigurationEntries, createFeatureSet } from '../remote-settings';
import { createTranslation } from '../texts/translation';

const getVersion = (text: string) => createHash('sha256').update(text).digest('hex').slice(0, 8);

/** Remote configuration, feature flags and texts, which the app requests before a user signs in. */
export const configurationRoutes: RouteModule = (app, context) => {
  let translation = createTranslation(context.country);
  const createList = () => {
    const entries = {
      ...createConfigurationEntries(context),
      // Apps keep the texts until their version changes.
      Config_Translation_Version: getVersion(translation),
      ...Object.fromEntries(context.state.overrides),
    };
    const identifier = CountryIdentifier[context.country];
    const featureFlags = Object.entries(entries).map(([name, value]) => ({
      uid: getUid(identifier, name),
      enable: String(value),
    }));
    return { featureFlags, dateUpdated: '2026-01-01T00:00:00Z' };
  };

  // For builds that aren't served by this backend.
  app.get('/config/build.json', (c) => c.json(createBuildConfig(context.url, context.country)));
  app.get('/config/features.json', (c) => c.json(createList()));
  app.get('/api/:version/featuresList', (c) => c.json(createList()));

  app.get('/flags/api/features/:client', (c) =>
    c.json({ status: 200, features: createFeatureSet(context.state.overrides) }),
  );

  app.get('/api/:version/translation', (c) =>
    c.body(translation, 200, { 'content-type': 'application/json' }),
  );
  /** Replaces the texts. `npm run dev` sends them after each change of their files. */
  app.post('/__demo/texts', async (c) => {
    translation = await c.req.text();
    return c.json({ version: getVersion(translation) });
  });
};
