import { color } from '#/components/theme/colors';

/** Colours for the circles of stores without a picture, used in turn. */
export const circleColors = [
  color._FFF0A5,
  color._7FB9EC,
  color._FBC598,
  color._94A0CB,
  color._B07FEA,
  color._7CFFAE,
  color._EF877F,
  color._FFDEA0,
  color._89959F,
];
