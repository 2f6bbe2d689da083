export interface NetworkState {
  online: boolean;
  /** IP address in the local network; empty if it is unknown. */
  ipAddress: string;
}

export interface Network {
  read(): Promise<NetworkState>;
  /** Calls the listener when the connection may have changed. It can't be unsubscribed. */
  onChange(listener: () => void): void;
}
