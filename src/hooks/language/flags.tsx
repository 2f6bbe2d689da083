import Svg, { Path } from 'react-native-svg';

const width = 30;
const height = 20;

type Shape = [colour: string, path: string];
type Band = [colour: string, share: number];

const box = (x: number, y: number, w: number, h: number) => `M${x} ${y}h${w}v${h}h${-w}z`;
const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Each band is rendered to the far edge, and the next one over it, so that no gap shows between them. */
function bands(list: Band[], draw: (start: number) => string): Shape[] {
  const total = list.reduce((sum, [, share]) => sum + share, 0);
  let start = 0;
  return list.map(([colour, share]) => {
    const shape: Shape = [colour, draw(start / total)];
    start += share;
    return shape;
  });
}

const rows = (...list: Band[]) =>
  bands(list, (start) => box(0, start * height, width, height * (1 - start)));
const columns = (...list: Band[]) =>
  bands(list, (start) => box(start * width, 0, width * (1 - start), height));

/** Flags without their coats of arms, simplified for the height of a line of text. */
const flags: Record<string, Shape[]> = {
  AR: [...rows(['#74ACDF', 1], ['#FFFFFF', 1], ['#74ACDF', 1]), ['#F6B40E', disc(15, 10, 2)]],
  BR: [
    ...rows(['#009739', 1]),
    ['#FEDD00', 'M15 2L27 10L15 18L3 10z'],
    ['#012169', disc(15, 10, 4)],
  ],
  CL: [...rows(['#FFFFFF', 1], ['#D52B1E', 1]), ['#0039A6', box(0, 0, 10, 10)]],
  CO: rows(['#FCD116', 2], ['#003893', 1], ['#CE1126', 1]),
  DO: [
    ...rows(['#002D62', 1], ['#CE1126', 1]),
    ['#CE1126', box(15, 0, 15, 10)],
    ['#002D62', box(15, 10, 15, 10)],
    ['#FFFFFF', box(13, 0, 4, 20) + box(0, 8, 30, 4)],
  ],
  EC: [...rows(['#FFDD00', 2], ['#034EA2', 1], ['#ED1C24', 1]), ['#7A5C2E', disc(15, 10, 3)]],
  EG: [...rows(['#CE1126', 1], ['#FFFFFF', 1], ['#000000', 1]), ['#C09300', disc(15, 10, 2)]],
  ES: rows(['#AA151B', 1], ['#F1BF00', 2], ['#AA151B', 1]),
  GB: [
    ...rows(['#012169', 1]),
    ['#FFFFFF', 'M0 0h3L30 18v2h-3L0 2zM30 0h-3L0 18v2h3L30 2z'],
    ['#FFFFFF', box(12, 0, 6, 20) + box(0, 7, 30, 6)],
    ['#C8102E', box(13.2, 0, 3.6, 20) + box(0, 8.2, 30, 3.6)],
  ],
  MX: [...columns(['#006847', 1], ['#FFFFFF', 1], ['#CE1126', 1]), ['#8C6239', disc(15, 10, 2)]],
  PE: columns(['#D91023', 1], ['#FFFFFF', 1], ['#D91023', 1]),
  PL: rows(['#FFFFFF', 1], ['#DC143C', 1]),
  PT: [...columns(['#046A38', 2], ['#DA291C', 3]), ['#FFE900', disc(12, 10, 3)]],
  RO: columns(['#002B7F', 1], ['#FCD116', 1], ['#CE1126', 1]),
  RU: rows(['#FFFFFF', 1], ['#0039A6', 1], ['#D52B1E', 1]),
  SA: [...rows(['#006C35', 1]), ['#FFFFFF', box(8, 6, 14, 3) + box(8, 13, 14, 1)]],
  TH: rows(['#A51931', 1], ['#F4F5F8', 1], ['#2D2A4A', 2], ['#F4F5F8', 1], ['#A51931', 1]),
  TR: [...rows(['#E30A17', 1]), ['#FFFFFF', disc(12, 10, 5)], ['#E30A17', disc(13.5, 10, 4)]],
};

interface FlagSize {
  width: number;
  height: number;
}

export type FlagImage = (size: FlagSize) => React.JSX.Element;

function Flag({ shapes, ...size }: FlagSize & { shapes: Shape[] }) {
  return (
    <Svg {...size} viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="xMidYMid slice">
      {shapes.map(([colour, path]) => (
        <Path key={colour + path} fill={colour} d={path} />
      ))}
    </Svg>
  );
}

/** Flag images by country code. */
export const flagImages: Readonly<Record<string, FlagImage>> = Object.fromEntries(
  Object.entries(flags).map(([code, shapes]) => [
    code,
    (size: FlagSize) => <Flag {...size} shapes={shapes} />,
  ]),
);
