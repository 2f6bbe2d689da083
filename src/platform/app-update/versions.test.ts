import { isLaterVersion } from './versions';

test.each([
  ['2.10.0', '2.9.3', true],
  ['2.9.3', '2.9.3', false],
  ['2.9.3', '2.10.0', false],
  ['1.0.0', '1.0.0-beta.2', true],
  ['1.0.0-beta.10', '1.0.0-beta.2', true],
  ['1.0.0-beta', '1.0.0-beta.1', false],
  ['1.0.0-1', '1.0.0-alpha', false],
])('%s is later than %s: %s', (version, than, expected) => {
  expect(isLaterVersion(version, than)).toBe(expected);
});

test.each(['2.x.1', '2.9', ''])("%j isn't a version", (text) => {
  expect(() => isLaterVersion(text, '1.0.0')).toThrow('Not a version');
});
