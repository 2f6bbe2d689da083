/** What the servers know this device by. */
export type GetDeviceId = () => string;
