import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Context } from 'hono';
import type { BffCatalogue } from '../../src/api/endpoints/catalogue';
import { ProductType, responseStatus } from '../../src/constants';
import type { BffProduct, CategoryConfigurationRecord } from '../../src/types/products';
import { httpError, parseBody, requireStore, requireUser } from '../authorisation';
import { categories } from '../catalogue/categories';
import { getNextDelivery } from '../catalogue/deliveries';
import { deleteOrders } from '../catalogue/order-book';
import { drawPromotion, findPicture } from '../catalogue/pictures';
import { priceProducts } from '../catalogue/priced-products';
import { describeContainers, describeProducts, isReturnable } from '../catalogue/products';
import { getExternalId, rangeProducts } from '../catalogue/range';
import {
  describeBrands,
  describeCategories,
  describeMetadata,
  describePromotions,
  listFavourites,
  searchProducts,
  suggestOrder,
} from '../catalogue/responses';
import { getSize } from '../catalogue/size';
import { getAssortment } from '../catalogue/terms';
import { getCampaigns, getCatalogueContext } from '../catalogue/warehouse';
import type { BackendContext, RouteModule } from '../context';
import { localise } from '../market';
import { text } from './forms';

const productVersion = 'Config_Product_Version';

const alsoOrdered = {
  en: 'Stores like yours also order',
  es: 'Tiendas como la tuya también piden',
  ar: 'متاجر مثل متجرك تطلب أيضًا',
};

/**
 * Returns the whole catalogue. Its second version contains more data about the store's relation to
 * each product.
 */
function createCatalogue(c: Context, context: BackendContext, isSecondVersion: boolean) {
  const store = requireStore(c, context);
  const { storeId } = store;
  const favourites = listFavourites(storeId);
  const suggestions = new Map(
    suggestOrder(context, store).map((suggestion) => [suggestion.productId, suggestion]),
  );
  const products = priceProducts(
    getCatalogueContext(context, storeId),
    getCampaigns(context, storeId),
  ).map((product): BffProduct => {
    const rank = favourites.indexOf(Number(product.id));
    if (!isSecondVersion) return { ...product, isFavourite: rank >= 0 };
    return {
      ...product,
      favourite: rank >= 0 ? { displayRank: rank + 1 } : null,
      suggestedOrder: suggestions.get(String(product.externalId)) ?? null,
    };
  });
  const catalogue: BffCatalogue = {
    metadata: describeMetadata(context),
    products,
    categories: describeCategories(context),
    brands: describeBrands(context),
    promotionContent: describePromotions(context, storeId),
  };
  return c.json(catalogue);
}

function listCategoryRoutes(c: Context, context: BackendContext): CategoryConfigurationRecord[] {
  const store = requireStore(c, context);
  const { country, url } = context;
  return Object.entries(categories).map(([key, { id, names }]) => ({
    siteId: c.req.header('siteId') ?? '',
    routeTypeId: id,
    nextVisitDate: getNextDelivery(context, store, id)?.deliveryDate,
    image: `${url}/media/categories/${key}.webp`,
    title: localise(country, names),
    shortTitle: localise(country, names),
  }));
}

