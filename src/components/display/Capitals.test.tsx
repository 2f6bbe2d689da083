import { screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { Capitals } from './Capitals';

test('a text is capitalised by the rules of its language', () => {
  const translation = { a: { tr_TR: 'hediye ile', en: 'with a gift' }, b: { en: 'illy' } };
  renderInApp(
    <>
      <Capitals text="hediye ile" />
      <Capitals text="with a gift" />
      <Capitals text={{ tr_TR: 'illy', en: 'illy' }} isTitle />
      <Capitals text={{ tr_TR: 'iki kutu', en: 'two cases' }} isTitle />
    </>,
    { global: { currentLanguage: 'tr_TR', translation } },
  );
  for (const text of ['HEDİYE İLE', 'WITH A GIFT', 'Illy', 'İki Kutu']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
});
