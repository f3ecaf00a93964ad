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

const canBegin = (manager: TaskManager, name: string) =>
  manager.getTaskState(name).status === 'pending' && manager.isQueueAvailable();

/** Gives the function that tells whether the tasks of those names are completed. */
export function useCompletionCheck(): (...names: string[]) => boolean {
  const manager = useTaskManager();
  return (...names) => names.every((name) => manager.getTaskState(name).status === 'completed');
}

/**
 * A task that is completed by a promise. While `start` gives none it is asked again at each redraw, which is
 * also how a change of what it depends on, the watched values, reaches it.
 */
export function useTaskRunner(
  name: string,
  start: () => Promise<unknown> | false | undefined,
  _watched: readonly unknown[] = [],
) {
  useQueuedTask(name, (manager) => {
    if (!canBegin(manager, name)) return;
    const work = start();
    if (!work) return;
    manager.notifyTaskBegin(name);
    work.then(
      (result) => manager.notifyTaskFinish(name, result),
      (error) => console.warn(`The start-up task "${name}" failed.`, error),
    );
  });
}

/**
 * A task that is completed by what the store holds, looked at from the redraw after its begin. While `start`
 * gives false it is asked again at each redraw.
 */
export function useReduxStateTaskRunner(
  name: string,
  start: () => boolean,
  _watched: readonly unknown[],
  isDone: () => boolean,
) {
  useQueuedTask(name, (manager) => {
    if (manager.getTaskState(name).status === 'running' && isDone()) manager.notifyTaskFinish(name);
    if (canBegin(manager, name) && start()) manager.notifyTaskBegin(name);
  });
}