/** Products, their groups and images, and suggestions. */
export const catalogueRoutes: RouteModule = (app, context) => {
  app.get('/media/promotions/:file{.+\\.svg}', (c) => {
    const picture = drawPromotion(c.req.param('file').replace('.svg', ''), context.country);
    if (!picture) return c.notFound();
    c.header('cache-control', 'public, max-age=86400');
    return c.body(picture, 200, { 'content-type': 'image/svg+xml' });
  });
  app.get('/media/:folder/:file{.+\\.webp}', async (c) => {
    const { folder, file } = c.req.param();
    const picture = findPicture(folder, file.replace('.webp', ''));
    if (!picture) return c.notFound();
    const content = await readFile(join(__dirname, '../media', picture.file));
    c.header('cache-control', 'public, max-age=86400');
    return c.body(new Uint8Array(content), 200, { 'content-type': 'image/webp' });
  });

  app.get('/bff/:version/products', (c) => createCatalogue(c, context, false));
  app.get('/bff/:version/products/:catalogue{v[0-9]+}', (c) =>
    createCatalogue(c, context, c.req.param('catalogue') !== 'v1'),
  );

  app.get('/api/:version/product', (c) => {
    const { storeId, afhStore } = requireStore(c, context);
    const catalogueContext = getCatalogueContext(context, storeId);
    const containers = describeContainers(catalogueContext);
    const wanted = c.req.query('productType')?.toLowerCase();
    if (wanted === ProductType.DEPOSIT.toLowerCase()) return c.json({ products: containers });
    const products = describeProducts(catalogueContext);
    return c.json({
      metadata: describeMetadata(context),
      products: afhStore ? [...products, ...containers] : products,
    });
  });
  app.get('/api/:version/product/inventory', (c) => {
    const { stock } = getCatalogueContext(context, requireStore(c, context).storeId);
    return c.json({
      products: rangeProducts.map(({ id }) => ({ id, outStock: stock.get(id) === 0 })),
    });
  });
  app.get('/api/:version/product/brand', (c) => {
    requireUser(c, context);
    return c.json({ brands: describeBrands(context) });
  });
  app.get('/api/:version/products/categories', (c) => {
    requireUser(c, context);
    return c.json({ categories: describeCategories(context), brands: describeBrands(context) });
  });
  app.get('/api/:version/categories/list', (c) =>
    c.json({ success: true, data: listCategoryRoutes(c, context) }),
  );

  app.get('/api/:version/favorites', (c) => {
    const { storeId } = requireStore(c, context);
    const products = listFavourites(storeId).map((id, index) => ({ id, displayRank: index + 1 }));
    return c.json({ products });
  });
  app.on('GET', ['/api/:version/returnable/products', '/bff/:version/returnable/products'], (c) => {
    requireStore(c, context);
    return c.json({
      products: rangeProducts.filter(isReturnable).map(({ id }) => getExternalId(id)),
    });
  });
  app.get('/api/:version/suggested-sku', (c) => {
    const { storeId } = requireStore(c, context);
    const sku = getAssortment(storeId)
      .slice(-14)
      .map(({ id, subCategory }, index) => ({
        id,
        parentId: id,
        routeTypeId: categories[subCategory.category].id,
        priority: index + 1,
      }));
    return c.json({ sku, description: localise(context.country, alsoOrdered) });
  });

  app.get('/bff/:version/elastic-products/search-8fields', (c) => {
    requireUser(c, context);
    const found = searchProducts(c.req.query('value') ?? '');
    const { NOT_FOUND } = responseStatus;
    if (found.length === 0) throw httpError(NOT_FOUND, 'NOT_FOUND', 'No product matches');
    return c.json(found.map((externalId) => ({ externalId })));
  });

  /** {"products": 5000, "orders": 2000}: a long catalogue and a long history, for measurements. */
  app.post('/__demo/size', async (c) => {
    const size = getSize(context);
    for (const [name, wanted] of Object.entries(await parseBody(c))) {
      const isKnown = name === 'products' || name === 'orders';
      if (!isKnown || !Number.isInteger(wanted) || Number(wanted) < 1 || Number(wanted) > 20_000) {
        throw httpError(400, 'BAD_REQUEST', 'Tell "products" or "orders", from 1 to 20000');
      }
      size[name] = Number(wanted);
    }
    deleteOrders(context);
    // Apps cache the catalogue until its version changes.
    const { overrides } = context.state;
    const version = Number(overrides.get(productVersion) ?? 1);
    overrides.set(productVersion, String(version + 1));
    return c.json(size);
  });

  // No response is precomputed, so the app requests it from the service itself.
  app.get('/api/:version/so', () => {
    throw httpError(responseStatus.NOT_FOUND, 'NOT_FOUND', 'Nothing is prepared');
  });
  app.post('/suggested/suggestedorder', async (c) => {
    const { query } = await parseBody(c);
    const storeId = /StoreID:\s*"([^"]*)"/.exec(text(query))?.[1];
    const products = suggestOrder(context, requireStore(c, context, storeId));
    return c.json({
      data: { productsByQuery: { responseMessage: 'Success', statusCode: 200, products } },
    });
  });
};
