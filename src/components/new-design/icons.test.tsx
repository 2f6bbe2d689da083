import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Icon as ClassicIcon } from '#/components/display/Icon';
import { iconFamilies } from '#/components/display/icon-families';
import { ButtonIcon } from './ButtonIcon';
import { Icon } from './Icon';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
const mockPress = jest.fn();
beforeEach(() => mockPress.mockClear());
let mockIsRightToLeft = false;
jest.mock('#/platform/layout-direction', () => ({
  layoutDirection: { isRightToLeft: () => mockIsRightToLeft },
}));

test.each([
  [false, {}, 1],
  [true, {}, -1],
  [true, { shouldReverse: false }, 1],
  [true, { style: { transform: [{ scaleX: 2 }] } }, 2],
])('right to left is %p: an icon with %j has the width %p', (isRightToLeft, props, scaleX) => {
  mockIsRightToLeft = isRightToLeft;
  render(<Icon name="arrow-forward" {...props} />);
  const icon = screen.getByTestId('arrow-forward-icon', { includeHiddenElements: true });
  expect(StyleSheet.flatten(icon.props.style).transform[0]).toEqual({ scaleX });
});

test('a tick and the icons of a video look the same in every language', () => {
  mockIsRightToLeft = true;
  for (const name of ['play-arrow', 'check-circle', 'access-time']) {
    render(<Icon name={name} />);
    const icon = screen.getByTestId(`${name}-icon`, { includeHiddenElements: true });
    expect(StyleSheet.flatten(icon.props.style).transform[0]).toEqual({ scaleX: 1 });
  }
});

test.each([
  ['search', <Icon key="new" name="search" onPress={mockPress} />],
  ['person outline', <Icon key="new" name="person-outline" onPress={mockPress} />],
  ['Find', <Icon key="new" name="gift" accessibilityLabel="Find" onPress={mockPress} />],
  [
    'search',
    <ClassicIcon key="old" type={iconFamilies.MaterialIcons} name="search" onPress={mockPress} />,
  ],
])('an icon that can be pressed is a button with the name "%s"', (name, icon) => {
  render(icon);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(mockPress).toHaveBeenCalledTimes(1);
});

test('an icon button has an accessible name', () => {
  const onPress = jest.fn();
  render(<ButtonIcon icon="close" type="naked" accessibilityLabel="Close" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
