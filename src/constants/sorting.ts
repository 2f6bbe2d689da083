export const Sorting = { DESC: 'desc', ASC: 'asc' } as const;

export type SortDirection = (typeof Sorting)[keyof typeof Sorting];

/** What a catalogue list is ordered by. */
export const ProductCatalogueType = {
  PRICE: 'price',
  SIZE: 'size',
  RELEVANCE: 'relevance',
} as const;

/** The older words for orders; `ZTOA` is also newest first. */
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
