import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { CountryIdentifier, ImageLabel, type SiteId } from '#/constants';
import { getCountryIdentifier } from '#/utils/sites';
import { AppSign, awning } from './AppSign';
import { LogoLoader } from './LogoLoader';
import { createPicture, ink, type Picture } from './picture';

interface Edition {
  name: string;
  /**
   * Width of logo and name together, large enough for all browsers. Unused width would be visible
   * in Arabic, as a gap before the logo.
   */
  width: number;
}

/** The app has a different name in some countries. */
const editions: Partial<Record<string, Edition>> = {
  [CountryIdentifier.Spain]: { name: 'Halvera', width: 158 },
  [CountryIdentifier.Turkey]: { name: 'Tobremo', width: 175 },
};

const getEdition = (country: string): Edition =>
  editions[country] ?? { name: 'Trevalo', width: 155 };

/** Returns the app's name in the country's logo. */
export const getAppName = (siteId: SiteId): string => getEdition(getCountryIdentifier(siteId)).name;

function wordMark({ name, width }: Edition, color: string, accent: string): Picture {
  return createPicture({
    width,
    height: 44,
    color,
    render: (fill) => (
      <>
        <G transform="scale(0.44)">{awning(fill, accent)}</G>
        <Text x={48} y={32} fontFamily="DomineBold" fontSize={28} fill={fill}>
          {name}
        </Text>
      </>
    ),
  });
}

function logosOf(country: string): [string, Picture][] {
  const edition = getEdition(country);
  return [
    [ImageLabel.AppIconGif + country, LogoLoader],
    [ImageLabel.AppIcon + country, wordMark(edition, ink.blue, ink.gold)],
    [ImageLabel.AppIcon_White + country, wordMark(edition, ink.white, ink.amber)],
    [ImageLabel.SplashIcon + country, wordMark(edition, ink.white, ink.amber)],
  ];
}

const countryPictures = new Map(Object.values(CountryIdentifier).flatMap(logosOf));

/** Returns a country's logo or loader by its `ImageLabel`. */
export function getCountryPicture(
  label: (typeof ImageLabel)[keyof typeof ImageLabel],
  siteId: SiteId,
): Picture {
  return countryPictures.get(label + getCountryIdentifier(siteId)) ?? AppSign;
}

/** Creates the logo of a product line: its name on a pill-shaped background. */
function brandLine(name: string, color: string): Picture {
  return createPicture({
    width: 88,
    height: 28,
    color,
    render: (fill) => (
      <>
        <Rect width={88} height={28} rx={14} fill={fill} />
        <Text
          x={44}
          y={19.5}
          fontFamily="DomineBold"
          fontSize={15}
          textAnchor="middle"
          fill={ink.white}
        >
          {name}
        </Text>
      </>
    ),
  });
}

function brandSign(path: string, color: string): Picture {
  return createPicture({
    width: 32,
    height: 32,
    color,
    render: (fill) => (
      <>
        <Circle cx={16} cy={16} r={16} fill={fill} />
        <Path d={path} fill={ink.white} />
      </>
    ),
  });
}

const range = { Brelta: '#B3261E', Crunela: '#9A5B00', Dulvera: '#5B2A86', Quorna: '#00703C' };

export const brands = {
  BreltaLogo: brandLine('Brelta', range.Brelta),
  CrunelaLogo: brandLine('Crunela', range.Crunela),
  DulveraLogo: brandLine('Dulvera', range.Dulvera),
  QuornaLogo: brandLine('Quorna', range.Quorna),
  BreltaIcon: brandSign(
    'M13.500 5h5v5c0 2 3 3 3 6.500V25h-11v-8.500c0-3.500 3-4.500 3-6.500z',
    range.Brelta,
  ),
  CrunelaIcon: brandSign('M9 7h14l-1.500 3v12l1.500 3H9l1.500-3V10z', range.Crunela),
  QuornaIcon: brandSign('M8 20C8 11 15 8 24 8c0 9-3 16-12 16l-3 2z', range.Quorna),
};
