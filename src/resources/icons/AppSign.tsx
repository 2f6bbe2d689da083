import { Path, Rect } from 'react-native-svg';
import { createPicture, ink } from './picture';

/** The app's logo: a shop's awning above a rising curve. */
export const awning = (color: string, accent: string) => (
  <>
    <Path
      d="M20 22h60l8 20c0 13-16 13-16 0 0 13-15 13-15 0 0 13-15 13-15 0 0 13-15 13-15 0 0 13-15 13-15 0z"
      fill={color}
    />
    <Path
      d="M24 78c16 0 22-16 34-16 8 0 12-4 18-10"
      fill="none"
      stroke={accent}
      strokeWidth={8}
      strokeLinecap="round"
    />
  </>
);

export const AppSign = createPicture({
  width: 100,
  height: 100,
  render: (fill) => (
    <>
      <Rect width={100} height={100} rx={24} fill={fill} />
      {awning(ink.white, ink.amber)}
    </>
  ),
});
