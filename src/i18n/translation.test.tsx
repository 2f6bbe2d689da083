import { act } from '@testing-library/react-native';
import { Text } from 'react-native';
import { CountrySiteId } from '#/constants';
import { setCurrentLanguageAction } from '#/state/global/actions';
import { renderInApp } from '#/testing/render';
import { texts } from '../../backend/texts';
import { getTranslationObject, getTranslationValue } from './lookup';
import { useTranslation } from './translation';
import { useTranslate } from './use-translate';

const { NewZealand, Turkey, Spain } = CountrySiteId;

const table = {
  'error.title': { en: 'Error', es: 'Error (es)' },
  'TR.error.title': { en: 'Turkish error', tr: 'Hata' },
  'TR.error.title.declined': { en: 'Declined' },
  'error.title.declined': { en: 'Plain declined' },
  'PL.only': { en: 'Only there' },
  plain: { en: 'Plain' },
};

test.each([
  ['the site has its own wording', { site_id: Turkey }, 'Turkish error'],
  ['the site is configured as a text', { site_id: '19' }, 'Turkish error'],
  ['another site has the common one', { site_id: NewZealand }, 'Error'],
  ['a variant', { site_id: Turkey, endsWith: 'declined' }, 'Declined'],
  ['no such variant', { site_id: Turkey, endsWith: 'expired' }, 'Turkish error'],
  ['no variant of the common key', { site_id: NewZealand, endsWith: 'declined' }, 'Error'],
  ['a variant without a country', { site_id: Spain, endsWith: 'declined' }, 'Plain declined'],
  ['no text in the language', { site_id: Turkey, currentLanguage: 'es' }, ''],
  ['only another site has it', { site_id: Turkey, placeHolder: 'only' }, ''],
  ['no such key', { placeHolder: 'x' }, ''],
  [
    'developers see it',
    { placeHolder: 'x', isDev: true },
    'Missing translation [site_id: -1, key: x]',
  ],
])('look-up: %s', (_, request, text) => {
  const requested = { allTransData: table, placeHolder: 'error.title', ...request };
  expect(getTranslationValue(requested)).toBe(text);
});

test("the full entry is the site's own, never the common one", () => {
  expect(getTranslationObject(table, 'error.title', Turkey)).toEqual(table['TR.error.title']);
  expect(getTranslationObject(table, 'plain', Turkey)).toBeUndefined();
});

test('texts are found by the listed key or by a key derived from the name, and unknown names are undefined', () => {
  const result = useTranslation(NewZealand, 'en', texts);
  expect(result.Translate.Home_label).toBe(texts['tab.home']?.en);
  expect(result.Translate.Authentication_mobile_label).toBe(
    texts['Authentication.mobile_label']?.en,
  );
  expect(result.Translate.OrderHistory_delivered).toBe(texts['order_history.delivered']?.en);
  expect(result.SurveyViewTranslation.Header_Title).toBe(texts['surveys_view.header_title']?.en);
  expect(result.VideoViewTranslation.Header_Title).toBe(texts['videos_view.header_title']?.en);
  expect(result.OffersViewTranslation.YourPointsView_new_to_old).toBe(
    result.Translate.YourPointsView_new_to_old,
  );
  expect(result.translateMember('Home_label')).toBe(result.Translate.Home_label);
  expect(['Task_unknown', 'toString'].map(result.translateMember)).toEqual(['', '']);
});

test('the calendar reads names by position', () => {
  const { MonthNamesTranslations, WeekDayNamesShortTranslations } = useTranslation(-1, 'en', texts);
  const months = Object.values(MonthNamesTranslations);
  expect([months.length, months[0], months[11]]).toEqual([12, 'January', 'December']);
  expect(Object.values(WeekDayNamesShortTranslations)).toEqual([
    'Sun',
    'Mon',
    'Tue',
    'Wed',
    'Thu',
    'Fri',
    'Sat',
  ]);
});

test('the card form picks the text of the provider’s code', () => {
  const expired = { 'NZ.stripe.card_verify_error_title.expired_card': { en: 'It has expired' } };
  const { PaymentMethodTranslations } = useTranslation(NewZealand, 'en', { ...texts, ...expired });
  const title = PaymentMethodTranslations.stripe_card_verify_error_title;
  expect(title({ endsWith: 'expired_card' })).toBe('It has expired');
  expect(title({ endsWith: 'unheard_of' })).toBe(title());
  expect(PaymentMethodTranslations.stripe_cta_label).toBe(texts['stripe.cta_label']?.en);
});

const members = Array.from({ length: 19 }, (_, index) => `error_title_${index + 100}`);

function Screen() {
  const { translateMember, translateTo } = useTranslate();
  return (
    <>
      <Text>{translateTo('tab.home')}</Text>
      {members.map((member) => (
        <Text key={member}>{translateMember(member)}</Text>
      ))}
    </>
  );
}

test('rendering 20 texts looks up 20 texts, however many there are', () => {
  const read: string[] = [];
  const counted = new Proxy(texts, {
    get: (target, key: string) => {
      if (target[key]) read.push(key);
      return target[key];
    },
  });
  const { dispatch, ...screen } = renderInApp(<Screen />, { global: { translation: counted } });
  expect(screen.getByText('Home')).toBeTruthy();
  expect(Object.keys(texts).length).toBeGreaterThan(2500);
  expect(read.length).toBeLessThanOrEqual(20);

  act(() => {
    dispatch(setCurrentLanguageAction({ languageCode: 'es' }));
  });
  expect(screen.getByText('Inicio')).toBeTruthy();
});
