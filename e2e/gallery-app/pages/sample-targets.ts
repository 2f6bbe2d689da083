import { targetTypes } from '#/constants';
import type { SalesTarget } from '#/types/activities';
import dayjs from '#/utils/dates/dayjs';

const day = (distance: number) => dayjs().add(distance, 'day').format('YYYY-MM-DD');

const month: SalesTarget = {
  salesTargetId: 1,
  type: targetTypes.monthlyTarget,
  title: { en: 'Monthly target', ar: 'هدف الشهر' },
  terms: { en: '<p>Orders count on the day on which you place them.</p>' },
  pointsToAward: 400,
  pointsToAwardRef: 400,
  dollarTarget: 4000,
  dollarSpend: 1250,
  activeStartDate: day(-10),
  activeEndDate: day(10),
  displayStartDate: day(-10),
  displayEndDate: day(10),
  category: { en: 'Brelta', ar: 'بريلتا' },
  orderTypes: ['online', 'offline'],
  pointDisplay: 'individual',
};

const steps = [500, 1000, 1500, 2000, 3000].map((dollarTarget, index) => ({
  dollarTarget,
  pointsToAward: (index + 1) * 50,
}));

/** One target of each kind that cards render differently. */
export const sampleTargets = {
  month,
  reached: { ...month, salesTargetId: 2, dollarSpend: 4100 },
  untouched: { ...month, salesTargetId: 3, dollarSpend: 0, isPlatformOnly: true },
  joinable: {
    ...month,
    salesTargetId: 4,
    type: targetTypes.productTarget,
    title: { en: 'Brelta challenge', ar: 'تحدي بريلتا' },
    requireOptIn: true,
  },
  layered: {
    ...month,
    salesTargetId: 5,
    type: targetTypes.layeredTarget,
    title: { en: 'Brelta ladder', ar: 'سلم بريلتا' },
    dollarSpend: 1600,
    pointsAwarded: 300,
    tierAchieved: 3,
    tierTable: [steps.slice(0, 3), steps.slice(3)],
    design: { backgroundColor: '#B3261E', textColor: '#FFFFFF', buttonTextColor: '#B3261E' },
  },
  withPrerequisite: {
    ...month,
    salesTargetId: 6,
    type: targetTypes.prerequisiteTarget,
    title: { en: 'First Brelta, then crisps', ar: 'بريلتا ثم الرقائق' },
    childCategoryName: { en: 'crisps', ar: 'الرقائق' },
    prerequisiteTargets: { dollarSpend: 150, dollarTarget: 300 },
  },
} satisfies Record<string, SalesTarget>;
