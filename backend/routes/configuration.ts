import { CountryIdentifier, CountrySiteId } from '../../src/constants';
import { getUid } from '../../src/utils/remote-configuration';
import { getDefaultLanguageCode } from '../../src/utils/sites';
import { createBuildConfig } from '../build-config';
import type { BackendContext, RouteModule } from '../context';
import { createConfigurationEntries, createFeatureSet } from '../remote-settings';
import { texts } from '../texts';

function createList({ country, state, url }: BackendContext) {
  const identifier = CountryIdentifier[country];
  const featureFlags = Object.entries(createConfigurationEntries(url)).map(([name, value]) => ({
    uid: getUid(identifier, name),
    enable: state.overrides.get(name) ?? value,
  }));
  return { featureFlags, dateUpdated: '2026-01-01T00:00:00Z' };
}

/** Remote configuration, feature flags and texts: what the app asks for before anybody signs in. */
export const configurationRoutes: RouteModule = (app, context) => {
  // For builds that don't come from this server's own page.
  app.get('/config/build.json', (c) => c.json(createBuildConfig(context.url, context.country)));
  app.get('/config/features.json', (c) => c.json(createList(context)));
  app.get('/api/:version/featuresList', (c) => c.json(createList(context)));

  app.get('/flags/api/features/:client', (c) =>
    c.json({ status: 200, features: createFeatureSet(context.state.overrides) }),
  );

  // All languages every time: a language that is asked for once may become the current one later. The
  // app falls back to no other language, so a country's own one has at least the English wording.
  const language = getDefaultLanguageCode(CountrySiteId[context.country]);
  const answer = Object.fromEntries(
    Object.entries(texts).map(([key, wordings]: [string, Record<string, string>]) => [
      key,
      { [language]: wordings[language.slice(0, 2)] ?? wordings.en, ...wordings },
    ]),
  );
  app.get('/api/:version/translation', (c) => c.json(answer));
};
