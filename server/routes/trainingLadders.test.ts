/*
 * Plays the training ladders through their routes as a visiting guest and checks the replies
 * against the server's document. The helpers read the player's ladder record, pick rivals who are
 * not yet beaten and strip them of their strength, so that a raid can be relied on to be won. From
 * there the tests follow cards, free fights and tickets, boxes and the turn of a season. Many
 * expectations build on the calls before them, since raids, turned cards and purchases change what
 * the next request finds. Each test closes its visit with end.
 */
import { expect, test } from 'vitest';
import { trainingLadders } from '#content/tables/modes/trainingLadders';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay, OneHour } from '#framework/time/serverTime';
import type { LadderKind, LadderRecord } from '#modes/training/ladders';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { countOf } from '#server/bag';
import { fightFor } from '#server/fight/fightFor';
import { type Guest, visitAs } from '#server/testing';
import { midnightBefore } from '#server/wallClock';
import type { Player, World } from '#server/world';
import type { ItemCount } from '#ui/rows/items';

/**
 * The cast hides a missing ladder, so the player must already have a record of this type.
 */
const ladderOf = ({ training }: PlayerDocument, type: LadderKind = 1) => training?.[type] as LadderRecord;
/**
 * Gives the ids of those still to be beaten; a rival marked dead stays in enemyDict but is left
 * out here.
 */
const rivalsOf = (document: PlayerDocument, type: LadderKind = 1) =>
  Object.entries(ladderOf(document, type).enemyDict).flatMap(([id, { dead }]) => (dead ? [] : id));

/** He puts up nobody. */
function weaken(world: World, id: string): void {
  for (const hero of Object.values((world.players.get(id) as Player).document.inventory)) {
    // Only heroes have armors, which sorts them out from the other things in the inventory. The
    // rival's own document is changed, so the next raid meets him in this state.
    if ('armors' in hero) Object.assign(hero, { level: 1, star: 0, armors: {}, gem: {}, treasure: {} });
  }
}
const raid = (guest: Guest, userId: string, type: LadderKind = 1) => guest.ask(route.trainingBattle, { type, userId });
const diamonds = (document: PlayerDocument) => countOf(document, itemIds.ITEM_DIAMOND);

test.each([
  ['midway', 1, '1'],
  ['early', 1, '3'],
  ['rich', 3, '1'],
] as const)(
  '%s is dealt rivals on ladder %i whom he beats, and nobody is made before he is seen',
  async (name, type, zone) => {
    const { server, document, end } = await visitAs(name, {}, zone);
    const { world } = server;
    // Both are read before any rival is fetched, because fetching adds him to the world.
    const [before, ids] = [world.players.size, Object.keys(ladderOf(document, type).enemyDict)];
    // The third ladder deals six rivals and the first deals three, and none of them is among the
    // players yet.
    expect([ids.length, ids.filter((id) => world.players.has(id))]).toEqual([type === 3 ? 6 : 3, []]);
    const player = world.players.get(document.userId) as Player;
    const won = ids.filter((id) => {
      // The fight is run directly with a fixed seed, so it marks nobody as beaten and uses up no
      // free fight.
      const fight = fightFor({ player }, { player: world.players.get(id) as Player }, { seed: 1 });
      return 'win' in fight && fight.win;
    });
    expect(won.length).toBeGreaterThan(0);
    // Fetching the rivals has added exactly one player for each id.
    expect(world.players.size).toBe(before + ids.length);
    await end();
  },
);

test('a ladder deals rivals as it opens, of the level that the player has then', async () => {
  const { guest, document, end } = await visitAs('someone', {
    welcome: (fresh) => {
      fresh.nickName = 'someone';
    },
  });
  // The ladder record is there from the start, but no rivals have been dealt in it.
  expect(rivalsOf(document)).toEqual([]);
  document.level = 27;
  await guest.ask(route.sync, { timeStamp: Date.now(), timeZone: 0 });
  // At level 27 the sync fills the first ladder only; the other two still have nobody.
  expect([1, 2, 3].map((type) => rivalsOf(document, type as LadderKind).length)).toEqual([3, 0, 0]);
  await end();
});

