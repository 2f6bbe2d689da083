export * from './actions';
export * from './loading';
export * from './preparing';
export { default } from './reducer';
export * from './switching';
