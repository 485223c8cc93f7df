/**
 * Pairs of the league: one calls a friend, who has half a minute to come. Friends among the people of the realm answer soon,
 * and now and then one of them calls.
 */
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import type { FoughtInPairs, Invitation } from '#modes/league/records';
import { fightFor } from './fight/fightFor.ts';
import { friendsOf } from './friends.ts';
import { leagueOf, powerAtScore, settle } from './league.ts';
import { isFeatureOpen } from './opening.ts';
import { opponentNear } from './opponents.ts';
import { isOnline } from './records.ts';
import { todayOf } from './today.ts';
import { later, often } from './town/clock.ts';
import { type Player, stateOf, type World } from './world.ts';

const [NOBODY_THERE, IS_OVER, NONE_LEFT] = [1145, 21955, 21960];

/**
 * The players themselves are kept beside the invitation, so that an answer can be checked against
 * the very friend who was called. Only id, time and uids are sent to him.
 */
interface Team extends Invitation {
  caller: Player;
  friend: Player;
}

/**
 * Open invitations by id. One leaves the map when it is fought, refused, withdrawn or too old, and
 * whatever answer comes later finds nothing.
 */
const teams = stateOf('leagueTeams', (_world: World) => ({ last: 0, open: new Map<string, Team>() }));
/** What he has fought at a friend's side, until he asks for it. */
export const fightsOf = stateOf('leagueFight', (_player: Player): { fought?: FoughtInPairs } => ({}));

/**
 * With a limit of 3, those who have fought 0, 1 or 2 today may fight. If the constant is not set,
 * nobody may.
 */
export const mayFightInPairs = (player: Player, document: PlayerDocument, now: number): boolean =>
  (todayOf(player, document, now).hegemonyTeamChallenge ?? 0) < getConst('HEGEMONY_TEAM_COUNT', 0);

/** He has half a minute, and his answer takes a moment. */
const waitFor = (): number => (getConst('HEGEMONY_INVITE_TIME', 30) + 2) * OneSecond;

/**
 * Opens an invitation and tells the friend, if he is connected. Both invite and the calls of the
 * realm's people come through here; whether the two may fight is checked by them or by join, not
 * here.
 */
function gather(world: World, caller: Player, friend: Player): Team {
  const state = teams(world);
  const { userId } = caller.document;
  // A caller has one open invitation at most: a new call withdraws the one before.
  end(world, caller);
  const id = String(++state.last);
  const team = { id, time: world.now(), uids: [userId, friend.document.userId], caller, friend };
  state.open.set(id, team);
  friend.connection?.push({ hegemonyTeamInvite: { id, time: team.time, uids: team.uids } });
  // With the default of 30 this is 32 seconds. If the invitation is gone by then, the delete does
  // nothing.
  later(world, waitFor(), () => state.open.delete(id));
  return team;
}

/** He waits no longer. */
export function end(world: World, caller: Player): void {
  // The friend is not told. If he still answers, join gives him IS_OVER.
  const { open } = teams(world);
  for (const [id, team] of open) if (team.caller === caller) open.delete(id);
}

const ANSWERS = { soonest: 2 * OneSecond, longest: 6 * OneSecond, yes: 0.8 };

/** The code of a refusal, or 0. */
export function invite(world: World, caller: Player, document: PlayerDocument, id: string): number {
  const friend = friendsOf(caller).has(id) ? world.players.get(id) : undefined;
  if (!friend || !isOnline(friend, world.now())) return NOBODY_THERE;
  if (!mayFightInPairs(caller, document, world.now())) return NONE_LEFT;
  const team = gather(world, caller, friend);
  if (friend.person) {
    const { soonest, longest, yes } = ANSWERS;
    // Yes or no is drawn at once, and only the answer waits: a draw of 0.5 makes it 4 seconds. If
    // the call has been withdrawn meanwhile, join and refuse both find no team and change nothing.
    const comes = world.chance() < yes;
    later(world, soonest + world.chance() * (longest - soonest), () => {
      if (comes) join(world, friend, friend.document, team);
      else refuse(world, friend, team);
    });
  }
  return code.OK;
}

const openTeam = (world: World, friend: Player, { id, time }: Pick<Invitation, 'id' | 'time'>): Team | undefined => {
  const team = teams(world).open.get(id);
  // The id alone is not enough: the answer must come from the friend who was called and carry the
  // time of this very invitation.
  return team?.friend === friend && team.time === time ? team : undefined;
};

