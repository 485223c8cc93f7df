/** What the button of a line does, and what stands on it. */
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { applyToFriend } from '#player/profile/friends';
import { showMessage } from '#ui/messages/prompts';
import { doForward } from '#ui/rows/forward';
import type { View } from '#ui/view';
import { type ChatRecord, isFromGame, SUB_FRIEND_RECRUIT, SUB_LOOKFOR } from './records.ts';

const VISIT_LEVEL = 30;

/** Where the words of the game lead, if anywhere. */
function newsLink(record: ChatRecord): { goto: number; gotoLabel: string } | undefined {
  if (!isFromGame(record) || typeof record.message !== 'object') return undefined;
  const { goto, gotoLabel } = table.get('str', record.message[0], null) ?? {};
  return goto && gotoLabel ? { goto, gotoLabel } : undefined;
}

/** Nothing for a line without a button. */
export function replyLabel(record: ChatRecord): string | undefined {
  const { sub } = record;
  if (sub === SUB_FRIEND_RECRUIT) return str('ChatAddFriend');
  if (sub === SUB_LOOKFOR) return kuser.chat.isThingComplete(record) ? undefined : str('lbGoto');
  return newsLink(record)?.gotoLabel;
}

export function answer(record: ChatRecord): void {
  const { sub, from = '', id = 0 } = record;
  const link = newsLink(record);
  if (link) doForward(link.goto);
  else if (sub === SUB_FRIEND_RECRUIT) applyToFriend(from);
  else if (sub === SUB_LOOKFOR) visit(from, id);
}

/** A box that opens once enough have come, unless it has. */
function visit(owner: string, id: number): void {
  const level = getConst('viisitLv', VISIT_LEVEL);
  if (kuser.remote.fetch('level', 1) < level) {
    showMessage(code.LEVEL_OPEN, level);
    return;
  }
  requestOnce(route.visitQuery, { tid: owner, d: id }, (reply) => {
    if (reply.code) return;
    const box = reply.result?.evts?.[id];
    if (box) {
      director.scene.push(createByName<View>('interior.PanelChapelLookEvent2', box.id, owner, id));
      return;
    }
    showMessage(code.HAS_END);
    kuser.chat.setThingsComplete([owner, id]);
  });
}
