import { buildGallery, buildWeb, findChromium } from '../scripts/lib.mjs';

/** Builds what has changed since the last run, and finds the browser. */
export default async function globalSetup() {
  process.env.CHROMIUM_PATH = await findChromium();
  await buildWeb();
  await buildGallery({ isForDevelopment: true });
}
