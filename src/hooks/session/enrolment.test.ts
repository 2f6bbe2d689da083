import { JiraStatus } from '#/constants';
import type { StoreRecord } from '#/types/stores';
import { findEnrolmentWarning } from './enrolment';

const store = (storeId: string, enrolledJiraStatus?: string | null): StoreRecord => ({
  storeId,
  enrolledJiraStatus,
  issueLink: `ticket-${storeId}`,
});
const done = store('done', JiraStatus.Done);
const checked = store('checked', 'In progress');
const cancelled = store('cancelled', JiraStatus.Cancel);
const unknown = store('unknown');

test.each<[string, StoreRecord[], StoreRecord | undefined, object | undefined]>([
  ['an only store that was rejected', [cancelled], cancelled, { kind: 'rejected' }],
  ['an only store that is being checked', [checked], checked, { kind: 'all' }],
  ['all stores, before one is chosen', [checked, cancelled], undefined, { link: 'ticket-checked' }],
  ['one of several', [checked, done], checked, { kind: 'oneOfSeveral' }],
  ['nothing while there is one to choose', [checked, done], undefined, undefined],
  ['nothing where the check did not answer', [unknown, unknown], undefined, undefined],
  ['nothing without stores', [], undefined, undefined],
])('a user gets a warning about %s', (_, allStores, currentStore, warning) => {
  const found = findEnrolmentWarning({ allStores, currentStore } as never);
  if (warning) expect(found).toMatchObject(warning);
  else expect(found).toBeUndefined();
});
