import { lanternMatchIds } from '#content/tables/ids';
import { record } from '#server/document';
import type { Player } from '#server/world';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Pages of banners: of these days, and of the next week. */
const [FEASTS, NEXT_FEASTS] = ['gpTop1/__dic/ord9011', 'gpTop1/__dic/ord9012'];
const NEXT_WEEK = 9012;
const { match, shop } = lanternMatchIds;

/** He has won enough for a second gift, and lost once. */
function fight(player: Player): void {
  const { document, patch } = record(player.document);
  document.activity[match].record = { winNum: 3, loseNum: 1 };
  player.connection?.push({ remote: patch() });
}

cutAtEachMessage(
  {
    'the gifts for a fallen beast': [FEASTS, 'lsItem/0', 'viewStack/0/0/gpContent/1/bnKillReward', 'bnGet'],
    'a gift of the lantern track': [NEXT_FEASTS, 'lsItem/0', 'gpCom/1/wgtFree'],
    'lanterns lit again': [NEXT_FEASTS, 'lsItem/0', 'bnClear'],
  },
  fight,
  [NEXT_WEEK, match, shop],
);
