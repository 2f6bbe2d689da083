import { screen } from '@testing-library/react-native';
import { renderInApp } from '#/testing/render';
import { RichText } from './RichText';

type Rendered = ReturnType<typeof screen.toJSON> | string;

const read = (node: Rendered | Rendered[]): string => {
  if (Array.isArray(node)) return node.map(read).join('');
  return typeof node === 'string' ? node : read(node?.children ?? []);
};

test.each([
  [
    '<p>To order:</p>\n<ol>\n<li>Fill the basket</li>\n<li>Send it</li>\n</ol>\n<p>Done!</p>',
    'To order:\n1.  Fill the basket\n2.  Send it\nDone!',
  ],
  [
    'We bring<ul><li>water</li><li>juice</li></ul>each week',
    'We bring\n•  water\n•  juice\neach week',
  ],
  ['<div><p>One</p><p>Two</p></div><br><h3>Three</h3>', 'One\nTwo\n\nThree'],
  [
    '<table><tr><th>Day</th><th>Until</th></tr><tr><td>Monday</td><td>8 pm</td></tr></table>',
    'Day Until\nMonday 8 pm',
  ],
  ['<p>\n  <b>Two</b> <i>more</i><br>\n  lines\n</p>\n', 'Two more\nlines '],
])('renders %s in lines', (value, lines) => {
  renderInApp(<RichText value={value} />);
  expect(read(screen.toJSON())).toBe(lines);
});
