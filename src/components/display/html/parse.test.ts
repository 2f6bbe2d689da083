import { parseHtml } from './parse';

test.each([
  ['Tom &amp; <b>Jerry</b>', ['Tom & ', { tag: 'b', children: ['Jerry'] }]],
  ['a<br>b', ['a', { tag: 'br', children: [] }, 'b']],
  ['<b>never closed', [{ tag: 'b', children: ['never closed'] }]],
  ['1 < 2 and</p> on', ['1 ', '<', ' 2 and', ' on']],
  ['<img src=x onerror="alert(1)"><font>kept</font>', ['kept']],
  ['safe<script>alert(1)</script>', ['safe']],
  [
    '<a href="https://trevalo.example/?a=1&amp;b=2">go</a>',
    [{ tag: 'a', href: 'https://trevalo.example/?a=1&b=2', children: ['go'] }],
  ],
])('parses %s', (html, tree) => {
  expect(parseHtml(html)).toEqual(tree);
});
