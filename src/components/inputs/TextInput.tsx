import type { StyleProp, TextStyle } from 'react-native';
import { TextField, type TextFieldProps } from './TextField';

export interface TextInputProps extends Omit<TextFieldProps, 'style'> {
  style?: StyleProp<TextStyle>;
}

/** A `TextField` that doesn't look disabled when `editable` is left out. */
export function TextInput({ style, textFieldStyle, editable = true, ...rest }: TextInputProps) {
  return <TextField {...rest} editable={editable} textFieldStyle={[style, textFieldStyle]} />;
}
