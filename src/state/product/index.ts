export * from './actions';
export * from './bff-catalogue';
export * from './cached-loading';
export * from './formatting';
export * from './lists';
export * from './loading';
export { productReducer as default } from './reducer';
export * from './side-loads';
export * from './suggested-orders';
