export interface BackgroundFetchEvent {
  taskId: string;
  /** The time that the system allows for the run is over. */
  timeout: boolean;
}

export interface BackgroundFetchSettings {
  /** Minutes between two runs, at the least. */
  minimumFetchInterval: number;
}

export type BackgroundFetchStatus = 'available' | 'restricted';

/**
 * Runs work from time to time, also after the app was closed and the phone started again; the
 * system sees to that without being told. Whoever gets a task id reports that run as finished.
 */
export interface BackgroundFetch {
  /** What runs while no screen exists. To be called when the scripts load. */
  registerHeadlessTask(task: (event: BackgroundFetchEvent) => Promise<void>): void;
  configure(
    settings: BackgroundFetchSettings,
    onEvent: (taskId: string) => void,
    onTimeout: (taskId: string) => void,
  ): Promise<BackgroundFetchStatus>;
  start(): Promise<BackgroundFetchStatus>;
  stop(): Promise<void>;
  finish(taskId: string): void;
}
