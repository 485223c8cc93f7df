/** Whatever the game chooses for the player is his to give, and the server thinks the same. */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { autoFill } from '#compound/autoFill';
import { Compound } from '#compound/compound';
import { kinds, TabType, unlocked } from '#compound/kinds';
import { pickHeroes, slotsOf } from '#compound/nextForms/formSlots';
import { sidOf } from '#compound/slots';
import { random } from '#content/art/scenes/paint';
import { eggId, equipId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { ITEM_CLASS, itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { countSids } from '#hero/costs/countSids';
import { isHeroSlot, payersOf } from '#hero/costs/payers';
import { logInWithHeroes } from '#hero/fakeHeroes';
import { type AnyRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { logOut } from '#player/fakeLogin';
import { addRecord, grant, newHero, newThing } from './bag.ts';
import { isEngaged } from './spending.ts';
import { type GameServer, startServer } from './start.ts';
import { connect, type Guest } from './testing.ts';
import { wear } from './wearing.ts';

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
  const chance = random(`spare ${seed}`);
  const upTo = (count: number) => Math.floor(chance(0, count));
  const heroes = Object.values(table.getAll('item') ?? {}).filter(
    ({ class: kind, quality, id }) => kind === ITEM_CLASS.Hero && quality < 7 && !table.EGG_IDS[id],
  );
  const team = new Array<string>(5).fill('');
  for (let i = 0; i < 70; i++) {
    const growth = { cnt: 1 + upTo(4), isLock: chance() < 0.2, star: chance() < 0.2 ? 1 : 0 };
    const sid = addRecord(document, newHero(i % 7 ? heroes[upTo(heroes.length)].id : eggId(3), growth));
    if (i < team.length) team[i] = sid;
    const piece = newThing(equipId(3 + upTo(3), 0, 1), 1 + upTo(3));
    const refined = { refineLevel: chance() < 0.2 ? 1 : 0 };
    const worn = addRecord(document, i % 4 ? { ...piece, ...refined } : { ...piece, cnt: 1 });
    if (i % 4 === 0 && !table.EGG_IDS[document.inventory[sid].cid]) wear(document, sid, 'armors', '1', worn);
  }
  document.embattleSlot.main_1[0] = Object.fromEntries(Object.entries(team));
  document.embattle.main_1[0] = Object.fromEntries(team.map((sid, place) => [sid, place]));
  grant(document, [[itemIds.ITEM_GOLD, 1e9]]);
}

const recordOf = (document: PlayerDocument, sid: string) => document.inventory[sid] as AnyRecord;

function isSpare(document: PlayerDocument, sid: string): boolean {
  const { heroSid = NOBODY, isLock, star } = recordOf(document, sid);
  return !isLock && !star && heroSid === NOBODY && !isEngaged(document, sid);
}

async function logInTo(seed: number): Promise<PlayerDocument> {
  const { init } = await guest.ask(route.login, { id: `spare ${seed}`, zone: '1' });
  const { userId } = (init as { remote: PlayerDocument }).remote;
  const document = server.world.players.get(userId)?.document as PlayerDocument;
  fillBag(document, seed);
  const take = (remote: PlayerDocument) => Object.assign(remote, structuredClone(document));
  logInWithHeroes(take, 'midway', { 'compound.Compound': Compound });
  clock.advance();
  clock.advance();
  return document;
}

function expectSpare(document: PlayerDocument, sids: readonly string[]): void {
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
    const units = autoFill(isDear ? unlocked(candidates()) : candidates(), new Array(5).fill(null), end());
    if (!units) continue;
    const selectIds = units.map((unit) => sidOf(unit as NonNullable<typeof unit>));
    expectSpare(document, selectIds);
    const { quality } = table.get('item', recordOf(document, selectIds[0]).cid);
    const kept = Object.entries(document.inventory).filter(([sid, { cid }]) => {
      const item = table.get('item', cid, null);
      const suits = item?.class === (type === 1 ? ITEM_CLASS.Hero : ITEM_CLASS.EQUIP) && item?.quality === quality;
      return suits && !!table.EGG_IDS[cid] === isEgg && !isSpare(document, sid);
    });
    for (const [sid] of kept) {
      const { code } = await guest.ask(route.make, { type, selectIds: [...selectIds.slice(1), sid], isEgg });
      expect([32250, 32251, 32252]).toContain(code);
    }
    expect(await guest.ask(route.make, { type, selectIds, isEgg })).toMatchObject({ code: 0 });
    made++;
  }
  expect(made).toBeGreaterThan(1);
});

test.each(SEEDS)('who is chosen from bag %i for a next form can be given, and the server takes him', async (seed) => {
  const document = await logInTo(seed);
  let complete = 0;
  for (const row of Object.values(kuser.heroManage.upQuality.heroes)) {
    const slots = slotsOf(row);
    pickHeroes(slots, row.id);
    const [main, ...others] = slots.filter(isHeroSlot);
    const payers = payersOf(others);
    const [sid] = main.heroData.selectHeros;
    expectSpare(document, payers);
    for (const [payer, units] of Object.entries(countSids(payersOf(slots)))) {
      expect(units).toBeLessThanOrEqual(recordOf(document, payer).cnt);
    }
    if (complete || !sid || others.some(({ heroData }) => heroData.selectHeros.length < heroData.count)) continue;
    grant(document, [...(row.toCost ?? [])] as [number, number][]);
    const costSids = countSids(payers);
    expect(await guest.ask(route.heroStarChange, { sid, costSids })).toMatchObject({ code: 0 });
    complete++;
    break;
  }
  expect(complete).toBe(1);
});
