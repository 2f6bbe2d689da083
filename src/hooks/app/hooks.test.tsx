import { act } from '@testing-library/react-native';
import { CacheService } from '#/api/cache-service';
import { environment } from '#/api/environment';
import { AppImagesId } from '#/constants';
import { showAlert } from '#/platform/alert';
import { links } from '#/platform/links';
import { sessionReplay } from '#/platform/session-replay';
import { contentSuccess, featureFlagLoadingSuccess } from '#/state/global/actions';
import { changeCurrentStore } from '#/state/store/actions';
import { renderHookInApp } from '#/testing/render';
import { useFullstoryIdentity } from './monitoring';
import { useAppImage } from './use-app-image';
import { useCurrencyFormatter } from './use-currency-formatter';
import { useGlobal } from './use-global';

// Romania
jest.mock('#/platform/build-config', () => ({ buildConfig: { API_SITE_ID: '14' } }));
jest.mock('#/platform/alert', () => ({ showAlert: jest.fn() }));

test('amounts are formatted for the site, and a missing one is empty', () => {
  const { dispatch, result } = renderHookInApp(useCurrencyFormatter);
  const entries = { Config_CurrencyType: 'en-US', Config_CurrencyCode: 'RON' };
  const featureFlags = Object.entries(entries).map(([name, enable]) => ({
    uid: `${environment.COUNTRY_IDENTIFIER}_${name}`,
    enable,
  }));
  act(() => {
    dispatch(featureFlagLoadingSuccess({ featureFlags }));
  });
  const { currencyFormat, pointFormat } = result.current;
  expect(currencyFormat(0)).toBe('0 ron');
  expect(currencyFormat('')).toBe('');
  expect(currencyFormat(undefined)).toBe('');
  expect(currencyFormat('odd')).toBe('');
  expect(pointFormat('odd')).toBe('0');
  expect(pointFormat(1234.9)).toBe('1,234');
});

test('an image of the content is looked up until it is loaded', () => {
  const { dispatch, result } = renderHookInApp(useAppImage);
  const id = AppImagesId.WelcomeImage;
  const getImage = () => result.current.getAppImagesById(id);
  expect(result.current.getAppImagesById('https://a.example/b.png')).toBe(
    'https://a.example/b.png',
  );
  expect(getImage()).toBeNull();
  const item = { id: 'app-images', tags: ['AppImages'], images: [{ id, image: '/welcome.svg' }] };
  act(() => {
    dispatch(contentSuccess({ payload: [item], request: { locale: 'en' } }));
  });
  expect(getImage()).toBe('/welcome.svg');
  CacheService.clearCache();
});

test.each([
  ['app://chat', true, undefined, ['app://chat'], false],
  ['app://chat', false, 'https://chat.example', ['https://chat.example'], false],
  ['', false, 'https://chat.example', ['https://chat.example'], false],
  ['app://chat', false, undefined, [], true],
  ['app://broken', true, undefined, ['app://broken'], true],
  ['app://broken', true, 'https://chat', ['app://broken', 'https://chat'], false],
])(
  'opening %j, which can be opened: %s, otherwise %s',
  async (url, isThere, fallback, opened, fails) => {
    jest.mocked(showAlert).mockClear();
    jest.spyOn(links, 'canOpen').mockResolvedValue(isThere);
    const open = jest.spyOn(links, 'open').mockReset();
    open.mockImplementation(async (address) => {
      if (address.includes('broken')) throw new Error('nothing opens it');
    });
    const { result } = renderHookInApp(useGlobal);
    await result.current.handleOpenUrl(url, fallback);
    expect(open.mock.calls.flat()).toEqual(opened);
    expect(showAlert).toHaveBeenCalledTimes(fails ? 1 : 0);
  },
);

test('session replay is notified of each change of store', () => {
  const send = jest.spyOn(sessionReplay, 'setUserVariables');
  const { dispatch } = renderHookInApp(useFullstoryIdentity);
  for (const storeId of ['A', 'B', 'B', 'A']) {
    act(() => {
      dispatch(changeCurrentStore({ storeId }));
    });
  }
  expect(send.mock.calls.flat()).toEqual([{ storeId: 'A' }, { storeId: 'B' }, { storeId: 'A' }]);
});
