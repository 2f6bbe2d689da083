import type { OrderCartState } from './cart/reducer';
import type { CreditState } from './credit/types';
import type { DigitalOrderState } from './digital-order/types';
import type { EvaluateCartState } from './evaluate-cart/reducer';
import type { GlobalState } from './global/types';
import type { ModalState } from './modal/reducer';
import type { OrderState } from './order/types';
import type { OverlayState } from './overlay/reducer';
import type { ProductState } from './product/types';
import type { CartState } from './product-cart/types';
import type { ProductCategoriesState } from './product-categories/types';
import type { PromotionState } from './promotion/types';
import type { SearchState } from './search/types';
import type { StoreState } from './store/types';
import type { UserState } from './user/types';

/** The state store as its readers see it. A file of types: whoever needs the type imports no reducer. */
export interface RootState {
  global: GlobalState;
  credit: CreditState;
  modal: ModalState;
  overlay: OverlayState;
  store: StoreState;
  user: UserState;
  product: ProductState;
  productCategories: ProductCategoriesState;
  digitalOrder: DigitalOrderState;
  promotion: PromotionState;
  order: OrderState;
  search: SearchState;
  productCart: CartState;
  evaluateCart: EvaluateCartState;
  cart: OrderCartState;
}
