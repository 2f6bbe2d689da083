import {
  ActivitySlugTypes as activities,
  DateFormat,
  POINTS_TYPE,
  PointStatus,
  RewardView,
} from '#/constants';
import type { PointsEntry } from '#/types/rewards';
import type { StoreRecord } from '#/types/stores';
import { getLanguageWithFallback } from '#/utils/languages';
import { GetDate, GetTime } from './dates/date-texts';

/** An entry of the points history, formatted for its row. */
export interface PointsRow
  extends Pick<
    PointsEntry,
    'id' | 'points' | 'type' | 'pointStatus' | 'metadata' | 'filter_group_name' | 'identifier'
  > {
  title?: string;
  subtitle?: string;
  date?: string;
  time?: string;
  /** Balance after the movement. */
  remainingPoints: string;
}

export interface PointsRowSettings {
  /** Unit of the balance, such as "pts". */
  pointsLabel: string;
  translate: (key: string) => string;
  /** The user's stores, between which points can be transferred. */
  stores?: readonly Pick<StoreRecord, 'storeId' | 'name'>[];
  languageCode: string;
  showNewPointsUI?: boolean;
  isNewDesign?: boolean;
  isRightToLeft?: boolean;
  showCancelledOrderText?: boolean;
}

const game = [RewardView.reward_points_played_game, RewardView.reward_points_played_game_new];

/** Text keys of the titles: for the classic design, then for the new one. */
const titles: Partial<Record<string, readonly string[]>> = {
  [activities.VideoActivity]: [
    RewardView.reward_points_video_activity,
    RewardView.reward_points_video_activity_new,
  ],
  [activities.SurveyActivity]: [
    RewardView.reward_points_survey_activity,
    RewardView.reward_points_survey_activity_new,
  ],
  [activities.AddRewardActivity]: [
    RewardView.reward_points_add_activity,
    RewardView.reward_points_add_activity_new,
  ],
  [activities.SubtractRewardActivity]: [
    RewardView.reward_points_subtract_activity,
    RewardView.reward_points_subtract_activity_new,
  ],
  [activities.LuckyGameActivity]: game,
  [activities.FreeKickGameActivity]: game,
  [activities.BackgammonGameActivity]: game,
  [activities.TransferIn]: [
    RewardView.reward_points_transfer_in,
    RewardView.reward_points_transfer_in_new,
  ],
  [activities.TransferOut]: [
    RewardView.reward_points_transfer_out,
    RewardView.reward_points_transfer_out_new,
  ],
};

const readTag = ({ tags }: PointsEntry): string => [tags].flat()[0] ?? '';

function isRejectedOrder({ metadata, points = 0, pointStatus }: PointsEntry): boolean {
  const isOrder = metadata?.ActivitySlug === POINTS_TYPE.PURCHASE;
  return isOrder && pointStatus === PointStatus.Redeemed && points < 0;
}

function getTitle(entry: PointsEntry, settings: PointsRowSettings): string | undefined {
  const { isNewDesign, languageCode, showCancelledOrderText, translate } = settings;
  if (showCancelledOrderText && isRejectedOrder(entry)) {
    return translate(RewardView.reward_points_product_rejection);
  }
  const slug = entry.metadata?.ActivitySlug;
  if (slug !== POINTS_TYPE.EXPIRATION) {
    const tag = readTag(entry);
    const key = titles[tag]?.[isNewDesign ? 1 : 0];
    if (key) return translate(key);
    if (tag === activities.StoreExecutionOcelis) {
      return getLanguageWithFallback(entry.display_content, languageCode)?.title ?? '';
    }
  }
  return slug ? translate(slug) : undefined;
}

type Subtitle = (entry: PointsEntry, settings: PointsRowSettings) => string | undefined;

const readContent = (entry: PointsEntry, { languageCode }: PointsRowSettings) =>
  getLanguageWithFallback(entry.display_content, languageCode);

const ofActivity: Subtitle = (entry, settings) =>
  readContent(entry, settings)?.title || entry.event_name;
const ofCorrection: Subtitle = ({ metadata }) => metadata?.operation_response?.Description;
const ofTask: Subtitle = (entry, settings) => readContent(entry, settings)?.description;

const ofTransfer =
  (end: 'FromStoreUser' | 'ToStoreUser'): Subtitle =>
  ({ metadata }, { stores = [] }) =>
    stores.find(({ storeId }) => String(storeId) === String(metadata?.[end]))?.name;

const subtitles: Partial<Record<string, Subtitle>> = {
  [activities.VideoActivity]: ofActivity,
  [activities.SurveyActivity]: ofActivity,
  [activities.LuckyGameActivity]: ofActivity,
  [activities.FreeKickGameActivity]: ofActivity,
  [activities.BackgammonGameActivity]: ofActivity,
  [activities.AddRewardActivity]: ofCorrection,
  [activities.SubtractRewardActivity]: ofCorrection,
  [activities.TransferIn]: ofTransfer('FromStoreUser'),
  [activities.TransferOut]: ofTransfer('ToStoreUser'),
  [activities.StoreExecutionOcelis]: ofTask,
  [activities.pointExpiration]: ofTask,
  [activities.OrderActivity]: ({ identifier = '' }, { isNewDesign, translate }) =>
    isNewDesign && identifier ? translate(RewardView.order_id_text) + identifier : '',
};

const ofOthers: Subtitle = (entry, settings) => readContent(entry, settings)?.title;

/** Formats an entry of the points history for its row. */
export function GetPoint(entry: PointsEntry, settings: PointsRowSettings): PointsRow {
  const { created, id, metadata, points, type, pointStatus, filter_group_name, identifier } = entry;
  const { isRightToLeft, pointsLabel, showNewPointsUI } = settings;
  const isYearFirst = isRightToLeft && !showNewPointsUI;
  const balance = metadata?.EndingPointBalance;
  return {
    id,
    title: getTitle(entry, settings),
    subtitle: (subtitles[readTag(entry)] ?? ofOthers)(entry, settings) ?? '',
    points,
    date: created && GetDate(created, isYearFirst ? DateFormat.YYYYMMDD : DateFormat.DDMMYYYY),
    time: created && GetTime(created),
    remainingPoints: balance === undefined ? '' : `${balance} ${pointsLabel}`,
    type,
    pointStatus,
    metadata,
    filter_group_name,
    identifier,
  };
}
