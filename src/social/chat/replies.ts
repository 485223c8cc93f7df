/** What the button of a line does, and what stands on it. */
import { createByName } from '#engine/registry';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { applyToFriend } from '#player/profile/friends';
import { dbGuild } from '#player/records/playerRecords';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { getFuncOpenByKey } from '#ui/rows/findRow';
import { doForward } from '#ui/rows/forward';
import type { View } from '#ui/view';
import {
  type ChatRecord,
  isFromGame,
  SUB_CORPS_RECRUIT,
  SUB_FRIEND_RECRUIT,
  SUB_HEROSTAGE,
  SUB_LOOKFOR,
} from './records.ts';

const VISIT_LEVEL = 30;

/** Where the words of the game lead, if anywhere. */
function newsLink(record: ChatRecord): { goto: number; gotoLabel: string } | undefined {
  // What a player typed never becomes a link, whatever it looks like. A record without a sender
  // counts as the game's own.
  if (!isFromGame(record) || typeof record.message !== 'object') return undefined;
  const { goto, gotoLabel } = table.get('str', record.message[0], null) ?? {};
  // Both are needed: a label without a target would be a dead button, and a target without a label
  // would have no button to tap.
  return goto && gotoLabel ? { goto, gotoLabel } : undefined;
}

/** Nothing for a line without a button. */
export function replyLabel(record: ChatRecord): string | undefined {
  const { sub } = record;
  if (sub === SUB_FRIEND_RECRUIT) return str('ChatAddFriend');
  if (sub === SUB_CORPS_RECRUIT) return str('ChatApply');
  if (sub === SUB_HEROSTAGE) return getCStr('lbHelp', '支援');
  // A finished box loses its button; visit reports boxes that it finds gone through
  // setThingsComplete.
  if (sub === SUB_LOOKFOR) return kuser.chat.isThingComplete(record) ? undefined : getCStr('lbGoto', '前往');
  return newsLink(record)?.gotoLabel;
}

/** A call for help has no answer yet. */
export function answer(record: ChatRecord): void {
  const { sub, from = '', id = 0 } = record;
  const link = newsLink(record);
  if (link) doForward(link.goto);
  else if (sub === SUB_FRIEND_RECRUIT) applyToFriend(from);
  else if (sub === SUB_CORPS_RECRUIT) apply(guildOf(record));
  else if (sub === SUB_LOOKFOR) visit(from, id);
}

// Guilds that look for members

const FRESH_SEC = 5;

/**
 * Gives '' when the record names no guild, which whenOpenToAll takes as a reason to ask nothing.
 */
const guildOf = ({ param }: ChatRecord): string => String(param?.corpId ?? '');

/** Some ask no questions. */
export function whenOpenToAll(record: ChatRecord, tell: () => unknown): void {
  const guild = guildOf(record);
  if (record.sub !== SUB_CORPS_RECRUIT || !guild) return;
  // The callback tell runs only if the guild's settings have auto switched on, and it may run
  // after the row has moved on to another record, so the caller has to check that itself.
  dbGuild.request([guild], FRESH_SEC, () => dbGuild.get(guild).setting?.auto && tell());
}

function apply(guild: string): void {
  if (!checkIsOpen(def.OpenKey.Legion)) {
    // While guilds are locked, the row of the opening table supplies the count for the text.
    // Without a row the error is logged and a text that needs no number is shown.
    const row = getFuncOpenByKey(def.OpenKey.Legion);
    if (!row) error(`读取功能开放表出错,key:${def.OpenKey.Legion}`);
    toast(row ? 'lbUnlockCorpsLevel' : 'toastNotUnlockCorps', row?.count);
    return;
  }
  kuser.corps.apply(guild, () => {
    // The same request can end in membership or in a pending application. Whether the player's own
    // data now holds a guild id tells which, and only a member is led on to the guild.
    const isMember = !!kuser.remote.fetch('corps.corpId');
    if (isMember) dispatchEvent(def.OPEN_CORPS);
    toast(isMember ? 'joinCorpsSuccess' : 'joinApplySuccess');
  });
}

/** A box that opens once enough have come, unless it has. */
function visit(owner: string, id: number): void {
  const level = getConst('viisitLv', VISIT_LEVEL);
  // A missing level counts as 1. With the default of 30, level 29 is refused and level 30 goes on.
  if (kuser.remote.fetch('level', 1) < level) {
    showMessage(code.LEVEL_OPEN, level);
    return;
  }
  requestOnce(route.visitQuery, { tid: owner, d: id }, (reply) => {
    if (reply.code) return;
    // The reply holds boxes by id. If this one is there, its panel opens; if not, it is over, and
    // owner and id are recorded together so that the line can be recognised as finished.
    const box = reply.result?.evts?.[id];
    if (box) {
      director.scene.push(createByName<View>('interior.PanelChapelLookEvent2', box.id, owner, id));
      return;
    }
    showMessage(code.HAS_END);
    kuser.chat.setThingsComplete([owner, id]);
  });
}
