import { ActivitySlugTypes, GameStatus, GamesType } from '../../src/constants';
import type { ServerGame } from '../../src/types/activities';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import type { PictureName } from './pictures';

interface GameDraft {
  id: number;
  type: string;
  /** Name of the game in the points history, and in the address of its page. */
  slug: string;
  title: Wording;
  description: Wording;
  invitation: Wording;
  rules: Wording;
  picture: PictureName;
  logo: PictureName;
  maxPoints: number;
  /** How often a store can play it on one day. */
  tries: number;
  isClosed?: boolean;
}

export const wheelId = 701;
export const freeKickId = 702;

/** Points of the wheel's segments, clockwise. */
export const wheelPoints = [10, 50, 0, 20, 100, 10, 0, 30];
const wheelColours = [
  '#005cbc',
  '#7d1dd6',
  '#565e66',
  '#00703c',
  '#c8321f',
  '#117d9f',
  '#565e66',
  '#b25e00',
];

export const games: GameDraft[] = [
  {
    id: wheelId,
    type: GamesType.SpinTheWheel,
    slug: ActivitySlugTypes.LuckyGameActivity,
    title: { en: 'Wheel of fortune', es: 'Ruleta de la suerte', ar: 'عجلة الحظ' },
    description: {
      en: 'Spin, answer one question, and the points are yours',
      es: 'Gira, responde una pregunta y los puntos son tuyos',
      ar: 'أدر العجلة وأجب عن سؤال واحد لتكسب النقاط',
    },
    invitation: { en: 'Spin to win', es: 'Gira y gana', ar: 'أدر واربح' },
    rules: {
      en: 'Spin the wheel. When it stops at points, answer the question that follows.',
      es: 'Gira la ruleta. Si se detiene en puntos, responde la pregunta que sigue.',
      ar: 'أدر العجلة. إذا توقفت عند نقاط فأجب عن السؤال الذي يليها.',
    },
    picture: 'cover-wheel-violet',
    logo: 'spot-wheel-violet',
    maxPoints: Math.max(...wheelPoints),
    tries: 3,
  },
  {
    id: freeKickId,
    type: GamesType.FreeKick,
    slug: ActivitySlugTypes.FreeKickGameActivity,
    title: { en: 'Free kick', es: 'Tiro libre', ar: 'ركلة حرة' },
    description: {
      en: 'Five balls, one keeper. The best stores win points every week',
      es: 'Cinco balones, un arquero. Las mejores tiendas ganan puntos cada semana',
      ar: 'خمس كرات وحارس واحد. أفضل المتاجر تكسب نقاطًا كل أسبوع',
    },
    invitation: {
      en: 'Beat the keeper and climb the leaderboard',
      es: 'Supera al arquero y sube en la tabla',
      ar: 'اهزم الحارس وتقدّم في الترتيب',
    },
    rules: {
      en: 'You have five balls. The marker runs along the goal: press the button when it stands where the keeper isn’t. A goal is worth 10, and 20 in a corner.',
      es: 'Tienes cinco balones. La marca recorre la meta: presiona el botón cuando esté donde no está el arquero. Un gol vale 10, y 20 en una esquina.',
      ar: 'لديك خمس كرات. تتحرك العلامة على طول المرمى: اضغط الزر عندما تكون بعيدة عن الحارس. الهدف بعشر نقاط، وبعشرين في الزاوية.',
    },
    picture: 'cover-ball-green',
    logo: 'spot-ball-blue',
    maxPoints: 500,
    tries: 5,
  },
  {
    id: 703,
    type: GamesType.Backgammon,
    slug: ActivitySlugTypes.BackgammonGameActivity,
    title: { en: 'Backgammon', es: 'Backgammon', ar: 'طاولة الزهر' },
    description: {
      en: 'The old game against stores near you',
      es: 'El juego de siempre contra tiendas cercanas',
      ar: 'اللعبة العريقة ضد متاجر قريبة منك',
    },
    invitation: {
      en: 'Bring all your pieces home',
      es: 'Lleva todas tus fichas a casa',
      ar: 'أعد كل أحجارك إلى بيتك',
    },
    rules: {
      en: 'Opens with the next season.',
      es: 'Abre la próxima temporada.',
      ar: 'تُفتح في الموسم القادم.',
    },
    picture: 'cover-gamepad-amber',
    logo: 'spot-gamepad-amber',
    maxPoints: 300,
    tries: 3,
    isClosed: true,
  },
];

interface Question {
  text: Wording;
  /** The answers. The first one is correct. */
  answers: Wording[];
}

const questions: Question[] = [
  {
    text: {
      en: 'Where do customers look first in a cooler?',
      es: '¿Dónde miran primero los clientes en un refrigerador?',
      ar: 'أين ينظر الزبائن أولًا في الثلاجة؟',
    },
    answers: [
      { en: 'At eye level', es: 'A la altura de los ojos', ar: 'على مستوى النظر' },
      { en: 'At the bottom', es: 'Abajo', ar: 'في الأسفل' },
      { en: 'Behind it', es: 'Detrás', ar: 'خلفها' },
    ],
  },
];

const DAY = 86_400_000;
const toDate = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** A game as the games service lists it. */
export function createGame(
  { country, url }: Pick<BackendContext, 'country' | 'url'>,
  game: GameDraft,
  triesLeft: number,
): ServerGame {
  const write = (wording: Wording) => localise(country, wording);
  const toQuestions = (language: string) =>
    questions.map(({ text, answers }) => {
      const texts = answers.map((answer) => write(answer)[language] ?? '');
      return {
        Question: write(text)[language] ?? '',
        answers: texts,
        correctAnswer: texts[0] ?? '',
      };
    });
  return {
    Id: game.id,
    GameType: game.type,
    Status: game.isClosed ? 'Planned' : GameStatus.Active,
    Title: write(game.title),
    Description: write(game.description),
    LogoDescription: write(game.invitation),
    HowToPlayRule: write(game.rules),
    Image: `${url}/pictures/${game.picture}.svg`,
    LogoImage: `${url}/pictures/${game.logo}.svg`,
    Url: `${url}/games/${game.slug}`,
    maxPoints: game.maxPoints,
    ActivitySlug: game.slug,
    AvailableDailyLimit: triesLeft,
    StartTime: '00:00',
    EndTime: '24:00',
    DaysOfTheWeekUnavailable: [],
    DisplayStartDate: toDate(-30),
    DisplayEndDate: toDate(30),
    ...(game.id === wheelId && {
      GameSettings: {
        Budget: 5_000,
        SliceSettings: wheelPoints.map((Point, index) => ({
          Point,
          SliceColor: wheelColours[index],
          SliceText: write({ en: 'points', es: 'puntos', ar: 'نقطة' }),
        })),
        Quiz: Object.fromEntries(
          Object.keys(write('')).map((language) => [language, toQuestions(language)]),
        ),
      },
    }),
  };
}
