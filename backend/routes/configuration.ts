import { CountryIdentifier } from '../../src/constants';
import { getUid } from '../../src/utils/remote-configuration';
import { createBuildConfig } from '../build-config';
import type { BackendContext, RouteModule } from '../context';
import { localise } from '../market';
import { createConfigurationEntries, createFeatureSet } from '../remote-settings';
import { getTexts } from '../texts';

function createList(context: BackendContext) {
  const { country, state } = context;
  const identifier = CountryIdentifier[country];
  const entries = {
    ...createConfigurationEntries(context),
    ...Object.fromEntries(state.overrides),
  };
  const featureFlags = Object.entries(entries).map(([name, value]) => ({
    uid: getUid(identifier, name),
    enable: String(value),
  }));
  return { featureFlags, dateUpdated: '2026-01-01T00:00:00Z' };
}

/** Remote configuration, feature flags and texts, which the app requests before a user signs in. */
export const configurationRoutes: RouteModule = (app, context) => {
  // For builds that aren't served by this backend.
  app.get('/config/build.json', (c) => c.json(createBuildConfig(context.url, context.country)));
  app.get('/config/features.json', (c) => c.json(createList(context)));
  app.get('/api/:version/featuresList', (c) => c.json(createList(context)));

  app.get('/flags/api/features/:client', (c) =>
    c.json({ status: 200, features: createFeatureSet(context.state.overrides) }),
  );

  // Always contains all languages, because the user can switch the language later without a new
  // request.
  const translation = JSON.stringify(
    Object.fromEntries(
      Object.entries(getTexts(context.country)).map(([key, wording]) => [
        key,
        localise(context.country, wording),
      ]),
    ),
  );
  app.get('/api/:version/translation', (c) =>
    c.body(translation, 200, { 'content-type': 'application/json' }),
  );
};
