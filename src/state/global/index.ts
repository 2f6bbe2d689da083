export * from './actions';
export * from './loading';
export * from './notifications';
export { globalReducer as default } from './reducer';
