import { TouchableWrapper } from '#/design-system/Touchable';

export { type TouchableProps, TouchableWrapper } from '#/design-system/Touchable';

/** The same under the name that the older screens know. */
export const TapGestureWrapper = TouchableWrapper;
