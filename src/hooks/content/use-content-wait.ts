import { useAppSelector } from '#/state/hooks';
import { hasLoadFailed } from '#/state/loads/reducer';
import { useContent } from './use-content';

/**
 * Whether the store's content is still to come. Until then nobody knows what there is none of. Each answer
 * replaces the empty metadata of a store that has just been entered: one that the device has kept by none.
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
    /** Loads the content again; undefined unless it could not be loaded. */
    retry: isMissing && haveFailed ? () => void handleAllContentWithToken() : undefined,
  };
}
