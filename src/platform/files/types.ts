export interface Download {
  /** What the server answered. Anything but 200 has left no file worth keeping. */
  status: number;
  path: string;
}

/** `announced`: the system itself has shown the user where the file went. */
export type SaveOutcome = 'saved' | 'announced';

export interface Files {
  /** Fetches a file to a place of its own, from where `save` or `remove` takes it. */
  download(
    address: string,
    name: string,
    headers?: Readonly<Record<string, string>>,
  ): Promise<Download>;
  /**
   * Puts a file of the app where the user finds it, under a name of the time. On Android it takes
   * the place of the copies that were saved under the same name before.
   */
  save(path: string, name: string): Promise<SaveOutcome>;
  /** Saves a page as a PDF, as `save` does with a file. Scripts in the page don't run. */
  savePage(html: string, name: string): Promise<SaveOutcome>;
  remove(path: string): Promise<void>;
}
