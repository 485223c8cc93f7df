/** Visits in the land: what the player meets there, bargains, and boxes that open for three. */
import { typeEnum, type VisitEventRow } from '#city/chapel/visits/encounters';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OpenKey } from '#framework/def/openKeys';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour, OneMinute } from '#framework/time/serverTime';
import { route } from '#net/route';
import type { VisitThing } from '#player/records/visits';
import { waiting } from '#server/accounts/chapel';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { catchHeroes } from '#server/captives';
import { say } from '#server/chat';
import { optional, text, whole } from '#server/checks';
import { did } from '#server/deeds';
import { tellGlobally } from '#server/globalInfo';
import { type History, writeDown } from '#server/history';
import { isOpen } from '#server/opening';
import { spendPoints } from '#server/recovery';
import { tell } from '#server/telling';
import { todayOf } from '#server/today';
import { later, often } from '#server/town/clock';
import { isHere, livelyRealms, townOf } from '#server/town/people';
import { dayOf } from '#server/wallClock';
import { type Player, stateOf, type World } from '#server/world';
import { MessageType, SUB_LOOKFOR } from '#social/chat/records';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import type { ItemCount } from '#ui/rows/items';

declare module '#city/chapel/visits/encounters' {
  interface VisitEventRow {
    /** where it happens */
    area: number;
  }
}

/**
 * Added to the moment a thing is found; the sum is kept as its ts, the time at which it ends.
 */
const STAYS = 4 * OneHour;
/** With so many things open, visits only bring stories. */
const MOST = 12;
/**
 * Both shares are cut from one draw between 0 and 1: below 0.25 is a bargain, from there to 0.45 a
 * box, and the rest a story.
 */
const BARGAINS = 0.25;
const BOXES = 0.2;
/** A visit sees as many captives as so many hours of fights. */
const HOURS = 1;

/** What is done with a box; without a word a bargain is bought. */
const [JOIN, CALL] = [1, 2];
/** Beside its owner. */
const HELPERS = 2;
/** Until its lid is up, for those who watch. */
const OPENS = 3000;
/** Since nobody else may be online, people of the realm come when somebody calls. */
const ANSWERS = 2500;
/** They wait longer when one of their own calls, so that the player can be first. */
const HESITATES = 5 * OneMinute;

const { shopEvent, inviteEvent, noEvent } = typeEnum;

/**
 * The number in last is the newest key handed out. It never goes down, so a key is not used again
 * after its thing has been deleted from open.
 */
interface Things {
  last: number;
  open: Map<number, Required<VisitThing>>;
}

/**
 * Encounters that already wait for a player get the keys 1, 2, 3 and so on, and last starts at
 * their count, so the next find continues the row. Their time runs from his last login.
 */
const states = stateOf('encounters', ({ document, lastLogin }: Player): Things => {
  const ids = waiting[document.userId]?.encounters ?? [];
  return { last: ids.length, open: new Map(ids.map((id, i) => [i + 1, { ts: lastLogin + STAYS, id, uids: {} }])) };
});

/**
 * One history for the whole world, not one for each player; purchases are written into it by
 * visitOp.
 */
const bargains = stateOf(
  'bargains',
  (_world: World): History<{ nickName: string; cid: number; cnt: number; cost: number }> => ({}),
);
tellGlobally('VisitLog', (world) => ({ ...bargains(world) }));

/**
 * Ended things are swept out here, on reading, and no timer does it. Go through this function
 * rather than states, or a thing past its time could still be used. A thing whose ts equals now is
 * already gone.
 */
function thingsOf(player: Player, now: number): Things {
  const things = states(player);
  for (const [key, { ts }] of things.open) if (ts <= now) things.open.delete(key);
  return things;
}

const eventOf = (id: number): VisitEventRow => table.get('visitEvent', id);
/**
 * Builds new pairs, so the rows of the table are not handed on themselves.
 */
const paid = (items: readonly ItemCount[]): ItemPair[] => items.map(([id, count]) => [id, count]);
const pick = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

