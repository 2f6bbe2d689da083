import { StyleSheet } from 'react-native';
import { COLOR } from '#/components/theme/colors';
import { BASKET_ACTION_STATES } from '#/constants';
import { thinBorder } from '#/utils/viewport';

/**
 * Styles of the add button and the quantity field, by state: not in the basket, added or changed.
 */
export const looks = {
  [BASKET_ACTION_STATES.INITIAL]: StyleSheet.create({
    button: { backgroundColor: COLOR.CELTIC_BLUE },
    buttonText: { color: COLOR.WHITE },
    box: { borderColor: COLOR.PATTENS_BLUE },
    quantity: { color: COLOR.RAVEN },
  }),
  [BASKET_ACTION_STATES.ADDED]: StyleSheet.create({
    button: { backgroundColor: COLOR.LIGHT_SILVER },
    buttonText: { color: COLOR.PIGMENT_GREEN },
    box: { borderColor: COLOR.PATTENS_BLUE },
    quantity: { color: COLOR.RAVEN },
  }),
  [BASKET_ACTION_STATES.UPDATED]: StyleSheet.create({
    button: { backgroundColor: COLOR.WHITE, ...thinBorder(COLOR.PRIMARY_BLUE) },
    buttonText: { color: COLOR.CELTIC_BLUE },
    box: { borderColor: COLOR.PRIMARY_BLUE },
    quantity: { color: COLOR.PRIMARY_TEXT },
  }),
} as const;

export const disabledLook = StyleSheet.create({
  button: { backgroundColor: COLOR.MIST_GRAY },
  buttonText: { color: COLOR.GREY_CHATEAU },
  box: { borderColor: COLOR.MIST_GRAY, backgroundColor: COLOR.MIST_GRAY },
  quantity: { color: COLOR.GREY_CHATEAU },
});
