import { permissions } from '#/constants';
import { testScreens } from './screens';

testScreens({
  android: { site: 'Turkey', permissions: permissions.CE, isNewDesign: true },
  ios: { site: 'NewZealand', isNewDesign: true },
});
