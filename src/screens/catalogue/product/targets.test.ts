import { musthaveTypes, targetTypes } from '#/constants';
import { findTargetsOfProduct } from './AssociateTargetView';

const today = Date.parse('2026-06-10T12:00');

const running = { targetActiveEndDate: '2026-06-10', targetDisplayEndDate: '2026-06-30' };
const mustHave = {
  ...running,
  targetType: targetTypes.mustHaveProduct,
  productList: [{ 7: true }],
};

test('a product counts towards running targets that name it, also in groups; reached ones come last', () => {
  const targets = [
    { ...mustHave, id: 'reached', mustHaveTargetType: musthaveTypes.productWithoutMin },
    {
      ...mustHave,
      id: 'group',
      mustHaveTargetType: musthaveTypes.productGroupWithMin,
      productGroupList: [{}, { productList: [{ 5: false }, { 7: false }] }],
    },
    { ...mustHave, id: 'other group', mustHaveTargetType: musthaveTypes.productGroupLayered },
    {
      ...running,
      id: 'sales',
      targetType: targetTypes.productTarget,
      targetDisplayEndDate: '2026-06-12',
      extraFields: { product: [7] },
    },
    { id: 'over', targetActiveEndDate: '2026-06-09', product: [7] },
    { id: 'endless', product: [7] },
  ];
  const find = (product: Parameters<typeof findTargetsOfProduct>[1]) =>
    findTargetsOfProduct(targets, product, today).map(({ id }) => id);
  expect(find({ id: 1, productId: '7' })).toEqual(['sales', 'group', 'reached']);
  expect(find({ id: 5 })).toEqual(['group']);
  expect(find({})).toEqual([]);
});
