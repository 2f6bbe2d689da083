import type { StyleProp, TextStyle } from 'react-native';
import { TextField, type TextFieldProps } from './TextField';

export interface TextInputProps extends Omit<TextFieldProps, 'style'> {
  style?: StyleProp<TextStyle>;
}

/** `TextField` that is editable by default. */
export function TextInput({ style, textFieldStyle, editable = true, ...rest }: TextInputProps) {
  return <TextField {...rest} editable={editable} textFieldStyle={[style, textFieldStyle]} />;
}
