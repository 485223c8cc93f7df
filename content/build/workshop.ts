/** The processes in which the painters work. They start when there is work for them. */
import { type ChildProcess, fork } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build } from 'esbuild';
import type { Made } from './files.ts';
import type { Craft, Order } from './painters/index.ts';
import type { Answer, Task } from './painters/worker.ts';

const WORKER = fileURLToPath(new URL('painters/worker.ts', import.meta.url));

/** Where the packages are found from. */
const CACHE = fileURLToPath(new URL('../../build/cache', import.meta.url));

/**
 * Pictures need much memory for a short time. The allocators keep what they have, in large pages, and each process does
 * one thing at a time.
 */
const SETTINGS = {
  GLIBC_TUNABLES: 'glibc.malloc.hugetlb=1',
  MALLOC_ARENA_MAX: '2',
  MIMALLOC_ALLOW_LARGE_OS_PAGES: '1',
  MIMALLOC_PURGE_DELAY: '-1',
  UV_THREADPOOL_SIZE: '1',
  VIPS_CONCURRENCY: '1',
};

/** One process more pays when each has so many orders waiting. */
const WAITING_EACH = 3;

interface Job {
  craft: Craft;
  order: Order<Craft>;
  done(made: Made): void;
  fail(error: Error): void;
}

export type Progress = (finished: number, ordered: number) => void;

export class Workshop {
  private script?: Promise<string>;
  private readonly waiting: Job[] = [];
  private readonly painters = new Set<ChildProcess>();
  private readonly idle: ChildProcess[] = [];

  private ordered = 0;
  private finished = 0;

  /** The files that are made go into the folder. */
  constructor(
    private readonly folder: string,
    private readonly onProgress?: Progress,
  ) {}

  async paint<C extends Craft>(craft: C, order: Order<C>): Promise<Made> {
    this.ordered++;
    this.script ??= this.writeScript();
    const script = await this.script;
    return new Promise((done, fail) => {
      this.waiting.push({ craft, order, done, fail });
      this.assign(script);
    });
  }

  /** Lets everybody go. */
  async close(): Promise<void> {
    for (const painter of this.painters) painter.disconnect();
    if (this.script) rmSync(await this.script);
  }

  private assign(script: string): void {
    while (this.waiting.length) {
      const painter = this.idle.pop() ?? this.hire(script);
      if (!painter) return;
      this.give(painter, this.waiting.shift() as Job, script);
    }
  }

  private hire(script: string): ChildProcess | undefined {
    const { size } = this.painters;
    if (size === availableParallelism() || this.waiting.length <= size * WAITING_EACH) return undefined;
    const painter = fork(script, { execArgv: ['--expose-gc'], env: { ...process.env, ...SETTINGS } });
    this.painters.add(painter);
    return painter;
  }

  private give(painter: ChildProcess, { craft, order, done, fail }: Job, script: string): void {
    const onExit = (code: number | null) => {
      this.painters.delete(painter);
      fail(new Error(`The ${craft} ${JSON.stringify(order).slice(0, 200)} … has ended its painter with ${code}`));
    };
    painter.once('exit', onExit);
    painter.once('message', (answer: Answer) => {
      painter.off('exit', onExit);
      this.idle.push(painter);
      this.onProgress?.(++this.finished, this.ordered);
      if ('made' in answer) done(answer.made);
      else fail(new Error(answer.error));
      this.assign(script);
    });
    painter.send({ craft, order, folder: this.folder } satisfies Task);
  }

  /** Plain JavaScript in one file starts fastest. Others may build at the same time, so it has a name of its own. */
  private async writeScript(): Promise<string> {
    const outfile = join(CACHE, `painter-${randomUUID()}.mjs`);
    await build({
      entryPoints: [WORKER],
      outfile,
      bundle: true,
      packages: 'external',
      format: 'esm',
      platform: 'node',
      logLevel: 'silent',
    });
    return outfile;
  }
}
