import { renderHook } from '@testing-library/react-native';
import { useUnsavedChangesListener } from './use-unsaved-changes-listener';

let mockIsFocused = true;
let mockHasChanges = true;
let mockLeave: ((event?: object) => boolean | undefined) | undefined;

jest.mock('@react-navigation/native', () => ({
  useIsFocused: () => mockIsFocused,
  useRoute: () => ({ name: 'Catalogue' }),
}));
jest.mock('#/hooks/catalogue/use-unsaved-changes', () => ({
  useUnsavedChangesAction: () => ({ handleValidateUnsavedChanges: () => mockHasChanges }),
}));
jest.mock('#/hooks/navigation/use-navigate', () => ({
  useNavigate: () => ({
    useGoBackHandler(handler: typeof mockLeave) {
      mockLeave = handler;
    },
  }),
}));

test.each([
  ['the back key asks about the changes', true, true, undefined, true],
  ['without changes it goes back', true, false, undefined, false],
  // Otherwise the back button would do nothing while the confirmation is open.
  ['below another screen it is left alone', false, true, undefined, false],
  ['a tab asks from below as well', false, true, {}, true],
])('%s', (_name, isFocused, hasChanges, event, isBlocked) => {
  [mockIsFocused, mockHasChanges] = [isFocused, hasChanges];
  renderHook(useUnsavedChangesListener);
  expect(mockLeave?.(event)).toBe(isBlocked);
});
