import { screen } from '@testing-library/react-native';
import { buildBasket, createBasket } from '#/domain/pricing/testing/baskets';
import { checkAll } from '#/domain/pricing/testing/random';
import { useProductSettings } from '#/hooks/catalogue/use-product-settings';
import { renderInApp } from '#/testing/render';
import type { TestState } from '#/testing/store';
import type { CatalogueProductRecord } from '#/types/products';
import { BasketReturnCard } from './basket-cards';

function Card({ product }: { product: CatalogueProductRecord }) {
  const config = useProductSettings();
  return <BasketReturnCard product={product} config={config} isLastProduct emptyAll={() => {}} />;
}

test('a returned product shows what the store gets back for an order unit', () => {
  checkAll(10, createBasket, (basket) => {
    const { extraData, lines } = buildBasket(basket);
    const product = lines.find(({ item }) => Number(item?.netPrice) > 0)?.item;
    if (!product) return null;
    const { unmount } = renderInApp(<Card product={product} />, {
      productCart: { extraData },
    } as unknown as TestState);
    const [credit] = screen.getAllByTestId(`total_price_text_${product.id}`);
    const text = String(credit?.props.children);
    unmount();
    return /- .*[1-9]/.test(text) ? null : `${text} for ${product.netPrice}`;
  });
});
