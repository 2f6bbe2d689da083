import { musthaveTypes, targetTypes } from '../../src/constants';
import type { StoreRecord } from '../../src/state/store/types';
import type { AssociatedTarget } from '../../src/utils/targets/associated';
import type { PictureName } from '../content/pictures';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import { getToday } from './deliveries';
import { getExternalId, getGood } from './goods';
import { getOrders } from './order-book';

interface MustHave {
  id: number;
  name: Wording;
  text: Wording;
  points: number;
  picture: PictureName;
  /** As `getGood` takes them. */
  goods: string[];
}

/** Shelves that customers look for. */
const mustHaves: MustHave[] = [
  {
    id: 8101,
    name: { en: 'The everyday fridge', es: 'La nevera de cada día', ar: 'ثلاجة كل يوم' },
    text: {
      en: 'Always have these drinks cold.',
      es: 'Ten siempre frías estas bebidas.',
      ar: 'احتفظ دائمًا بهذه المشروبات باردة.',
    },
    points: 120,
    picture: 'badge-cooler-teal',
    goods: [
      'Brelta Cola, 1.5 L x 6',
      'Solara Lemon, 330 ml x 10',
      'Aorani Still Water, 600 ml x 24',
    ],
  },
  {
    id: 8102,
    name: {
      en: 'Snacks by the till',
      es: 'Snacks junto a la caja',
      ar: 'وجبات خفيفة بجانب الصندوق',
    },
    text: {
      en: 'Have these snacks where people pay.',
      es: 'Ten estos snacks donde se paga.',
      ar: 'ضع هذه الوجبات الخفيفة حيث يدفع الزبائن.',
    },
    points: 80,
    picture: 'badge-bag-red',
    goods: [
      'Crunela Barbecue, 90 g x 12',
      'Tortano Chilli & Lime Corn Chips, 45 g x 18',
      'Nutmere Mixed Nuts, 40 g x 20',
      'Quorna Ginger Oat Biscuits, 40 g x 24',
    ],
  },
];

/** What the store should always have. It has what it has ordered this month. */
export function listMustHaves(context: BackendContext, store: StoreRecord): AssociatedTarget[] {
  const today = getToday(context);
  const ordered = new Set(
    getOrders(context, store)
      .filter(({ placedAt }) => placedAt.isSame(today, 'month'))
      .flatMap(({ record }) => record.items ?? [])
      .map(({ id }) => String(id)),
  );
  const start = today.startOf('month').format('YYYY-MM-DD');
  const end = today.endOf('month').format('YYYY-MM-DD');
  return mustHaves.map(({ id, name, text, picture, points, goods }) => {
    const products = goods.map(getGood);
    const isOrdered = (good: (typeof products)[number]) => ordered.has(String(good.id));
    return {
      id,
      targetType: targetTypes.mustHaveProduct,
      mustHaveTargetType: musthaveTypes.productWithoutMin,
      targetName: localise(context.country, name),
      targetDescription: localise(context.country, text),
      targetActiveStartDate: start,
      targetActiveEndDate: end,
      targetDisplayEndDate: end,
      pointsToEarn: points,
      targetAmount: products.length,
      actualAmount: products.filter(isOrdered).length,
      targetImage: `${context.url}/pictures/${picture}.svg`,
      productList: products.map((good) => ({ [getExternalId(good.id)]: isOrdered(good) })),
    };
  });
}
