/** What people do besides talking: they look for friends, send hearts, and are lucky. */
import { cast } from '#content/tables/cast';
import { OneDay, OneMinute } from '#framework/time/serverTime';
import { announce } from '#server/announcements';
import { whenSaid } from '#server/chat';
import { apply, friendsOf, sendHeart } from '#server/friends';
import { type Player, stateOf, type World } from '#server/world';
import { SUB_FRIEND_RECRUIT } from '#social/chat/records';
import { later, often } from './clock.ts';
import { isHere, livelyRealms, townOf } from './people.ts';

/**
 * befriend looks no further than this many nearest levels. Someone who was met but not accepted
 * keeps his place among them, so after five unanswered requests the player gets no more.
 */
const FEW = 5;

/** Somebody who has come about as far, and is no friend yet. */
function befriend(world: World, { document: { userId, zoneId, level } }: Player): void {
  // The callers plan this up to four minutes ahead, so the player is looked up again by id when it
  // runs, and nothing happens if he is not found.
  const player = world.players.get(userId);
  if (!player) return;
  // Those who are away for days are left out. Those who are merely asleep at this hour are not.
  const strangers = townOf(zoneId).filter(({ id, daysAway }) => !daysAway && !friendsOf(player).has(id));
  // filter has made a new array, so sorting it in place leaves the shared list of townOf in its
  // order. For a player of level 20, people of levels 25, 18 and 21 come out as 21, 18, 25.
  const near = strangers.sort((a, b) => Math.abs(a.level - level) - Math.abs(b.level - level)).slice(0, FEW);
  const met = acquaintances(player);
  const next = near.find(({ id }) => !met.has(id));
  // townOf gives plain persons, but apply needs a player, so the chosen one is looked up, and only
  // he.
  const stranger = next && world.players.get(next.id);
  if (!stranger) return;
  // He is noted whether or not the player ever accepts, so the next call goes on to somebody else.
  met.add(next.id);
  apply(world, stranger, userId);
}

/**
 * Ids of those who have already applied to this player. It keeps befriend from sending the same
 * person twice and tells meet that somebody is no newcomer any more.
 */
const acquaintances = stateOf('acquaintances', (_player: Player) => new Set<string>());

/** Two apply to every newcomer. */
export function meet(world: World, player: Player): void {
  // One friend or one earlier applicant is enough to count as known, so coming back later plans
  // nothing new.
  if (!world.isLively || friendsOf(player).size || acquaintances(player).size) return;
  // Each plan chooses only when it comes due. The one at four minutes therefore finds the first
  // applicant among the acquaintances and takes another.
  for (const minutes of [1, 4]) later(world, minutes * OneMinute, () => befriend(world, player));
}

whenSaid('friendRecruit', ({ world, player, said }) => {
  // Ten seconds after the call for friends one more person applies, by the same choice as for
  // newcomers.
  if (said.sub === SUB_FRIEND_RECRUIT) later(world, OneMinute / 6, () => befriend(world, player));
});

// Having no hour of its own, this falls on whole multiples of OneDay and is followed only in a
// lively world.
often('hearts', OneDay, ({ world }) => {
  // The loop looks up friends, and a lookup can turn a person into a player. Walking over a copy
  // keeps such additions out of this round.
  for (const player of [...world.players.values()]) {
    // Hearts go one way here, from the people to those who log in.
    if (player.person) continue;
    for (const id of friendsOf(player)) {
      const friend = world.players.get(id)?.person;
      // The friend is the sender and the player receives. Friends who log in themselves have no
      // person and are passed over, as is anybody away for days.
      if (friend && !friend.daysAway) sendHeart(world, id, player.document.userId);
    }
  }
});

/**
 * Filtered once at loading. The habit below reads hero.id without asking, so at least one entry
 * has to remain.
 */
const heroes = cast.filter(({ form, quality }) => form === 0 && quality >= 6);

// One chance, seeded by the name and the time, serves all the realms in turn: person, hero, then
// kind of news. Adding a draw or changing their order changes the results of everything drawn
// after it.
often('luck', 20 * OneMinute, ({ world, chance }) => {
  for (const zone of livelyRealms) {
    const people = townOf(zone).filter((person) => isHere(person, world.now()));
    // With nobody awake the index is 0 in an empty list, which gives undefined, and the realm is
    // skipped below.
    const lucky = people[Math.floor(chance() * people.length)];
    const hero = heroes[Math.floor(chance() * heroes.length)];
    if (!lucky) continue;
    // Two in five announcements are about a star, the others about a recruit.
    const isStar = chance() < 0.4;
    // One star for every six full levels, but at least one: level 42 gives 7, level 5 gives 1
    // instead of 0.
    const stars = Math.max(1, Math.floor(lucky.level / 6));
    // the client finds the hero of a new star by his id, and all others by a reference
    if (isStar) announce(world, zone, ['BroadHeroStarUp', lucky.nickName, stars, hero.id]);
    else announce(world, zone, ['BroadRecruit', lucky.nickName, `@#item_${hero.id}_name`]);
  }
});
