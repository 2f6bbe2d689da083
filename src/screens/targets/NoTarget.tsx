import { StyleSheet } from 'react-native';
import { ContainerView } from '#/components/layout/ContainerView';
import { COLOR } from '#/components/theme/colors';
import { AppImagesId } from '#/constants';
import { useAppImage } from '#/hooks/app/use-app-image';
import { EmptyTargets } from './EmptyTargets';

interface NoTargetProps {
  header: string;
  testID: string;
}

/** The page of a target that the store doesn't have, or has no longer. */
export function NoTarget({ header, testID }: NoTargetProps) {
  const { getAppImagesById } = useAppImage();
  return (
    <ContainerView
      toolbarTitle={header}
      containerStyle={styles.screen}
      disableScrollView
      testID={testID}
    >
      <EmptyTargets imageSource={getAppImagesById(AppImagesId.EmptyOrdersImage)} />
    </ContainerView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLOR.WHITE } });
