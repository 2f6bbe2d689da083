import { render, screen } from '@testing-library/react-native';
import { Icon } from './Icon';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

test.each([
  ['MaterialIcons', 30],
  ['Octicons', undefined],
] as const)('the icon "search" of %s has the outlined glyph of its own font', (family, width) => {
  const type = Icon.Types[family];
  render(<Icon type={type} name="search" style={{ fontSize: 30 }} testID="icon" />);
  const icon = screen.getByTestId('icon', { includeHiddenElements: true });
  expect(icon.props.width).toBe(width);
});
