import { createAction } from '@reduxjs/toolkit';

// Answered by several slices; this file imports no reducer.

export const emptyCart = createAction('rewardCart/emptyCart');
