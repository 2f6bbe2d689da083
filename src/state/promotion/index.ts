export * from './loading';
export { promotionReducer as default } from './reducer';
