import { Circle, G, Path, Polygon } from 'react-native-svg';
import { createPicture, ink } from './picture';

const ring = (stroke: string, fill = ink.white as string) => (
  <Circle cx={12} cy={12} r={9} stroke={stroke} strokeWidth={2} fill={fill} />
);

function radioMark(color: string, dot?: string, fill?: string) {
  return createPicture({
    width: 24,
    height: 24,
    color,
    render: (stroke) => (
      <>
        {ring(stroke, fill)}
        {!!dot && <Circle cx={12} cy={12} r={5} fill={dot} />}
      </>
    ),
  });
}

const star =
  'M0-9l2.600 5.600 6.100.7-4.500 4.200 1.200 6L0 4.500l-5.400 3 1.200-6-4.500-4.200 6.100-.7z';

const medal = (
  <>
    <Path d="M10 2h8l5 12h-8zM30 2h-8l-5 12h8z" fill={ink.bright} />
    <Circle cx={20} cy={25} r={13} fill={ink.gold} />
    <Circle cx={20} cy={25} r={10} fill={ink.amber} />
    <Path d={star} transform="translate(20 25.5) scale(0.8)" fill={ink.white} />
  </>
);

/** Creates a ticket with an icon, for the corner of a reward's image. */
function ticket(color: string, icon: string) {
  return createPicture({
    width: 48,
    height: 48,
    color,
    render: (fill) => (
      <>
        <Circle cx={24} cy={24} r={23} fill={fill} stroke={ink.white} strokeWidth={2} />
        <Path
          d={icon}
          transform="translate(12 12)"
          fill="none"
          stroke={ink.white}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ),
  });
}

const coupon = 'M2 6h20v4a2 2 0 0 0 0 4v4H2v-4a2 2 0 0 0 0-4zM14.500 6v2M14.500 11v2M14.500 16v2';
const present =
  'M3 9h18v4H3zM4.500 13v8h15v-8M12 9v12M12 9C6 8.500 6 3.500 8.500 3.500S12 9 12 9zM12 9c6-.5 6-5.500 3.500-5.500S12 9 12 9z';

/** Creates the folded end of a ribbon. */
const fold = (path: string) =>
  createPicture({
    width: 10,
    height: 10,
    color: '#4B0F85',
    render: (fill) => <Path d={path} fill={fill} />,
  });

/** A star with many short points. */
const sealPoints = Array.from({ length: 32 }, (_, index) => {
  const radius = index % 2 ? 19 : 22.5;
  const angle = (index * Math.PI) / 16;
  return `${24 + radius * Math.sin(angle)},${24 - radius * Math.cos(angle)}`;
});

/** A star for a percentage that was agreed with the store. */
const seal = <Polygon points={sealPoints.join(' ')} fill={ink.blue} />;
const percentSeal = (
  <>
    {seal}
    <Path d="M15 33L33 15" stroke={ink.white} strokeWidth={3.5} strokeLinecap="round" />
    <G fill="none" stroke={ink.white} strokeWidth={3}>
      <Circle cx={17} cy={18} r={3.5} />
      <Circle cx={31} cy={30} r={3.5} />
    </G>
  </>
);

export const marks = {
  RadioCheckIcon: radioMark(ink.blue, ink.blue),
  RadioUncheckIcon: radioMark(ink.gray),
  RadioDisableIcon: radioMark(ink.light, undefined, '#F3F5F6'),
  NewCheckIcon: radioMark(ink.blue, ink.blue, ink.pale),
  NewDisableIcon: radioMark(ink.gray),
  StatusIndicator: createPicture({
    width: 10,
    height: 10,
    color: ink.red,
    render: (fill) => <Circle cx={5} cy={5} r={5} fill={fill} />,
  }),
  Triangle: createPicture({
    width: 12,
    height: 12,
    color: ink.violet,
    render: (fill) => <Path d="M0 0h12L6 6l6 6H0z" fill={fill} />,
  }),
  FoldStart: fold('M0 0h10v10z'),
  FoldEnd: fold('M10 0H0v10z'),

  medalIconImage: createPicture({ width: 40, height: 40, render: () => medal }),
  medalBgIcon: createPicture({
    width: 64,
    height: 64,
    color: ink.violet,
    render: (fill) => (
      <>
        <Circle cx={32} cy={32} r={32} fill={fill} />
        <Circle cx={32} cy={32} r={25} fill={ink.white} fillOpacity={0.16} />
      </>
    ),
  }),
  digitalCouponIcon: ticket(ink.blue, coupon),
  bonusRewardIcon: ticket(ink.violet, present),
  bonusRewardHistoryIcon: ticket(ink.violet, present),
  FourStar: createPicture({
    width: 48,
    height: 24,
    color: ink.amber,
    render: (fill) => (
      <>
        {[0.45, 0.7, 1, 0.6].map((scale, index) => (
          <Path
            key={scale}
            d={star}
            transform={`translate(${6 + index * 12} 12) scale(${scale * 0.7})`}
            fill={fill}
          />
        ))}
      </>
    ),
  }),

  contractualDiscountWrapperImage: createPicture({ width: 48, height: 48, render: () => seal }),
  contractualDiscountImage: createPicture({ width: 48, height: 48, render: () => percentSeal }),
  contractualDiscountIcon: createPicture({
    width: 24,
    height: 24,
    render: () => <G transform="scale(0.5)">{percentSeal}</G>,
  }),

  GoogleIcon: createPicture({
    width: 24,
    height: 24,
    // In its own colours, which Google's rules for the button ask for.
    render: () => (
      <G transform="scale(0.5)">
        <Path
          fill="#EA4335"
          d="M24 9.5c3.54 0 6.71 1.22 9.21 3.6l6.85-6.85C35.9 2.38 30.47 0 24 0 14.62 0 6.51 5.38 2.56 13.22l7.98 6.19C12.43 13.72 17.74 9.5 24 9.5z"
        />
        <Path
          fill="#4285F4"
          d="M46.98 24.55c0-1.57-.15-3.09-.38-4.55H24v9.02h12.94c-.58 2.96-2.26 5.48-4.78 7.18l7.73 6c4.51-4.18 7.09-10.36 7.09-17.65z"
        />
        <Path
          fill="#FBBC05"
          d="M10.53 28.59c-.48-1.45-.76-2.99-.76-4.59s.27-3.14.76-4.59l-7.98-6.19C.92 16.46 0 20.12 0 24c0 3.88.92 7.54 2.56 10.78l7.97-6.19z"
        />
        <Path
          fill="#34A853"
          d="M24 48c6.48 0 11.93-2.13 15.89-5.81l-7.73-6c-2.15 1.45-4.92 2.3-8.16 2.3-6.26 0-11.57-4.22-13.47-9.91l-7.98 6.19C6.51 42.62 14.62 48 24 48z"
        />
      </G>
    ),
  }),
};
