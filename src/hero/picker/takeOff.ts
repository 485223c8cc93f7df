/*
 * Asks the server to take a rune or a gem off a hero, and once it agrees plays a sound, tells the
 * caller and refreshes the matching state of `kuser.embattle`.
 */
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import type { HeroRecord } from '#items/records';
import type { Reply } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Picked } from '../bag/widgetInventorySelect.ts';
import type { PickedKind } from './kinds.ts';

declare module '#framework/protocol' {
  interface Requests {
    /** `pos`: the hero's place in which the rune is */
    'game.handler.runicUnwear': { ask: { treasureId: string; heroId: string; pos: string }; reply: object };
    'game.handler.gemUnwear': { ask: { heroSid: string; gemSid: string }; reply: object };
  }
}

/** Takes a rune or a gem off the hero who wears it. */
export function takeOff(kind: PickedKind, sid: string, heroSid: string, done: () => unknown): void {
  const isRune = kind === Picked.runic;
  // A code other than zero ends it here: no sound, and `done` is not called.
  const answer = ({ code }: Reply) => {
    if (code) return;
    sound.play(sounds.takeOff);
    done();
    if (isRune) kuser.embattle.updateRunicUp();
    else kuser.embattle.updateGemUp();
  };
  // Every kind but the rune is sent as a gem.
  if (!isRune) {
    requestOnce(route.gemUnwear, { heroSid, gemSid: sid }, answer);
    return;
  }
  const { treasure } = kuser.heroManage.heroes[heroSid].data as HeroRecord;
  // The request must name the place as well as the rune, so the hero's places are searched for its
  // sid. If none holds it, nothing is sent and `done` is not called.
  const pos = Object.keys(treasure).find((place) => String(treasure[place].sid) === sid);
  if (pos) requestOnce(route.runicUnwear, { treasureId: sid, heroId: heroSid, pos }, answer);
}
