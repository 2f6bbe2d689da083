import type { AppendFile } from './types';

export const appendFile: AppendFile = async (form, field, { uri, type, name }) => {
  const content = await (await fetch(uri)).blob();
  form.append(field, new Blob([content], { type }), name);
};
