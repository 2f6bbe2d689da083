import { rehydrated } from '../rehydrated';
import { changeCurrentStore } from '../store/actions';
import reducer, {
  storeExecutionImageDeleteSuccess,
  storeExecutionImageUploadSuccess,
  storeExecutionTargetSuccess,
} from './reducer';

const start = [
  rehydrated({ store: { currentStoreId: 'A' } }),
  storeExecutionTargetSuccess({
    data: [
      { id: 1, store: { id: 'x', status: 'Completed', notifyUserStatus: false, tasks: [{}] } },
      { id: 2, store: { id: 'y', status: 'Completed' } },
    ],
  }),
];
const run = (...actions: Parameters<typeof reducer>[1][]) =>
  [...start, ...actions].reduce(reducer, reducer(undefined, { type: 'start' }));

const upload = (taskIndex: number) =>
  storeExecutionImageUploadSuccess({
    executionId: 'x',
    taskIndex,
    response: { isImageUploaded: true, imageId: 'a', url: '/a.jpg' },
  });
const readTasks = (state: ReturnType<typeof reducer>) =>
  state.storeExecutionTarget.data?.[0]?.store?.tasks;

test('a task gets its first photo, and a photo of an unknown task is ignored', () => {
  expect(readTasks(run(upload(0)))).toMatchObject([{ imageArray: [{ id: 'a', url: '/a.jpg' }] }]);
  expect(readTasks(run(upload(3)))).toEqual([{}]);
  const remove = storeExecutionImageDeleteSuccess({
    executionId: 'x',
    imageId: 'a',
    isImageUploaded: false,
  });
  expect(readTasks(run(upload(0), remove))).toEqual([{ imageArray: [] }]);
  // Another store has the same target, with a progress of its own.
  const data = [{ id: 1, store: { id: 'z', tasks: [{}] } }];
  const openNext = [changeCurrentStore({ storeId: 'B' }), storeExecutionTargetSuccess({ data })];
  expect(readTasks(run(...openNext, upload(0)))).toEqual([{}]);
});

test('the user is notified of newly completed targets, in this store only', () => {
  expect(run().notifyUsersTargetsCompleted.map(({ id }) => id)).toEqual([1]);
  expect(run(changeCurrentStore({ storeId: 'A' })).notifyUsersTargetsCompleted).toHaveLength(1);
  expect(run(changeCurrentStore({ storeId: 'B' })).storeExecutionTarget).toEqual({});
});
