/**
 * Shows a press as soon as the finger is down, as on a phone, and until its handler lets the
 * browser render again. With the default delays of React Native Web, a short press isn't visible.
 */
export const pressTiming: object = { delayPressIn: 0, delayPressOut: 100 };
