import { Environment } from '#/constants';
import { buildConfig } from '#/platform/build-config';
import { keyValueStorage } from '#/platform/key-value-storage';
import { monitor } from '#/platform/monitor';
import { prepareStyles } from '#/platform/styles';

prepareStyles();

// Imported first, so that the saved values are read while the rest of the app is still loading.
void keyValueStorage.prepare();

// Started this early so that it can report a failed start.
const { ENVIRONMENT, APPD_KEY: appKey, APPD_URL: collectorUrl } = buildConfig;
if (ENVIRONMENT && ENVIRONMENT !== Environment.DEV) monitor.start({ appKey, collectorUrl });
