import type { MonthlyProgress } from '#/components/loyalty/MonthlyProgressBottomSheet';
import type { AssociatedTarget } from '#/utils/targets/associated';
import type { Visit } from '#/utils/targets/badges';
import type { LocalisedText } from '../global/types';

/** How the maker's products come to stand first: up to two pieces of advice. All texts may hold markup. */
export interface FirstPositionAdvice {
  id: number | string;
  carouselImage?: string;
  Paragraphheaders1?: LocalisedText;
  Subtextunderparagraph1?: LocalisedText;
  Paragraphheaders2?: LocalisedText;
  Subtextunderparagraph2?: LocalisedText;
}

/** The challenge to have the maker's shelf stand first in the store, with the store's own progress. */
export interface FirstPositionRecord {
  targetName?: LocalisedText;
  targetDescription?: LocalisedText;
  targetImage?: string;
  targetEndDate?: string;
  targetType?: string;
  carouselData?: FirstPositionAdvice[] | null;
  /** The visits to this store. */
  visits?: Visit[];
  totalVisit?: number;
  totalPointAwarded?: number;
  totalPointAvailable?: number;
}

export interface ServerFirstPosition extends FirstPositionRecord {
  store?: Pick<
    FirstPositionRecord,
    'totalPointAvailable' | 'totalPointAwarded' | 'totalVisit' | 'visits'
  >;
}

/** A target for racks, for coolers or for the shelves in them. */
export interface DisplayTarget extends AssociatedTarget {
  targetGoalStatus?: string;
  actualTargetAmountPercentage?: number | string | null;
  /** Average of a target that counts every month. */
  average?: number | string | null;
  targetDurationInMonth?: number;
  monthlyProgress?: MonthlyProgress[] | null;
}

/** A list of targets or products as the server wraps it. */
export interface ServerList<Item = AssociatedTarget> {
  data?: Item[];
}

export interface ExecutionPhoto {
  id: string;
  url?: string;
  date?: string;
  time?: string;
}

/** One part of a display, with the photos of it. */
export interface ExecutionTask {
  taskName?: LocalisedText;
  /** Status of the review; undefined until somebody has looked. */
  status?: string;
  imageArray?: ExecutionPhoto[];
}

export interface StoreExecutionTargetRecord {
  id: string | number;
  targetName?: LocalisedText;
  /** Text of the target, with markup. */
  targetDetailWithTags?: LocalisedText;
  targetImage?: string;
  activeEndDate?: string;
  /** The last day for its photos. */
  submissionDate?: string;
  pointsToEarn?: number;
  store?: {
    id: string | number;
    status?: string;
    /** The user has been told that the target is complete. */
    notifyUserStatus?: boolean;
    isRedirectToGuideline?: boolean;
    isImageUploaded?: boolean;
    totalPointAwarded?: number;
    tasks?: ExecutionTask[];
  };
}

/** One part of a wheel of fortune. */
export interface WheelSlice {
  /** Points that the segment wins; null or 0 wins nothing. */
  Point?: number | null;
  SliceColor?: string;
  SliceText?: LocalisedText | null;
}

export interface QuizQuestion {
  Question: string;
  answers?: string[];
  /** The right answer, written as it stands in `answers`. */
  correctAnswer: string;
}

/** A game as the server lists it. */
export interface ServerGame {
  Id: number | string;
  /** One of `GamesType`. */
  GameType?: string;
  Status?: string;
  Title?: LocalisedText;
  Description?: LocalisedText;
  LogoDescription?: LocalisedText;
  HowToPlayRule?: LocalisedText;
  Image?: string;
  LogoImage?: string;
  /** The page on which it is played. */
  Url?: string;
  maxPoints?: number;
  ActivitySlug?: string;
  /** The hours in which it is open, such as "08:00". */
  StartTime?: string;
  EndTime?: string;
  /** Days in capitals: "SUNDAY". */
  DaysOfTheWeekUnavailable?: string[] | null;
  DisplayStartDate?: string;
  DisplayEndDate?: string;
  /** How often it can still be played today. */
  AvailableDailyLimit?: number;
  /** Height of the game's picture, where it isn't the usual one. */
  height?: number;
  GameSettings?: {
    Budget?: number | string | null;
    SliceSettings?: WheelSlice[] | null;
    /** Questions of the quiz by language. */
    Quiz?: Partial<Record<string, QuizQuestion[]>> | null;
  } | null;
}

/** A game with what was true of it when it was loaded. */
export interface GameRecord extends ServerGame {
  enabled: boolean;
  displayLimit?: number;
  hasLimit: boolean;
  /** What is left for prizes can't pay the largest one. */
  disableDueToBudget: boolean;
  sliceSettingsNotFound: boolean;
}

/** A photo of a display that comes or goes: the part for which it was taken, or its id. */
export interface PhotoChange {
  executionId: string | number;
  taskIndex?: number;
  imageId?: string;
}

/** What the store can do for points besides ordering. */
export interface ActivityState {
  storeId?: string;
  isLoading: boolean;
  firstPositionData: FirstPositionRecord;
  isLoadingFirstPosition: boolean;
  mustHaveProducts: ServerList;
  isLoadingMustHave: boolean;
  racksAndCoolersData: ServerList<DisplayTarget>;
  isLoadingRacksCoolers: boolean;
  storeExecutionTarget: ServerList<StoreExecutionTargetRecord>;
  /** The photo change that the server hasn't answered yet. */
  photoChange?: PhotoChange;
  /** Targets that are complete, which the user does not know yet. */
  notifyUsersTargetsCompleted: StoreExecutionTargetRecord[];
  isLoadingStoreExecution: boolean;
  targetProducts: AssociatedTarget[];
  gameData: GameRecord[];
  isGameLoading: boolean;
}
