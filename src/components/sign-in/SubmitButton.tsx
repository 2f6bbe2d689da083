import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { InputError } from '#/components/inputs/InputError';
import { theme } from '#/components/theme/colors';
import { widthPercent } from '#/utils/viewport';
import { entryStyles } from './entry-styles';

interface Props {
  title: string;
  onPress: () => void;
  /** False for a grey button. It still takes presses: the form then shows what is missing. */
  isReady: boolean;
  isBusy?: boolean;
  hasArrow?: boolean;
  /** Error message if the form couldn't be sent. */
  failure?: string;
  testID: string;
  containerTestID?: string;
}

/** The submit button of the forms before the sign-in. */
export function SubmitButton({
  title,
  onPress,
  isReady,
  isBusy = false,
  hasArrow = false,
  failure,
  testID,
  containerTestID,
}: Props) {
  return (
    <>
      <InputError isError={failure !== undefined} errorMessage={failure} />
      <Button
        title={title}
        onPress={() => onPress()}
        isLoading={isBusy}
        variant={isReady ? 'primary' : 'inactive'}
        rightIcon={
          hasArrow && (
            <Icon
              type={Icon.Types.AntDesign}
              name="arrowright"
              size={widthPercent(6)}
              color={isReady ? theme.action_Buttons_Text_Color : theme.LABLE_COLOR}
            />
          )
        }
        style={entryStyles.button}
        textStyle={entryStyles.buttonText}
        testID={testID}
        containerTestID={containerTestID}
      />
    </>
  );
}
