import type { PressKeys } from './press-keys.web';

export const pressKeys: PressKeys = () => undefined;
