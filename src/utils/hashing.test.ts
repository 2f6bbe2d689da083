import { createHashCode } from './hashing';

test('the hash is calculated from the JSON string in UTF-8', () => {
  expect(createHashCode({ a: 'ñ' })).toBe(
    '76e14502279b35541eec926ce039cda8e561b779909cc0cafe4ccbd84f3ddaf7',
  );
});