/**
 * Without room the draw is ignored and a story follows. With room, 0.1 gives a bargain, 0.3 a box
 * and 0.6 a story. The table must hold a row of the drawn type for this area, since pick finds
 * nothing in an empty list.
 */
function meet(area: number, hasRoom: boolean): number {
  const chance = Math.random();
  const type = !hasRoom ? noEvent : chance < BARGAINS ? shopEvent : chance < BARGAINS + BOXES ? inviteEvent : noEvent;
  const events = Object.entries(table.getAll('visitEvent') ?? {});
  return Number(pick(events.filter(([, event]) => event.area === area && event.type === type))[0]);
}

function mayVisit(
  { titleLv, zoneOpenTime = 0 }: { titleLv: number; zoneOpenTime?: number },
  document: PlayerDocument,
  now: number,
) {
  const rule = getFuncOpenByKey(OpenKey.visit);
  // An area without zoneOpenTime asks for day 0.
  const isRealmOldEnough = dayOf(document.openTime, now) >= zoneOpenTime;
  return rule && isOpen(rule, document) && document.title >= titleLv && isRealmOldEnough;
}

/** Whoever has read the call sees that it is over. */
function tellOver(world: World, { document: { userId, zoneId } }: Player, key: number): void {
  // Goes to all players of the owner's realm, himself included. User id and key together name the
  // box, as keys are counted for each owner.
  for (const player of world.players.values()) {
    if (player.document.zoneId === zoneId) tell(player, { vistRm: [[userId, key]] });
  }
}

/** False when there is nothing to help with any more. */
function help(world: World, owner: Player, key: number, helper: Player): boolean {
  const { open } = thingsOf(owner, world.now());
  const box = open.get(key);
  const { userId } = helper.document;
  // Refuses a box that has ended, a thing that is no box, the owner himself, and anybody who has
  // helped with this one before.
  if (!box || eventOf(box.id).type !== inviteEvent || helper === owner || box.uids[userId]) return false;
  box.uids[userId] = 1;
  const helpers = Object.keys(box.uids);
  // The first helper is only noted in uids; the second one goes on and opens the box.
  if (helpers.length < HELPERS) return true;
  // Deleted before the delay below starts, so that nobody can join, or open it a second time,
  // while the lid goes up.
  open.delete(key);
  tellOver(world, owner, key);
  const reward = paid(eventOf(box.id).item);
  // The list is fixed now, with the owner first. A helper who is not among the world's players
  // drops out of it.
  const all = [owner, ...helpers.flatMap((id) => world.players.get(id) ?? [])];
  later(world, OPENS, () => {
    for (const player of all) world.change(player, (document) => grant(document, reward), { reward });
  });
  return true;
}

function callForHelp(world: World, owner: Player, key: number, pause: number): void {
  const { userId, zoneId } = owner.document;
  say(world, zoneId, { type: MessageType.world, sub: SUB_LOOKFOR, from: userId, message: '', id: key });
  // The owner is left out, as help would refuse him.
  const awake = townOf(zoneId).filter((person) => person.id !== userId && isHere(person, world.now()));
  // They come one after another: with a pause of 2.5 seconds the first arrives after 2.5 and the
  // second after 5.
  for (const [i, { id }] of awake.slice(0, HELPERS).entries()) {
    later(world, (i + 1) * pause, () => {
      // Looked up when the timer fires, since he may have left by then. If others were quicker,
      // help returns false and nothing happens.
      const helper = world.players.get(id);
      if (helper) help(world, owner, key, helper);
    });
  }
}

/** Now and then one of the realm has found a box. */
often('boxes', 40 * OneMinute, ({ world, time, chance }) => {
  const boxes = Object.entries(table.getAll('visitEvent') ?? {}).filter(([, { type }]) => type === inviteEvent);
  // Draws with the chance that the clock hands in, not with Math.random, and gives undefined for
  // an empty list.
  const any = <T>(list: readonly T[]): T | undefined => list[Math.floor(chance() * list.length)];
  for (const zone of livelyRealms) {
    const finder = any(townOf(zone).filter((person) => isHere(person, time)));
    const owner = finder && world.players.get(finder.id);
    const box = any(boxes);
    // The finder must also be among the world's players, because the box is kept in his state.
    if (!owner || !box) continue;
    const things = thingsOf(owner, time);
    const key = ++things.last;
    things.open.set(key, { ts: time + STAYS, id: Number(box[0]), uids: {} });
    callForHelp(world, owner, key, HESITATES);
  }
});

