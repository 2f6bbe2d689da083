import { useEffect, useEffectEvent } from 'react';
import type { SupportTicket } from '#/api/endpoints/support';
import { useReduxApi } from '#/hooks/api/use-redux-api';
import { useLanguage } from '#/hooks/language/use-language';
import { getIssueTypesAction } from '#/state/customer-service/loading';
import { useAppSelector, useAppStore } from '#/state/hooks';
import { isLoadedOrLoading } from '#/state/loads/reducer';
import { selectStoreId } from '#/state/selectors';

/** Returns a function for the name of a ticket, which is the issue that its reason belongs to. */
export function useIssueName() {
  const issueTypes = useAppSelector(({ customerService }) => customerService.issueTypes);
  return ({ reason }: SupportTicket): string | undefined =>
    issueTypes.find(({ reasons }) => reasons?.some(({ reasonId }) => reasonId === reason))
      ?.issueName;
}

/**
 * Loads the issues for each store, and again in each language. Returns a function that loads them
 * again after an error, since tickets have no name without them.
 */
export function useIssueTypesLoader(): () => void {
  const store = useAppStore();
  const { dispatchApi } = useReduxApi();
  const storeId = useAppSelector(selectStoreId);
  const language = useLanguage().currentLanguageCode.slice(0, 2);
  const load = () => void dispatchApi(getIssueTypesAction, { language });
  const start = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: reloads when the store or the language changes
  useEffect(() => start(), [storeId, language]);
  return () => {
    if (!isLoadedOrLoading(store.getState(), 'supportIssues')) load();
  };
}
