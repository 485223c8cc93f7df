/**
 * Builds the sample world in a process of its own: drawing takes hundreds of megabytes, and each version of the sources
 * some more, which only the end of a process gives back.
 */
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Message } from './content.ts';

const ROOT = fileURLToPath(new URL('..', import.meta.url));

interface Options {
  /** leaves the files of the build before, which open pages may still ask for */
  keepOld?: boolean;
  log?: (line: string) => void;
}

/** Gives the names of what has changed. */
export function buildAside({ keepOld, log = console.log }: Options = {}): Promise<string[]> {
  const child = fork('tools/content.ts', keepOld ? ['--keep-old'] : [], {
    cwd: ROOT,
    execArgv: ['--import', 'tsx'],
    // one drawing on each core; and the C library keeps a heap for each of these threads otherwise
    env: { ...process.env, UV_THREADPOOL_SIZE: `${availableParallelism()}`, MALLOC_ARENA_MAX: '2' },
    stdio: ['ignore', 'inherit', 'pipe', 'ipc'],
  });
  let changed: string[] | undefined;
  let errors = '';
  child.on('message', (message: Message) => {
    if ('line' in message) log(message.line);
    else changed = message.changed;
  });
  child.stderr?.on('data', (text) => (errors += text));
  return new Promise((resolve, reject) => {
    child.on('close', () => (changed ? resolve(changed) : reject(new Error(errors.trim()))));
  });
}