export default {
  [route.visitQuery]: answer({ tid: text }, ({ payload: { tid }, player, document, world }) => {
    const now = world.now();
    const owner = world.players.get(tid);
    const things = owner ? [...thingsOf(owner, now).open] : [];
    // Others see only the boxes, the one kind they can help with; the owner sees his bargains too.
    const seen = things.filter(([, { id }]) => owner === player || eventOf(id).type === inviteEvent);
    // The count belongs to the player who asks, whoever owns the things.
    return { result: { evts: Object.fromEntries(seen), count: todayOf(player, document, now).visitHelp ?? 0 } };
  }),

  [route.lookfor]: answer({ id: whole }, ({ payload: { id }, player, document, world }) => {
    const now = world.now();
    const area = table.get('visitArea', id, null);
    if (!area || !mayVisit(area, document, now)) return { code: code.DONTGET_TITLE };
    // Points go only after the area has been checked, so a closed area costs none.
    if (spendPoints(document, itemIds.LOOKFOR, 1, now)) return { code: code.DOUNTVISIT_COUNT };
    did(document, 'visit');
    const things = thingsOf(player, now);
    // At 12 open things the room is gone and the visit can only be a story.
    const evtId = meet(id, things.open.size < MOST);
    const { type, item } = eventOf(evtId);
    // A story pays its own items at once. A bargain or a box pays just the first item of the
    // area's preview, and its real content comes later through visitOp.
    const reward = paid(type === noEvent ? item : area.preview.slice(0, 1));
    grant(document, reward);
    const found = { reward, ...catchHeroes(player, document, HOURS, now) };
    // Stories are over when told, so they get no key and are not kept.
    if (type === noEvent) return { ...found, evtId };
    const thing = { ts: now + STAYS, id: evtId, uids: {} };
    things.open.set(++things.last, thing);
    return { ...found, result: { evts: { [things.last]: thing } } };
  }),

  [route.visitOp]: answer(
    { id: whole, tid: optional(text), act: optional(whole) },
    ({ payload: { id, tid, act }, player, document, world }) => {
      const now = world.now();
      // Without a tid he means his own things; with one, those of that player, if he is in the
      // world.
      const owner = tid === undefined ? player : world.players.get(tid);
      const thing = owner && thingsOf(owner, now).open.get(id);
      if (!owner || !thing) return { code: code.HAS_END };

      if (act === JOIN) {
        const today = todayOf(player, document, now);
        const helped = today.visitHelp ?? 0;
        if (helped >= getConst('lookforHelpCount', 0)) return { code: code.TIMES_USED_UP };
        // Today's count rises only after help has accepted him, so a refused attempt uses up
        // nothing.
        if (!help(world, owner, id, player)) return { code: code.FAIL };
        today.visitHelp = helped + 1;
        return {};
      }
      const { type, item, cost = 0 } = eventOf(thing.id);
      // CALL needs a box, and any other act that gets here needs a bargain. Both are for the owner
      // alone.
      if (owner !== player || type !== (act === CALL ? inviteEvent : shopEvent)) return { code: code.FAIL };
      if (act === CALL) {
        callForHelp(world, player, id, ANSWERS);
        return {};
      }
      // Paid before the bargain is removed, so whoever lacks diamonds keeps it until its time
      // ends.
      const short = spend(document, [[itemIds.ITEM_DIAMOND, cost]]);
      if (short) return short;
      thingsOf(player, now).open.delete(id);
      // The price buys one item drawn from the list, not all of them.
      const index = Math.floor(Math.random() * item.length);
      const [[cid, cnt]] = [item[index]];
      const reward: ItemPair[] = [[cid, cnt]];
      grant(document, reward);
      writeDown(bargains(world), now, { nickName: document.nickName, cid, cnt, cost });
      return { index, reward };
    },
  ),
} satisfies Routes;
