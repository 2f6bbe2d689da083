import type { AppendFile } from './types';

export const appendFile: AppendFile = async (form, field, { uri, type, name }) => {
  // A phone's form reads the file itself, from this record, when it is sent.
  form.append(field, { uri, type, name } as unknown as Blob);
};
