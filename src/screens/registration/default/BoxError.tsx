import { StyleSheet } from 'react-native';
import { InputError, type InputErrorProps } from '#/components/inputs/InputError';
import { widthPercent } from '#/utils/viewport';

/** Error message close to the checkbox that it is about. */
export const BoxError = (props: Pick<InputErrorProps, 'isError' | 'errorMessage'>) => (
  <InputError {...props} isShowErrorIcon errorMessageContainerStyle={styles.message} />
);

const styles = StyleSheet.create({
  message: { marginTop: widthPercent(-1.5), marginBottom: widthPercent(2.5) },
});