test('a victory counts once and lays three cards, each of which is had once, for its price', async () => {
  const { server, guest, document, end } = await visitAs('rich');
  const [id] = rivalsOf(document);
  // Makes the victory certain, without which there would be no cards to turn.
  weaken(server.world, id);
  // Copies the number, so it keeps the count from before the raid.
  const { winNum } = ladderOf(document);
  const { showRewardDict } = await raid(guest, id);
  const shown = Object.values(showRewardDict as Record<string, { fixedReward: ItemCount[] }>).map(
    ({ fixedReward }) => fixedReward[0],
  );
  expect([ladderOf(document).winNum, ladderOf(document).enemyDict[id].dead]).toEqual([winNum + 1, 1]);
  expect((await raid(guest, id)).code).toBe(code.FAIL);
  const turned: ItemCount[] = [];
  const before = diamonds(document);
  // The sums add up over the turns: the first card is free, the second costs 6 and the third 10
  // more, which makes 16.
  for (const spent of [0, 6, 16]) {
    const { reward } = await guest.ask(route.trainingSelectReward, { type: 1 });
    turned.push(...(reward as ItemCount[]));
    expect(before - diamonds(document)).toBe(spent);
  }
  expect(turned).toHaveLength(3);
  // Cards are drawn in random order, so the three are compared as a set with those shown after the
  // fight.
  expect(turned).toEqual(expect.arrayContaining(shown));
  // A fourth turn finds no card left.
  expect((await guest.ask(route.trainingSelectReward, { type: 1 })).code).toBe(code.FAIL);
  await end();
});

test('the free card that nobody could turn comes with the next raid, the cargo of a boat at once', async () => {
  const { server, guest, document, end } = await visitAs('rich');
  const brings = async (type: LadderKind) => {
    const [id] = rivalsOf(document, type);
    weaken(server.world, id);
    // Counts the entries of the reward: the gold of the raid, and one more if a card comes with
    // it.
    return ((await raid(guest, id, type)).reward as ItemCount[]).length;
  };
  // The first raid brings gold alone and lays cards; nobody turns one, so the second brings gold
  // and the free card.
  expect([await brings(1), await brings(1)]).toEqual([1, 2]);
  await guest.ask(route.trainingSelectReward, { type: 1 });
  // The free card of the second raid was turned, so the third raid brings gold alone. The boat on
  // ladder 3 adds its cargo to the gold in the same reply.
  expect([await brings(1), await brings(3)]).toEqual([1, 2]);
  await end();
});

test('in some editions the one card that is turned is settled with the fight', async () => {
  const { server, guest, document, end } = await visitAs('rich');
  const [id] = rivalsOf(document);
  weaken(server.world, id);
  const { connection } = server.world.players.get(document.userId) as Player;
  // The edition is read from the connection during the raid, so it has to be set before.
  Object.assign(connection as object, { edition: 'ruvo' });
  const held = (item: number) => countOf(document, item);
  // Taken before the raid for whatever is held, as it is not yet known which item the card will
  // show.
  const before = new Map(Object.values(document.inventory).map(({ cid }) => [cid, held(cid)]));
  const { reward, showRewardDict, selectRewardDict } = await raid(guest, id);
  const [[item, count]] = (selectRewardDict as Record<string, ItemCount[]>)[0];
  // Here each shown card is a bare list, not an object with fixedReward as in the test of the
  // three cards.
  expect(Object.values(showRewardDict as object)).toContainEqual([[item, count]]);
  // The card may show the same item as the loot, gold for instance, so the loot of that item is
  // added to what the card should bring.
  const spoils = (reward as ItemCount[]).reduce((sum, [spoil, number]) => sum + (spoil === item ? number : 0), 0);
  expect(held(item) - (before.get(item) ?? 0)).toBe(count + spoils);
  expect((await guest.ask(route.trainingSelectReward, { type: 1 })).code).toBe(code.FAIL);
  await end();
});

