/** What every session sends: the end of its login, the clock, the settings that are kept here. */

import { code } from '#framework/code';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { giveUnseenStars } from '#server/campaign';
import { data, filled, number } from '#server/checks';
import { lettersOf } from '#server/letters';
import { tellPaidAway } from '#server/selling';
import { tellMissed } from '#server/telling';
import { todayOf } from '#server/today';
import { meet } from '#server/town/habits';
import { greet } from '#server/town/talk/talk';
import { payUnwatched } from '#server/watchedFight';

export default {
  /** From here on the client hears what is pushed. */
  [route.loginAck]: answer({}, ({ connection, player, world }) => {
    greet(world, player);
    meet(world, player);
    connection.afterReply(() => {
      player.connection?.push({ mail: Object.fromEntries(lettersOf(player)) });
      tellMissed(player);
      tellPaidAway(player);
      payUnwatched(world, player);
      giveUnseenStars(world, player);
    });
    return {};
  }),

  /** The client asks shortly after midnight. */
  [route.sync]: answer({ timeStamp: number, timeZone: number }, ({ payload, player, document, world }) => {
    player.timeZone = payload.timeZone;
    todayOf(player, document, world.now());
    return {};
  }),

  [route.setUserData]: answer({ key: filled, value: data }, ({ payload: { key, value }, player }) => {
    if (!data({ ...player.userData, [key]: value })) return { code: code.FAIL };
    player.userData[key] = value;
    return {};
  }),
} satisfies Routes;
