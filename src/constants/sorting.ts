export const Sorting = { DESC: 'desc', ASC: 'asc' } as const;

export type SortDirection = (typeof Sorting)[keyof typeof Sorting];

/** Fields by which the catalogue can be sorted. */
export const ProductCatalogueType = {
  PRICE: 'price',
  SIZE: 'size',
  RELEVANCE: 'relevance',
} as const;

/** Older names of sort options. `ZTOA` also means newest first. */
export const SortType = {
  RELEVANCE: 'Relevance',
  LOWHIGH: 'Low-High',
  HIGHLOW: 'High-Low',
  ATOZ: 'A-Z',
  ZTOA: 'Z-A',
  ASC: 'Asc-Desc',
  DESC: 'Desc-Asc',
} as const;

export const SortingScreenType = {
  PRODCUTCATALOGUE: 'ProductCatalogue',
  PROMOTIONCATALOGUE: 'PromotionCatalogue',
  YOURFAVOURITES: 'YourFavourites',
} as const;
