import { createContext, useContext, useEffect } from 'react';
import type { TaskManager } from './taskTable';

const failOutsideLoader = () => {
  throw new Error('AppLoaderContext is not init');
};

export const TaskManagerContext = createContext<TaskManager>({
  getTaskState: failOutsideLoader,
  isQueueAvailable: failOutsideLoader,
  notifyTaskBegin: failOutsideLoader,
  notifyTaskFinish: failOutsideLoader,
  queueTask: failOutsideLoader,
});

export const useTaskManager = (): TaskManager => useContext(TaskManagerContext);

function useQueuedTask(name: string, onPass: (manager: TaskManager) => void) {
  const manager = useTaskManager();
  useEffect(() => manager.queueTask(name), [manager, name]);
  // Every redraw of the declaring component is one pass over its tasks.
  useEffect(() => onPass(manager));
}

const isCompleted = (manager: TaskManager) => (name: string) =>
  manager.getTaskState(name).status === 'completed';

const canBegin = (manager: TaskManager, name: string, after: readonly string[]) =>
  manager.getTaskState(name).status === 'pending' &&
  manager.isQueueAvailable() &&
  after.every(isCompleted(manager));

/**
 * A task that is completed by a promise, begun once the tasks of `after` are completed. While `start` gives
 * nothing it is asked again at the next redraw.
 */
export function useTaskRunner(
  name: string,
  start: () => Promise<unknown> | undefined,
  after: readonly string[] = [],
) {
  useQueuedTask(name, (manager) => {
    if (!canBegin(manager, name, after)) return;
    const work = start();
    if (!work) return;
    manager.notifyTaskBegin(name);
    work.then(
      (result) => manager.notifyTaskFinish(name, result),
      (error) => console.warn(`The start-up task "${name}" failed.`, error),
    );
  });
}

/** A task that is completed by what the store holds, looked at from the redraw after its begin. */
export function useReduxStateTaskRunner(
  name: string,
  start: () => void,
  isDone: () => boolean,
  after: readonly string[] = [],
) {
  useQueuedTask(name, (manager) => {
    if (manager.getTaskState(name).status === 'running' && isDone()) manager.notifyTaskFinish(name);
    if (!canBegin(manager, name, after)) return;
    start();
    manager.notifyTaskBegin(name);
  });
}
