export * from './loading';
export * from './reducer';
export { default } from './reducer';
