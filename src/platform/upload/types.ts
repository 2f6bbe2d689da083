/** A file on the device, such as a photo just taken. */
export interface LocalFile {
  uri: string;
  type: string;
  name: string;
}

/** Adds a file to a form that is sent to a server. */
export type AppendFile = (form: FormData, field: string, file: LocalFile) => Promise<void>;
