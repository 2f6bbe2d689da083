import { act, fireEvent, screen } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { Button } from '#/components/buttons/Button';
import { ButtonRightArrow } from '#/components/buttons/ButtonRightArrow';
import { LinkButton } from '#/components/buttons/LinkButton';
import { ControlledTextCheckBox } from '#/components/unused/ControlledTextCheckBox';
import { renderInApp } from '#/testing/render';
import { CheckBox } from './CheckBox';
import { RadioButton } from './RadioButton';
import { SeekBar } from './SeekBar';
import { Switch } from './Switch';

// Loads the icon fonts at once; otherwise each icon would re-render after the test.
jest.mock('expo-font', () => ({ isLoaded: () => true }));

function ConsentForm({ onPress }: { onPress: (value: boolean) => void }) {
  const { control } = useForm<{ news?: boolean }>();
  return <ControlledTextCheckBox control={control} name="news" label="News" onPress={onPress} />;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a button responds to a press after it shows the busy state, and recovers from an error', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const onPress = jest.fn(() => {
    throw new Error('no');
  });
  renderInApp(<Button title="Order" onPress={onPress} />);
  const button = screen.getByRole('button');

  fireEvent.press(button);
  expect(onPress).not.toHaveBeenCalled();
  const hidden = { includeHiddenElements: true };
  expect(screen.getByTestId('button_loading_spinner', hidden)).toBeOnTheScreen();
  act(() => jest.runAllTimers());
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(warn).toHaveBeenCalled();
  expect(screen.queryByTestId('button_loading_spinner', hidden)).toBeNull();
  warn.mockRestore();
});

test('which buttons can be pressed', () => {
  const onPress = jest.fn();
  renderInApp(
    <>
      <Button title="Off" disabled onPress={onPress} />
      <Button title="Busy" isLoading onPress={onPress} />
      <ButtonRightArrow title="Arrow off" disabled onPress={onPress} />
      <LinkButton btnLinkTitle="Link off" disabled onPress={onPress} />
      <ButtonRightArrow title="Arrow busy" isLoading onPress={onPress} />
    </>,
  );
  for (const name of [/^Off/, /^Busy/, 'Arrow off', 'Link off']) {
    fireEvent.press(screen.getAllByRole('button', { name })[0] as never);
  }
  act(() => jest.runAllTimers());
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Arrow busy' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a check box is checked by true alone; box, title and link have each their own press', () => {
  const [onPress, onTextPress, onSubtitlePress] = [jest.fn(), jest.fn(), jest.fn()];
  const presses = { onPress, onTextPress, onSubtitlePress };
  renderInApp(
    <CheckBox value={1 as never} title="I accept the" subTitle="terms" iconDisabled {...presses} />,
  );
  const box = screen.getByRole('checkbox', { name: 'I accept the terms' });
  expect(box).not.toBeChecked();

  fireEvent.press(box);
  fireEvent.press(screen.getByText(/I accept/));
  fireEvent.press(screen.getByText('terms'));
  expect([onPress, onTextPress, onSubtitlePress].map((press) => press.mock.calls.length)).toEqual([
    0, 1, 1,
  ]);
});

test('a check box of a form toggles its field', () => {
  const onPress = jest.fn();
  renderInApp(<ConsentForm onPress={onPress} />);
  const box = () => screen.getByRole('checkbox', { name: 'News' });
  expect(box()).not.toBeChecked();
  fireEvent.press(box());
  expect(box()).toBeChecked();
  fireEvent.press(box());
  expect(onPress.mock.calls).toEqual([[true], [false]]);
});

test('a disabled radio button still has its text; a switch calls back without an event', () => {
  const [onPress, onTextPress, onSwitch] = [jest.fn(), jest.fn(), jest.fn()];
  renderInApp(
    <>
      <RadioButton title="Cash" isShowDisableRadinButton {...{ onPress, onTextPress }} />
      <Switch aria-label="News" value onPress={onSwitch} />
    </>,
  );
  fireEvent.press(screen.getByRole('radio', { name: 'Cash' }));
  fireEvent.press(screen.getByText(/Cash/));
  expect([onPress.mock.calls.length, onTextPress.mock.calls.length]).toEqual([0, 1]);

  const toggle = screen.getByRole('switch', { name: 'News' });
  expect(toggle).toBeChecked();
  fireEvent.press(toggle);
  expect(onSwitch.mock.calls).toEqual([[]]);
});

test('the bar of a video follows it again after the user has moved it', () => {
  const renderBar = (value: number) => (
    <SeekBar value={value} maximum={100} onRelease={() => {}} testID="bar" />
  );
  const { rerender } = renderInApp(renderBar(0));
  const bar = screen.getByTestId('bar');
  const touch = { nativeEvent: { locationX: 53, pageX: 53 } };
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 1000 } } });
  fireEvent(bar, 'responderGrant', touch);
  fireEvent(bar, 'responderRelease', touch);
  const readAt = (value: number) => {
    rerender(renderBar(value));
    return screen.getByTestId('bar').props['aria-valuenow'];
  };
  // A video may still report the earlier position at first, and returns to the start when it ends.
  expect([5, 0, 5, 7, 0].map(readAt)).toEqual([5, 5, 5, 7, 0]);
});
