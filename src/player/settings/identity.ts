/** Who the player is, where he plays, and the notice of the game. */
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import { kuser } from '#framework/kuser';
import { copyToClipboard } from '#framework/plat/clipboard';
import { toastRaw } from '#ui/messages/toast';
import { shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { fetchNoticeData } from '../login/notice.ts';
import { PanelLoginNotice } from '../login/panelLoginNotice.ts';
import { getServerName, selectedRealm } from '../login/realmNames.ts';

interface Identity {
  lbArea: Label;
  lbMyId: Label;
  bnCopy: Box;
}

/**
 * The label gets the shortened id while the button copies the whole `userId`, so what is pasted
 * can be longer than what is seen. Without a selected realm the area label is blank.
 */
export function showIdentity({ lbArea, lbMyId, bnCopy }: Identity): void {
  const { userId } = kuser.remote.data;
  lbArea.text = selectedRealm ? getServerName(selectedRealm) : '';
  lbMyId.text = shortName(userId);
  tap(bnCopy, () => copyToClipboard(userId));
}

export function showNotice(): void {
  // The callback can come without a notice, and then a toast says so. Otherwise the panel is
  // pushed without being handed the notice.
  fetchNoticeData((notice) => {
    if (notice) director.scene.push(new PanelLoginNotice());
    else toastRaw(i18n.LOGIN_NO_NOTICE);
  });
}
