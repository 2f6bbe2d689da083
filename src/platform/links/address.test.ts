import { type AddressKind, getAddressKind, isOwnLink } from './address';

test.each<[string, AddressKind]>([
  ['https://example.com/a?b=c', 'web'],
  ['HTTP://example.com', 'web'],
  ['mailto:help@example.com?subject=a', 'contact'],
  ['tel:+6491234567', 'contact'],
  ['trevalo://app/Login', 'own'],
  ['whatsapp://send?phone=1', 'app'],
  ['javascript:alert(1)', 'blocked'],
  [' \u0001JavaScript:alert(1)', 'blocked'],
  ['java\nscript:alert(1)', 'blocked'],
  ['data:text/html,<script>1</script>', 'blocked'],
  ['file:///data/data/com.trevalo.store', 'blocked'],
  ['intent:#Intent;component=a/b;end', 'blocked'],
  ['/relative', 'blocked'],
  ['', 'blocked'],
])('%j is an address of type %s', (address, kind) => {
  expect(getAddressKind(address)).toBe(kind);
});

test("the redirect of a sign-in page isn't a deep link", () => {
  expect(isOwnLink('trevalo://app/rewards')).toBe(true);
  expect(isOwnLink('trevalo:/callback?code=secret')).toBe(false);
  expect(isOwnLink(null)).toBe(false);
});
