/** The day's work in a guild: donations and red packets, the lucky bag, the hunt, the vote on a silent leader. */
import { hourly } from '#content/tables/curves';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Call, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { flag, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { fightCheered } from '#server/fight/cheeredFight';
import { guessNumber, isFullOfGuesses, KNOWN } from '#server/guilds/bags';
import { donate, grab, mayDonate } from '#server/guilds/donations';
import { type Guild, ownGuild } from '#server/guilds/guilds';
import { bossesOf, expectedDamage, nextBoss, standing } from '#server/guilds/hunt';
import { hit } from '#server/guilds/hunters';
import { callVote, isSilent, vote } from '#server/guilds/impeachment';
import { shareAround } from '#server/guilds/work';
import { eachMorning, todayOf } from '#server/today';
import { bagReward } from '#social/guild/bags';
import { SMALL_PACKET, smallPacketsADay } from '#social/guild/limits';

const { ITEM_CORPSCONTRI, ITEM_DIAMOND, ITEM_GOLD } = itemIds;

// messages
const MISSED = 22_010;
const BAG_FULL = 32_201;

/** Hours of gold for each fight, and what the guild thanks him with. */
const [SPOILS, MERIT] = [0.05, 1];

/**
 * The guild part of a player's document, with its absence ruled out by `inGuild`.
 */
type Corps = NonNullable<PlayerDocument['corps']>;

/** For members, whose day has begun. */
function inGuild<Payload, Fields extends Record<string, unknown>>(
  run: (call: Call<Payload> & { guild: Guild; corps: Corps; today: Record<string, number> }) => Fields,
) {
  // `todayOf` is called before the guild and `corps` are looked up, so a handler works on the
  // current day. `corps` and `today` are passed on by reference: what a handler assigns to
  // `corps.build` or `today.corpsCount` lands in the stored objects. Without a guild the handler
  // does not run at all.
  return (call: Call<Payload>): Fields | { code: number } => {
    const { player, document, world } = call;
    const today = todayOf(player, document, world.now());
    const guild = ownGuild(world, document);
    return guild && document.corps
      ? run({ ...call, guild, corps: document.corps, today })
      : { code: code.DONT_HAVE_CORPS };
  };
}

// `build` holds the donation, the claimed boxes and the count of small packets; `guess` holds the
// number guessed and the claimed bags. Dropping both renews all of these at once, while `corpId`
// stays.
eachMorning('guild', ({ corps }) => {
  if (!corps) return;
  delete corps.build;
  delete corps.guess;
});

export default {
  [route.buildCorps]: answer(
    { id: whole },
    inGuild(({ payload: { id }, document, world, guild, corps }) => {
      const row = table.get('corpsDonate', id, null);
      const { userId } = document;
      // Every refusal comes before the payment. The day's donation is checked twice, by the
      // player's own mark and by the guild's. A row without `vip` is open to all.
      if (!row || corps.build?.id || !mayDonate(guild, userId) || (row.vip ?? 0) > document.vip)
        return { code: code.FAIL };
      // A row's `gold` is paid in diamonds, and its `coin` in gold when there is no `gold`. If the
      // bag cannot pay, `spend` returns the refusal, which is sent on before anything is donated.
      const short = spend(document, [row.gold ? [ITEM_DIAMOND, row.gold] : [ITEM_GOLD, row.coin ?? 0]]);
      if (short) return short;
      const radio = donate(world, guild, userId, id, world.chance);
      // The spread keeps boxes and packets already noted today, which may come before the
      // donation.
      corps.build = { ...corps.build, id };
      // `radio` multiplies the row's contribution: 30 with a radio of 2 gives 60.
      const reward: ItemPair[] = [[ITEM_CORPSCONTRI, row.contribution * radio]];
      grant(document, reward);
      if (row.packet) shareAround(world, guild, userId);
      return { corpChange: { radio }, reward };
    }),
  ),

  [route.claimCorpBuildReward]: answer(
    { id: whole },
    inGuild(({ payload: { id }, document, guild, corps }) => {
      const row = table.getGroup('corpsDonateReward', guild.todayLevel)?.[id];
      // The bar has to reach the grade: with a grade of 40, 39 is refused and 40 is enough. An
      // unknown level or box has no row and fails the same way.
      if (!row || guild.buildExp < row.grade || corps.build?.claims?.[id]) return { code: code.FAIL };
      // Both spreads matter: the outer keeps the donation's `id`, the inner the other boxes, so `{
      // 1: 1 }` becomes `{ 1: 1, 2: 1 }`.
      corps.build = { ...corps.build, claims: { ...corps.build?.claims, [id]: 1 } };
      const reward = row.fixedReward as ItemPair[];
      grant(document, reward);
      return { reward };
    }),
  ),

  /** The packet shows what was in it. */
  [route.robPackets]: answer(
    { rid: text },
    inGuild(({ payload: { rid }, document, world, guild, corps }) => {
      // An unknown `rid` is not small, so it goes on to `grab`, whose empty answer becomes
      // `MISSED`.
      const isSmall = guild.packets[rid]?.type === SMALL_PACKET;
      const taken = corps.build?.packets?.[SMALL_PACKET] ?? 0;
      // At the day's limit `grab` is not called, so the packet stays as it was for the others.
      // With a limit of 3, counts of 0, 1 and 2 pass.
      const share = isSmall && taken >= smallPacketsADay() ? undefined : grab(world, guild, document.userId, rid);
      if (!share) return { code: MISSED };
      // Counted after a successful grab, so a miss does not use up one of the day's small packets.
      if (isSmall) corps.build = { ...corps.build, packets: { ...corps.build?.packets, [SMALL_PACKET]: taken + 1 } };
      grant(document, share);
      return {};
    }),
  ),

  [route.guessCorpResult]: answer(
    { num: whole },
    inGuild(({ payload: { num }, document, world, guild, corps }) => {
      // One guess a day, whichever bag it was for. An entry that holds just a `claim` has no `num`
      // and does not stand in the way.
      if (Object.values(corps.guess ?? {}).some((guess) => guess.num !== undefined)) return { code: code.FAIL };
      if (isFullOfGuesses(guild)) return { code: BAG_FULL };
      // Read before the guess, because a right one adds the next bag to the list. The bag being
      // guessed at is the last one, so its number is the length.
      const bag = guild.guess.length;
      const guessResult = guessNumber(world, guild, document.userId, num);
      // A number already ruled out is not recorded, and the player may guess again.
      if (guessResult !== KNOWN) corps.guess = { ...corps.guess, [bag]: { ...corps.guess?.[bag], num } };
      return { guessResult };
    }),
  ),

  [route.claimCorpGuessReward]: answer(
    { index: whole },
    inGuild(({ payload: { index }, document, guild, corps }) => {
      // Bags 1 to length - 1 are opened, the last is still being guessed at: of two bags, just
      // number 1 can be claimed. No guess of his own is required; `bagReward` settles what the
      // member gets.
      const isOpened = index > 0 && index < guild.guess.length;
      if (!isOpened || corps.guess?.[index]?.claim) return { code: code.FAIL };
      corps.guess = { ...corps.guess, [index]: { ...corps.guess?.[index], claim: 1 } };
      const { reward } = bagReward(guild.todayLevel, guild.guess, index, document.userId);
      grant(document, reward);
      return { reward };
    }),
  ),

  [route.tanheCorpLeader]: answer(
    {},
    inGuild(({ document, world, guild }) =>
      isSilent(world, guild) && callVote(world, guild, document.userId) ? {} : { code: code.FAIL },
    ),
  ),

  [route.tanheCorpVote]: answer(
    { vote: flag },
    inGuild(({ payload, document, world, guild }) =>
      vote(world, guild, document.userId, payload.vote) ? {} : { code: code.FAIL },
    ),
  ),

  [route.queryCorpBossDmRecords]: answer(
    { id: whole },
    inGuild(({ payload: { id }, world, guild }) => standing(world, guild, String(id))),
  ),

  [route.corpsDungeonBattle]: answer(
    { id: whole },
    inGuild(({ payload, player, document, world, guild, today }) => {
      // Made text because `nextBoss` is compared with it strictly below.
      const id = String(payload.id);
      const row = table.get('corpsDungeon', id, null);
      const boss = bossesOf(world, guild)[id];
      const fights = today.corpsCount ?? 0;
      if (!row || !boss) return { code: code.FAIL };
      // If the constant is missing the limit is 0, and nobody can fight.
      if (fights >= getConst('CORPS_DUNGEON_COUNT', 0)) return { code: code.DUNGEON_COUNT };
      // Asked before the lock, so that a fallen beast is reported as passed and not as locked.
      if (!boss.hp) return { code: code.CORPS_DUNGEON_PASS };
      if (nextBoss(world, guild) !== id) return { code: code.CORPS_DUNGEON_LOCK };
      const fight = fightCheered(player, row.Army, boss, expectedDamage(world, guild, document.userId));
      // A fight that did not take place is answered as it is, before the count goes up, so it
      // costs no attempt.
      if ('code' in fight) return fight;
      const { battle, damage } = fight;
      today.corpsCount = fights + 1;
      hit(world, guild, id, document.userId, damage);
      did(document, 'fight');
      // `SPOILS` is a share of an hour's gold: 1,000 an hour gives 50.
      const reward: ItemPair[] = [
        [ITEM_GOLD, Math.round(hourly(document.level).gold * SPOILS)],
        [ITEM_CORPSCONTRI, MERIT],
      ];
      grant(document, reward);
      return { battle, damage, reward };
    }),
  ),

  [route.corpsDungeonChest]: answer(
    { id: whole },
    inGuild(({ payload: { id }, document, world, guild }) => {
      const boss = bossesOf(world, guild)[id];
      // The chest opens when the beast's `hp` is 0, and once for each member.
      if (!boss || boss.hp || document.dungeonChest?.[id]) return { code: code.FAIL };
      // Kept on the document itself and not in `corps`, so the morning reset above leaves it
      // alone.
      document.dungeonChest = { ...document.dungeonChest, [id]: 1 };
      const reward = table.get('corpsDungeon', id).fixReward as ItemPair[];
      grant(document, reward);
      return { reward };
    }),
  ),
} satisfies Routes;
