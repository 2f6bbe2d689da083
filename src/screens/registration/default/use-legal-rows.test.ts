import { act } from '@testing-library/react-native';
import { environment } from '#/api/environment';
import { growthBook } from '#/api/remote-flags';
import { ContentTag, CountrySiteId, growthBookFeatureFlags as flags } from '#/constants';
import { getChangedDocuments } from '#/hooks/session/legal-documents';
import { renderHookInApp } from '#/testing/render';
import { getAcceptedDocuments, type Ticked } from '../accepted-documents';
import { noAcceptances } from '../registration-state';
import { useRegistration } from '../use-registration';
import { useLegalRows } from './use-legal-rows';

const contentData = [
  ContentTag.TERMS_AND_CONDITION_ID,
  ContentTag.LEGAL_POLICY_ID,
  ContentTag.GDPR_ID,
  ContentTag.PRIVACY_POLICY_NOTE,
  ContentTag.PRIVACY_NOTICE,
].map((id) => ({ id, version_number: 3, tags: [] }));

const site = { ...environment };
afterEach(() => {
  Object.assign(environment, site);
  act(() => growthBook.setFeatures({}));
});

const useLegalStep = () => {
  const registration = useRegistration();
  return { registration, rows: useLegalRows(registration) };
};

/** Returns the documents that a new user must accept after a registration with all boxes ticked. */
function getOpenDocuments(country: string, siteId: number, hasNoticeBox: boolean) {
  Object.assign(environment, { API_SITE_ID: String(siteId), COUNTRY_IDENTIFIER: country });
  const uid = `${country}_Registration_UserDetail_PrivacyPolicyAndPrivacyNotice`;
  const { result, getState } = renderHookInApp(useLegalStep, {
    global: { contentData, featureFlags: [{ uid, enable: String(hasNoticeBox) }] },
  });
  const { registration, rows } = result.current;
  const boxes = rows.filter(({ title, isRequired }) => title !== undefined || isRequired);
  const ticked: Ticked = {
    ...noAcceptances,
    ...Object.fromEntries(boxes.map(({ accepted }) => [accepted, true])),
    isCheckedPrivacyPolicy: registration.rules.isPrivacyPolicyCheckboxVisible,
    isStoreOwnerConfirmed: true,
    isNoticeLinked: !registration.hasNoticeToAccept,
  };
  const termsAccepted = getAcceptedDocuments(ticked, siteId).map((contentId) => ({
    contentId,
    version_number: 3,
  }));
  return getChangedDocuments(getState(), { customers: { termsAccepted } });
}

test.each([
  ['classic', false],
  ['new', true],
])(
  'in the %s design new users aren’t asked again for what the registration has shown',
  (_, isNew) => {
    growthBook.setFeatures({ [flags.ENABLE_NEW_DESIGN]: { defaultValue: isNew } });
    const open = Object.entries(CountrySiteId).flatMap(([country, siteId]) =>
      [true, false].flatMap((hasNoticeBox) =>
        getOpenDocuments(country, siteId, hasNoticeBox).map((id) => `${country}: ${id}`),
      ),
    );
    // There the use of data has a page of its own, which needn't be opened in the new design.
    const optional = isNew ? ['Portugal: gdpr', 'Spain: gdpr', 'Turkey: gdpr'] : [];
    // Not shown where its box is off.
    const hidden = 'Romania: privacypolicyandnotes';
    expect([...new Set(open)].sort()).toEqual([...optional, hidden].sort());
  },
);
