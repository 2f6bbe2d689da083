export interface NetworkState {
  online: boolean;
  /** The address of this device in its network; empty when it is not known. */
  ipAddress: string;
}

export interface Network {
  read(): Promise<NetworkState>;
  /** Tells for the rest of the run that the state may have changed. */
  onChange(listener: () => void): void;
}
