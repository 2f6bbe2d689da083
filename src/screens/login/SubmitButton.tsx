import { Button } from '#/components/kit/Button';
import { entryStyles } from './entry-styles';

interface Props {
  title: string;
  onPress: () => void;
  /** A grey button still takes presses: the form then says what it lacks. */
  isReady: boolean;
  isBusy?: boolean;
  testID: string;
}

/** Sends a form before the sign-in. */
export function SubmitButton({ title, onPress, isReady, isBusy = false, testID }: Props) {
  return (
    <Button
      title={title}
      onPress={() => onPress()}
      isLoading={isBusy}
      style={[entryStyles.button, !isReady && entryStyles.waitingButton]}
      textStyle={[entryStyles.buttonText, !isReady && entryStyles.waitingText]}
      testID={testID}
    />
  );
}
