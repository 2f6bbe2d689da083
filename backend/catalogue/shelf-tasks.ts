import { OcelisTaskStatus, OcelisTaskType } from '../../src/constants';
import type { OcelisTask, TaskPhoto } from '../../src/state/ocelis/reducer';
import type { StoreRecord } from '../../src/state/store/types';
import type { BackendContext } from '../context';
import { localise, type Wording } from '../market';
import { changePoints } from '../points';
import { ownState } from '../state';
import { getToday } from './deliveries';

interface ShelfTask {
  id: number;
  taskType: string;
  title: Wording;
  text: Wording;
  instructions: Wording;
  /** Least purity in percent, or least number of products. */
  threshold: number;
  /** What the service finds on the photos. */
  found: number;
  points: number;
}

const tasks: ShelfTask[] = [
  {
    id: 8301,
    taskType: OcelisTaskType.CoolerPurity,
    title: { en: 'A cooler of our own', es: 'Una nevera solo nuestra', ar: 'ثلاجة لمنتجاتنا فقط' },
    text: {
      en: 'Keep the cooler for our drinks and show us how it looks.',
      es: 'Reserva la nevera para nuestras bebidas y muéstranos cómo queda.',
      ar: 'خصص الثلاجة لمشروباتنا وأرنا كيف تبدو.',
    },
    instructions: {
      en: 'Open the door and take in all shelves.',
      es: 'Abre la puerta y que se vean todos los estantes.',
      ar: 'افتح الباب واجعل كل الرفوف ظاهرة.',
    },
    threshold: 80,
    found: 92,
    points: 100,
  },
  {
    id: 8302,
    taskType: 'snackvariety',
    title: { en: 'Something for every taste', es: 'Para todos los gustos', ar: 'لكل الأذواق' },
    text: {
      en: 'Have ten kinds of snacks on the shelf.',
      es: 'Ten diez tipos de snacks en el estante.',
      ar: 'ضع عشرة أنواع من الوجبات الخفيفة على الرف.',
    },
    instructions: {
      en: 'Stand in front of the shelf, so that every pack can be read.',
      es: 'Ponte frente al estante para que se lea cada paquete.',
      ar: 'قف أمام الرف بحيث يمكن قراءة كل عبوة.',
    },
    threshold: 10,
    found: 12,
    points: 80,
  },
];

interface Execution {
  status: string;
  photos: Required<TaskPhoto>[];
}

/** How far each store has got, by execution id. */
const getExecutions = ownState(() => new Map<string, Execution>());

const mostPhotos = 3;
const getExecutionId = (storeId: string, { id }: ShelfTask) => `${storeId}-${id}`;

/** Nothing, when this store has no such task. */
export function findExecution(
  context: BackendContext,
  { storeId }: StoreRecord,
  executionId: unknown,
): Execution | undefined {
  const task = tasks.find((candidate) => getExecutionId(storeId, candidate) === executionId);
  if (!task) return undefined;
  const executions = getExecutions(context);
  const id = getExecutionId(storeId, task);
  const execution = executions.get(id) ?? { status: OcelisTaskStatus.Pending, photos: [] };
  executions.set(id, execution);
  return execution;
}

/** The photos that were handed in are judged as soon as somebody looks at the tasks. */
export function listShelfTasks(context: BackendContext, store: StoreRecord): OcelisTask[] {
  const lastDay = getToday(context).endOf('month');
  return tasks.map((task) => {
    const executionId = getExecutionId(store.storeId, task);
    const execution = findExecution(context, store, executionId)!;
    if (execution.status === OcelisTaskStatus.Submitted) {
      execution.status = OcelisTaskStatus.Approved;
      const title = localise(context.country, task.title).en ?? '';
      changePoints(context, store, {
        points: task.points,
        slug: 'reward-points::target-achieved',
        title,
      });
    }
    const isDone = execution.status === OcelisTaskStatus.Approved;
    const isCooler = task.taskType === OcelisTaskType.CoolerPurity;
    return {
      executionId,
      taskTitle: localise(context.country, task.title),
      taskDescription: localise(context.country, task.text),
      taskInstructions: localise(context.country, task.instructions),
      taskType: task.taskType,
      status: execution.status,
      threshold: String(task.threshold),
      ...(isDone && (isCooler ? { coolerPurity: task.found } : { productVariety: task.found })),
      missingProducts: [],
      imageErrorResponses: [],
      taskCompleted: isDone,
      taskLastDatePhotoSubmission: lastDay.toISOString(),
      daysLeftSubmitPhotos: lastDay.diff(getToday(context), 'day') || 'lastDay',
    };
  });
}

/** Whether there was room for it. */
export function addPhoto(execution: Execution, image: string, createdAt: string): boolean {
  if (execution.photos.length >= mostPhotos) return false;
  const base64 = image.replace(/^data:[^,]*,/, '');
  execution.photos.push({
    imageId: crypto.randomUUID(),
    imageUrl: `data:image/jpeg;base64,${base64}`,
    imageBase64: base64,
    imageCreatedAt: createdAt,
  });
  return true;
}
