import { permissions } from '#/constants';
import { testScreens } from './screens';

testScreens({
  android: { site: 'NewZealand' },
  ios: { site: 'Mexico', permissions: permissions.CE },
});
