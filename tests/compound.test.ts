/*
 * Plays the exchange panels in the browser and checks the outcome in the server's own document of
 * the user 'midway'. Each test works on a game of its own, opened by the test or by beforeEach and
 * closed by afterEach. Documents are edited directly before game.enter(), since nothing here
 * pushes a later edit to the client. Where no panel marks the end of an exchange, the counts are
 * polled until the server has done its part.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { heroNamed } from '../content/tables/cast.ts';
import { eggId, equipId } from '../content/tables/ids.ts';
import { addRecord, newHero } from '../server/bag.ts';
import { table } from '../src/framework/table.ts';
import { type Game, openGame } from './game.ts';

let game: Game;
afterEach(() => game.close());

const player = () => [...game.server.world.account('midway').players.values()][0];
/**
 * Sums over records, since one cid may lie in several of them: two records with cnt 2 and 3 count
 * as 5. Without any record the sum is 0.
 */
const countOf = (cid: number): number =>
  Object.values(player().document.inventory).reduce((sum, { cid: id, cnt }) => sum + (id === cid ? cnt : 0), 0);
/**
 * Only records that have an 'armors' field count as heroes, and each adds its cnt, not 1.
 */
const heroCount = () =>
  Object.values(player().document.inventory).reduce((sum, it) => sum + ('armors' in it ? it.cnt : 0), 0);

/** Closes whatever lies above the view. */
const backTo = (view: string) =>
  expect
    .poll(
      () =>
        game.page.evaluate(`(() => {
          const [top, wanted] = [director.getTopView(), director.scene.findLastViewByName('${view}')];
          if (top !== wanted) top.close();
          return top === wanted;
        })()`),
      { interval: 300 },
    )
    .toBe(true);

test('spare pieces and heroes become better ones, and one who fights rises to his next form', async () => {
  game = await openGame({ query: { user: 'midway' } });
  const { document } = player();
  const cid = heroNamed('xuchu');
  // somebody of the second team is replaced by one who can rise
  const [[place, sid]] = Object.entries(document.embattleSlot.main_1[1]);
  // The new hero takes over the record id that the slot already names, so the line-up itself needs
  // no edit.
  document.inventory[sid] = newHero(cid, { level: 20 });
  for (let i = 0; i < 3; i++) addRecord(document, newHero(cid));
  await game.enter();

  const blades = equipId(4, 0, 2);
  const before = countOf(blades);
  await game.page.evaluate("director.scene.baseView.onFixScroller('gpBuilding3')");
  await game.tap('widgetMainTower/gpBuilding3');
  await game.see('compound.PanelCompound');
  await game.tap('btnAdd');
  await game.tap('btnDecompose');
  await game.see('inventory.PanelAlertReward');
  expect(countOf(blades)).toBe(before - 5);
  await backTo('compound.PanelCompound');
  await game.tap('bnClose');

  await game.tap('gpBottomRight/__dic/ord2');
  await game.see('compound.PanelCompound2');
  const heroes = heroCount();
  await game.tap('view/0/0/btnAdd');
  await game.tap('view/0/0/btnDecompose');
  const isShown = "!!director.scene.findLastViewByName('inventory.PanelAlertReward')";
  await expect.poll(() => game.page.evaluate(isShown)).toBe(true);
  // A hero gained by the exchange counts as well, so only a net fall can be asked for.
  expect(heroCount()).toBeLessThan(heroes);
  await backTo('compound.PanelCompound2');
  await game.tap('tabBars/1');
  await game.tap('view/1/0/btnUpQuality');
  await game.tap('~/PanelAlert/bnOk');
  // The record keeps its sid and only its cid changes, which is why the slot checked next still
  // points to him.
  await expect.poll(() => document.inventory[sid].cid).toBe(table.get('item', cid).upTarget);
  expect(document.embattleSlot.main_1[1][place]).toBe(sid);
  await game.see('hero2.PanelHeroUpQualitySuccess');
  expect(game.errors).toEqual([]);
}, 180_000);

describe('eggs and heroes', () => {
  const spare = heroNamed('lusu');
  const eggs = eggId(3);

  beforeEach(async () => {
    game = await openGame({ query: { user: 'midway' } });
    // The last test needs exactly five eggs to end at 0, so a different starting stock fails here
    // and not later.
    expect(countOf(eggs)).toBe(5);
    addRecord(player().document, newHero(spare, { cnt: 2 }));
    await game.enter();
    await game.tap('gpBottomRight/__dic/ord2');
    await game.see('compound.PanelCompound2');
  });

  test('a batch of heroes leaves the eggs alone', async () => {
    const before = heroCount();
    await game.tap('view/0/0/bnComs');
    await game.tap('~/compound.PanelBatchCompound/tbType/1');
    await game.tap('~/compound.PanelBatchCompound/bnCom');
    await expect.poll(heroCount).toBeLessThan(before);
    expect(countOf(eggs)).toBe(5);
    expect(countOf(spare)).toBeLessThan(6);
  });

  test('five eggs become a better one', async () => {
    const before = countOf(eggId(4));
    await game.tap('tabBars/3');
    await game.tap('view/3/0/btnAdd');
    await game.tap('view/3/0/btnDecompose');
    await expect.poll(() => countOf(eggs)).toBe(0);
    expect(countOf(eggId(4))).toBeGreaterThan(before);
  });
});
