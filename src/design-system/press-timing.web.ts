/**
 * A press shows as soon as the finger is down, as on a phone, and until the work that it has begun
 * leaves room for another look. The React Native's own times let a short press go by unseen.
 */
export const pressTiming: object = { delayPressIn: 0, delayPressOut: 100 };
