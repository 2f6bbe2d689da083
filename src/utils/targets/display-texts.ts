import { racksTypes } from '#/constants';
import type { TranslationResult } from '#/i18n/translation';

type Texts = TranslationResult['RacksAndCooler'];
type Name = keyof Texts;

interface Names {
  header: Name;
  body: Name;
  footer: Name;
  button: Name;
}

const snacks: Names = {
  header: 'Snack_Rack_Header',
  body: 'Snack_Rack_Body',
  footer: 'Snack_Rack_Footer',
  button: 'RacksAndCoolerDetailButtonText',
};
const beverages: Names = {
  header: 'Beverage_Rack_Header',
  body: 'Beverage_Rack_Body',
  footer: 'Beverage_Rack_Footer',
  button: 'RacksAndCoolerDetailButtonText',
};
const coolers: Names = {
  header: 'Coolers_Header',
  body: 'Coolers_Body',
  footer: 'Coolers_Footer',
  button: 'CoolerDetailButtonText',
};

/** Kinds without an entry are called snack racks. */
const names: Partial<Record<string, Names>> = {
  [racksTypes.beverageRacksWithMinThreshold]: beverages,
  [racksTypes.beverageRacksWithoutMinThreshold]: beverages,
  [racksTypes.beverageCoolersWithMinThreshold]: coolers,
  [racksTypes.beverageCoolersWithoutMinThreshold]: coolers,
  [racksTypes.beverageCoolersEfficiencyWithMinThreshold]: coolers,
  [racksTypes.beverageCoolersEfficiencyWithoutMinThreshold]: coolers,
};

/** What the displays of a target are called in the sentences about them. */
export function getDisplayTexts(kind: string | undefined, texts: Texts) {
  const { body, button, footer, header } = names[kind ?? ''] ?? snacks;
  return {
    header: texts[header],
    body: texts[body],
    footer: texts[footer],
    button: texts[button],
  };
}
