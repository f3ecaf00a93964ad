/**
 * Holds the state of each start-up task in a map and tells listeners about every change. All
 * writes go through one function, which also raises the version.
 */
export type TaskStatusOption = 'pending' | 'running' | 'completed';
interface TaskEntry {
  status: TaskStatusOption;
  /** What a promise task finished with. */
  result?: unknown;
}

const MAX_RUNNING_TASKS = 5;
const PENDING: TaskEntry = { status: 'pending' };

export interface TaskManager {
  getTaskState(name: string): TaskEntry;
  /** Whether one more task may begin now. */
  isQueueAvailable(): boolean;
  /**
   * Checks neither the limit nor the earlier status; the caller asks for both first.
   */
  notifyTaskBegin(name: string): void;
  notifyTaskFinish(name: string, result?: unknown): void;
  queueTask(name: string): void;
}

export interface TaskTable extends TaskManager {
  /** Rises with every change. */
  getVersion(): number;
  subscribe(onChange: () => void): () => void;
  isEveryTaskCompleted(): boolean;
}

/** The start-up tasks in the order in which they were queued. */
export function createTaskTable(): TaskTable {
  const tasks = new Map<string, TaskEntry>();
  const listeners = new Set<() => void>();
  let version = 0;

  // The map is changed in place, so the version number is what shows useSyncExternalStore that
  // something is new.
  function update(name: string, entry: TaskEntry) {
    tasks.set(name, entry);
    version += 1;
    for (const listener of listeners) listener();
  }
  const entries = () => [...tasks.values()];

  return {
    // A name not queued yet reads as pending, so waiting for a task declared further down works.
    getTaskState: (name) => tasks.get(name) ?? PENDING,
    isQueueAvailable: () => entries().filter(({ status }) => status === 'running').length < MAX_RUNNING_TASKS,
    notifyTaskBegin: (name) => update(name, { status: 'running' }),
    notifyTaskFinish: (name, result) => update(name, { status: 'completed', result }),
    queueTask: (name) => update(name, PENDING),
    getVersion: () => version,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    // An empty list would pass `every`, and the loader would leave the splash before any task was
    // queued.
    isEveryTaskCompleted: () => tasks.size > 0 && entries().every(({ status }) => status === 'completed'),
  };
}
