import { createAction } from '@reduxjs/toolkit';
import type { BagChange, BagPayment, BagRenewal } from './bag';
import type { ZatcaConfig } from './types';

// Handled by several slices; this file imports no reducer.

export const updateCartSuccess = createAction<BagChange>('rewardCart/updateCartSuccess');
/** The user switches to the other balance. */
export const updateCartProductQuantitySuccess = createAction<
  BagPayment & Pick<ZatcaConfig, 'zatcaType'>
>('rewardCart/updateCartProductQuantitySuccess');
/** A catalogue was loaded. */
export const bagRenewed = createAction<BagRenewal>('rewardCart/bagRenewed');
export const emptyCart = createAction('rewardCart/emptyCart');
