import type { CatalogueProductRecord } from '#/domain/pricing/types';
import type { ProductSettings } from '#/hooks/catalogue/use-product-settings';
import { views } from '#/hooks/navigation/routes';
import { invokeAsync } from '#/utils/deferred';

export interface ProductOpening {
  data: CatalogueProductRecord;
  config: ProductSettings;
  /** Closes the sheet that the card is in, before its product opens. */
  onClose?: () => void;
  /** Where the product's page leads back to. */
  onBackClick?: () => void;
}

/** Milliseconds until a sheet has gone. A page that opens earlier would be below it. */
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