test('free fights go first, then tickets, which diamonds buy', async () => {
  const { guest, document, end } = await visitAs('rich');
  const { ticket } = trainingLadders[3];
  const fight = async () => {
    // Deals new rivals first, so that there is an unbeaten one whatever came of the last fight.
    await guest.ask(route.trainingRefresh, { type: 3 });
    return (await raid(guest, rivalsOf(document, 3)[0], 3)).code;
  };
  // Three fights are free, and the fourth fails for want of a ticket.
  expect([await fight(), await fight(), await fight(), await fight()]).toEqual([
    0,
    0,
    0,
    code.DONT_HAVE_GLADIATORCOUNT,
  ]);
  const before = diamonds(document);
  expect((await guest.ask(route.trainingBuyTimes, { type: 3, num: 2 })).code).toBe(0);
  // The price rises with each ticket of the day, 12 for the first and 14 for the second.
  expect([before - diamonds(document), countOf(document, ticket)]).toEqual([12 + 14, 2]);
  expect([await fight(), countOf(document, ticket)]).toEqual([0, 1]);
  // The fight paid with a ticket is not counted: battleNum stays at the three free ones.
  expect(document.counter.today.training?.[3]).toEqual({ battleNum: 3, buyNum: 2 });
  await end();
});

test('boxes open once, when their victories are won; the lower ones for the card', async () => {
  const { guest, document, end } = await visitAs('midway');
  const free = async (id: number) => (await guest.ask(route.trainingClaimFree, { type: 1, id })).code;
  const paid = async (id: number) => (await guest.ask(route.trainingClaimPrivilege, { type: 1, id })).code;
  // The first box opens once, and the second is refused because its victories are still missing.
  expect([await free(1), await free(1), await free(2)]).toEqual([0, code.FAIL, code.FAIL]);
  expect([await paid(1), await paid(1), await paid(2)]).toEqual([0, code.FAIL, code.FAIL]);
  // Enough victories for the second box, so that only the missing card can stand in the way of the
  // paid one.
  ladderOf(document).winNum = 99;
  document.card = {};
  expect([await free(2), await paid(2)]).toEqual([0, code.FAIL]);
  await end();
});

test('when a season ends, places are paid by letter, and everybody begins anew', async () => {
  // The world's clock reads this variable, so assigning to it moves time for the server.
  let now = Date.now();
  const { guest, document, end } = await visitAs('rich', { now: () => now });
  const board = async () => (await guest.ask(route.queryLeaderboard, { board: 'training3' })).mine as LadderEntry[];
  // Both are copied out here, since the record is expected to change when the season turns.
  const { endTime, season } = ladderOf(document, 3);
  // A season ends exactly at midnight, which is why midnightBefore gives the same moment back.
  expect(endTime).toBe(midnightBefore(endTime));
  const [{ pos, val }] = await board();
  // A score starts at 1000 and gains 30 for each victory, so 5 victories give 1150.
  expect([pos > 1, val]).toEqual([true, 1000 + 30 * ladderOf(document, 3).winNum]);
  // The place is read again shortly before the end, to be compared with the one in the letter.
  now = endTime - OneHour;
  const [{ pos: last }] = await board();
  now = endTime + OneHour;
  // The season is over by the clock now, and this request makes the server settle it for the
  // player.
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  const letters = guest.pushes.flatMap(({ mail }) =>
    Object.values((mail ?? {}) as Record<string, { template: number; args: number[] }>),
  );
  const letter = letters.find(({ template }) => template === 45);
  // The place in the letter may differ from the last one seen by up to four, as an hour lies
  // between that look and the end.
  expect(Math.abs((letter?.args[0] ?? 0) - last)).toBeLessThan(5);
  expect(ladderOf(document, 3)).toMatchObject({
    ...{ season: (season % 3) + 1, endTime: endTime + 14 * OneDay, winNum: 0, freeCliamsDict: {} },
  });
  // With no victories the score is back at its start.
  expect((await board())[0].val).toBe(1000);
  await end();
});
