export * from './actions';
export * from './actions/deliveries';
export * from './actions/order-history';
export * from './actions/order-services';
export * from './actions/order-terms';
export { orderReducer as default } from './reducer';
