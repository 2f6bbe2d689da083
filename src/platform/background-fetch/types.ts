export interface BackgroundFetchEvent {
  taskId: string;
  /** True when the system's time limit for the run has passed. */
  timeout: boolean;
}

export interface BackgroundFetchSettings {
  /** Minimum number of minutes between two runs. */
  minimumFetchInterval: number;
}

export type BackgroundFetchStatus = 'available' | 'restricted';

/**
 * Schedules background runs with the system. They continue after the app was closed and after a
 * restart of the phone. Whoever receives a task id must report that run as finished.
 */
export interface BackgroundFetch {
  /** Registers the task for processes without screens. Call it while the scripts load. */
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
