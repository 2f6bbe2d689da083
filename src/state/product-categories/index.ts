export { getCategoryList, getProductCategoryList } from './loading';
export { productCategoriesReducer as default } from './reducer';
