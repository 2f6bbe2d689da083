import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';

type Style = ViewStyle & TextStyle & ImageStyle;
type Drawn = ReactTestRendererJSON | string;

/** React Native's own table of the styles that it hands on to a phone, and of what it makes of their values. */
const known: Record<string, true | { process?: (value: unknown) => unknown }> = jest.requireActual(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
).default;

const lengths =
  /^(width|height|top|bottom|left|right|start|end|gap|fontSize|lineHeight)$|^(min|max|margin|padding|inset)|(Radius|Gap|Width)$/;

/** Values with which browsers know more than phones do. */
const choices: Partial<Record<string, readonly unknown[]>> = {
  display: ['flex', 'none', 'contents'],
  position: ['absolute', 'relative', 'static'],
  overflow: ['visible', 'hidden', 'scroll'],
  textAlign: ['auto', 'left', 'right', 'center', 'justify'],
};

function isKnown(name: string, value: unknown): boolean {
  const rule = known[name];
  if (!rule) return false;
  if (value === undefined || value === null) return true;
  if (typeof value === 'number' && !Number.isFinite(value)) return false;
  if (choices[name]) return choices[name].includes(value);
  if (typeof value === 'string' && lengths.test(name)) return /^(auto|-?[\d.]+%)$/.test(value);
  if (rule === true || !rule.process) return true;
  const processed = rule.process(value);
  return processed !== undefined && processed !== null;
}

const isText = (type: string) => /Text$|TSpan$/.test(type);

/** What no phone renders as it is meant, though a browser may. */
export function* findFaults(
  drawn: Drawn | readonly Drawn[] | null,
  parent = '',
  font: Pick<TextStyle, 'fontFamily' | 'fontWeight'> = {},
): Generator<string> {
  if (drawn === null) return;
  if (typeof drawn === 'string') {
    if (!isText(parent)) yield `the text "${drawn}" stands in a ${parent}, outside a text element`;
    return;
  }
  if ('length' in drawn) {
    for (const part of drawn) yield* findFaults(part, parent, font);
    return;
  }
  const { type, props, children } = drawn;
  const style: Style = StyleSheet.flatten(props.style) ?? {};
  for (const [name, value] of Object.entries(style)) {
    if (!isKnown(name, value)) yield `phones don't know the style ${name}: ${value} (${type})`;
  }
  const { fontFamily = font.fontFamily, fontWeight = font.fontWeight } = style;
  // Android leaves the family for its own bold letters then.
  if (isText(type) && fontFamily && ['bold', '700', '800', '900'].includes(String(fontWeight))) {
    yield `${fontFamily} is asked for the weight ${fontWeight}`;
  }
  yield* findFaults(children, type, { fontFamily, fontWeight });
}
