import { illustrations } from './illustrations';
import { brands } from './logos';
import { marks } from './marks';
import { signs } from './signs';

/**
 * The app's own images, by the names that screens use. Each is a component: render it with a width
 * and a height, or pass it to the cached image as `source`. Logos come from `getCountryPicture`.
 */
export const appImages = { ...signs, ...marks, ...illustrations, ...brands };
