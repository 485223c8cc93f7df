/*
 * Puts random equipment and funds into a player's document, asks the enhance, refine and
 * break-through routes, and checks replies and inventory against what the client code computes.
 * Each test fills the document through put and amount, then look logs a client in on a clone, so
 * that the expected price or material list comes from the client while the request changes the
 * server's document. The random tests tally their outcomes and end by demanding that each kind
 * occurred. A look goes stale as soon as the document changes, so it must be repeated before the
 * client's view is relied on again.
 */
import { afterEach, expect, test } from 'vitest';
import { equipId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { getEnhanceLevelCount } from '#hero/equipment/enhancePlan';
import { modelManagers } from '#hero/fakeHeroes';
import { copiesOf, piecesOf, thingsOf } from '#hero/training/materials';
import { getEnhanceOffer } from '#hero/training/steps';
import { type EquipRecord, NOBODY } from '#items/records';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { addRecord, countOf, grant, newThing } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { Guest } from '#server/testing';
import { wear } from '#server/wearing';

const { ITEM_GOLD, ITEM_ARMOR_STUFF } = itemIds;
const LEVEL = 60;

/**
 * Set by the eachNewPlayer callback below, so they hold a player only while a test runs, not while
 * the module loads.
 */
let guest: Guest;
let document: PlayerDocument;

eachNewPlayer((player) => {
  ({ guest, document } = player);
  // The route takes the player's level as the ceiling for enhancing, so this makes LEVEL the limit
  // that the tests count with.
  document.level = LEVEL;
});
afterEach(logOut);

/**
 * Growth is spread last and so overrides the fields of the new piece; the id of the record comes
 * back.
 */
const put = (cid: number, growth: Partial<EquipRecord> = {}) => addRecord(document, { ...newThing(cid), ...growth });
const piece = (sid: string) => document.inventory[sid] as EquipRecord | undefined;
const any = (count: number) => Math.floor(Math.random() * count);
/**
 * Leaves exactly cnt of an item, whatever was held before. Object.entries has made its list before
 * the loop starts, so deleting does not disturb it; with 0 nothing is granted afterwards.
 */
const amount = (cid: number, cnt: number) => {
  for (const [sid, record] of Object.entries(document.inventory))
    if (record.cid === cid) delete document.inventory[sid];
  if (cnt) grant(document, [[cid, cnt]]);
};

/** What the client reads on its labels now. */
function look(sid: string) {
  // The old login goes first, and the client gets a clone, so that the later request alters the
  // server's document and not the values already read here.
  logOut();
  logIn({ remote: structuredClone(document), managers: modelManagers });
  return kuser.armorManager.armorData[sid];
}

/** How many pieces there are, and which of them must never be given away. */
const stock = () => {
  const pieces = Object.entries(document.inventory).filter(([, record]) => 'refineLevel' in record);
  // An enhanceLevel alone does not make a piece dear: the routes accept enhanced pieces as
  // material.
  const dear = pieces.filter(([, { heroSid, refineLevel, breachLv }]) => heroSid !== NOBODY || refineLevel || breachLv);
  // One record can hold several pieces, so the count adds up cnt instead of counting records.
  return { count: pieces.reduce((sum, [, { cnt }]) => sum + cnt, 0), dear: dear.map(([sid]) => sid) };
};

test('enhancing costs what the label says, and no piece outgrows the player or the last row', async () => {
  const done = { single: 0, many: 0, refused: 0 };
  for (let round = 0; round < 60; round++) {
    const quality = 5 + any(5);
    // The level runs from 0 to 60, so some pieces are already at the ceiling, and a cnt of 2 makes
    // the route split the record.
    const sid = put(equipId(quality, 1, 1 + any(6)), { enhanceLevel: any(LEVEL + 1), cnt: 1 + any(2) });
    const { steps, single, all } = getEnhanceOffer(look(sid));
    // Odd rounds ask for the whole offer at once, even rounds for a single step.
    const count = round % 2 ? steps : 1;
    const price = round % 2 ? all : single[1];
    // Gives between half and one and a half times the price: for 1000 that is 500 to 1500, so both
    // payment and refusal come up.
    amount(ITEM_GOLD, Math.round(price * (0.5 + Math.random())));
    const gold = countOf(document, ITEM_GOLD);
    const before = piece(sid)?.enhanceLevel ?? 0;
    const reply = await guest.ask(route.armorEnhanceLevels, { sids: [sid], lvs: [count] });
    const isPossible = before + count <= LEVEL && gold >= price;
    expect(reply.code === 0, `${before} + ${count}`).toBe(isPossible);
    done[isPossible ? (count > 1 ? 'many' : 'single') : 'refused']++;
    expect(countOf(document, ITEM_GOLD)).toBe(isPossible ? gold - price : gold);
    // The reply lists the gain of each step under the piece's id; a refusal has no such list,
    // which counts as no gains.
    const gains = (reply[sid] as number[] | undefined) ?? [];
    expect(gains).toHaveLength(isPossible ? count : 0);
    // A lucky step gains 2, so the new level is checked against the sum of the gains and not
    // against count.
    expect(piece(sid)?.enhanceLevel).toBe(before + gains.reduce((sum, gain) => sum + gain, 0));
    expect(piece(sid)?.enhanceLevel).toBeLessThanOrEqual(LEVEL);
  }
  // Fails if the random rounds missed one of the three outcomes, since the checks above would then
  // have proved less than they seem to.
  expect(Math.min(done.single, done.many, done.refused)).toBeGreaterThan(0);
});

test('a quick enhancement costs what it is planned for', async () => {
  const hero = Object.keys(document.inventory)[0];
  const sids = [1, 2, 3].map((slot) => put(equipId(6, 1, slot), { enhanceLevel: any(50) }));
  for (const [i, sid] of sids.entries()) wear(document, hero, 'armors', `${i + 1}`, sid);
  amount(ITEM_GOLD, 100_000 + any(200_000));
  // Called only for its login: the plan below reads the pieces from kuser.
  look(sids[0]);
  const plan = getEnhanceLevelCount(sids.map((sid) => kuser.armorManager.armorData[sid]));
  const gold = countOf(document, ITEM_GOLD);
  const raised = [...new Set(plan.data)];
  // The plan names a piece once per step, while the route wants each piece once with its number of
  // steps: a, b, a becomes a and b with 2 and 1.
  const lvs = raised.map((sid) => plan.data.filter((step) => step === sid).length);
  expect(await guest.ask(route.armorEnhanceLevels, { sids: raised, lvs })).toMatchObject({ code: 0 });
  expect(countOf(document, ITEM_GOLD)).toBe(gold - plan.cost);
});

test('refining and breaking through take what is shown, and nothing that is worn or was worked on', async () => {
  const done = { refined: 0, broken: 0, refused: 0 };
  for (let round = 0; round < 60; round++) {
    const quality = 8 + any(2);
    const sid = put(equipId(quality, 1, 1), { refineLevel: any(quality), breachLv: 0, cnt: 1 + any(2) });
    for (let i = 2 + any(4); i > 0; i--) {
      // The first two kinds may be spent, the plain and the enhanced; the refined, the broken
      // through and the worn may not.
      const growth = [{}, { enhanceLevel: 9 }, { refineLevel: 1 }, { breachLv: 1 }, { heroSid: '1' }][any(5)];
      put(equipId(quality - any(2), 1, 1), { ...growth, cnt: 1 + any(2) });
    }
    const before = stock();
    const shown = look(sid);
    const isBreach = round % 2 === 1;
    const step = isBreach
      ? table.getFromGroup('armorBreach', shown.cid, 1)
      : table.getFromGroup('refine', quality, shown.refineLevel + 1);
    // Only the rows for breaking through have bodyCost, which tells the two kinds of step apart; a
    // refining row without costEquips needs no pieces.
    const needed = 'bodyCost' in step ? step.bodyCost : (step.costEquips?.[1] ?? 0);
    const costSids =
      'bodyCost' in step
        ? copiesOf(shown).slice(0, needed)
        : piecesOf(shown, step.costEquips ?? [0, 0], 0).flatMap((material) => material.sid ?? []);
    // Gives 80 to 180 percent of each cost: of 10 needed, 8 to 18 are there.
    for (const [cid, count] of step.cost) amount(cid, Math.round(count * (0.8 + Math.random())));
    // The funds have just changed, so the client must log in again before thingsOf judges what can
    // be paid.
    look(sid);
    const canPay = thingsOf(step.cost, 0).every(({ isBuy }) => isBuy) && costSids.length === needed;
    const held = step.cost.map(([cid]) => countOf(document, cid));
    const reply = await guest.ask(isBreach ? route.armorBreach : route.armorRefineLevels, { sid, costSids });
    expect(reply.code === 0).toBe(canPay);
    done[canPay ? (isBreach ? 'broken' : 'refined') : 'refused']++;
    const paid = step.cost.map(([cid], i) => held[i] - countOf(document, cid));
    expect(paid).toEqual(step.cost.map(([, count]) => (canPay ? count : 0)));
    const { count, dear } = stock();
    expect(count).toBe(before.count - (canPay ? needed : 0));
    // The upgraded piece may join the dear ones, so the earlier list need only be contained in the
    // new one.
    expect(dear).toEqual(expect.arrayContaining(before.dear));
    const grown = isBreach ? piece(sid)?.breachLv : piece(sid)?.refineLevel;
    expect(grown).toBe((isBreach ? 0 : shown.refineLevel) + Number(canPay));
    // Success leaves one piece under this id and moves its companions to another record; a refusal
    // leaves them together.
    expect(piece(sid)?.cnt).toBe(canPay ? 1 : shown.cnt);
  }
  expect(Math.min(done.refined, done.broken, done.refused)).toBeGreaterThan(0);
});

test('what must not be given away is refused, and nothing changes', async () => {
  // With plenty of both items, a refusal below cannot be put down to missing funds.
  for (const cid of [ITEM_GOLD, ITEM_ARMOR_STUFF]) amount(cid, 1e9);
  // the second step of a piece of this quality takes one of the quality below
  const target = put(equipId(8, 1, 1), { refineLevel: 1 });
  const fine = put(equipId(7, 1, 1));
  const spare = [{ heroSid: '1' }, { refineLevel: 1 }, { breachLv: 1 }].map((growth) => put(equipId(7, 1, 1), growth));
  const other = put(equipId(5, 1, 1));
  const before = structuredClone(document.inventory);
  // Single ids that must not be spent, then too few pieces, then too many. The name __proto__
  // exists on every plain object and must not pass for a held record.
  const refused = [...[...spare, other, target, 'nobody', '__proto__'].map((sid) => [sid]), [], [fine, fine]];
  for (const costSids of refused)
    expect(await guest.ask(route.armorRefineLevels, { sid: target, costSids }), `${costSids}`).toEqual({ code: 1 });
  for (const costSids of [[target], [fine], []])
    expect(await guest.ask(route.armorBreach, { sid: target, costSids })).toEqual({ code: 1 });
  // Steps of zero, below zero and past the ceiling, a piece named twice, lists of unequal length,
  // an id that is no piece, and nothing at all.
  for (const [sids, lvs] of [
    [[target], [0]],
    [[target], [-3]],
    [[target], [LEVEL + 1]],
    [
      [target, target],
      [1, 1],
    ],
    [[target], [1, 1]],
    [['1'], [1]],
    [[], []],
  ])
    expect(await guest.ask(route.armorEnhanceLevels, { sids, lvs }), `${sids} ${lvs}`).toEqual({ code: 1 });
  expect(document.inventory).toEqual(before);
  // The same target goes through with a proper material, so the refusals above were due to what
  // was offered.
  expect(await guest.ask(route.armorRefineLevels, { sid: target, costSids: [fine] })).toMatchObject({ code: 0 });
});
