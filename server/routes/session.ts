/** What every session sends: the end of its login, the clock, the settings that are kept here. */
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { anything, filled, number } from '#server/checks';

export default {
  [route.loginAck]: answer({}, () => ({})),

  [route.sync]: answer({ timeStamp: number, timeZone: number }, () => ({})),

  [route.setUserData]: answer({ key: filled, value: anything }, ({ payload, player }) => {
    player.userData[payload.key] = payload.value;
    return {};
  }),
} satisfies Routes;
