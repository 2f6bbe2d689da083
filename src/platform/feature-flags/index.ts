import { GrowthBook } from '@growthbook/growthbook';

type Attributes = Record<string, unknown>;

export interface FlagClient {
  /** Takes the set of definitions that the flag service answered with, in place of the last one. */
  setFeatures(features: Record<string, object>): void;
  getAttributes(): Attributes;
  setAttributes(attributes: Attributes): void;
  /** False as well for a flag that is not in the set. */
  isOn(key: string): boolean;
  /** The value of a flag. The fallback stands for one that is missing, empty or of another kind. */
  getValue<Value extends string | number | boolean>(key: string, fallback: Value): Value;
}

/** Evaluates remote flags on the device; it never asks the flag service itself. */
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
