import { StyleSheet } from 'react-native';
import { FailedLoads, type NamedLoad, useFailedLoads } from '#/components/feedback/FailedLoads';
import { Spinner } from '#/components/feedback/Spinner';
import { ContainerView } from '#/components/layout/ContainerView';
import { COLOR } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { widthPercent } from '#/utils/viewport';
import { EmptyTargets } from './EmptyTargets';

interface NoTargetProps {
  header: string;
  /** True while the target may still arrive. */
  loading?: boolean;
  /** Requests that may have failed. */
  loads?: readonly NamedLoad[];
  testID: string;
}

/** The page of a target that isn't there: the store doesn't have it, or it isn't loaded yet. */
export function NoTarget({ header, loading = false, loads = [], testID }: NoTargetProps) {
  const { getAppImagesById } = useAppImage();
  const hasFailed = useFailedLoads(loads).length > 0;
  return (
    <ContainerView
      toolbarTitle={header}
      containerStyle={styles.screen}
      disableScrollView
      testID={testID}
    >
      <Spinner loading={loading} style={styles.spinner} />
      {!loading && <FailedLoads loads={loads} />}
      {!loading && !hasFailed && (
        <EmptyTargets imageSource={getAppImagesById(AppImagesId.EmptyOrdersImage)} />
      )}
    </ContainerView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  spinner: { marginTop: widthPercent(20) },
});
