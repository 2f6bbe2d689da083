import { targetTypes } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';
import { getMessageFromTemplate } from '../texts';

type Texts = TranslationResult['Translate'];
type TextName = keyof Texts;

/**
 * Text keys by type of target: the label on its card, and the title of its page if that differs.
 */
const names: Partial<Record<string, [label: TextName, header?: TextName]>> = {
  [targetTypes.monthlyTarget]: ['Opportunities_type_monthly', 'opportunities_type_monthly_target'],
  [targetTypes.productTarget]: ['Opportunities_type_product_campaign'],
  [targetTypes.mustHaveProduct]: ['Opportunities_type_must_have'],
  [targetTypes.prerequisiteTarget]: ['Opportunities_product_prerequisite_target'],
  [targetTypes.monthlyTargetLayered]: ['Product_Monthly_Target_Layered'],
  [targetTypes.layeredTarget]: ['Opportunities_product_target_layered'],
  [targetTypes.MonthlyPrerequisiteTarget]: ['Opportunities_monthly_prerequisite_target'],
  // These two run for a month, which is all that their pages say.
  [targetTypes.firstPosition]: [
    'opportunities_first_position_header',
    'Opportunities_type_monthly',
  ],
  [targetTypes.RacksAndCoolersTarget]: [
    'opportunities_racks_and_cooler_header',
    'Opportunities_type_monthly',
  ],
};

const getNames = (kind = '') => names[kind] ?? (['Opportunities_type_monthly'] as const);

export function getType(kind: string | undefined, texts: Texts): string {
  return texts[getNames(kind)[0]];
}

export function getHeaderTitle(kind: string | undefined, texts: Texts): string {
  const [label, header = label] = getNames(kind);
  return texts[header];
}

/** Formatted values for the title of a target. */
export interface TitleFigures {
  amount: string;
  points: string;
  category: string;
  prerequisiteAmount: string;
  prerequisiteCategory: string;
}

const fillMonth = ({ amount, points }: TitleFigures) => ({
  parentAmount: amount,
  childAmount: points,
});
const fillBoth = ({
  amount,
  category,
  prerequisiteAmount,
  prerequisiteCategory,
}: TitleFigures) => ({
  parentAmount: amount,
  parentTargetCategory: category,
  childAmount: prerequisiteAmount,
  childTargetCategory: prerequisiteCategory,
});

const titles: Partial<
  Record<string, [template: TextName, fill: (figures: TitleFigures) => Record<string, string>]>
> = {
  [targetTypes.monthlyTarget]: ['Monthly_TargetDetails', fillMonth],
  [targetTypes.monthlyTargetLayered]: ['Monthly_TargetDetails', fillMonth],
  [targetTypes.productTarget]: [
    'Product_TargetDetails',
    (figures) => ({ ...fillMonth(figures), parentTargetCategory: figures.category }),
  ],
  [targetTypes.layeredTarget]: [
    'Product_Layered_Target_Details',
    ({ category, points }) => ({ parentAmount: points, parentTargetCategory: category }),
  ],
  [targetTypes.prerequisiteTarget]: ['Product_Prequisite_TargetDetails', fillBoth],
  [targetTypes.MonthlyPrerequisiteTarget]: ['Monthly_Prequisite_TargetDetails', fillBoth],
};

/** Returns a sentence with the amount and the points of a sales target. */
export function getTargetDetailsTitle(
  kind: string | undefined,
  figures: TitleFigures,
  texts: Texts,
): string | undefined {
  const title = titles[kind ?? ''];
  return title && getMessageFromTemplate(texts[title[0]], title[1](figures));
}
