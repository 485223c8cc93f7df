/*
 * Checks what the server does with heroes: how they are granted, raised, equipped and placed in
 * teams. Before each test a new player is set up and shared through `server`, `guest` and
 * `document`; requests go through the guest, and the results are read in the live document. The
 * last two tests look wider: one goes through the inventories of all players in the world, the
 * other compares the client's own hint for a level with what the server then grants.
 */
import { expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId } from '#content/tables/ids';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { modelManagers } from '#hero/fakeHeroes';
import { canLevel } from '#hero/own/dots';
import type { MyHero } from '#hero/own/myHero';
import type { EquipRecord, HeroRecord } from '#items/records';
import { route } from '#net/route';
import { logIn, logOut } from '#player/fakeLogin';
import { countOf, grant } from '#server/bag';
import { eachNewPlayer } from '#server/eachNewPlayer';
import type { GameServer } from '#server/start';
import type { Guest } from '#server/testing';

let server: GameServer;
let guest: Guest;
let document: PlayerDocument;

/** A newcomer of level 10 with the heroes 1, 2 (who fight) and 3. */
eachNewPlayer((player) => {
  // The parentheses are needed: a statement that begins with a brace would be read as a block.
  ({ server, guest, document } = player);
  document.level = 10;
});

/**
 * The server's own record, not a copy, so it shows each change made by a request.
 */
const hero = (sid: string) => document.inventory[sid] as HeroRecord;
/**
 * One `cid` can lie in several records, so this gives every `sid` that holds it.
 */
const sidsOf = (cid: number) => Object.keys(document.inventory).filter((sid) => document.inventory[sid].cid === cid);

test('a hero who is given has all his places and skills, and a record of his own', () => {
  const guanyu = heroNamed('guanyu');
  // Two of the same hero become two records with a `cnt` of 1 and not one stack of 2. A place with
  // nothing in it holds '-1'.
  grant(document, [[guanyu, 2]]);
  const heroes = sidsOf(guanyu).map(hero);
  expect(heroes).toHaveLength(2);
  expect(heroes[0]).toMatchObject({ cnt: 1, level: 1, star: 0, armors: { 1: '-1', 6: '-1' }, gem: { 9: '-1' } });
  expect(heroes[0].treasure).toHaveProperty('6', { sid: '-1' });
  // `Object.keys` lists whole-number keys in ascending order, so this also needs the table to name
  // its skills in that order.
  expect(Object.keys(heroes[0].skills)).toEqual(table.get('unit', guanyu).skills.map(String));
  expect(new Set(Object.values(heroes[0].skills))).toEqual(new Set([0, 1]));
});

test('a hero rises as far as the bag pays, but not above the player', async () => {
  const rise = (level: number) => guest.ask(route.upgradeHeroLevel, { sid: '1', level });
  // The price at index 0 leads from level 1 to level 2.
  const prices = Object.values(table.getGroup('heroXp', 5) ?? {}).map(({ cost }) => cost?.[0][1] ?? 0);
  // The cost of the first `levels` steps and one more, so that a remainder of 1 proves the exact
  // price was taken.
  const left = (levels: number) => prices.slice(0, levels).reduce((sum, price) => sum + price, 0) + 1;
  const held = countOf(document, itemIds.ITEM_HERO_EXP);
  // Tops the bag up to the wanted amount, whatever the newcomer already held.
  grant(document, [[itemIds.ITEM_HERO_EXP, left(3) - held]]);
  // Five levels are asked for and three can be paid: 1 becomes 4. The next step then fails and
  // names the price at index 3.
  expect(await rise(5)).toMatchObject({ code: 0, remote: { 'inventory.1.level': 4 } });
  expect(countOf(document, itemIds.ITEM_HERO_EXP)).toBe(1);
  expect(await rise(1)).toMatchObject({ code: 4012, detail: [itemIds.ITEM_HERO_EXP, prices[3]] });
  grant(document, [[itemIds.ITEM_HERO_EXP, 1e6]]);
  // With plenty in the bag the player's level 10 is the limit. Another step is refused there, and
  // so is a negative number.
  expect(await rise(50)).toMatchObject({ code: 0, remote: { 'inventory.1.level': 10 } });
  expect(await rise(1)).toEqual({ code: 1 });
  expect(await rise(-1)).toEqual({ code: 1 });
});

