import { fireEvent, screen } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { CountrySiteId, JiraStatus } from '#/constants';
import { renderInApp } from '#/testing/render';
import { StoreList } from './StoreList';

const stores = Array.from({ length: 5 }, (_, index) => ({
  storeId: `50${index}`,
  name: `Store ${index}`,
  enrolledJiraStatus: index === 1 ? 'In progress' : JiraStatus.Done,
}));
const translation = {
  'myprofile.your_stores': { en: 'Your stores' },
  'myprofile.see_all': { en: 'See all' },
};
const contents = { contentData: [], contentDataWithToken: [] };
const state = {
  user: {},
  store: {},
  global: { currentLanguage: 'en', translation, featureFlags: [], ...contents },
};

const usualSite = environment.API_SITE_ID;
afterEach(() => {
  environment.API_SITE_ID = usualSite;
});

test('a store that is not verified cannot be chosen, but the user can ask about it', () => {
  environment.API_SITE_ID = String(CountrySiteId.Egypt);
  const choose = jest.fn();
  renderInApp(<StoreList stores={stores} storeData={stores} handleSelectedStore={choose} />, state);
  fireEvent.press(screen.getByText('Store 1'));
  expect(choose).not.toHaveBeenCalled();
  expect(screen.getAllByTestId(/txt_check_status/)).toHaveLength(1);
  fireEvent.press(screen.getByText('Store 2'));
  expect(choose).toHaveBeenCalledWith('502');
});

test('a single store is a list only as the result of a search', () => {
  const only = {
    stores: stores.slice(0, 1),
    storeData: stores.slice(0, 1),
  };
  const { rerender } = renderInApp(<StoreList {...only} />, state);
  expect(screen.queryByText('Store 0')).toBeNull();
  rerender(<StoreList {...only} searchStore />);
  expect(screen.getByText('Store 0')).toBeTruthy();
});
