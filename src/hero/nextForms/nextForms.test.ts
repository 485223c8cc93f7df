/*
 * Checks the counts of HeroUpQuality against a slower way of reaching the same numbers: choosing
 * real heroes one after the other through the candidate lists. Further tests change a logged-in
 * player's inventory and watch the dot, the number of recounts and the mix of reachable forms.
 * Recounts are put off, so each test has to settle after a login or a reply before it reads a
 * value. The login is shared state, which is torn down after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { random } from '#content/art/scenes/paint';
import { clock } from '#engine/clock';
import { def } from '#framework/def';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { logOut } from '#player/fakeLogin';
import { addRecord, newHero } from '#server/bag';
import type { ItemRow } from '#ui/rows/items';
import { HeroRankUpCostType } from '../costs/costSlot.ts';
import { logInWithHeroes } from '../fakeHeroes.ts';
import { AllHeroItems } from '../lists/heroManager.ts';
import type { MyHero } from '../own/myHero.ts';
import type { Used } from '../own/spendable.ts';
import {
  getCostHeroesByCid,
  getCostHeroesByCid2,
  getCostHeroesByCountry,
  getCostHeroesByQuality,
} from './candidates.ts';

// Spies are undone as well, or the counting spy of one test could outlive it.
afterEach(() => {
  logOut();
  vi.restoreAllMocks();
});

/**
 * HeroUpQuality recounts through setCallLater, so its values are stale until the clock moves. The
 * second step leaves room for work that the first one puts off.
 */
const settle = () => {
  clock.advance();
  clock.advance();
};

const GUAN_YU = 630_008;

/** Chooses one hero after the other, as the player would. */
function choose({ id, quality, costHids = [], toCostCountry, toCostHero = [] }: ItemRow): number {
  // Units already taken, by sid. One record can stand for several copies, so a hero stays usable
  // until his cnt is used up.
  const used: Record<string, number> = {};
  const take = (count: number, candidates: (used: Used) => MyHero[]) => {
    let rest = count;
    for (const { sid, data } of candidates(used)) {
      // With 5 still wanted, a record of 3 copies of which 1 is used gives min(5, 3 - 1) = 2, and
      // 3 remain wanted.
      const taken = Math.min(rest, ((data as { cnt?: number }).cnt ?? 1) - (used[sid] ?? 0));
      used[sid] = (used[sid] ?? 0) + taken;
      rest -= taken;
    }
    return count - rest;
  };
  // The one who is raised goes first, so that he is marked as used before anybody is spent. After
  // him the narrow wishes come before the wide ones, in the same order as Supply.countFor; another
  // order could spend a copy on a wish that any hero of the quality would meet.
  let sum = take(1, (used) => getCostHeroesByCid(id, used, HeroRankUpCostType.Main));
  for (const [count, cid] of costHids) sum += take(count, (used) => getCostHeroesByCid2(cid, used));
  if (toCostCountry) sum += take(toCostCountry[0], (used) => getCostHeroesByCountry(quality, toCostCountry[1], used));
  for (const [count, of] of toCostHero) sum += take(count, (used) => getCostHeroesByQuality(of, used));
  return sum;
}

// The seed makes each bag repeatable, so a failing one can be run again.
test.each([1, 2, 3, 4, 5])('as many heroes are counted as could be chosen, in bag %i', (seed) => {
  const chance = random(`bag ${seed}`);
  const { heroManage } = logInWithHeroes((document) => {
    for (let i = 0; i < 60; i++) {
      const star = chance() < 0.2 ? 1 : 0;
      // Stacks, locks and stars are mixed, because each of them can change who may be spent or who
      // is raised.
      const row = { cnt: 1 + Math.floor(chance(0, 3)), isLock: chance() < 0.2 ? 1 : 0, star } as object;
      // Some ids get 1000 more, the same distance as from GUAN_YU to his target below, so that
      // higher forms are in the bag too.
      addRecord(document, newHero(630_001 + Math.floor(chance(0, 34)) + 1000 * Math.floor(chance(0, 1.4)), row));
    }
  });
  settle();
  const { heroes, upHeroesProgress } = heroManage.upQuality;
  const counted = Object.entries(heroes).map(([target, row]) => [target, upHeroesProgress[Number(target)].value, row]);
  // The target stays beside its count, so a mismatch names the form it belongs to.
  expect(counted.map(([target, count]) => [target, count])).toEqual(
    counted.map(([target, , row]) => [target, choose(row as ItemRow)]),
  );
  // Equal counts would prove little if they were all 0 or 1. More than 2 means that at least two
  // heroes besides the raised one were found.
  expect(counted.some(([, count]) => Number(count) > 2)).toBe(true);
});

/** He alone can be raised: a second one is spent, and somebody locked is not. */
function openWith(edit: (document: PlayerDocument) => unknown): void {
  // HeroUpQuality reads upTarget only in its constructor, so the rows have to change before the
  // login.
  for (const { id } of AllHeroItems) changeRow('item', id, { upTarget: undefined });
  // One raised and one spent copy make a need of 2, besides the 100 gold.
  changeRow('item', GUAN_YU, {
    upTarget: GUAN_YU + 1000,
    ...{ costHids: [[1, GUAN_YU]], toCostCountry: undefined, toCostHero: undefined, toCost: [[def.ITEM_GOLD, 100]] },
  });
  logInWithHeroes((document) => {
    // Copies the account already has would blur the count, so only those that the edit adds
    // remain.
    for (const [sid, { cid }] of Object.entries(document.inventory))
      if (cid === GUAN_YU) delete document.inventory[sid];
    edit(document);
  });
  settle();
}

const dot = () => kuser.redot.upQuality?.value;

test('the dot wants all heroes and all things', () => {
  // One record with cnt 2 is enough: one copy is raised, the other is spent.
  openWith((document) => addRecord(document, newHero(GUAN_YU, { cnt: 2 } as object)));
  const [gold] = kuser.inventory.getItemClass(def.ITEM_GOLD).sidList;
  expect(dot()).toBe(1);
  // Both heroes are still there, so the dot can only go out over the gold: 99 is less than 100.
  kuser.remote.apply({ [`inventory.${gold}.cnt`]: 99 });
  settle();
  expect(dot()).toBe(0);
});

test('a reply that changes ten heroes counts once', () => {
  const { heroManage, remote } = logInWithHeroes();
  settle();
  // The spy comes after settling, so the count of the login is not included.
  const count = vi.spyOn(heroManage.upQuality, 'updateHeroList');
  const sids = Object.keys(heroManage.heroes).slice(0, 10);
  remote.apply(Object.fromEntries(sids.map((sid) => [`inventory.${sid}.cnt`, 7])));
  // A second reply before the clock moves must join the recount that is already due.
  remote.apply({ 'inventory.900001': newHero(GUAN_YU) });
  settle();
  expect(count).toHaveBeenCalledOnce();
});

test('midway could raise somebody now, lacks one hero for another, and only a thing for a third', () => {
  const { heroManage } = logInWithHeroes();
  settle();
  const { upHeroes, upHeroesProgress, upNeeds } = heroManage.upQuality;
  const ways = Object.entries(upNeeds).map(([target, needed]) => {
    // "lacks 0 heroes" arises when the progress is full but upHeroes is still 0, which leaves only
    // the things of toCost as the reason.
    const lacking = needed - upHeroesProgress[Number(target)].value;
    return upHeroes[Number(target)].value ? 'ready' : `lacks ${lacking} heroes`;
  });
  expect(ways).toEqual(expect.arrayContaining(['ready', 'lacks 1 heroes', 'lacks 0 heroes']));
});
