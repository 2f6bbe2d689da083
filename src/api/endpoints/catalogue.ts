import type { SuggestedRecommendation } from '#/types/carts';
import type { RecordId } from '#/types/common';
import type { ContentItem } from '#/types/content';
import type {
  BrandRecord,
  CatalogueMetadata,
  CategoryConfigurationRecord,
  FavouriteRecord,
  ProductCategoryRecord,
  ServerPricedProduct,
  SuggestedSKURecord,
} from '#/types/products';
import type { PromotionContentEntry, PromotionRulesRecord } from '#/types/promotions';
import { encodedQueryString } from '#/utils/urls';
import type { CallConfig } from '../api-config';
import { client } from '../client';
import { path } from './path';
import { markForBff } from './routes';

export interface ProductList {
  metadata?: CatalogueMetadata;
  products?: ServerPricedProduct[];
}

export interface CategoryList {
  categories?: ProductCategoryRecord[];
  brands?: BrandRecord[];
}

/** The whole catalogue in one response of the backend-for-frontend. */
export interface BffCatalogue extends ProductList, CategoryList {
  promotionContent?: PromotionContentEntry[];
}

export interface SuggestedOrderResponse {
  data?: {
    productsByQuery?: {
      statusCode?: number;
      responseMessage?: string;
      products?: SuggestedRecommendation[];
    };
  };
}

export interface CatalogueQuery {
  /** Becomes part of the path. */
  bffVersion?: string;
  storeType?: string;
  /** Ids separated by commas. */
  locationIds?: string;
  routeTypeIds?: string;
}

export const ProductAPI = {
  getProduct: (config: CallConfig) => client.get<ProductList>(config, 'product'),
  getProductBFF({ bffVersion, ...query }: CatalogueQuery, config: CallConfig) {
    const products = bffVersion ? path`products/${bffVersion}?` : 'products?';
    return client.get<BffCatalogue>(
      markForBff(config, 'products-b2b-bff'),
      products + encodedQueryString(query),
    );
  },
  getInventory: (config: CallConfig) =>
    client.get<{ products?: { id: RecordId; outStock?: boolean }[] }>(config, 'product/inventory'),
  getBrand: (config: CallConfig) => client.get<unknown>(config, 'product/brand'),
  getFavouriteProduct: (config: CallConfig) =>
    client.get<{ products?: FavouriteRecord[] }>(config, 'favorites'),
  getSuggestedSKUs: (config: CallConfig) =>
    client.get<{ sku?: SuggestedSKURecord['skus']; description?: SuggestedSKURecord['skuDesc'] }>(
      config,
      'suggested-sku',
    ),
  getDeposit: (config: CallConfig) =>
    client.get<ProductList>(config, 'product?productType=deposit'),
  /** Loads the external ids of the products that can be returned. */
  getProductReturns: (config: CallConfig) =>
    client.get<{ products?: string[] }>(config, 'returnable/products'),
  /** Loads a prepared response, found by the hash of the request that it answers. */
  getSuggestedOrder: ({ hashCode }: { hashCode: string }, config: CallConfig) =>
    client.get<SuggestedOrderResponse>(config, path`so?sha256hash=${hashCode}`),
  getProductCategoryList: (config: CallConfig) =>
    client.get<CategoryList>(config, 'products/categories'),
};

export const CategoriesAPI = {
  getCategoryList: (config: CallConfig) =>
    client.get<{ success?: boolean; data?: CategoryConfigurationRecord[] }>(
      config,
      'categories/list',
    ),
};

export const PromotionAPI = {
  getPromotion: (config: CallConfig, storeId: string) =>
    client.get<PromotionRulesRecord>(config, path`promotion/rule?storeId=${storeId}`),
  /** Not used by the app. */
  getPromotionContent: (tag: string | undefined, config: CallConfig) =>
    client.get<{ data?: ContentItem[] }>(config, path`content?tags[]=${tag ?? 'Promotions'}`),
};
