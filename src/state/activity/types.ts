import type { MonthlyProgress } from '#/components/loyalty/MonthlyProgressBottomSheet';
import type { AssociatedTarget } from '#/utils/targets/associated';
import type { Visit } from '#/utils/targets/badges';
import type { LocalisedText } from '../global/types';

/**
 * Up to two tips on how to get the manufacturer's products placed first. All texts may contain
 * markup.
 */
export interface FirstPositionAdvice {
  id: number | string;
  carouselImage?: string;
  Paragraphheaders1?: LocalisedText;
  Subtextunderparagraph1?: LocalisedText;
  Paragraphheaders2?: LocalisedText;
  Subtextunderparagraph2?: LocalisedText;
}

/**
 * The challenge to place the manufacturer's shelf first in the store, with the store's own
 * progress.
 */
export interface FirstPositionRecord {
  targetName?: LocalisedText;
  targetDescription?: LocalisedText;
  targetImage?: string;
  targetEndDate?: string;
  targetType?: string;
  carouselData?: FirstPositionAdvice[] | null;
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
  /** Monthly average, for a target that counts every month. */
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
  /** Status of the review; undefined until a reviewer has looked at the photos. */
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
    /** True once the user has been notified that the target is complete. */
    notifyUserStatus?: boolean;
    isRedirectToGuideline?: boolean;
    isImageUploaded?: boolean;
    totalPointAwarded?: number;
    tasks?: ExecutionTask[];
  };
}

export interface WheelSlice {
  /** Points for this segment; null or 0 wins nothing. */
  Point?: number | null;
  SliceColor?: string;
  SliceText?: LocalisedText | null;
}

export interface QuizQuestion {
  Question: string;
  answers?: string[];
  /** Text of the correct answer, exactly as in `answers`. */
  correctAnswer: string;
}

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
  /** Address of the web page with the game. */
  Url?: string;
  maxPoints?: number;
  ActivitySlug?: string;
  /** Opening hours, such as "08:00". */
  StartTime?: string;
  EndTime?: string;
  /** Days in capitals: "SUNDAY". */
  DaysOfTheWeekUnavailable?: string[] | null;
  DisplayStartDate?: string;
  DisplayEndDate?: string;
  /** Number of plays left today. */
  AvailableDailyLimit?: number;
  /** Height of the game's image, if it differs from the default. */
  height?: number;
  GameSettings?: {
    Budget?: number | string | null;
    SliceSettings?: WheelSlice[] | null;
    /** Questions of the quiz by language. */
    Quiz?: Partial<Record<string, QuizQuestion[]>> | null;
  } | null;
}

/** A game with the values computed when it was loaded. */
export interface GameRecord extends ServerGame {
  enabled: boolean;
  displayLimit?: number;
  hasLimit: boolean;
  /** True when the remaining budget can't pay the largest prize. */
  disableDueToBudget: boolean;
  sliceSettingsNotFound: boolean;
}

/**
 * A photo of a display that is being uploaded or deleted: the index of its task, or the photo's id.
 */
export interface PhotoChange {
  executionId: string | number;
  taskIndex?: number;
  imageId?: string;
}

/** Ways to earn points besides ordering. */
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
  /** The photo change that has no response yet. */
  photoChange?: PhotoChange;
  /** Completed targets that the user hasn't been notified of. */
  notifyUsersTargetsCompleted: StoreExecutionTargetRecord[];
  isLoadingStoreExecution: boolean;
  targetProducts: AssociatedTarget[];
  gameData: GameRecord[];
  isGameLoading: boolean;
}
