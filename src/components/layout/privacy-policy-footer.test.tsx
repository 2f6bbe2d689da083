import { fireEvent, screen } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { CountrySiteId } from '#/constants';
import { navigation, renderInApp } from '#/testing/render';
import { PrivacyPolicyFooter } from './PrivacyPolicyFooter';

const siteId = environment.API_SITE_ID;
afterEach(() => Object.assign(environment, { API_SITE_ID: siteId }));

test('the privacy policy is only linked in countries that require it', () => {
  const open = jest.spyOn(navigation, 'dispatch');
  const { rerender } = renderInApp(<PrivacyPolicyFooter />);
  expect(screen.queryByRole('link')).toBeNull();

  Object.assign(environment, { API_SITE_ID: CountrySiteId.Chile });
  rerender(<PrivacyPolicyFooter isBorderVisible={false} />);
  fireEvent.press(screen.getByRole('link', { name: 'Privacy policy' }));
  expect(open).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: expect.objectContaining({
        name: 'HtmlContent',
        params: { contentTag: 'GDPR', redirectedFromPrivacyFooter: true },
      }),
    }),
  );
});
