export interface NetworkState {
  online: boolean;
  /** The address of this device in its network; empty when it is not known. */
  ipAddress: string;
}

export interface Network {
  read(): Promise<NetworkState>;
  /** Calls the listener at each possible change of the state, for the rest of the run. */
  onChange(listener: () => void): void;
}
