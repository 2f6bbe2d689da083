export {
  fetchSimilarProductsBffAction,
  getCategoryAndBrandAction,
  getRefreshedCategoryAndBrandAction,
} from './loading';
export { digitalOrderReducer as default } from './reducer';
