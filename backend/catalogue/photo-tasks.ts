import { storeExecutionStatus } from '../../src/constants';
import type { ExecutionPhoto, StoreExecutionTargetRecord } from '../../src/state/activity/types';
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

/** What a store has done about one display. */
interface Execution {
  status?: string;
  isRead: boolean;
  /** The user has not asked to skip the guidelines. */
  isGuided: boolean;
  photos: ExecutionPhoto[];
}

const getExecutions = ownState(() => new Map<string, Execution>());

const getExecutionId = (storeId: string, id: number) => `${storeId}-${id}`;

/** Nothing, when none of the stores has such a display. */
export function findDisplay(
  context: BackendContext,
  storeIds: readonly string[],
  executionId: string,
): Execution | undefined {
  const isKnown = storeIds.some((storeId) =>
    tasks.some(({ id }) => executionId === getExecutionId(storeId, id)),
  );
  if (!isKnown) return undefined;
  const executions = getExecutions(context);
  const execution = executions.get(executionId) ?? { isRead: false, isGuided: true, photos: [] };
  executions.set(executionId, execution);
  return execution;
}

export function listPhotoTasks(
  context: BackendContext,
  storeId: string,
): StoreExecutionTargetRecord[] {
  const done = storeId === praised.storeId ? praised.done : 0;
  const lastDay = getToday(context).endOf('month').format('YYYY-MM-DD');
  return tasks.map(({ id, name, points }, index) => {
    const executionId = getExecutionId(storeId, id);
    const execution = getExecutions(context).get(executionId);
    const isDone = index < done;
    const open = execution?.status ?? storeExecutionStatus.Pending;
    return {
      id,
      targetName: localise(context.country, name),
      targetImage: `${context.url}/pictures/badge-camera-violet.svg`,
      activeEndDate: lastDay,
      submissionDate: lastDay,
      pointsToEarn: points,
      store: {
        id: executionId,
        status: isDone ? storeExecutionStatus.Completed : open,
        notifyUserStatus: execution?.isRead ?? false,
        isRedirectToGuideline: execution?.isGuided ?? true,
        isImageUploaded: isDone || (execution?.photos ?? []).length > 0,
        totalPointAwarded: isDone ? points : 0,
        tasks: [{ imageArray: execution?.photos ?? [] }],
      },
    };
  });
}
