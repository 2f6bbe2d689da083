import { illustrations } from './illustrations';
import { brands } from './logos';
import { marks } from './marks';
import { signs } from './signs';

/**
 * The app's own pictures by the names that screens ask for. Each is a component: draw it with a
 * width and a height, or hand it to the cached image as its source. `getCountryPicture` has the logos.
 */
export const appImages = { ...signs, ...marks, ...illustrations, ...brands };
