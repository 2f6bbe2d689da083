import type { CategoryConfigurationRecord } from '#/types/products';

// Sample categories for a country whose categories service has none yet.

const nextVisitDate = '2024-01-01';
const image = 'https://images.example/category.png';

function createCategory(routeTypeId: string, brands: string): CategoryConfigurationRecord {
  const title = { en: brands, es_MX: brands, es: brands };
  return { siteId: '21', routeTypeId, nextVisitDate, image, title, shortTitle: title };
}

const sampleResponse = {
  status: 200,
  data: {
    success: true,
    data: [
      createCategory('1', 'Crunela - Brelta'),
      createCategory('2', 'Dulvera'),
      createCategory('3', 'Quorna'),
    ],
  },
} as const;

export const CategorySampleData = {
  getCategories: <Result>(use: (response: typeof sampleResponse) => Result) => use(sampleResponse),
};
