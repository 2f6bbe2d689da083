import { act, fireEvent, screen } from '@testing-library/react-native';
import { DatePicker } from '#/components/inputs/calendar/DatePicker';
import { processFlags } from '#/hooks/ui/process-flags';
import { renderInApp } from '#/testing/render';
import { ClearAllConfirmation } from './ClearAllConfirmation';
import { ConfirmationModalPopup } from './ConfirmationModal';
import { DrawerPopUp } from './DrawerPopUp';
import { FailureModal } from './FailureModal';
import { MessageModal } from './MessageModal';
import { NoInternetModal } from './NoInternetModal';
import { SuccessFailureModal } from './SuccessFailureModal';
import { UpdateModalPopup } from './UpdateModalPopup';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('#/hooks/ui/use-native-calendar', () => ({ isPickerDialog: true }));
// These buttons call their handlers after a short delay.
jest.mock('#/utils/deferred', () => ({
  ...jest.requireActual('#/utils/deferred'),
  invokeAsync: (step: () => void) => step(),
}));

jest.mock('#/platform/interactions', () => ({
  afterInteractions(step: () => void) {
    step();
    return () => {};
  },
}));

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['No', false, ['close']],
  ['No', true, ['call']],
  ['Yes', false, ['continue']],
  ['Close', false, ['close']],
])('the sheet’s button %s (calls the helpline: %p)', (name, isCallHelpLine, expected) => {
  const calls: string[] = [];
  renderInApp(
    <ClearAllConfirmation
      show
      isCallHelpLine={isCallHelpLine}
      onClose={() => calls.push('close')}
      onPrimaryPress={() => calls.push('call')}
      onContinue={() => calls.push('continue')}
      primaryBtnTitle="No"
      secondaryBtnTitle="Yes"
    />,
  );
  press(name);
  expect(calls).toEqual(expected);
});

test('the first button closes an error', () => {
  const close = jest.fn();
  const other = jest.fn();
  renderInApp(
    <FailureModal show onClose={close} primaryButtonText="Back" primaryButtonPress={other} />,
  );
  press('Back');
  expect(close).toHaveBeenCalledTimes(1);
  expect(other).not.toHaveBeenCalled();
});

test('success and failure show by their own flags', () => {
  const texts = { successTranslate: { headerText: 'Done' }, failureTranslate: { title: 'Failed' } };
  const { rerender } = renderInApp(<SuccessFailureModal {...texts} />);
  const shown = () => ['Done', 'Failed'].filter((text) => screen.queryByText(text));
  expect(shown()).toEqual([]);
  rerender(<SuccessFailureModal {...texts} showFailure />);
  expect(shown()).toEqual(['Failed']);
  rerender(<SuccessFailureModal {...texts} showSuccess showFailure />);
  expect(shown()).toEqual(['Done', 'Failed']);
});

test('without a connection the texts may be missing too', () => {
  const retry = jest.fn();
  renderInApp(<NoInternetModal isVisible onRetry={retry} />);
  expect(screen.getByText('No internet Connection')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  press('Try Again');
  expect(retry).toHaveBeenCalledTimes(1);
});

test('a flag tells the rest of the app whether the update pop-up is open', () => {
  const read = () => processFlags.ShowingUpdateModalPopup;
  const { rerender, unmount } = renderInApp(<UpdateModalPopup />);
  expect(read()).toBe(false);
  rerender(<UpdateModalPopup visible />);
  expect(read()).toBe(true);
  unmount();
  expect(read()).toBeUndefined();
});

test('every button that leaves the drawer closes it', () => {
  const close = jest.fn();
  const translation = { 'Ocelis.rewards_targets_continue': { en: 'Continue' } };
  renderInApp(<DrawerPopUp visible title="Photos" onClose={close} />, {
    global: { currentLanguage: 'en', translation },
  });
  const closers = screen.getAllByRole('button', { includeHiddenElements: true });
  for (const button of closers) fireEvent.press(button);
  expect(close).toHaveBeenCalledTimes(closers.length);
});

test.each([
  ['in the language of the app', { 'CreateSupport.ok_btn_label': { ar: 'حسنًا' } }, 'حسنًا'],
  ['even without a text for it', {}, 'OK'],
])('a message has a button %s', (_, translation, title) => {
  const go = jest.fn();
  renderInApp(<MessageModal visible title="Sent" onButtonPress={go} />, {
    global: { currentLanguage: 'ar', translation },
  });
  press(title);
  expect(go).toHaveBeenCalledTimes(1);
});

test('a date is picked within its limits', () => {
  const change = jest.fn();
  const day = (date: number) => new Date(2024, 1, date);
  renderInApp(<DatePicker date={day(10)} minDate={day(5)} maxDate={day(20)} onChange={change} />);
  fireEvent.press(screen.getByRole('option', { name: '4 February 2024' }));
  expect(change).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('option', { name: '20 February 2024' }));
  expect(change).toHaveBeenLastCalledWith({ type: 'set' }, day(20));
  press('Next');
  expect(screen.getByText('February 2024')).toBeOnTheScreen();
  act(() => press('Cancel'));
  expect(change).toHaveBeenLastCalledWith({ type: 'dismissed' });
});

test('a pop-up that opens by itself ignores the second press on the previous one', () => {
  jest.useFakeTimers();
  const onConfirm = jest.fn();
  renderInApp(
    <ConfirmationModalPopup
      visible
      opensByItself
      confirmationText="See my points"
      {...{ onConfirm }}
    />,
  );
  act(() => jest.advanceTimersByTime(100));
  fireEvent.press(screen.getByText('See my points'));
  act(() => jest.advanceTimersByTime(1_000));
  expect(onConfirm).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('See my points'));
  act(() => jest.advanceTimersByTime(1_000));
  expect(onConfirm).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
