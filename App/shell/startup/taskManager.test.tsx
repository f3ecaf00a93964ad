/*
 * Checks the task hooks together with a real task table: the limit on running tasks, waiting for
 * other tasks, and the error outside a provider.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { TaskManagerContext, useCompletionCheck, useTaskManager, useTaskRunner } from './taskManager';
import { createTaskTable, type TaskTable } from './taskTable';

type TaskProps = { name: string; start: () => Promise<void>; after?: string[] };

function Task({ name, start, after = [] }: TaskProps) {
  const areCompleted = useCompletionCheck();
  useTaskRunner(name, () => areCompleted(...after) && start());
  return null;
}

const drawTasks = (table: TaskTable, tasks: TaskProps[]) => (
  <TaskManagerContext value={table}>
    {tasks.map((task) => (
      <Task key={task.name} {...task} />
    ))}
  </TaskManagerContext>
);

it('runs five at once, and the next ready one as soon as one of them is completed', async () => {
  const table = createTaskTable();
  const begun: string[] = [];
  const finish: Record<string, () => void> = {};
  const tasks = ['a', 'b', 'c', 'd', 'e', 'f', 'g'].map((name) => ({
    name,
    after: name === 'f' ? ['b'] : [],
    // The promise stays open until the test calls the stored resolver, so the test decides when a
    // task ends.
    start: () => {
      begun.push(name);
      return new Promise<void>((resolve) => {
        finish[name] = resolve;
      });
    },
  }));
  // Nothing here subscribes to the table, so the redraw that gives the tasks their next pass is
  // made by hand.
  async function complete(name: string) {
    await act(async () => finish[name]());
    screen.rerender(drawTasks(table, tasks));
  }

  render(drawTasks(table, tasks));
  // The first five fill all slots. When a ends, f is asked first but still waits for b, so g takes
  // the free slot; f follows once b is completed.
  expect(begun.join('')).toBe('abcde');
  await complete('a');
  expect(begun.join('')).toBe('abcdeg');
  await complete('b');
  expect(begun.join('')).toBe('abcdegf');
  for (const name of ['c', 'd', 'e', 'f']) await complete(name);
  expect(table.isEveryTaskCompleted()).toBe(false);
  await complete('g');
  expect(table.isEveryTaskCompleted()).toBe(true);
});

it('has no operation outside the loader', () => {
  const { result: manager } = renderHook(useTaskManager);
  expect(() => manager.current.queueTask('a')).toThrow('AppLoaderContext is not init');
});
