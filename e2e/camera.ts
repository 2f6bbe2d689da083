import type { Page } from 'playwright-core';

/** Waits until the camera shows something, since it takes nothing before. */
export const waitForCamera = (page: Page, place = 'video') =>
  page.waitForFunction(
    (selector) => document.querySelector<HTMLVideoElement>(selector)?.videoWidth,
    place,
  );

/** Takes a photo in the pop-up that most screens open for it. */
export async function takePhoto(page: Page): Promise<void> {
  await waitForCamera(page, 'dialog video');
  const camera = page.getByRole('dialog', { name: 'Take a photo' });
  await camera.getByRole('button', { name: 'Take a photo' }).click();
}
