import { racksTypes, targetTypes, VisitStatus } from '../../src/constants';
import type { ServerFirstPosition } from '../../src/state/activity/types';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import { getToday } from './deliveries';

interface Display {
  id: number;
  kind: string;
  name: Wording;
  /** Racks or coolers that the store should have, and has. */
  wanted: number;
  present: number;
  points: number;
}

const displays: Display[] = [
  {
    id: 8401,
    kind: racksTypes.snacksRacksWithoutMinThreshold,
    name: { en: 'Snack racks', es: 'Exhibidores de snacks', ar: 'أرفف الوجبات الخفيفة' },
    wanted: 3,
    present: 2,
    points: 90,
  },
  {
    id: 8402,
    kind: racksTypes.beverageCoolersWithoutMinThreshold,
    name: { en: 'Coolers', es: 'Neveras', ar: 'ثلاجات' },
    wanted: 2,
    present: 1,
    points: 60,
  },
];

export function listDisplays(context: BackendContext) {
  const end = getToday(context).endOf('month').format('YYYY-MM-DD');
  return displays.map(({ id, kind, name, points, present, wanted }) => ({
    id,
    targetType: targetTypes.RacksAndCoolersTarget,
    mustHaveTargetType: kind,
    targetName: localise(context.country, name),
    targetImage: `${context.url}/media/categories/all.svg`,
    targetActiveEndDate: end,
    targetAmount: wanted,
    actualAmount: present,
    pointsToEarn: points,
  }));
}

const visitPoints = 40;

/** A sales rep looks three times a month whether the maker's shelf stands first. */
export function listChallenges(context: BackendContext): ServerFirstPosition[] {
  const states = [VisitStatus.Yes, VisitStatus.Pending, VisitStatus.Pending];
  return [
    {
      targetType: targetTypes.firstPosition,
      targetName: localise(context.country, {
        en: 'The top spot',
        es: 'El mejor lugar',
        ar: 'المكان الأول',
      }),
      targetDescription: localise(context.country, {
        en: 'Give our snacks the place that customers see first.',
        es: 'Pon nuestros snacks donde los clientes miran primero.',
        ar: 'ضع وجباتنا الخفيفة حيث ينظر الزبائن أولًا.',
      }),
      targetImage: `${context.url}/media/categories/all.svg`,
      targetEndDate: getToday(context).endOf('month').format('YYYY-MM-DD'),
      store: {
        visits: states.map((status, index) => ({
          visitNumber: index + 1,
          status,
          pointAvailable: visitPoints,
        })),
        totalPointAwarded: visitPoints,
        totalPointAvailable: visitPoints * states.length,
      },
    },
  ];
}
