/** The way through all lands of the league, which is 12,000 pixels high, and one of two lands. */
import type { Bench } from '#engine/bench';
import { openStage } from '#engine/benchStage';
import { List } from '#engine/lists/list';
import { Scroller } from '#engine/lists/scroller';
import { useTables } from '#framework/fakeTables';
import { logInWithHeroes } from '#hero/fakeHeroes';
import { useSkins } from '#ui/fakeGame';
import { HegemonyAreaManager } from './hegemonyAreaManager.ts';
import { IrHegemonyRewardStage } from './irHegemonyRewardStage.ts';

/**
 * Compares drawing the scrolled way of nine lands with that of two, to show whether the cost grows
 * with the length of the list. Both ways are opened once on the same stage, and each run moves one
 * of them a step and draws.
 */
const WINDOW = { width: 800, height: 1000 };
const STEP = 40;
const LAND = 1301;

export default async ({ ratio }: Bench) => {
  useTables();
  await useSkins();
  logInWithHeroes(undefined, 'midway', { 'hegemonyArea.HegemonyAreaManager': HegemonyAreaManager });
  const stage = await openStage();
  const open = (lands: number) => {
    // Counts down as the real panel does: nine lands give 9 to 1.
    const data = Array.from({ length: lands }, (_, i) => lands - i);
    const scroller = Object.assign(new Scroller(), WINDOW);
    scroller.addChild(Object.assign(new List(), { gap: 69, itemRenderer: IrHegemonyRewardStage, data }));
    return stage.root.addChild(scroller);
  };
  const ways = [open(9), open(2)];
  const scroll = (way: Scroller) => (run: number) => {
    // Both ways stay on the stage, so the other one is switched off or its drawing would be
    // measured too.
    for (const one of ways) one.renderable = one === way;
    // Wraps within one land so that both ways cover the same positions: run 32 is at 1280, run 33
    // at 1320 - 1301 = 19.
    way.scrollV = (run * STEP) % LAND;
    stage.draw();
  };
  ratio('The way through nine lands scrolls', scroll(ways[0]), 'one of two lands', scroll(ways[1]));
};
