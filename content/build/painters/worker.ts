/** A process that paints one order after the other until its parent lets it go. */
import { type Made, writeInto } from '../files.ts';
import { type Craft, type Order, painters } from './index.ts';

export interface Task<C extends Craft = Craft> {
  craft: C;
  order: Order<C>;
  /** for the files */
  folder: string;
}

export type Answer = { made: Made } | { error: string };

async function paint<C extends Craft>({ craft, order, folder }: Task<C>): Promise<Made> {
  const draw = painters[craft] as (order: Order<C>, write: ReturnType<typeof writeInto>['write']) => Promise<unknown>;
  const { write, files } = writeInto(folder);
  return { value: await draw(order, write), files };
}

process.on('message', async (task: Task) => {
  const answer: Answer = await paint(task).then(
    (made) => ({ made }),
    (error) => ({ error: error?.stack ?? String(error) }),
  );
  process.send?.(answer);
  // gives the pixels back at once: taking fresh memory from the system costs more than painting
  globalThis.gc?.({ type: 'minor' });
});
process.on('disconnect', () => process.exit());