export function refuse(world: World, friend: Player, invitation: Pick<Invitation, 'id' | 'time'>): void {
  const team = openTeam(world, friend, invitation);
  if (!team) return;
  teams(world).open.delete(team.id);
  team.caller.connection?.push({ hegemonyTeamCancel: 1 });
}

/** Both sides have two players. */
export function fightInPairs(world: World, pair: readonly Player[], score: number) {
  // Opponents are sought in the realm of the first of the pair, near the power that belongs to the
  // score.
  const { zoneId } = pair[0].document;
  const besides = pair.map(({ document }) => document.userId);
  const first = opponentNear(world, zoneId, powerAtScore(score), besides);
  // The first opponent is added to those left out, else the same one could stand there twice.
  const second = first && opponentNear(world, zoneId, powerAtScore(score), [...besides, first.document.userId]);
  if (!first || !second) return { code: code.FAIL };
  const fight = fightFor({ players: pair }, { players: [first, second] });
  if ('code' in fight) return fight;
  return { ...fight, hegemonyEnemyUids: [first, second].map(({ document }) => document.userId) };
}

function count(player: Player, document: PlayerDocument, now: number): void {
  const today = todayOf(player, document, now);
  today.hegemonyTeamChallenge = (today.hegemonyTeamChallenge ?? 0) + 1;
}

/** The fight counts for one of them. */
export function settleInPairs(world: World, player: Player, document: PlayerDocument, win: boolean) {
  // Counted whether won or lost, so a defeat uses up one of the day's fights too.
  count(player, document, world.now());
  return settle(document, win, world.now(), world.chance);
}

/** The friend comes: both fight at once, each for his own score. `document` is his. */
export function join(
  world: World,
  friend: Player,
  document: PlayerDocument,
  invitation: Pick<Invitation, 'id' | 'time'>,
): FoughtInPairs | { code: number } {
  // Checks the invitation, fights once, then settles for each side that is a player. The order
  // matters: until the fight has succeeded nothing is counted, and the invitation stays open if no
  // opponents were found.
  const now = world.now();
  const team = openTeam(world, friend, invitation);
  if (!team || !isOnline(team.caller, now)) return { code: IS_OVER };
  // The limit holds for players; people of the realm may come as often as they are called.
  if (!friend.person && !mayFightInPairs(friend, document, now)) return { code: NONE_LEFT };
  const { caller } = team;
  // The opponents are measured by the caller's score. If one of the realm's people called, the
  // score of the friend who comes is taken instead.
  const leader = caller.person ? document : caller.document;
  const fight = fightInPairs(world, [caller, friend], leagueOf(leader, now).score);
  if ('code' in fight) return fight;
  teams(world).open.delete(team.id);
  const { battle: data, win, hegemonyEnemyUids } = fight;
  const fought = { data, hegemonyEnemyUids, hegemonyTeam: { uids: team.uids } };
  if (!caller.person) {
    const fields = { hegemonyBattle: 1 };
    world.change(
      caller,
      (callers) => {
        // The caller did not ask for this fight, so his result is laid down in fightsOf until he
        // fetches it. The hegemonyBattle field goes along with the change.
        fightsOf(caller).fought = { ...fought, ...settleInPairs(world, caller, callers, win) };
      },
      fields,
    );
  }
  // Both share the same win, but each settlement moves its own score and draws its own box. One of
  // the realm's people gets the bare fight, and his league stays as it is.
  return friend.person ? fought : { ...fought, ...settleInPairs(world, friend, document, win) };
}

const CALLS = 0.25;

often('leagueCall', 12 * OneMinute, ({ world, time, chance }) => {
  for (const player of world.visitors) {
    const { document } = player;
    if (!isFeatureOpen('hegemony', document) || !mayFightInPairs(player, document, time)) continue;
    // Ids without a player drop out here.
    const friends = [...friendsOf(player)].flatMap((id) => world.players.get(id) ?? []);
    const here = friends.filter((friend) => friend.person && isOnline(friend, time));
    // If nobody is here the index is 0 and the caller undefined, so nothing happens. Otherwise one
    // of them calls in a quarter of the rounds.
    const caller = here[Math.floor(chance() * here.length)];
    if (caller && chance() < CALLS) gather(world, caller, player);
  }
});
