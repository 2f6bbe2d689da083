export * from './notifications';
export * from './products';
export { searchReducer as default } from './reducer';
export * from './stores';
