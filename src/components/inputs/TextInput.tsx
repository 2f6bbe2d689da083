import type { StyleProp, TextStyle } from 'react-native';
import { TextField, type TextFieldProps } from './TextField';

export interface TextInputProps extends Omit<TextFieldProps, 'style'> {
  style?: StyleProp<TextStyle>;
}

/** The text field under its plain name: it can be written in unless told otherwise. */
export function TextInput({ style, textFieldStyle, editable = true, ...rest }: TextInputProps) {
  return <TextField {...rest} editable={editable} textFieldStyle={[style, textFieldStyle]} />;
}