test('a piece leaves its stack, and what was worn before goes back', async () => {
  const [blade, better] = [equipId(2, 0, 1), equipId(5, 1, 1)];
  grant(document, [
    [blade, 2],
    [better, 1],
  ]);
  const [stack] = sidsOf(blade);
  const [best] = sidsOf(better);
  const wear = (eSids: string[], hSid: string) => guest.ask(route.heroWearArmor, { eSids, hSid });
  await wear([stack], '1');
  // Of the stack of 2 one piece is split off under a new `sid` and worn; the old `sid` keeps the
  // other, worn by nobody.
  const worn = hero('1').armors[1];
  expect(document.inventory[worn]).toMatchObject({ cid: blade, cnt: 1, heroSid: '1' });
  expect(document.inventory[stack]).toMatchObject({ cnt: 1, heroSid: '-1' });
  // Set by hand, to see below that the 7 passes to the better piece and the one taken off falls to
  // 0.
  Object.assign(document.inventory[worn], { enhanceLevel: 7 });
  await wear([best], '1');
  expect([hero('1').armors[1], document.inventory[worn].heroSid]).toEqual([best, '-1']);
  // what he has enhanced stays with him
  expect([best, worn].map((sid) => (document.inventory[sid] as EquipRecord).enhanceLevel)).toEqual([7, 0]);
  // A piece worn by hero 1 can go straight to hero 2; the place it leaves is emptied.
  await wear([best], '2');
  expect([hero('1').armors[1], hero('2').armors[1], document.inventory[best].heroSid]).toEqual(['-1', best, '2']);
  expect(await wear([worn, stack], '3')).toEqual({ code: 1 }); // one place for both
  // '1' is a hero, not a piece of equipment.
  expect(await wear(['1'], '3')).toEqual({ code: 1 });
  // Hero 2 wears it, so it cannot be taken off hero 1.
  expect(await guest.ask(route.heroWearOffArmor, { eSids: [best], hSid: '1' })).toEqual({ code: 1 });
  await guest.ask(route.heroWearOffArmor, { eSids: [best], hSid: '2' });
  expect([hero('2').armors[1], document.inventory[best].heroSid]).toEqual(['-1', '-1']);
});

/**
 * From a hero's `sid` to his place in the team.
 */
type Team = Record<string, number>;

/** Heroes take the slots in the order in which they are named. */
const lineUp = (
  teams: Record<string, Team>,
  slots = Object.entries(teams).map(([id, team]) => [id, Object.keys(team)]),
) =>
  guest.ask(route.setEmbattle, {
    module: 'main_1',
    embattle: teams,
    slot: Object.fromEntries(slots.map(([id, sids]) => [id, { ...(sids as string[]) }])),
  });

test('heroes take their places', async () => {
  expect(await lineUp({ 0: { 3: 4, 1: 0 } })).toMatchObject({ code: 0 });
  // The second team was not sent and is stored empty.
  expect(document.embattle.main_1).toEqual({ 0: { 3: 4, 1: 0 }, 1: {} });
  // The team was written with 3 first, but whole-number keys are listed in ascending order, so
  // hero 1 gets slot 0.
  expect(document.embattleSlot.main_1[0]).toEqual({ 0: '1', 1: '3' });
  await lineUp({ 0: { 1: 0 }, 1: { 3: 2 } });
  expect(document.embattle.main_1).toEqual({ 0: { 1: 0 }, 1: { 3: 2 } });
});

