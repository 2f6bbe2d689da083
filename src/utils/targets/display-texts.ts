import type { TranslationResult } from '#/i18n/translation';
import { type DisplayKind, getDisplayKind } from './display-kinds';

type Texts = TranslationResult['RacksAndCooler'];
type Name = keyof Texts;

interface Names {
  header: Name;
  body: Name;
  footer: Name;
  button: Name;
}

const names: Record<DisplayKind, Names> = {
  snackRacks: {
    header: 'Snack_Rack_Header',
    body: 'Snack_Rack_Body',
    footer: 'Snack_Rack_Footer',
    button: 'RacksAndCoolerDetailButtonText',
  },
  beverageRacks: {
    header: 'Beverage_Rack_Header',
    body: 'Beverage_Rack_Body',
    footer: 'Beverage_Rack_Footer',
    button: 'RacksAndCoolerDetailButtonText',
  },
  coolers: {
    header: 'Coolers_Header',
    body: 'Coolers_Body',
    footer: 'Coolers_Footer',
    button: 'CoolerDetailButtonText',
  },
};

/** Returns the texts for a target's type of display. */
export function getDisplayTexts(type: string | undefined, texts: Texts) {
  const { body, button, footer, header } = names[getDisplayKind(type) ?? 'snackRacks'];
  return {
    header: texts[header],
    body: texts[body],
    footer: texts[footer],
    button: texts[button],
  };
}
