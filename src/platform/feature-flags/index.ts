import { GrowthBook } from '@growthbook/growthbook';

type Attributes = Record<string, unknown>;

export interface FlagClient {
  /** Replaces the flag definitions by those from a response of the flag service. */
  setFeatures(features: Record<string, object>): void;
  getAttributes(): Attributes;
  setAttributes(attributes: Attributes): void;
  /** Also false for an unknown flag. */
  isOn(key: string): boolean;
  /** Returns the value of a flag, or the fallback if it is missing, empty or of another type. */
  getValue<Value extends string | number | boolean>(key: string, fallback: Value): Value;
}

/** Evaluates remote flags on the device. It sends no requests. */
export function createFlagClient(options: {
  developerMode: boolean;
  attributes: Attributes;
}): FlagClient {
  const client = new GrowthBook({
    enableDevMode: options.developerMode,
    attributes: options.attributes,
  });
  return {
    setFeatures: (features) => {
      client.initSync({ payload: { features } });
    },
    getAttributes: () => client.getAttributes(),
    setAttributes: (attributes) => {
      client.setAttributes(attributes);
    },
    isOn: (key) => client.isOn(key),
    getValue: <Value extends string | number | boolean>(key: string, fallback: Value) => {
      const value: unknown = client.getFeatureValue<unknown>(key, fallback);
      return typeof value === typeof fallback && value !== '' ? (value as Value) : fallback;
    },
  };
}
