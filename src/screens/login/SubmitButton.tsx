import { Button } from '#/components/buttons/Button';
import { InputError } from '#/components/inputs/InputError';
import { entryStyles } from './entry-styles';

interface Props {
  title: string;
  onPress: () => void;
  /** A grey button still takes presses: the form then says what it lacks. */
  isReady: boolean;
  isBusy?: boolean;
  /** Why the form could not be sent. */
  failure?: string;
  testID: string;
}

/** Sends a form before the sign-in. */
export function SubmitButton({ title, onPress, isReady, isBusy = false, failure, testID }: Props) {
  return (
    <>
      <InputError isError={failure !== undefined} errorMessage={failure} />
      <Button
        title={title}
        onPress={() => onPress()}
        isLoading={isBusy}
        style={[entryStyles.button, !isReady && entryStyles.waitingButton]}
        textStyle={[entryStyles.buttonText, !isReady && entryStyles.waitingText]}
        testID={testID}
      />
    </>
  );
}
