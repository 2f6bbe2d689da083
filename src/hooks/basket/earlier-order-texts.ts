import type { Texts } from '#/constants';

/**
 * Texts about an earlier order with some of the same products, after which the user may still order
 * again. `isUnconfirmed`: nobody knows whether it was placed.
 */
export const getEarlierOrderTexts = (texts: Texts, isUnconfirmed = false) =>
  isUnconfirmed
    ? {
        title: texts.Checkout_unchecked_order_title,
        description: texts.Checkout_unchecked_order_subtitle,
      }
    : {
        title: texts.Checkout_earlier_order_title,
        description: texts.Checkout_earlier_order_subtitle,
      };
