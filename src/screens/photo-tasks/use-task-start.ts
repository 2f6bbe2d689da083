import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { useOcelisHooks } from '#/hooks/activities/use-ocelis';
import { useSubmission } from '#/hooks/forms/use-submission';
import { views } from '#/hooks/navigation/routes';
import { useNavigate } from '#/hooks/navigation/use-navigate';
import type { OcelisTask } from '#/state/ocelis/reducer';

/** Stands for the task on a page that was opened without one, such as by a link. */
export const noTask: OcelisTask = { executionId: '' };

/** Begins a task: from then on its card leads to its photos at once. */
export function useTaskStart(taskData: OcelisTask) {
  const screen = use(NavigationContext);
  const { RedirectToView } = useNavigate();
  const { putStoreExecutionUpdateTask } = useOcelisHooks();
  const { executionId } = taskData;
  const { isBusy, submit } = useSubmission(async () => {
    const isHeard = await putStoreExecutionUpdateTask(executionId);
    // Whoever has gone elsewhere meanwhile stays there.
    if (isHeard && screen?.isFocused() !== false)
      RedirectToView(views.executionVisualDetailView, { taskData, executionId });
  });
  return { isStarting: isBusy, start: () => void submit() };
}