test('a formation that cannot be is refused, and nothing changes', async () => {
  // A copy is needed: compared with the live object, the last check would hold even after a
  // change.
  const before = structuredClone(document.embattle);
  // Another form of a hero who already fights, under a `cid` of its own.
  const copy = heroNamed('xuchu', 1);
  grant(document, [
    [copy, 1],
    [heroNamed('jiangwei'), 9],
  ]);
  const [xuchu] = sidsOf(copy);
  const many = sidsOf(heroNamed('jiangwei'));
  // In order: a `sid` he does not own, a thing that is no hero, the same hero twice in one team
  // and then across two, two heroes on one place, and five heroes on five different places.
  const refused: [teams: Record<string, Team>, code: number][] = [
    [{ 0: { 99: 0 } }, 1],
    [{ 0: { 4: 0 } }, 1], // gold
    [{ 0: { 1: 0, [xuchu]: 1 } }, 1154],
    [{ 1: { [xuchu]: 1 } }, 1154], // he fights in the first team, in another form
    [{ 0: { 1: 2, 2: 2 } }, 1],
    [{ 0: Object.fromEntries(many.slice(0, 5).map((sid, i) => [sid, i])) }, 1151],
  ];
  // The message shows which team was being tried when a check fails.
  for (const [teams, code] of refused) expect(await lineUp(teams), JSON.stringify(teams)).toEqual({ code });
  // The slot names hero 2, who is not in the team that is sent.
  expect(await lineUp({ 0: { 1: 0 } }, [['0', ['2']]])).toEqual({ code: 1 });
  expect(await lineUp({ 0: { 1: 7 } })).toMatchObject({ code: 1, detail: 'wrong field: embattle' });
  expect(await lineUp({ 5: { 1: 0 } })).toMatchObject({ code: 1 });
  expect(document.embattle).toEqual(before);
});

test('the ready players fit the rules', () => {
  // Goes through every player in the world, not just the newcomer.
  for (const { document } of server.world.players.values()) {
    for (const [sid, record] of Object.entries(document.inventory)) {
      expect(table.get('item', record.cid, null), `${record.cid}`).not.toBeNull();
      if (!('armors' in record)) continue;
      const { armors, gem, treasure, level, star, cid } = record as HeroRecord;
      // Armour and gems hold the `sid` itself, treasures an object around it.
      const worn = [
        ...Object.values(armors),
        ...Object.values(gem),
        ...Object.values(treasure).map((rune) => rune.sid),
      ];
      // The link must hold both ways: what a hero's record names has to name him as its wearer.
      for (const thing of worn.filter((id) => id !== '-1')) expect(document.inventory[thing].heroSid).toBe(sid);
      expect(level).toBeLessThanOrEqual(document.level);
      expect(table.getFromGroup('heroStar', table.get('item', cid).quality, star, null), `${cid}`).not.toBeNull();
    }
  }
});

test('where the level dot is lit, five levels are granted, or as many as are left', async () => {
  // Leaves out the first row, so `levels.length + 1` is the number of rows and serves as the top
  // level below.
  const [, ...levels] = Object.values(table.getGroup('heroXp', 5) ?? {});
  const lit = { yes: 0, no: 0 };
  for (let round = 0; round < 60; round++) {
    const level = 1 + Math.floor(Math.random() * levels.length);
    const hero = document.inventory[1] as HeroRecord;
    Object.assign(hero, { level, exp: 0 });
    // The player stands 0 to 11 levels above the hero, at most at 120, so at times he is too low
    // for five more.
    document.level = Math.min(120, level + Math.floor(Math.random() * 12));
    // Empties the bag of experience left from the round before. `Object.entries` has made its list
    // already, so deleting on the way is harmless.
    for (const [sid, { cid }] of Object.entries(document.inventory))
      if (cid === itemIds.ITEM_HERO_EXP) delete document.inventory[sid];
    const price = table.getFromGroup('heroXp', 5, level, null)?.cost?.[0][1] ?? 0;
    // Between nothing and ten times the price of the next level, plus 1, so that both outcomes
    // come up.
    grant(document, [[itemIds.ITEM_HERO_EXP, Math.ceil(price * 10 * Math.random()) + 1]]);
    // The client's model gets a copy, so it cannot change what the server reads afterwards.
    const player = logIn({ remote: structuredClone(document), managers: modelManagers });
    const isLit = canLevel(player.heroManage.heroes[1] as MyHero);
    logOut();
    lit[isLit ? 'yes' : 'no']++;
    if (!isLit) continue;
    await guest.ask(route.upgradeHeroLevel, { sid: '1', level: 5 });
    // From level 3 a lit dot must lead to 8. With 20 rows, 18 would lead to 20. The player's level
    // does not appear here: where it would hold the hero back, the dot must not be lit.
    const last = Math.min(level + 5, levels.length + 1);
    expect(hero.level, `from ${level}`).toBe(last);
  }
  // If the dot had been lit in each round, or in none, the loop would have proved little.
  expect(Math.min(lit.yes, lit.no)).toBeGreaterThan(0);
});
