import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { growthBook } from '#/api/remote-flags';
import { growthBookFeatureFlags } from '#/constants';
import { views } from '#/hooks/navigation/routes';
import { links } from '#/platform/links';
import { setCountry } from '#/testing/country';
import { renderInApp } from '#/testing/render';
import { HelplineCard } from './HelplineCard';
import { InjectedHelplineCard } from './InjectedHelplineCard';

const mockRedirect = jest.fn();
jest.mock('#/hooks/navigation/use-navigate', () => ({
  useNavigate: () => ({ RedirectToView: mockRedirect }),
}));
jest.mock('#/platform/links', () => ({
  links: { open: jest.fn(async () => {}), canOpen: jest.fn(async () => true) },
}));

beforeEach(() => {
  jest.clearAllMocks();
  setCountry('NewZealand');
});

const withEmail = {
  global: {
    featureFlags: [
      { uid: `${environment.COUNTRY_IDENTIFIER}_Profile_isEmailHelpRequired`, enable: 'true' },
    ],
  },
};

test('calls, and writes in the name of the user', () => {
  const user = { userDetail: { customers: { userId: '0211234567@trevalo' } } };
  renderInApp(<HelplineCard />, { ...withEmail, user });
  fireEvent.press(screen.getByRole('button', { name: 'Helpline 0800 555 010' }));
  expect(links.open).toHaveBeenLastCalledWith('tel:0800555010');
  fireEvent.press(screen.getByText('help@trevalo.example'));
  expect(links.open).toHaveBeenLastCalledWith(
    'mailto:help@trevalo.example?subject=Question from store owner 0211234567',
  );
});

test.each([
  ['NewZealand', {}, ['Helpline', '0800 555 010', 'We’re happy to help']],
  ['Mexico', {}, ['Helpline', '0800 555 010 ext. 2']],
  ['NewZealand', { helplineRouteTypeErrorText: true }, ['Call our helpline', '0800 555 010']],
] as const)('in %s with %j the text is %j', (country, props, texts) => {
  setCountry(country);
  renderInApp(<HelplineCard {...props} />);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  const isGreeting = texts.some((text) => text === 'We’re happy to help');
  expect(screen.queryAllByText('We’re happy to help')).toHaveLength(isGreeting ? 1 : 0);
});

test.each([
  [undefined, 1],
  [false, 0],
])('a pop-up of the new design with showHelplineEmail %s has %i address', (showEmail, count) => {
  renderInApp(
    <InjectedHelplineCard designWithBorderAndWhiteBG showHelplineEmail={showEmail} />,
    withEmail,
  );
  expect(screen.queryAllByText('help@trevalo.example')).toHaveLength(count);
});

describe('countries where support is a form', () => {
  const setAddress = (address: string) =>
    growthBook.setFeatures({
      [growthBookFeatureFlags.CONTACT_US_EMAIL]: { defaultValue: address },
    });
  beforeEach(() => setCountry('SaudiArabia'));

  test.each([
    ['nobody is signed in', 'ask@trevalo.example', false, true],
    ['there is no address', '', false, false],
    ['somebody is signed in', 'ask@trevalo.example', true, false],
  ])('%s', async (_name, address, loginstatus, isMail) => {
    setAddress(address);
    const onCloseModal = jest.fn();
    renderInApp(<HelplineCard onCloseModal={onCloseModal} />, { user: { loginstatus } });
    fireEvent.press(screen.getByRole('button', { name: 'Write to us' }));
    if (isMail) {
      await waitFor(() => expect(links.open).toHaveBeenCalledTimes(1));
      expect(jest.mocked(links.open).mock.calls[0]?.[0]).toMatch(/^mailto:ask@trevalo\.example\?/);
    }
    expect(mockRedirect.mock.calls).toEqual(isMail ? [] : [[views.userFeedback]]);
    expect(onCloseModal).toHaveBeenCalledTimes(isMail ? 0 : 1);
  });
});
