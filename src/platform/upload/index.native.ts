import type { AppendFile } from './types';

export const appendFile: AppendFile = async (form, field, { uri, type, name }) => {
  // React Native reads the file itself when the form is sent; it needs only this record.
  form.append(field, { uri, type, name } as unknown as Blob);
};
