/** Whatever the game chooses for the player is his to give, and the server thinks the same. */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { autoFill } from '#compound/autoFill';
import { Compound } from '#compound/compound';
import { countSpare, kinds, TabType, unlocked } from '#compound/kinds';
import { pickHeroes, slotsOf } from '#compound/nextForms/formSlots';
import { sidOf } from '#compound/slots';
import { random } from '#content/art/scenes/paint';
import { eggId, equipId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { countSids } from '#hero/costs/countSids';
import { isHeroSlot, payersOf } from '#hero/costs/payers';
import { logInWithHeroes } from '#hero/fakeHeroes';
import { apartPreview, type Preview, resetPreview } from '#hero/growth/refunds';
import { type GrownKind, grownUnits, Purpose } from '#hero/picker/grown';
import { SelectType } from '#hero/picker/panelSelectMutil';
import { type AnyRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { logOut } from '#player/fakeLogin';
import { addRecord, countOf, grant, newHero, newThing } from './bag.ts';
import { isEngaged } from './spending.ts';
import { type GameServer, startServer } from './start.ts';
import { connect, type Guest } from './testing.ts';
import { wear } from './wearing.ts';

/**
 * One server and one connection serve all tests here. The login ids depend on the seed alone, so
 * the tests log in to the same six accounts.
 */
let server: GameServer;
let guest: Guest;

beforeAll(async () => {
  server = await startServer();
  guest = await connect(server);
});
afterEach(() => logOut());
afterAll(async () => {
  guest.client.disconnect();
  await server.close();
});

/** Stacks and single ones; some are locked, starred, in a team or assisting, and some pieces are worn. */
function fillBag(document: PlayerDocument, seed: number): void {
  // Both the bag and its flaws are drawn from this one generator, so adding or moving a draw
  // changes everything drawn after it.
  const chance = random(`spare ${seed}`);
  // The upper end is left out: `upTo(4)` gives 0 to 3, which makes `cnt` 1 to 4 below, and
  // `heroes[upTo(heroes.length)]` stays inside the list.
  const upTo = (count: number) => Math.floor(chance(0, count));
  const heroes = Object.values(table.getAll('item') ?? {}).filter(
    ({ class: kind, quality, id }) => kind === ITEM_CLASS.Hero && quality < 7 && !table.EGG_IDS[id],
  );
  const team = new Array<string>(5).fill('');
  for (let i = 0; i < 70; i++) {
    const growth = { cnt: 1 + upTo(4), isLock: chance() < 0.2, star: chance() < 0.2 ? 1 : 0 };
    // Every seventh record, beginning with the first, is an egg: 10 of the 70.
    const sid = addRecord(document, newHero(i % 7 ? heroes[upTo(heroes.length)].id : eggId(3), growth));
    // The first five records form the team, whatever they are, locked or starred ones included.
    if (i < team.length) team[i] = sid;
    const quality = 3 + upTo(3);
    const piece = newThing(equipId(quality, quality > 4 ? 1 : 0, 1), 1 + upTo(3));
    const refined = { refineLevel: chance() < 0.2 ? 1 : 0 };
    // A piece meant to be worn is single and not refined; the others are stacks of 1 to 3, about a
    // fifth of them refined.
    const worn = addRecord(document, i % 4 ? { ...piece, ...refined } : { ...piece, cnt: 1 });
    // Of the 18 rounds divisible by 4, those with i = 0, 28 and 56 have made an egg, which wears
    // nothing, so 15 pieces are worn.
    if (i % 4 === 0 && !table.EGG_IDS[document.inventory[sid].cid]) wear(document, sid, 'armors', '1', worn);
  }
  // The team is written in both directions, here place to sid and in `embattle` sid to place.
  // `isEngaged` reads only this one, but the two must agree.
  document.embattleSlot.main_1[0] = Object.fromEntries(Object.entries(team));
  document.embattle.main_1[0] = Object.fromEntries(team.map((sid, place) => [sid, place]));
  // Enough gold that no exchange is refused for its price.
  grant(document, [[itemIds.ITEM_GOLD, 1e9]]);
}

/** All that comes back when it was told. */
function raiseAll(document: PlayerDocument, seed: number): void {
  const chance = random(`grown ${seed}`);
  // Unlike in `fillBag`, the upper end is included: `upTo(3)` gives 0 to 3, and a hero's level
  // becomes 1 to 51.
  const upTo = (most: number) => Math.floor(chance(0, most + 1));
  for (const record of Object.values(document.inventory) as AnyRecord[]) {
    const { class: kind } = table.get('item', record.cid);
    if (kind === ITEM_CLASS.Hero && !table.EGG_IDS[record.cid]) {
      Object.assign(record, { level: 1 + upTo(50), star: upTo(3) });
      for (const skill of Object.keys(record.skills ?? {})) Object.assign(record.skills ?? {}, { [skill]: upTo(30) });
    } else if (kind === ITEM_CLASS.EQUIP) {
      Object.assign(record, { enhanceLevel: upTo(50), refineLevel: upTo(3), breachLv: upTo(2) });
    }
  }
}

const recordOf = (document: PlayerDocument, sid: string) => document.inventory[sid] as AnyRecord;

/**
 * The measure for all tests here: the conditions of the server's `whyKept`, and no star besides. A
 * record without `heroSid` counts as unworn.
 */
function isSpare(document: PlayerDocument, sid: string): boolean {
  const { heroSid = NOBODY, isLock, star } = recordOf(document, sid);
  return !isLock && !star && heroSid === NOBODY && !isEngaged(document, sid);
}

async function logInTo(seed: number, edit: (document: PlayerDocument) => unknown = noop): Promise<PlayerDocument> {
  const { init } = await guest.ask(route.login, { id: `spare ${seed}`, zone: '1' });
  // The server runs in this process, so the id from the reply leads to its live document, which
  // the tests then edit and read directly.
  const { userId } = (init as { remote: PlayerDocument }).remote;
  const document = server.world.players.get(userId)?.document as PlayerDocument;
  fillBag(document, seed);
  // `edit` has to run before the client logs in, because `take` copies the document as it is at
  // that moment.
  edit(document);
  // The clone lets client and server start from equal bags without sharing a record, so a change
  // on one side cannot show up on the other.
  const take = (remote: PlayerDocument) => Object.assign(remote, structuredClone(document));
  logInWithHeroes(take, 'midway', { 'compound.Compound': Compound });
  clock.advance();
  clock.advance();
  return document;
}

function expectSpare(document: PlayerDocument, sids: readonly string[]): void {
  // A stack may be chosen several times, so its units are summed and held against `cnt`. The sid
  // stands in the compared list to be named when a check fails.
  for (const [sid, units] of Object.entries(countSids(sids))) {
    expect([sid, isSpare(document, sid), units <= recordOf(document, sid).cnt]).toEqual([sid, true, true]);
  }
}

const SEEDS = [1, 2, 3, 4, 5, 6];

test.each(SEEDS)('five that are chosen from bag %i can be given, and nobody else', async (seed) => {
  const document = await logInTo(seed);
  let made = 0;
  for (const tab of [TabType.Hero, TabType.Egg, TabType.Armor] as const) {
    const { candidates, isDear, end, type, isEgg } = kinds[tab];
    // `autoFill` starts from five empty places. Where `isDear` is set, only unlocked candidates
    // are offered; if the places cannot be filled, the tab is skipped.
    const units = autoFill(isDear ? unlocked(candidates()) : candidates(), new Array(5).fill(null), end());
    if (!units) continue;
    const selectIds = units.map((unit) => sidOf(unit as NonNullable<typeof unit>));
    expectSpare(document, selectIds);
    const { quality } = table.get('item', recordOf(document, selectIds[0]).cid);
    // Things of the same class, quality and egg kind as the chosen five, but not spare: put in
    // place of a chosen one, they can only be refused for being kept.
    const kept = Object.entries(document.inventory).filter(([sid, { cid }]) => {
      const item = table.get('item', cid, null);
      const suits = item?.class === (type === 1 ? ITEM_CLASS.Hero : ITEM_CLASS.EQUIP) && item?.quality === quality;
      return suits && !!table.EGG_IDS[cid] === isEgg && !isSpare(document, sid);
    });
    for (const [sid] of kept) {
      // One of the five is swapped for a kept one, and the other four stay good.
      const { code } = await guest.ask(route.make, { type, selectIds: [...selectIds.slice(1), sid], isEgg });
      expect([32250, 32251, 32252]).toContain(code);
    }
    // The original five must still work after all those refusals, which shows that a refused
    // request has taken nothing.
    expect(await guest.ask(route.make, { type, selectIds, isEgg })).toMatchObject({ code: 0 });
    made++;
  }
  // At least two of the three tabs must have been tried, or bags with too little in them would
  // pass without a request.
  expect(made).toBeGreaterThan(1);
});

test.each(SEEDS)('who is chosen from bag %i for a next form can be given, and the server takes him', async (seed) => {
  const document = await logInTo(seed);
  let complete = 0;
  for (const row of Object.values(kuser.heroManage.upQuality.heroes)) {
    const slots = slotsOf(row);
    pickHeroes(slots, row.id);
    // The first hero slot holds the one who is raised; the rest hold those who pay for him.
    const [main, ...others] = slots.filter(isHeroSlot);
    const payers = payersOf(others);
    const [sid] = main.heroData.selectHeros;
    // Only the payers have to be spare; the raised hero stays, so he may be locked or in a team.
    expectSpare(document, payers);
    // Here the raised one is counted too: from a stack of 3 in which he stands himself, at most 2
    // may pay. `mayBeSpent` asks the same of the server.
    for (const [payer, units] of Object.entries(countSids(payersOf(slots)))) {
      expect(units).toBeLessThanOrEqual(recordOf(document, payer).cnt);
    }
    // The picks of a row are checked even if it cannot be completed; the request needs a raised
    // hero and full slots.
    if (complete || !sid || others.some(({ heroData }) => heroData.selectHeros.length < heroData.count)) continue;
    // The other costs of the row are granted, so that the answer depends on the heroes alone.
    grant(document, [...(row.toCost ?? [])] as [number, number][]);
    const costSids = countSids(payers);
    expect(await guest.ask(route.heroStarChange, { sid, costSids })).toMatchObject({ code: 0 });
    complete++;
    break;
  }
  expect(complete).toBe(1);
});

test.each(SEEDS)(
  'a batch of all that is counted in bag %i costs what it says, and takes nobody who is kept',
  async (seed) => {
    const document = await logInTo(seed);
    let made = 0;
    for (const tab of [TabType.Hero, TabType.Armor] as const) {
      for (const quality of [3, 4, 5]) {
        // Five units go into one exchange: 12 spare ones give 2, and fewer than five send the loop
        // on to the next quality.
        const num = Math.floor(countSpare(tab, quality) / 5);
        const { type, isEgg } = kinds[tab];
        if (!num) continue;
        const kept = Object.entries(document.inventory).filter(([sid]) => !isSpare(document, sid));
        const [price] = table.getFromGroup('makeConf', type, quality).cost;
        const gold = countOf(document, price[0]);
        const { code, reward } = await guest.ask(route.multiMake, { type, quality, num, isEgg });
        // The code stands beside the gold spent, so a refusal shows its code. With a price of 100
        // and 3 exchanges, 300 must be gone.
        expect([code, gold - countOf(document, price[0])]).toEqual([0, price[1] * num]);
        expect((reward as unknown[]).length).toBeGreaterThanOrEqual(num);
        for (const [sid, { cnt }] of kept) expect(document.inventory[sid]?.cnt).toBe(cnt);
        made++;
        break; // the client still has the bag as it was
      }
    }
    expect(made).toBe(2);
  },
);

/**
 * Order is no part of the promise, so both lists are sorted by id before they are compared; the
 * copy leaves the original as it was.
 */
const byId = (pairs: unknown) => [...(pairs as [number, number][])].sort(([a], [b]) => a - b);

test.each<[string, GrownKind, Purpose, (units: AnyRecord[]) => Preview]>([
  ['heroes begin anew', SelectType.hero, Purpose.reborn, resetPreview],
  ['pieces begin anew', SelectType.armor, Purpose.reborn, resetPreview],
  ['heroes are taken apart', SelectType.hero, Purpose.decompose, apartPreview],
])('what is told before is what arrives, whatever has grown: %s', async (_name, kind, purpose, preview) => {
  // The seeds share one test, so `afterEach` would log out only after the last; hence the `logOut`
  // at the end of the round.
  for (const seed of SEEDS) {
    const document = await logInTo(seed, (document) => {
      raiseAll(document, seed);
      document.level = 70; // nothing is free any more
      grant(document, [[itemIds.ITEM_DIAMOND, 1e6]]);
    });
    const chance = random(`choice ${seed}`);
    const chosen = grownUnits(kind, purpose).filter(() => chance() < 0.4);
    // A chosen stack is given in part or whole: for `cnt` 3, rounding up makes 1 to 3 copies of
    // the unit.
    const units = chosen.flatMap((unit) => new Array(Math.ceil(chance(0, unit.cnt))).fill(unit) as typeof chosen);
    expect(units.length).toBeGreaterThan(3);
    // The preview must come before the request, which takes these records away. It gets clones, so
    // that it cannot alter the server's own.
    const { refund, cost } = preview(units.map(({ sid }) => structuredClone(recordOf(document, sid))));
    const held = () => [...refund, ...cost].map(([id]) => countOf(document, id));
    const before = held();
    const sids = units.map(({ sid }) => sid);
    const { code, reward } = await (purpose === Purpose.reborn
      ? guest.ask(route.oneKeyItemReset, { sids })
      : guest.ask(route.apart, { type: 1, selectIds: sids }));
    expect([code, byId(reward)]).toEqual([0, byId(refund)]);
    // An item may be both refunded and paid: with 100 before, 30 refunded and 10 paid, 120 are
    // expected. An id missing from a list counts as 0.
    const sumOf = (list: typeof refund, id: number) => list.find(([item]) => item === id)?.[1] ?? 0;
    const expected = [...refund, ...cost].map(([id], i) => before[i] + sumOf(refund, id) - sumOf(cost, id));
    expect(held()).toEqual(expected);
    logOut();
  }
});
