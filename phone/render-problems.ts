import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';

type Style = ViewStyle & TextStyle & ImageStyle;
type RenderedNode = ReactTestRendererJSON | string;

/** React Native's table of the styles that phones support, and of how it processes their values. */
const supportedStyles: Record<string, true | { process?: (value: unknown) => unknown }> =
  jest.requireActual('react-native/Libraries/Components/View/ReactNativeStyleAttributes').default;

const lengths =
  /^(width|height|top|bottom|left|right|start|end|gap|fontSize|lineHeight)$|^(min|max|margin|padding|inset)|(Radius|Gap|Width)$/;

/** Styles for which browsers support more values than phones. */
const allowedValues: Partial<Record<string, readonly unknown[]>> = {
  display: ['flex', 'none', 'contents'],
  position: ['absolute', 'relative', 'static'],
  overflow: ['visible', 'hidden', 'scroll'],
  textAlign: ['auto', 'left', 'right', 'center', 'justify'],
};

function isKnown(name: string, value: unknown): boolean {
  const rule = supportedStyles[name];
  if (!rule) return false;
  if (value === undefined || value === null) return true;
  if (typeof value === 'number' && !Number.isFinite(value)) return false;
  if (allowedValues[name]) return allowedValues[name].includes(value);
  if (typeof value === 'string' && lengths.test(name)) return /^(auto|-?[\d.]+%)$/.test(value);
  if (rule === true || !rule.process) return true;
  const processed = rule.process(value);
  return processed !== undefined && processed !== null;
}

const isText = (type: string) => /Text$|TSpan$/.test(type);

/** Finds everything that phones can't render as intended, even if browsers can. */
export function* findRenderProblems(
  node: RenderedNode | readonly RenderedNode[] | null,
  parent = '',
  font: Pick<TextStyle, 'fontFamily' | 'fontWeight'> = {},
): Generator<string> {
  if (node === null) return;
  if (typeof node === 'string') {
    if (!isText(parent)) yield `the text "${node}" stands in a ${parent}, outside a text element`;
    return;
  }
  if ('length' in node) {
    for (const part of node) yield* findRenderProblems(part, parent, font);
    return;
  }
  const { type, props, children } = node;
  const style: Style = StyleSheet.flatten(props.style) ?? {};
  for (const [name, value] of Object.entries(style)) {
    if (!isKnown(name, value)) yield `phones don't know the style ${name}: ${value} (${type})`;
  }
  const { fontFamily = font.fontFamily, fontWeight = font.fontWeight } = style;
  // Android then replaces the font with its own bold one.
  if (isText(type) && fontFamily && ['bold', '700', '800', '900'].includes(String(fontWeight))) {
    yield `${fontFamily} is used with the weight ${fontWeight}`;
  }
  yield* findRenderProblems(children, type, { fontFamily, fontWeight });
}
