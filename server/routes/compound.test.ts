/*
 * Plays the requests that use up, reset, take apart or raise heroes and pieces, and checks the
 * answers against the player's document. The player gets a large purse first, so that want of
 * money does not get in the way of the rule under test. own and piece put a record straight into
 * the bag and return its sid, which the tests send through guest; record then reads back what
 * became of it. The refund tests compare the answer with resetPreview and apartPreview, so both
 * calculations must agree.
 */
import { expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { apartPreview, resetPreview } from '#hero/growth/refunds';
import type { AnyRecord, HeroRecord } from '#items/records';
import { route } from '#net/route';
import { addRecord, countOf, grant, newHero, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';
import { wear } from '#server/wearing';

const [XUCHU, GUANYU] = [heroNamed('xuchu'), heroNamed('guanyu')];
const BLADE = equipId(9, 1, 1);
const { ITEM_DIAMOND, ITEM_GOLD, ITEM_HERO_SOUL } = itemIds;

let guest: Guest;
let document: PlayerDocument;

eachNewPlayer((player) => {
  ({ guest, document } = player);
  grant(document, [
    [ITEM_GOLD, 1e9],
    [ITEM_DIAMOND, 1e5],
    [ITEM_HERO_SOUL, 1e5],
  ]);
});

const own = (cid: number, growth: Partial<HeroRecord> = {}) => addRecord(document, newHero(cid, growth));
const piece = (cid: number, growth: object = {}) => addRecord(document, { ...newThing(cid), ...growth });
const record = (sid: string) => document.inventory[sid] as AnyRecord;
/**
 * A request names a sid once for each unit, so four units of a stack are its sid four times over.
 */
const times = <T>(count: number, thing: T): T[] => new Array<T>(count).fill(thing);
/**
 * Copies before sorting by item id, so that rewards compare equal in whatever order they come.
 */
const sorted = (pairs: unknown) => [...(pairs as [number, number][])].sort(([a], [b]) => a - b);

test.each([
  ['heroes', 1, () => [own(XUCHU, { cnt: 4 }), own(heroNamed('ganning'))], XUCHU],
  ['pieces', 2, () => [piece(equipId(4, 0, 1), { cnt: 4 }), piece(equipId(4, 0, 2))], equipId(4, 0, 1)],
] as const)('five %s become a better one', async (_name, type, give, cid) => {
  const [stack, single] = give();
  const selectIds = [...times(4, stack), single];
  const { reward } = (await guest.ask(route.make, { type, selectIds, isEgg: false })) as { reward: [number, number][] };
  const { quality, class: kind } = table.get('item', cid);
  for (const [id] of reward) expect(table.get('item', id)).toMatchObject({ quality: quality + 1, class: kind });
  // the next one may have taken the id of somebody who is gone
  expect([stack, single].some((sid) => document.inventory[sid]?.cid === cid)).toBe(false);
  expect(countOf(document, reward[0][0])).toBeGreaterThan(0);
});

test('nobody is given away whom the player keeps', async () => {
  const [fights] = Object.values(document.embattleSlot.main_1[0]).map(String);
  const worn = piece(BLADE);
  wear(document, own(GUANYU), 'armors', '1', worn);
  const locked = own(XUCHU, { cnt: 5, isLock: true });
  const starred = own(XUCHU, { cnt: 5, star: 1 });
  // Taken as text, the bag cannot change along with the records that are compared later.
  const before = JSON.stringify(document.inventory);
  // 32250 answers for a locked record, 32251 for one that fights or has a star, 32252 for a worn
  // piece, 350 when too few spare heroes are found. 1 is the plain refusal, here for six units of
  // a stack of five.
  const asked: [string, object, number][] = [
    [route.make, { type: 1, selectIds: times(5, locked) }, 32250],
    [route.make, { type: 1, selectIds: times(5, starred) }, 32251],
    [route.make, { type: 1, selectIds: times(6, starred) }, 1],
    [route.multiMake, { type: 1, quality: 5, num: 1 }, 350],
    [route.apart, { type: 1, selectIds: [locked] }, 32250],
    [route.apart, { type: 1, selectIds: [fights] }, 32251],
    [route.apart, { type: 2, selectIds: [worn] }, 32252],
    [route.oneKeyItemReset, { sids: times(6, locked) }, 1],
    [route.heroStarChange, { sid: own(GUANYU), costSids: { [locked]: 1 } }, 32250],
  ];
  for (const [name, payload, code] of asked) expect(await guest.ask(name, payload)).toMatchObject({ code });
  // Goes through the old records alone, since the list above adds one more hero after the bag was
  // noted down.
  const kept = Object.entries(JSON.parse(before)).map(([sid, thing]) => [document.inventory[sid], thing]);
  for (const [now, then] of kept) expect(now).toEqual(then);
});

/**
 * Skill levels run 0, 1, 2, 3 and over again, so unlearnt skills are part of the case.
 */
const skills = () => Object.fromEntries(Object.keys(newHero(GUANYU).skills).map((skill, i) => [skill, i % 4]));

test.each<[string, () => string, number]>([
  ['levels', () => own(GUANYU, { level: 30 }), 1],
  ['skills', () => own(GUANYU, { skills: skills() }), 1],
  ['stars', () => own(GUANYU, { star: 7 }), 1],
  ['all of them, of two copies', () => own(GUANYU, { level: 31, star: 3, skills: skills(), cnt: 3 }), 2],
  ['enhancing', () => piece(BLADE, { enhanceLevel: 41 }), 1],
  ['refining and breakthroughs', () => piece(BLADE, { enhanceLevel: 7, refineLevel: 5, breachLv: 2 }), 1],
])('what is told before a reset is what comes back: %s', async (_name, give, units) => {
  const sid = give();
  // The preview must come first, from a copy, because the request changes the record in place.
  const promised = resetPreview(times(units, structuredClone(record(sid))));
  const { reward, code } = await guest.ask(route.oneKeyItemReset, { sids: times(units, sid) });
  expect([code, sorted(reward)]).toEqual([0, sorted(promised.refund)]);
  expect(promised.refund.length).toBeGreaterThan(0);
  // Two of three copies begin anew, and the one left in the old record keeps level 31. For a
  // single unit {} demands nothing more.
  expect(document.inventory).toMatchObject(units > 1 ? { [sid]: { cnt: 1, level: 31 } } : {});
});

test('heroes who are taken apart leave what was told, and their awakening besides', async () => {
  const [plain, awakened] = [own(GUANYU, { level: 12, star: 2 }), own(GUANYU, { level: 12, star: 2, awakenLv: 1 })];
  const { refund, cost } = apartPreview([record(plain)]);
  const gold = countOf(document, ITEM_GOLD);
  const { reward } = await guest.ask(route.apart, { type: 1, selectIds: [plain] });
  expect(sorted(reward)).toEqual(sorted(refund));
  const returned = refund.find(([id]) => id === ITEM_GOLD)?.[1] ?? 0;
  // The first cost is counted as gold, and part of the refund may be gold as well, so both enter
  // the sum.
  expect(countOf(document, ITEM_GOLD)).toBe(gold - cost[0][1] + returned);
  const more = (await guest.ask(route.apart, { type: 1, selectIds: [awakened] })).reward as [number, number][];
  expect(more.reduce((sum, [, count]) => sum + count, 0)).toBeGreaterThan(refund.reduce((sum, [, n]) => sum + n, 0));
});

test('resetting is free up to a level, for pieces below it', async () => {
  const free = getConst('ONE_KEY_FREE_LEVEL', 0);
  // Tells whether diamonds were spent at that level of the player. The calls are awaited in turn,
  // as they share document.level.
  const paid = async (level: number, sid: string) => {
    const before = countOf(document, ITEM_DIAMOND);
    document.level = level;
    await guest.ask(route.oneKeyItemReset, { sids: [sid] });
    return countOf(document, ITEM_DIAMOND) < before;
  };
  const hero = () => own(XUCHU, { level: 5 });
  const blade = () => piece(BLADE, { enhanceLevel: 5 });
  // At the limit itself a hero is still free and a piece already costs.
  expect([await paid(free, hero()), await paid(free + 1, hero())]).toEqual([false, true]);
  expect([await paid(free - 1, blade()), await paid(free, blade())]).toEqual([false, true]);
});

test('a hero rises to his next form, keeps his place and his stars, and copies of his stack stay behind', async () => {
  // He is locked himself: the lock is asked of those who are spent, not of him who rises.
  const sid = own(XUCHU, { level: 20, star: 3, cnt: 1, isLock: true });
  document.embattleSlot.main_1[0][2] = sid;
  const { upTarget = 0 } = table.get('item', XUCHU);
  const others = own(XUCHU, { cnt: 2, level: 9 });
  const ally = own(heroNamed('xuchu'));
  const fodder = own(heroNamed('jiangwei'), { cnt: 3 });
  const { code, reward } = await guest.ask(route.heroStarChange, {
    sid,
    costSids: { [others]: 1, [ally]: 1, [fodder]: 2 },
  });
  expect([code, record(sid)]).toMatchObject([0, { cid: upTarget, star: 3, level: 20 }]);
  // The place holds his sid, which survives the change of form.
  expect(document.embattleSlot.main_1[0][2]).toBe(sid);
  expect([record(others).cnt, record(fodder).cnt]).toEqual([1, 1]);
  expect((reward as unknown[]).length).toBeGreaterThan(0);
  // Skills without a star need none to open, so they must have a level by now.
  const closed = table.get('unit', upTarget).skills.filter((skill) => !table.get('skill', skill).star);
  expect(closed.every((skill) => record(sid).skills?.[skill])).toBe(true);
});
