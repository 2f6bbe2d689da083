// Sample responses for a service that a country doesn't have yet.

const returnableProducts = {
  metadata: {
    __comment: 'External ids of the products that can be handed back',
    itemKey: 'products',
    itemType: 'ZOR',
    totalItems: 12,
  },
  products: [
    '000000000300029261',
    '000000000300029262',
    '000000000300029263',
    '000000000300029264',
    '000000000300029265',
    '000000000300029266',
    '000000000300029267',
    '000000000300029268',
  ],
};

export const ReturnableProductSampleData = {
  getProducts: <Result>(use: (response: typeof returnableProducts) => Result) =>
    use(returnableProducts),
};
