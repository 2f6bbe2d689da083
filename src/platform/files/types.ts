export interface Download {
  /** HTTP status. With anything but 200 the file isn't usable. */
  status: number;
  path: string;
}

/** Path of a saved file; undefined if the system itself has shown the user where it is. */
export type SavedPath = string | undefined;

export interface Files {
  /** Downloads a file to a temporary folder, from where it is passed to `save` or `remove`. */
  download(
    address: string,
    name: string,
    headers?: Readonly<Record<string, string>>,
  ): Promise<Download>;
  /**
   * Saves a file of the app where the user can find it, with the time in its name. On Android it
   * replaces earlier copies with the same name.
   */
  save(path: string, name: string): Promise<SavedPath>;
  /** Saves a page as a PDF, like `save`. Scripts in the page don't run. */
  savePage(html: string, name: string): Promise<SavedPath>;
  remove(path: string): Promise<void>;
}
