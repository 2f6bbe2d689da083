import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const list = (folder: string, names: string) => names.split(/\s+/).map((name) => folder + name);

/** What no screen draws. What these alone are made of need not be named. */
const spare = new Set([
  // The new design is one whole set, of which screens take what they need.
  ...list(
    'design-system/components/',
    `ButtonGroup EmptyState FileUpload Legend RadioButton Slot SlotComponent StickyBar Switcher Tabs
    Tile ToastProvider calendar/DateField card/Card dropdown/Dropdown dropdown/Filter fields/Counter
    fields/TextArea fields/TextInput header/Header header/PageHeader list/Accordion list/List
    slider/Slider`,
  ),
  // So is the classic one.
  ...list(
    'components/',
    `cards/SwitchRow filters/FilterBottomSheet filters/OrderFilter filters/ProductSorting
    filters/SortByBottomSheet kit/ControlledTextCheckBox kit/EmptyRecord kit/HeaderTitle
    kit/ImageView media/MediaControls new-design/Switch shared/IconButton shared/SubHeader`,
  ),
  // Another look of what screens show already.
  ...list(
    'components/',
    'loyalty/LevelIndicatorRow loyalty/LockMessage loyalty/RewardBag suggestions/SuggestedOrderCard',
  ),
  // Ways to parts of the state that no screen needs yet.
  ...list('hooks/', 'app/use-app-state device/use-is-mounted-ref ui/use-overlay'),
]);
const isSpare = (name: string) => spare.has(name);

/** What each module of the app imports. One with a file for each target counts as one module. */
function readImports(): Map<string, string[]> {
  // The indexes right below `components` are the gallery's.
  const others = /\.test\.|\/testing\/|^screens\/gallery\/|^components\/[^/]+\/index\.ts$/;
  const files = readdirSync('src', { encoding: 'utf8', recursive: true });
  const imports = new Map<string, string[]>();
  for (const file of files.filter((name) => /\.tsx?$/.test(name) && !others.test(name))) {
    const name = file.replace(/(\/index)?(\.(native|web|ios|android))?\.tsx?$/, '');
    const text = readFileSync(join('src', file), 'utf8');
    const paths = [...text.matchAll(/(?:from |import |import\(\s*)'([#.][^']*)'/g)].map(
      ([, path = '']) => (path.startsWith('#/') ? path.slice(2) : join(file, '..', path)),
    );
    imports.set(name, [...(imports.get(name) ?? []), ...paths]);
  }
  return imports;
}

test('the app takes every control and hook, but for the spare ones', () => {
  const imports = readImports();
  const reach = (starts: string[]) => {
    const reached = new Set(starts);
    for (const name of reached) for (const next of imports.get(name) ?? []) reached.add(next);
    return reached;
  };
  const names = [...imports.keys()].filter((name) =>
    /^(components|design-system|hooks)\//.test(name),
  );
  const used = reach(['app/App', 'app/headless-task']);
  const kept = reach(names.filter(isSpare));
  expect({
    unused: names.filter((name) => !used.has(name) && !kept.has(name)),
    noLongerSpare: names.filter((name) => used.has(name) && isSpare(name)),
  }).toEqual({ unused: [], noLongerSpare: [] });
});
