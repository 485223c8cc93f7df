/** The fights with the beasts of a festival, and what everybody gets for them. */
import type { ActivityRow } from '#activity/records';
import type { BossRecord } from '#festivals/beast/records';
import { bossesOf, type DamageTier, tiersOf } from '#festivals/beast/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { answerActivity } from '#server/activities';
import { grant, type ItemPair } from '#server/bag';
import { beastsOf, FAMILY, limitsFor, nextOf, tellBlow, tellFall } from '#server/beasts';
import { whenOver } from '#server/calendar';
import { fields, flag, oneOf, optional, whole } from '#server/checks';
import { did } from '#server/deeds';
import { eachFestivalDay } from '#server/festivals';
import { fightFor } from '#server/fight/fightFor';
import { sendRest } from '#server/purchases';
import { getRewardByIds } from '#ui/common/rewards';
import { addInCost, type Cost } from '#ui/costs/costLists';

/** Seconds for which anybody bears them. */
const BEARABLE = 30;

/** For each fight. */
const TROPHY: ItemPair[] = [[itemIds.ITEM_HERO_SOUL, 1]];

// Fights are counted by the day, so each festival day starts the count again at zero.
eachFestivalDay(FAMILY, () => ({ fightTimes: 0 }));

// Each handler of this family admits one value of act, so a request fits one of them at most.
answerActivity(
  FAMILY,
  fields({ act: oneOf('query') }),
  ({ activity, row, document, world }) => ({
    boss2: {
      bosses: beastsOf(world, document.zoneId, row, activity),
      damageLimits: limitsFor(row, document.level),
    },
  }),
  'query',
);

answerActivity(
  FAMILY,
  fields({ act: oneOf('fight'), isAuto: optional(flag) }),
  ({ activity, row, player, document, world, payload }) => {
    const { zoneId, userId, nickName = '' } = document;
    // A player who has not fought yet has no record, so both counts start at 0. What he has
    // claimed stays in rest and is written back below; without it a fight would wipe out his
    // claims.
    const { fightTimes = 0, damage: before = 0, ...rest }: BossRecord = activity.record ?? {};
    const left = (row.customCfg?.fightTimes ?? 0) - fightTimes;
    const beasts = beastsOf(world, zoneId, row, activity);
    const next = nextOf(row, beasts);
    if (!next || left < 1) return { code: code.FAIL };
    // The realm's own entry and not a copy: lowering its hp lowers it for everybody who fights
    // there.
    const beast = beasts[next.id];
    const reward: Cost[] = [];
    let [fights, damage, data]: [number, number, unknown] = [0, 0, undefined];
    // a beast that falls leaves the other fights for the next one
    while (beast.hp > 0 && fights < (payload.args.isAuto ? left : 1)) {
      // The fight starts from the life that is left, so that blows of different players and of
      // earlier turns of the loop add up.
      const fight = fightFor({ player }, { armies: [next.armyId], life: beast, bearable: BEARABLE });
      if ('code' in fight) return fight;
      fights++;
      // Only the last of several fights is sent back to be watched, while damage and trophies
      // cover them all.
      data = fight.battle;
      damage += fight.damage;
      // Stops at exactly 0, which ends the loop and is what the claims and the news of the fall
      // test for.
      beast.hp = Math.max(0, beast.hp - fight.damage);
      // Trophies of the same kind are added into one entry, so three fights give one pair with a
      // count of 3.
      addInCost(reward, TROPHY);
    }
    // Damage grows over the fights and is what the tiers are measured by: 500 before and two
    // fights of 200 make 900.
    activity.record = { ...rest, fightTimes: fightTimes + fights, damage: before + damage };
    const things = reward.map(([id, count]): ItemPair => [id, count]);
    grant(document, things);
    did(document, 'fight', fights);
    // One blow is told however many fights were fought, with the life that remains after the last.
    // The news of a fall follows it.
    tellBlow(world, zoneId, row, { id: next.id, hp: beast.hp, userId, nickName });
    if (!beast.hp) tellFall(world, zoneId, nickName, true);
    return { data, damage, reward: things };
  },
  'fight',
);

const giftsOf = (rewards: readonly number[]): ItemPair[] =>
  getRewardByIds(rewards).map(([id, count]) => [Number(id), count]);

answerActivity(
  FAMILY,
  fields({ act: oneOf('claimKill'), id: whole }),
  ({ activity, row, document, world, payload }) => {
    const { killClaims = {}, ...rest }: BossRecord = activity.record ?? {};
    const beasts = beastsOf(world, document.zoneId, row, activity);
    const boss = bossesOf({ cdata: row }).find(({ id }) => id === payload.args.id);
    // He need not have struck the beast himself; it is enough that it has fallen. An id that
    // belongs to no beast gets the same answer.
    if (!boss || beasts[boss.id].hp > 0) return { code: code.CANT_CLAIM };
    if (killClaims[boss.id]) return { code: code.ALREADY_CLAIMED };
    // Marked before the gift is handed out, beside the beasts he has claimed already.
    activity.record = { ...rest, killClaims: { ...killClaims, [boss.id]: 1 } };
    const reward = giftsOf(boss.killReward);
    grant(document, reward);
    return { reward };
  },
  'kill',
);

/** Tiers whose gift waits. */
function reachedTiers(row: ActivityRow, level: number, { damage = 0, damageClaims = {} }: BossRecord): DamageTier[] {
  // Limits follow the level he has now, not the one he had when he struck, so a tier may move as
  // he grows.
  const limits = limitsFor(row, level);
  return tiersOf({ cdata: row }).filter(({ id }) => damage >= limits[id] && !damageClaims[id]);
}

answerActivity(
  FAMILY,
  fields({ act: oneOf('claimDamage'), id: optional(whole) }),
  ({ activity, row, document, payload }) => {
    const { damageClaims = {}, ...rest }: BossRecord = activity.record ?? {};
    // The claims were taken out of rest above and have to go back in, or tiers already paid would
    // count as waiting.
    const waiting = reachedTiers(row, document.level, { ...rest, damageClaims });
    // Without an id each tier is compared with itself, so all that wait are claimed at once; with
    // id 2 only tier 2 remains, if it waits.
    const reached = waiting.filter(({ id }) => (payload.args.id ?? id) === id);
    if (!reached.length) return { code: code.CANT_CLAIM };
    // Tiers 1 and 2 become { 1: 1, 2: 1 }, which is laid over the earlier claims.
    const claimed = Object.fromEntries(reached.map(({ id }) => [id, 1]));
    activity.record = { ...rest, damageClaims: { ...damageClaims, ...claimed } };
    const reward = giftsOf(reached.flatMap(({ reward }) => reward));
    grant(document, reward);
    return { reward };
  },
  'damage',
);

/** All of them have fallen by then. */
whenOver(FAMILY, ({ player, row, activity, now }) => {
  if (!player) return;
  const record: BossRecord = activity.record ?? {};
  // Unlike a claim during the festival, this does not look at their life.
  const kills = bossesOf({ cdata: row }).filter(({ id }) => !record.killClaims?.[id]);
  const tiers = reachedTiers(row, player.document.level, record);
  // Kills and tiers are joined before they are turned into things, so that one sending covers
  // both.
  const waiting = [...kills.flatMap(({ killReward }) => killReward), ...tiers.flatMap(({ reward }) => reward)];
  sendRest(player, giftsOf(waiting), now);
});
