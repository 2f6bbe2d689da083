import { Environment } from '#/constants';
import { buildConfig } from '#/platform/build-config';
import { keyValueStorage } from '#/platform/key-value-storage';
import { monitor } from '#/platform/monitor';
import { prepareStyles } from '#/platform/styles';

prepareStyles();

// Imported before everything else: the device reads the saved values while the rest of the app is
// still being set up.
void keyValueStorage.prepare();

// A start that fails is what the monitor must not miss.
const { ENVIRONMENT, APPD_KEY: appKey, APPD_URL: collectorUrl } = buildConfig;
if (ENVIRONMENT && ENVIRONMENT !== Environment.DEV) monitor.start({ appKey, collectorUrl });
