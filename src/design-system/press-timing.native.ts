/** Phones show a press at once by themselves. */
export const pressTiming: object = {};
