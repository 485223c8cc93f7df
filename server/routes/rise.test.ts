/*
 * Lets heroes of a fresh player rise by a star or awaken, paid with other heroes. The helpers add
 * heroes straight to the document and then go through the routes, so both the answer and the
 * stored records can be checked. Most of the code is about copies that must not be accepted, and
 * in those cases the inventory has to stay exactly as it was. `guest` and `document` are replaced
 * for each new player, so helpers read them when called and must not be used before a player
 * exists.
 */
import { expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId, gemId, runicId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import type { HeroRecord } from '#items/records';
import { route } from '#net/route';
import { addRecord, countOf, grant, newHero, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';
import { wear } from '#server/wearing';

const [GUANYU, ZHAOYUN] = [heroNamed('guanyu'), heroNamed('zhaoyun')];
const { ITEM_GOLD, ITEM_HERO_SOUL, ITEM_AWAKEN_EGG } = itemIds;

let guest: Guest;
let document: PlayerDocument;

eachNewPlayer((player) => {
  ({ guest, document } = player);
  // Plenty of gold and souls, so that a refusal in these tests comes from the heroes given and not
  // from an empty purse.
  grant(document, [
    [ITEM_GOLD, 1e8],
    [ITEM_HERO_SOUL, 1e5],
  ]);
});

/**
 * Returns the sid of the new hero. `growth` sets the fields a case needs, such as stars or a lock.
 */
const own = (cid: number, growth: Partial<HeroRecord> = {}) => addRecord(document, newHero(cid, growth));
const hero = (sid: string) => document.inventory[sid] as HeroRecord;
const raise = (sid: string, costSids: Record<string, number>) => guest.ask(route.upgradeStar, { sid, costSids });
const awaken = (sid: string, ...costSids: string[]) => guest.ask(route.heroAwaken, { sid, costSids });

test('a star costs what its step says, and opens the skill that waited for it', async () => {
  const sid = own(GUANYU, { star: 4 });
  const copy = own(GUANYU);
  // The skill that the tables tie to star 5. If there were none, the fallback 0 would find no
  // entry in `skills`, and the next check would fail.
  const waiting = table.get('unit', GUANYU).skills.find((id) => table.get('skill', id).star === 5) ?? 0;
  const gold = countOf(document, ITEM_GOLD);
  expect(hero(sid).skills[waiting]).toBe(0);
  expect(await raise(sid, { [copy]: 1 })).toMatchObject({ code: 0, remote: { [`inventory.${sid}.star`]: 5 } });
  expect(hero(sid).skills[waiting]).toBe(1);
  expect(document.inventory).not.toHaveProperty(copy);
  // 7 is the hero's quality and 4 the star he leaves, so this is the row for the step from 4 to 5.
  // Its first cost is the gold.
  expect(gold - countOf(document, ITEM_GOLD)).toBe(table.getFromGroup('heroStar', 7, 4).cost?.[0][1]);
});

test('what he wore who gives himself up lies in the bag again', async () => {
  const sid = own(GUANYU, { star: 4 });
  const copy = own(GUANYU);
  const things = [
    ['armors', equipId(5, 1, 1)],
    ['gem', gemId(1, 3)],
    ['treasure', runicId(5, 1, 1)],
  ] as const;
  const worn = things.map(([wardrobe, cid]) => {
    const thing = addRecord(document, newThing(cid));
    // The copy wears the things and not the hero who rises, because it is the copy that gets used
    // up.
    wear(document, copy, wardrobe, '1', thing);
    return thing;
  });
  expect((await raise(sid, { [copy]: 1 })).code).toBe(0);
  // A heroSid of '-1' marks a thing that nobody wears.
  expect(worn.map((thing) => document.inventory[thing].heroSid)).toEqual(['-1', '-1', '-1']);
});

// Each case is a function, because its heroes can only be added once the test's own player is
// there. In 'more than there are', 2 and -1 add up to the one copy needed, so a check of the sum
// alone would let it pass.
test.each<[string, (sid: string) => Record<string, number>]>([
  ['nobody', () => ({})],
  ['himself', (sid) => ({ [sid]: 1 })],
  ['somebody else', () => ({ [own(ZHAOYUN)]: 1 })],
  ['one too many', () => ({ [own(GUANYU, { cnt: 2 })]: 2 })],
  ['more than there are', () => ({ [own(GUANYU)]: 2, [own(GUANYU)]: -1 })],
  ['a locked one', () => ({ [own(GUANYU, { isLock: true })]: 1 })],
  ['one with stars', () => ({ [own(GUANYU, { star: 1 })]: 1 })],
  ['an awakened one', () => ({ [own(GUANYU, { awakenLv: 1 })]: 1 })],
  [
    'who fights',
    () => {
      const fighting = own(GUANYU);
      // Puts the copy into the line-up itself; a hero who is in use there must not disappear as
      // payment.
      document.embattleSlot.main_1[0][4] = fighting;
      return { [fighting]: 1 };
    },
  ],
  [
    'who assists',
    () => {
      const assisting = own(GUANYU);
      document.assist.main_1 = { [assisting]: 0 };
      return { [assisting]: 1 };
    },
  ],
])('a star that needs a copy is not paid with %s', async (_who, given) => {
  const sid = own(GUANYU, { star: 4 });
  const costSids = given(sid);
  // Taken after `given`, which adds heroes of its own. Comparing the whole inventory as text also
  // catches a payment that was taken only in part.
  const before = JSON.stringify(document.inventory);
  // An exact match: the refusal carries a code and no changes to the document.
  expect(await raise(sid, costSids)).toEqual({ code: 1 });
  expect(JSON.stringify(document.inventory)).toBe(before);
});

test('a copy or who stands in for him awakens a hero of any form', async () => {
  // This form of the hero has a cid of its own. Awakening is still paid with copies of the origin,
  // so the same form is refused below and plain GUANYU is accepted.
  const sid = own(heroNamed('guanyu', 1));
  expect((await awaken(sid)).code).toBe(1);
  expect((await awaken(sid, own(heroNamed('guanyu', 1)))).code).toBe(1);
  expect(await awaken(sid, own(GUANYU))).toMatchObject({ code: 0, remote: { [`inventory.${sid}.awakenLv`]: 1 } });
  grant(document, [[ITEM_AWAKEN_EGG, 1]]);
  // The egg was granted by cid, while the route wants sids, so its record has to be looked up.
  const [egg] = Object.keys(document.inventory).filter((one) => document.inventory[one].cid === ITEM_AWAKEN_EGG);
  expect((await awaken(sid, egg)).code).toBe(0);
  expect(hero(sid).awakenLv).toBe(2);
});
