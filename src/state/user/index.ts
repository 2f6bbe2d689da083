export * from './account';
export * from './actions';
export * from './enrolment';
export * from './points';
export * from './profile';
export { setEmailForResendCode } from './recovery';
export { default } from './reducer';
export { logoutAction } from './session';
export * from './verification';
