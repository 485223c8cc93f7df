/*
 * Puts a lantern match and a lion quest into a state with something to collect, then names four
 * walks that use it. prepare writes to a recorded document and pushes the patch to the player's
 * connection.
 */
import { questId } from '#content/tables/events';
import { lanternMatchIds, masqueradeIds } from '#content/tables/ids';
import { def } from '#framework/def';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

const { match, shop } = lanternMatchIds;
const { lion } = masqueradeIds;
const BRIDGE = { event: 'openActivity', args: [match] };

/** He has won enough for a second gift, and lost once; and the lion may be fed. */
function prepare(player: Player): void {
  const { document, patch } = record(player.document);
  document.activity[match].record = { winNum: 3, loseNum: 1 };
  // The quest entry is skipped when the document has no questActivity, while the match above must
  // already be in document.activity or the assignment throws.
  if (document.questActivity) document.questActivity[questId(lion, 1)] = [30];
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'the gifts for a fallen beast': [
      ...['gpTop1/__dic/ord9011', 'lsItem/0'],
      ...['viewStack/0/0/gpContent/1/bnKillReward', '~/campaign.PanelHolidayBossKill/bnGet'],
    ],
    'a gift of the lantern track': [BRIDGE, 'gpCom/1/wgtFree'],
    'lanterns lit again': [BRIDGE, 'bnClear'],
    'greens for the lion': [{ event: def.OPEN_CARNIVAL_FESTIVAL, args: [lion] }, 'viewStack/2/0/ls/0/bnClaim'],
  },
  prepare,
  [match, shop, ...Object.values(masqueradeIds)],
);
