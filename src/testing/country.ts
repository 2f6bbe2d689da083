import { environment } from '#/api/environment';
import { CountrySiteId } from '#/constants';

const siteId = environment.API_SITE_ID;
afterEach(() => Object.assign(environment, { API_SITE_ID: siteId }));

/** Switches the app to another country until the end of the test. */
export const setCountry = (country: keyof typeof CountrySiteId) =>
  Object.assign(environment, { API_SITE_ID: CountrySiteId[country] });
