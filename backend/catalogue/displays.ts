import { racksTypes, targetTypes, VisitStatus } from '../../src/constants';
import type { DisplayTarget, ServerFirstPosition } from '../../src/state/activity/types';
import type { PictureName } from '../content/pictures';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import { getToday } from './deliveries';

interface Display {
  id: number;
  kind: string;
  name: Wording;
  picture: PictureName;
  /** Racks, coolers or shelves that the store should have, and has. */
  wanted: number;
  present: number;
  points: number;
  more?: Partial<DisplayTarget>;
}

const displays: Display[] = [
  {
    id: 8401,
    kind: racksTypes.snacksRacksWithoutMinThreshold,
    name: { en: 'Snack racks', es: 'Exhibidores de snacks', ar: 'أرفف الوجبات الخفيفة' },
    picture: 'badge-shelf-teal',
    wanted: 3,
    present: 2,
    points: 90,
  },
  {
    id: 8402,
    kind: racksTypes.beverageCoolersWithoutMinThreshold,
    name: { en: 'Coolers', es: 'Neveras', ar: 'ثلاجات' },
    picture: 'badge-cooler-blue',
    wanted: 2,
    present: 1,
    points: 60,
  },
  {
    id: 8403,
    kind: racksTypes.coolerShelfParticipation,
    name: {
      en: 'Our drinks in your cooler',
      es: 'Nuestras bebidas en tu nevera',
      ar: 'مشروباتنا في ثلاجتك',
    },
    picture: 'badge-can-blue',
    wanted: 4,
    present: 3,
    points: 150,
    more: { average: 3, minThresholdFlag: true, minThreshold: 2, targetDurationInMonth: 3 },
  },
];

export function listDisplays(context: BackendContext): DisplayTarget[] {
  const end = getToday(context).endOf('month').format('YYYY-MM-DD');
  return displays.map(({ id, kind, more, name, picture, points, present, wanted }) => ({
    id,
    targetType: targetTypes.RacksAndCoolersTarget,
    mustHaveTargetType: kind,
    targetName: localise(context.country, name),
    targetImage: `${context.url}/pictures/${picture}.svg`,
    targetActiveEndDate: end,
    targetAmount: wanted,
    actualAmount: present,
    actualTargetAmountPercentage: Math.round((present / wanted) * 100),
    pointsToEarn: points,
    ...more,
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
      targetImage: `${context.url}/pictures/badge-trophy-violet.svg`,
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
