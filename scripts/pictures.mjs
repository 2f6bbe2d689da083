import { existsSync, mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from '@playwright/test';
import { listPictures } from '../backend/catalogue/pictures.ts';
import { findChromium, main, root } from './lib.mjs';

const folder = join(root, 'backend', 'media');

/** Runs in a browser, which can convert an SVG to WebP. */
async function draw({ drawing, width }) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  await image.decode();
  const height = (width * image.height) / image.width;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d').drawImage(image, 0, 0, width, height);
  return canvas.toDataURL('image/webp', 0.7).split(',')[1];
}

await main(async () => {
  const pictures = listPictures();
  // File names contain a hash of the drawing, so existing files are up to date.
  const missing = pictures.filter(({ file }) => !existsSync(join(folder, file)));
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const page = await browser.newPage();
  for (const picture of missing) {
    const path = join(folder, picture.file);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, Buffer.from(await page.evaluate(draw, picture), 'base64'));
  }
  await browser.close();

  const named = new Set(pictures.map(({ file }) => join(folder, file)));
  const unnamed = readdirSync(folder, { recursive: true })
    .map((name) => join(folder, name))
    .filter((path) => path.endsWith('.webp') && !named.has(path));
  for (const path of unnamed) rmSync(path);
  console.log(`Drawn: ${missing.length}, removed: ${unnamed.length}.`);
});
