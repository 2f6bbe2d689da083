import { storeExecutionStatus } from '../../src/constants';
import type { StoreExecutionTargetRecord } from '../../src/state/activity/types';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import { ownState } from '../state';
import { getToday } from './deliveries';

interface PhotoTask {
  id: number;
  name: Wording;
  points: number;
}

/** Displays that a store builds and takes photos of. */
const tasks: PhotoTask[] = [
  {
    id: 8201,
    name: { en: 'Chips by the till', es: 'Papas junto a la caja', ar: 'الرقائق بجانب الصندوق' },
    points: 120,
  },
  {
    id: 8202,
    name: { en: 'A full cooler', es: 'La nevera llena', ar: 'ثلاجة ممتلئة' },
    points: 80,
  },
  {
    id: 8203,
    name: { en: 'The summer display', es: 'El exhibidor de verano', ar: 'عرض الصيف' },
    points: 150,
  },
];

/** A store whose photos have been looked at: two displays are done. */
const praised = { storeId: '500402', done: 2 };

/** Completions that users have read of, by execution id. */
const getRead = ownState(() => new Set<string>());

export function listPhotoTasks(
  context: BackendContext,
  storeId: string,
): StoreExecutionTargetRecord[] {
  const done = storeId === praised.storeId ? praised.done : 0;
  return tasks.map(({ id, name, points }, index) => {
    const executionId = `${storeId}-${id}`;
    const isDone = index < done;
    return {
      id,
      targetName: localise(context.country, name),
      submissionDate: getToday(context).endOf('month').format('YYYY-MM-DD'),
      store: {
        id: executionId,
        status: isDone ? storeExecutionStatus.Completed : storeExecutionStatus.Pending,
        notifyUserStatus: getRead(context).has(executionId),
        isRedirectToGuideline: true,
        isImageUploaded: isDone,
        totalPointAwarded: isDone ? points : 0,
        tasks: [{ imageArray: [] }],
      },
    };
  });
}

/** Whether the store has such a task. */
export function markAsRead(
  context: BackendContext,
  storeIds: readonly string[],
  executionId: string,
): boolean {
  const isKnown = storeIds.some((storeId) =>
    tasks.some(({ id }) => executionId === `${storeId}-${id}`),
  );
  if (isKnown) getRead(context).add(executionId);
  return isKnown;
}
