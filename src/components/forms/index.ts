export { ControlledInputField } from './ControlledInputField';
export { InputError } from './InputError';
export { InputField } from './InputField';
export { InputStyles } from './input-styles';
export { PasswordHelp } from './PasswordHelp';
export { SecureTextEntry } from './SecureTextEntry';
