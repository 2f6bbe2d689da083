import { ToastType } from '#/constants';
import type { CatalogueProductRecord } from '#/domain/pricing/types';
import { useOcelisHooks } from '#/hooks/activities/use-ocelis';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import { useAnswer } from '#/hooks/ui/use-answer';
import { useToast } from '#/hooks/ui/use-toast';
import { useTranslate } from '#/i18n/use-translate';
import { useAppSelector } from '#/state/hooks';
import type { OcelisTask, TaskPhoto } from '#/state/ocelis/reducer';
import { selectCatalogue } from '#/state/selectors';
import {
  ensureThreePositions,
  getDaysRemaining,
  getTaskStatus,
  handleNotificationData,
  updatePhotosArray,
} from './task-rules';

export interface PhotoTaskParams {
  taskData?: OcelisTask;
  /** All that a notification knows of the task. */
  executionId?: string;
}

/** The task of the page, asked for where the way there hasn't brought it along. */
function useTask({ taskData, ...params }: PhotoTaskParams) {
  const executionId = params.executionId ?? taskData?.executionId ?? '';
  const { getExecutionTask } = useOcelisHooks();
  const { answer, isLoading, retry } = useAnswer(
    async () => taskData ?? getExecutionTask(executionId),
  );
  return { executionId, isLoading, loadTask: retry, task: taskData ?? answer };
}

/** Loads the photos of a task. `arePhotosKnown` is false until they are there, and when that fails. */
function usePhotos(executionId: string) {
  const { fetchPhotosChallenge } = useOcelisHooks();
  const { answer, isLoading } = useAnswer(() => fetchPhotosChallenge(executionId));
  const photos = useAppSelector((state) =>
    state.ocelis.executionId === executionId ? state.ocelis.photos : undefined,
  );
  return { photos: photos ?? [], showPhotos: !isLoading, arePhotosKnown: answer !== undefined };
}

function findMissingProducts(
  products: readonly CatalogueProductRecord[] | undefined,
  externalIds: readonly string[] | undefined,
): CatalogueProductRecord[] {
  const missing = new Set(externalIds);
  return products?.filter(({ externalId }) => missing.has(String(externalId))) ?? [];
}

function useSubmitPhotos() {
  const { Translate } = useTranslate();
  const { showToast } = useToast();
  const { RedirectToView } = useNavigate();
  const { submitPhotos } = useOcelisHooks();
  return async ({ executionId, taskType }: OcelisTask, photos: readonly TaskPhoto[]) => {
    const images = photos
      .filter(({ imageId, imageUrl }) => imageId && imageUrl)
      .map(({ imageCreatedAt, imageId, imageUrl }) => ({ imageCreatedAt, imageId, imageUrl }));
    const isTaken = await submitPhotos({ executionId, challengeType: taskType, images });
    // Another press is sending them already.
    if (isTaken === undefined) return;
    RedirectToView(views.sellMore);
    showToast(
      isTaken
        ? {
            type: ToastType.PUSH_NOTIFICATIONS_ON,
            customProps: {
              title: Translate.Ocelis_rewards_targets_your_photos_have_been_successfully_submitted,
            },
          }
        : {
            type: ToastType.ERROR,
            customProps: {
              title: Translate.Ocelis_rewards_targets_something_went_wrong_please_try_again,
            },
          },
    );
  };
}

/** All that the page of one photo task shows and does. */
export function usePhotoTask(params: PhotoTaskParams) {
  const { Translate } = useTranslate();
  const { executionId, task, ...load } = useTask(params);
  const { arePhotosKnown, photos, showPhotos } = usePhotos(executionId);
  const submitPhotos = useSubmitPhotos();
  const products = useAppSelector(selectCatalogue);
  const isPhotoChanging = useAppSelector(({ ocelis }) => ocelis.isPhotoChanging);
  if (!task) return { ...load, page: undefined };

  const status = getTaskStatus(task);
  const places = updatePhotosArray(ensureThreePositions(photos), task);
  // Whoever has sent photos mustn't read that there were none, only because they couldn't be loaded.
  const isResultKnown = status.taskApproved || arePhotosKnown;
  const hasResult = (status.taskFinished || status.taskCompleted) && !status.taskSubmitted;
  const isOpen = status.taskNeverSubmitted && !status.taskExpired;
  const page = {
    ...status,
    task,
    places,
    showPhotos,
    isOpen,
    isPhotoChanging,
    submitValid: isOpen && places.some(({ imageId }) => imageId),
    daysRemaining: getDaysRemaining(task),
    result:
      hasResult && isResultKnown ? handleNotificationData(task, places, Translate) : undefined,
    missingProducts: status.taskFinished ? findMissingProducts(products, task.missingProducts) : [],
    submit: () => void submitPhotos(task, places),
  };
  return { ...load, page };
}

export type PhotoTaskPage = NonNullable<ReturnType<typeof usePhotoTask>['page']>;
