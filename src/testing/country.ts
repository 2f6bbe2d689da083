import { environment } from '#/api/environment';
import { CountrySiteId } from '#/constants';

const siteId = environment.API_SITE_ID;
afterEach(() => Object.assign(environment, { API_SITE_ID: siteId }));

/** Makes the app another country's until the test ends. */
export const goToCountry = (country: keyof typeof CountrySiteId) =>
  Object.assign(environment, { API_SITE_ID: CountrySiteId[country] });
