import { useAppSelector } from '#/state/hooks';
import { hasLoadFailed } from '#/state/loads/reducer';
import { useContent } from './use-content';

/**
 * Returns whether the store's content is still loading. Until then, missing items don't mean that
 * there are none. After a switch of stores the metadata is an empty record, until a response
 * replaces it or cached content sets it to undefined.
 */
export function useContentWait() {
  const { handleAllContentWithToken } = useContent();
  const isMissing = useAppSelector(
    ({ global: { contentDataWithToken: items, metaDataContent } }) =>
      items.length === 0 &&
      metaDataContent !== undefined &&
      metaDataContent.activities === undefined,
  );
  const haveFailed = useAppSelector((state) => hasLoadFailed(state, 'content'));
  return {
    loading: isMissing && !haveFailed,
    /** Loads the content again; undefined unless the load has failed. */
    retry: isMissing && haveFailed ? () => void handleAllContentWithToken() : undefined,
  };
}
