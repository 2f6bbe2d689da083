import { createAction } from '@reduxjs/toolkit';
import type { AccountRecord } from './types';

// Answered by several slices; this file imports no reducer.

export const logoutUserSuccess = createAction('user/logoutUserSuccess');
export const updateTermsAndConditionSuccess = createAction<AccountRecord>(
  'user/updateTermsAndConditionSuccess',
);
export const updateTermsAndConditionError = createAction<string | undefined>(
  'user/updateTermsAndConditionError',
);
