import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { createInterface } from 'node:readline';

export type TestBackend = {
  origin: string;
  buildConfig: Record<string, string>;
  /** Adds a rule, releases replies and so on: the body of `POST /__control`. */
  control: (command: Record<string, unknown>) => Promise<Record<string, unknown>>;
  reset: () => Promise<void>;
  close: () => Promise<void>;
};

/** The local back end in a process of its own, so that fake timers of a test don't stop it. */
export async function startBackendForTests(): Promise<TestBackend> {
  const child = spawn(process.execPath, [join(__dirname, 'main.mjs'), '0'], {
    stdio: ['pipe', 'pipe', 'inherit'],
    env: { ...process.env, ZELO_BACKEND_ENDS_WITH_STDIN: '1' },
  });
  const exited = new Promise<void>((resolve) => child.once('exit', () => resolve()));
  const firstLine = await new Promise<string>((resolve, reject) => {
    createInterface({ input: child.stdout }).once('line', resolve);
    child.once('error', reject);
    child.once('exit', (code) => reject(new Error(`the back end ended with ${code}`)));
  });
  const { origin, buildConfig } = JSON.parse(firstLine) as Pick<TestBackend, 'origin' | 'buildConfig'>;

  const post = async (path: string, body: unknown) => {
    const reply = await fetch(`${origin}${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    return (await reply.json()) as Record<string, unknown>;
  };
  return {
    origin,
    buildConfig,
    control: (command) => post('/__control', command),
    reset: async () => {
      await post('/__control/reset', {});
    },
    close: async () => {
      child.kill();
      await exited;
    },
  };
}
