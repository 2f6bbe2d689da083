import type { ownTexts } from '#/i18n/own-texts';
import { useTranslate } from '#/i18n/use-translate';

type NameOf<Key> = Key extends `shelf_camera.${infer Name}` ? Name : never;

/** Returns the function that reads a text of the camera. */
export function useCameraTexts() {
  const { translateTo } = useTranslate();
  return (name: NameOf<keyof typeof ownTexts>) => translateTo(`shelf_camera.${name}`);
}
