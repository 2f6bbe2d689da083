/** Returns the id of this device for the servers. */
export type GetDeviceId = () => string;
