/** The wheel of the lantern feast: whose light stands still is told of. */
import { isWaiting, type Lantern, LUCK, type WheelRecord } from '#festivals/lanternWheel/records';
import { code } from '#framework/code';
import { table } from '#framework/table';
import { OneDay, OneMinute, OneSecond } from '#framework/time/serverTime';
import { answerActivity, runningOf } from '#server/activities';
import { grant, type ItemPair, spend } from '#server/bag';
import { eachMorningOf, whenOver } from '#server/calendar';
import { fields, oneOf, whole } from '#server/checks';
import type { Chance } from '#server/fight/chance';
import { drawOne } from '#server/luck';
import { tellLuck } from '#server/notices';
import { pairs } from '#server/packages';
import { sendRest } from '#server/purchases';
import { whenSeen } from '#server/today';
import { later, often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import { midnightBefore } from '#server/wallClock';
import type { World } from '#server/world';
import { addInCost } from '#ui/costs/costLists';

const FAMILY = 'lanternFestivalTurntable';
const TEN = 10;
/** Nobody reads it before his own light has come to rest. */
const TURNS = 3 * OneSecond;

/**
 * A family or activity missing from the table gives an empty list here, so a draw from it finds no
 * lantern instead of failing.
 */
const lanternsOf = (activity: number): Lantern[] => Object.values(table.getGroup(FAMILY, activity) ?? {});
const chestsOf = (activity: number) => Object.values(table.getGroup('lanternFestivalScore', activity) ?? {});
const light = (chance: Chance, activity: number): Lantern | undefined =>
  drawOne(chance, lanternsOf(activity), ({ weight }) => weight);

/**
 * The lantern's id goes into the notice as text, ahead of the name of the player.
 */
const boastOf = (world: World, zone: number, name: string, { id }: Lantern): void =>
  tellLuck(world, zone, LUCK, [`${id}`, name]);

answerActivity(
  FAMILY,
  fields({ act: oneOf('r1', 'r10') }),
  ({ activity, row, document, world, payload }) => {
    const record: WheelRecord = activity.record ?? {};
    const isOne = payload.args.act === 'r1';
    // A turn of ten never counts as free, even when the free one is still open. The free turn is
    // open while t is missing or 0.
    const isFree = isOne && !record.t;
    const { cost1 = [], cost10 = [] } = row.customCfg ?? {};
    const short = isFree ? undefined : spend(document, pairs(isOne ? cost1 : cost10));
    // The price is settled before anything is drawn or written down, so a player who is short
    // leaves with his record as it was.
    if (short) return short;
    // Every draw is made from the full list, so the same lantern can come up several times among
    // the ten. Draws that found nothing are dropped, and cnt below grows by the lights really
    // drawn.
    const lit = Array.from({ length: isOne ? 1 : TEN }, () => light(world.chance, row.id)).filter((one) => !!one);
    // Spreading false adds nothing, so a paid turn leaves t as it was; a free one stores its time
    // there, which closes it.
    activity.record = { ...record, cnt: (record.cnt ?? 0) + lit.length, ...(isFree && { t: world.now() }) };
    const reward: ItemPair[] = [];
    for (const { rewards } of lit) addInCost(reward, rewards);
    grant(document, reward);
    // Zone and name are taken now, because the notice goes out three seconds later and should not
    // depend on what the document holds by then.
    const { zoneId, nickName } = document;
    later(world, TURNS, () => {
      for (const lantern of lit) boastOf(world, zoneId, nickName, lantern);
    });
    // These are ids of lanterns, in the order of the draws, not positions in a list.
    return { reward, lanternIdx: lit.map(({ id }) => id) };
  },
  'turn',
);

answerActivity(FAMILY, fields({ act: oneOf('c'), id: whole }), ({ activity, row, document, payload }) => {
  const record: WheelRecord = activity.record ?? {};
  const chest = chestsOf(row.id).find(({ id }) => id === payload.args.id);
  // An unknown id and a chest that is not waiting get the same answer.
  if (!chest || !isWaiting(chest, record)) return { code: code.CANT_CLAIM };
  // The claim is written before the goods are granted, and earlier claims are copied along with
  // it.
  activity.record = { ...record, claim: { ...record.claim, [chest.id]: 1 } };
  const reward = pairs(chest.rewards);
  grant(document, reward);
  return { reward };
});

eachMorningOf(FAMILY, ({ activity }) => {
  // With t at 0 the free turn is open again; the count and the claimed chests stay.
  activity.record = { ...activity.record, t: 0 };
});

/** In Korea there is one for each half of the day. */
whenSeen(FAMILY, (document, now, { language }) => {
  if (language !== 'korea') return;
  // The check is made when the player is seen, not at noon itself. A free turn used at 09:00 is
  // given back to somebody seen at 13:00; one used at 12:30 is not before noon and stays used
  // until the morning.
  const noon = midnightBefore(now) + OneDay / 2;
  for (const { activity } of runningOf(document, FAMILY, now)) {
    const record: WheelRecord = activity.record ?? {};
    if (record.t && record.t < noon && noon <= now) activity.record = { ...record, t: 0 };
  }
});

whenOver(FAMILY, ({ player, row, activity, now }) => {
  const record: WheelRecord = activity.record ?? {};
  // Chests that were earned but not fetched are sent on when the activity ends.
  const waiting = chestsOf(row.id).filter((chest) => isWaiting(chest, record));
  sendRest(
    player,
    waiting.flatMap(({ rewards }) => rewards),
    now,
  );
});

/** Others turn it, too. */
often('lanternWheel', 7 * OneMinute, ({ world, chance }) => {
  for (const { id, clientType } of Object.values(table.getAll('activity') ?? {})) {
    if (clientType !== FAMILY) continue;
    for (const zone of livelyRealms) {
      const people = townOf(zone).filter((person) => isHere(person, world.now()));
      // With four people and a chance of 0.6 the index is 2, the third of them. In an empty town
      // the index is 0 and finds nobody, which the check below catches.
      const lucky = people[Math.floor(chance() * people.length)];
      const lantern = light(chance, id);
      // This is a notice and no more: nothing is granted, and no record is changed.
      if (lucky && lantern) boastOf(world, zone, lucky.nickName, lantern);
    }
  }
});
