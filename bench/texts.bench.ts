import { CountrySiteId } from '../src/constants';
// Despite its name this is a plain function, not a hook.
import { useTranslation as getTexts } from '../src/i18n/translation';
import { contentSuccess, translationSuccess } from '../src/state/global/actions';
import { globalReducer } from '../src/state/global/reducer';
import type { TranslationTable } from '../src/types/common';
import type { ContentItem } from '../src/types/content';
import { medianTime, report } from './measure';

const keyCount = 2500;
const itemCount = 400;
const lookUps = 20;

const keys = Array.from({ length: keyCount }, (_, index) => `screen${index % 40}.text_${index}`);

function createTexts(language: string): TranslationTable {
  return Object.fromEntries(keys.map((key) => [key, { [language]: `${key} in ${language}` }]));
}

function createContent(language: string): ContentItem[] {
  return Array.from({ length: itemCount }, (_, index) => ({
    id: `item-${index}`,
    tags: ['Promotions'],
    title: { [language]: `Title ${index}` },
    content: { [language]: 'Text. '.repeat(40) },
    contentWithTags: { [language]: '<p>Text.</p>'.repeat(40) },
    images: [{ id: 'thumbnail', image: `/images/${index}.svg` }],
  }));
}

const texts = globalReducer(
  undefined,
  translationSuccess({ payload: createTexts('en'), request: { locale: 'en' } }),
);
const { translateMember } = getTexts(CountrySiteId.NewZealand, 'en', texts.translation);
const shown = keys
  .filter((_, index) => index % (keyCount / lookUps) === 0)
  .map((key) => key.replace('.', '_'));
const rounds = 1000;
const time = medianTime(() => {
  for (let round = 0; round < rounds; round += 1) for (const key of shown) translateMember(key);
});
report(
  `${lookUps} text look-ups, ${keyCount} keys loaded`,
  `${((time / rounds) * 1000).toFixed(1)} µs`,
  'at most 100 µs',
);

const full = globalReducer(
  texts,
  contentSuccess({ payload: createContent('en'), request: { locale: 'en' } }),
);

/**
 * Measures adding a response in another language to the loaded texts, and then adding the same
 * response again.
 */
function measureMerge(name: string, createAction: () => Parameters<typeof globalReducer>[1]) {
  const added = globalReducer(full, createAction());
  const responses = Array.from({ length: 55 }, createAction);
  const again = Array.from({ length: 55 }, createAction);
  const merge = medianTime(() => globalReducer(full, responses.pop()!));
  const unchanged = medianTime(() => globalReducer(added, again.pop()!));
  report(`${name}, another language`, `${merge.toFixed(1)} ms`, 'at most 12 ms');
  report(`${name}, unchanged`, `${unchanged.toFixed(1)} ms`, 'at most 12 ms');
}

measureMerge(`Merging ${keyCount} texts`, () =>
  translationSuccess({ payload: createTexts('es'), request: { locale: 'es' } }),
);
measureMerge(`Merging ${itemCount} content items`, () =>
  contentSuccess({ payload: createContent('es'), request: { locale: 'es' } }),
);
