import { fastStore } from '#/platform/fast-store';

// Imported before everything else: the device reads the saved values while the rest of the app is
// still being set up.
void fastStore.prepare();
