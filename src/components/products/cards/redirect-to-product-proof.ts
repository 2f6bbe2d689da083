import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import type { CatalogueProductRecord } from '#/types/products';
import { invokeAsync } from '#/utils/deferred';

export interface ProductOpening {
  data: CatalogueProductRecord;
  config: ProductSettings;
  /** Closes the sheet that contains the card, before the product's screen opens. */
  onClose?: () => void;
  /** Called by the back button of the product's screen. */
  onBackClick?: () => void;
}

/** Milliseconds until a sheet has closed. A screen that opens earlier would be hidden below it. */
const closeAnimationMs = 500;

/** Shows the page of a product, unless the user has to decide about changed quantities first. */
export function redirectToProductProof({
  data,
  config,
  onClose,
  onBackClick,
}: ProductOpening): void {
  const { handleValidateUnsavedChanges, RedirectToView } = config.methods;
  if (handleValidateUnsavedChanges()) return;
  const open = () =>
    RedirectToView(views.productProofParent, {
      productId: data.externalId,
      id: data.id,
      permission: config.selectors.permission,
      ...(onBackClick && { onBackClick }),
    });
  if (onClose) {
    onClose();
    invokeAsync(open, closeAnimationMs);
  } else open();
}
