/** A fight between friends: nothing is won or lost. Afterwards the player is back among his friends. */
import { decode } from '#battle/record/decode';
import type { BattleRecord } from '#battle/record/record';
import { getBattleResult, PanelBattleResult } from '#battle/results/panelBattleResult';
import { ScenePVPBattle } from '#battle/scenes/scenePVPBattle';
import { toCity } from '#battle/view/toCity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { UserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { getAvatarSource } from '#ui/pictures/playerImages';

const REST = 32270;
/** The device knows when the player has rested. */
const NEXT = 'friendChallengeTime';

/** `name` as the player has read it. */
export function challenge(friend: UserBasic, name: string): void {
  // In milliseconds. Before the first fight the stored time is 0, so the rest is negative and the
  // fight may start.
  const rest = kuser.localData.get(NEXT, 0) - getServerTime();
  if (rest > 0) {
    // Rounded up, so 12.5 seconds are told as 13, and a rest that is nearly over never as 0.
    showMessage(REST, Math.ceil(rest / OneSecond));
    return;
  }
  requestOnce(route.friendChallenge, { uid: friend.userId }, ({ code, data }) => {
    if (code || !data) return;
    // Written only after a good reply, so a refused challenge costs no rest.
    kuser.localData.set(NEXT, getServerTime() + getConst('FRIEND_CHALLENGE_CD', 0) * OneSecond);
    const record = decode(data);
    // Handed to the scene as a callback, so the result panel is not built before the scene calls
    // it.
    const end = () => showResult(record, friend, name);
    director.changeScene(new ScenePVPBattle(getConst('ABATTOIR_BATTLE_MAP', 1), record, friend.userId, end));
  });
}

function showResult(battleData: BattleRecord, friend: UserBasic, name: string): void {
  const panel = new PanelBattleResult(getBattleResult(battleData, true, false));
  // Whoever shows no hero has an undefined `hid`.
  const enemy = { name, icon: getAvatarSource(friend), lv: friend.level, hid: friend.displayHero?.cid };
  panel.ibsd = { battleData, win: battleData.win, def: enemy };
  // The event goes out only from toCity's callback. panelFriend.ts answers it by pushing a new
  // PanelFriend, so this module does not import that panel.
  panel.byClose(() => toCity(() => dispatchEvent(def.OPEN_FRIEND)));
  director.scene.push(panel);
}
