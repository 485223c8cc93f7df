/** The action button of a player's card that was opened in a guild. */
import type { Box } from '#engine/display/box';
import { code } from '#framework/code';
import { getConst } from '#framework/lookups';
import { getServerTime, OneHour } from '#framework/time/serverTime';
import { alert } from '#ui/messages/alert';
import { toast } from '#ui/messages/toast';
import { setHover } from '#ui/tooltips/setHover';
import type { View } from '#ui/view';
import { dbUserBasic } from '../records/playerRecords.ts';
import {
  TYPE_CORPS_APPLY,
  TYPE_CORPS_LEARDER,
  TYPE_CORPS_MANAGE,
  TYPE_CORPS_MYSELF,
  TYPE_CORPS_VICE,
} from './cardTypes.ts';
import { guild, panelManage } from './guild.ts';
import { HoverCorpsManage } from './hoverCorpsManage.ts';

interface Card extends Pick<View, 'close' | 'closeAll'> {
  readonly userId: string;
  readonly bnBlack: Box;
}

export interface CardAction {
  /** key of its name */
  label: string;
  /**
   * Runs at each tap of the action button, with the card that holds it.
   */
  run(card: Card): void;
}

/** By the type of the card. */
export const guildActions: Readonly<Record<number, CardAction | undefined>> = {
  [TYPE_CORPS_MANAGE]: { label: 'lbPlayerInfoCorpsManage', run: manage },
  [TYPE_CORPS_MYSELF]: { label: 'lbPlayerInfoExitCorps', run: leave },
  [TYPE_CORPS_VICE]: { label: 'lbPlayerInfoKickCorps', run: expel },
  [TYPE_CORPS_LEARDER]: { label: 'lbPlayerInfoImpeachCorps', run: impeach },
  [TYPE_CORPS_APPLY]: { label: 'lbPlayerInfoCorpsAllow', run: admit },
};

/**
 * The card closes through `closeCb` only, which the hover runs after a kick or a transfer of the
 * lead. Dismissing the hover leaves the card open.
 */
function manage(card: Card): void {
  const hover = new HoverCorpsManage(card.userId);
  hover.closeCb = () => card.close();
  setHover(card.bnBlack, hover);
}

function leave(card: Card): void {
  // The numbers are handed on as arguments of the alert's text; without the constant the list is
  // empty and none are passed.
  const waits = getConst<readonly number[]>('CORPS_QUIT_TIME', []);
  alert(() => guild().exit(() => card.closeAll()), null, code.EXIT_CORPS, ...waits);
}

/**
 * Sends the request without asking first. The card closes once the server has agreed, and the list
 * of members is refreshed only if it is open.
 */
function expel(card: Card): void {
  guild().kick(card.userId, () => {
    card.close();
    panelManage()?.requestUpdateMember();
  });
}

/** Only a leader who has been away for long can be impeached. */
function impeach({ userId }: Card): void {
  const { lastLogout = 0 } = dbUserBasic.get(userId);
  // A missing `lastLogout` becomes 0 and counts as online, so such a leader has been away for 0
  // hours.
  const isOnline = lastLogout < 1;
  const hoursAway = isOnline ? 0 : (getServerTime() - lastLogout) / OneHour;
  const needed = getConst('CORPS_DELATE_TIME', 48);
  // The limit itself is enough: with 48 needed, 47.9 hours bring the toast and 48 bring the
  // question.
  if (hoursAway < needed) toast('lbCorpsImpeachLeaderOuttimeNotReach', needed);
  else alert(() => guild().impeachLeader(), null, code.REQUEST_CORPS_TANHE);
}

function admit(card: Card): void {
  // The callback of `allowJoin` runs whatever the server answers, so the card closes and the
  // applications are reloaded after a refusal too. The argument true keeps the list's scroll
  // position.
  guild().allowJoin(card.userId, () => {
    card.close();
    panelManage()?.requestUpdateApply(true);
  });
}
