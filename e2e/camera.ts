import type { Page } from '@playwright/test';

/** Waits until the camera shows a picture, because it can't take photos before. */
export const waitForCamera = (page: Page, selector = 'video') =>
  page.waitForFunction(
    (selector) => document.querySelector<HTMLVideoElement>(selector)?.videoWidth,
    selector,
  );

/** Takes a photo in the pop-up that most screens open for it. */
export async function takePhoto(page: Page): Promise<void> {
  await waitForCamera(page, 'dialog video');
  const camera = page.getByRole('dialog', { name: 'Take a photo' });
  await camera.getByRole('button', { name: 'Take a photo' }).click();
}
