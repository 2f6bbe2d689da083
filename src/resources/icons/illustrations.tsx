import type { ReactNode } from 'react';
import { Circle, Defs, Ellipse, G, Line, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { createPicture, ink } from './picture';

interface Tones {
  main: string;
  soft: string;
  background: string;
}

const blue: Tones = { main: ink.blue, soft: ink.sky, background: ink.pale };
const violet: Tones = { main: ink.violet, soft: '#D3B5F2', background: '#F3EAFC' };

/** Renders outlined objects on a soft background, the style of all larger illustrations. */
function scene(render: (tones: Tones) => ReactNode, tones = blue) {
  return createPicture({
    width: 200,
    height: 160,
    render: () => (
      <>
        <Path
          d="M30 92c-8-38 26-74 70-72 40 2 76 26 74 64-2 34-34 52-74 52S37 126 30 92z"
          fill={tones.background}
        />
        <Ellipse cx={100} cy={140} rx={62} ry={5} fill={tones.soft} />
        <G stroke={tones.main} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
          {render(tones)}
        </G>
      </>
    ),
  });
}

const bottle = (x: number, y: number, fill: string) => (
  <Path
    d="M8 0h8v9c0 4 6 6 6 13v32a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V22C2 15 8 13 8 9z"
    transform={`translate(${x} ${y})`}
    fill={fill}
  />
);

const packet = (x: number, y: number, fill: string) => (
  <G transform={`translate(${x} ${y})`}>
    <Path d="M0 0h34l-3 7v34l3 7H0l3-7V7z" fill={fill} />
    <Circle cx={17} cy={24} r={8} fill={ink.white} />
  </G>
);

const noSignal = ({ soft }: Tones) => (
  <>
    <Path d="M66 112a24 24 0 0 1-2-48 38 38 0 0 1 72-6 27 27 0 0 1 2 54z" fill={ink.white} />
    <Path d="M82 82a27 27 0 0 1 36 0M90 92a15 15 0 0 1 20 0" fill="none" />
    <Circle cx={100} cy={102} r={2} fill={soft} />
    <Path d="M70 56l60 64" stroke={ink.white} strokeWidth={9} />
    <Path d="M70 56l60 64" />
  </>
);

const newVersion = ({ main, soft }: Tones) => (
  <>
    <Rect x={70} y={28} width={60} height={108} rx={10} fill={ink.white} />
    <Line x1={92} y1={38} x2={108} y2={38} />
    <Circle cx={100} cy={82} r={22} fill={soft} stroke="none" />
    <Path d="M100 94V70M90 79l10-10 10 10" stroke={main} fill="none" />
  </>
);

const glass = (
  <>
    <Circle cx={94} cy={72} r={32} fill={ink.white} />
    <Path d="M117 95l24 26" strokeWidth={8} />
    <Path d="M76 72a18 18 0 0 1 12-17" fill="none" stroke={ink.sky} />
  </>
);

const bell = ({ soft }: Tones) => (
  <>
    <Path d="M66 112V78a34 34 0 0 1 68 0v34l10 10H56zM100 44v-8" fill={ink.white} />
    <Path d="M90 122a10 10 0 0 0 20 0" fill={soft} />
    <Path d="M84 86h8M108 86h8M94 100h12" fill="none" />
  </>
);

const shelf = (things: ReactNode) => (
  <>
    <Path d="M48 30h104v106H48z" fill={ink.white} />
    <Path d="M48 82h104" />
    {things}
  </>
);

const basket = ({ soft }: Tones) => (
  <>
    <Path d="M56 74h88l-11 58H67z" fill={ink.white} />
    <Path d="M48 74h104M78 74l16-34M122 74l-16-34" fill="none" />
    <Path d="M84 90v26M100 90v26M116 90v26" stroke={soft} strokeWidth={5} />
  </>
);

const target = (
  <>
    <Circle cx={94} cy={84} r={44} fill={ink.white} />
    <Circle cx={94} cy={84} r={29} fill={ink.sky} />
    <Circle cx={94} cy={84} r={13} fill={ink.white} />
    <Path d="M94 84l44-44M126 38l12 2 2 12 12-12-12-2-2-12z" fill={ink.amber} />
  </>
);

const wheelColors = [ink.blue, ink.sky, ink.amber, ink.white];

/** Slices of a wheel around its middle, 45 degrees each. */
const slices = Array.from({ length: 8 }, (_, index) => (
  <Path
    // biome-ignore lint/suspicious/noArrayIndexKey: static list
    key={index}
    d="M100 100V12a88 88 0 0 1 62.200 25.800z"
    transform={`rotate(${index * 45} 100 100)`}
    fill={wheelColors[index % wheelColors.length]}
  />
));

export const illustrations = {
  placeholder: createPicture({
    width: 96,
    height: 96,
    color: '#B4C6D8',
    render: (tone) => (
      <G fill={ink.white} stroke={tone} strokeWidth={2.5} strokeLinejoin="round">
        <Path d="M28 14h12v13c0 6 8 8 8 19v30a6 6 0 0 1-6 6H26a6 6 0 0 1-6-6V46c0-11 8-13 8-19zM28 22h12M20 54h28v14H20z" />
        <Path d="M54 36h24l-2 5v35l2 6H54l2-6V41zM66 52a7 7 0 1 1 0 14a7 7 0 1 1 0-14z" />
      </G>
    ),
  }),

  noInternet: scene(noSignal),
  noInternetRU: scene(noSignal, violet),
  UpdateApp: scene(newVersion),
  UpdateAppRU: scene(newVersion, violet),

  EmptySearchGlass: scene(() => glass),
  EmptyNotification: scene(bell),
  EmptyNotificationTop: scene(bell),
  emptyCart: scene(basket),
  brokenHeartImage: scene(() => (
    <>
      <Path
        d="M100 126C60 98 50 80 52 64c2-20 30-28 48-4 18-24 46-16 48 4 2 16-8 34-48 62z"
        fill={ink.white}
      />
      <Path d="M100 60l-10 18 18 12-12 18" fill="none" stroke={ink.red} />
    </>
  )),
  helpCenter: scene(({ soft }) => (
    <>
      <Path d="M64 88v-8a36 36 0 0 1 72 0v8" fill="none" />
      <Path d="M58 86h16v30H58zM126 86h16v30h-16z" fill={soft} />
      <Path d="M134 116c0 12-10 16-24 16" fill="none" />
      <Circle cx={104} cy={132} r={5} fill={ink.amber} />
    </>
  )),
  ballCopy: scene(({ soft }) => (
    <>
      <Path
        d="M126 74h20a8 8 0 0 1 8 8v28a8 8 0 0 1-8 8v14l-14-14h-24a8 8 0 0 1-8-8v-4"
        fill={soft}
      />
      <Path
        d="M56 38h62a8 8 0 0 1 8 8v38a8 8 0 0 1-8 8H80l-18 16V92h-6a8 8 0 0 1-8-8V46a8 8 0 0 1 8-8z"
        fill={ink.white}
      />
      <Path d="M66 58h42M66 73h26" stroke={ink.amber} />
    </>
  )),
  ReceiptScanning: scene(({ soft }) => (
    <>
      <Path d="M72 40h56v88l-9-6-10 6-9-6-9 6-10-6-9 6z" fill={ink.white} />
      <Path d="M84 58h32M84 72h32M84 86h18" stroke={soft} strokeWidth={5} />
      <Path d="M56 50V28h22M144 50V28h-22M56 112v22h14M144 112v22h-14" fill="none" />
      <Path d="M52 96h96" stroke={ink.amber} strokeWidth={4} />
    </>
  )),
  MonthlyTarget: scene(() => target),

  racksSnacksImg: scene(() =>
    shelf(
      <>
        {packet(56, 33, ink.amber)}
        {packet(104, 33, ink.sky)}
        {packet(56, 86, ink.sky)}
        {packet(104, 86, ink.amber)}
      </>,
    ),
  ),
  racksBeveragesImg: scene(() =>
    shelf(
      <G transform="translate(16 13) scale(0.84)">
        {[0, 1, 2].map((column) => (
          <G key={column}>
            {bottle(48 + column * 33, 24, column % 2 ? ink.amber : ink.sky)}
            {bottle(48 + column * 33, 87, column % 2 ? ink.sky : ink.amber)}
          </G>
        ))}
      </G>,
    ),
  ),
  coolersCatImg: scene(() => (
    <>
      <Rect x={58} y={22} width={84} height={116} rx={6} fill={ink.white} />
      <Path d="M58 42h84M66 92h68M132 66v22" fill="none" />
      <G transform="translate(34 24) scale(0.66)">
        {bottle(54, 42, ink.sky)}
        {bottle(86, 42, ink.amber)}
        {bottle(54, 108, ink.amber)}
        {bottle(86, 108, ink.sky)}
      </G>
    </>
  )),

  Wheel_SuperFast: createPicture({
    width: 200,
    height: 200,
    render: () => (
      <>
        <Circle cx={100} cy={100} r={99} fill={ink.gold} />
        {slices}
        <Circle cx={100} cy={100} r={14} fill={ink.white} stroke={ink.gold} strokeWidth={5} />
      </>
    ),
  }),
  knob: createPicture({
    width: 40,
    height: 52,
    color: ink.red,
    render: (fill) => (
      <Path
        d="M20 50L6 26a16 16 0 1 1 28 0z"
        fill={fill}
        stroke={ink.white}
        strokeWidth={3}
        strokeLinejoin="round"
      />
    ),
  }),
  gameBackground: createPicture({
    width: 360,
    height: 640,
    render: () => (
      <>
        <Defs>
          <RadialGradient id="game-light" cx="50%" cy="38%" r="75%">
            <Stop offset={0} stopColor={ink.bright} />
            <Stop offset={1} stopColor="#00387A" />
          </RadialGradient>
        </Defs>
        {/* Extends beyond the image's edges, to cover screens of any shape. */}
        <Rect x={-360} y={-640} width={1080} height={1920} fill="url(#game-light)" />
        {Array.from({ length: 12 }, (_, index) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: static list
            key={index}
            d="M180 244L120-700h120z"
            transform={`rotate(${index * 30} 180 244)`}
            fill={ink.white}
            fillOpacity={0.05}
          />
        ))}
      </>
    ),
  }),
};
