import { storeExecutionStatus } from '#/constants';

interface StepperState {
  /** Current step, starting at 0. */
  stepIndex: number | null;
  /** The last step that was reached; -1 for none. */
  stepLevel: number;
  /** The result of the task, which colours the stepper. */
  stepperClass: '' | 'error' | 'completed';
}

const handledStates = new Map<string | undefined, StepperState>([
  [storeExecutionStatus.Submitted, { stepIndex: 1, stepLevel: 0, stepperClass: '' }],
  [storeExecutionStatus.Approved, { stepIndex: 2, stepLevel: 1, stepperClass: '' }],
  [storeExecutionStatus.Rejected, { stepIndex: 2, stepLevel: 2, stepperClass: 'error' }],
  [storeExecutionStatus.Completed, { stepIndex: 2, stepLevel: 2, stepperClass: 'completed' }],
]);

/** Returns the state of the stepper for a photo task. */
export function storeExecutionStatusHandling(
  status: string | undefined,
  isDeadlinePassed: boolean,
  isStarted: boolean,
): StepperState {
  const handled = handledStates.get(status);
  if (handled) return handled;
  if (isDeadlinePassed) return { stepIndex: null, stepLevel: -1, stepperClass: 'error' };
  const isInProgress = status === storeExecutionStatus.Pending && isStarted;
  return { stepIndex: isInProgress ? 0 : -1, stepLevel: -1, stepperClass: '' };
}

/** A task has failed if its photos were rejected, or if none were sent by the last day. */
export function storeExecutionFailedState(daysLeft: number, status: string | undefined): boolean {
  if (status === storeExecutionStatus.Rejected) return true;
  return daysLeft < 0 && !handledStates.has(status);
}
