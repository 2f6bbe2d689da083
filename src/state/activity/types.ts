import type {
  AssociatedTarget,
  DisplayTarget,
  FirstPositionRecord,
  GameRecord,
  ServerList,
  StoreExecutionTargetRecord,
} from '#/types/activities';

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
  /** True while one request loads first position, must-haves and racks together. */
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
  /** The targets, each with the products that count for it. */
  targetProducts: AssociatedTarget[];
  gameData: GameRecord[];
  isGameLoading: boolean;
}
