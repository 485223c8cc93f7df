/** @namespace interior */
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { showMessage } from '#ui/messages/prompts';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import { ownId } from './encounters.ts';
import { PanelChapelLookEvent2 } from './panelChapelLookEvent2.ts';

/** Somebody at a box. */
export interface Seat {
  /** the event */
  id: number;
  uid: string;
  thingId: number;
}

const JOIN = 1;

/** A seat at a box; without data it is free. */
export class WidgetChapelLookPlayer extends row<Seat | null>()('WidgetChapelLookPlayer') {
  constructor() {
    super();
    tap(this.btnAdd, this.join, this);
  }

  override dataChanged(): void {
    const { data, widgetAvatar, lbName, gpNull } = this;
    widgetAvatar.visible = !!data;
    lbName.visible = !!data;
    gpNull.visible = !data;
    if (!data) return;
    const { uid } = data;
    // Cleared before the request, or a reused seat would show the former player's name until the
    // record arrives.
    lbName.text = '';
    dbUserBasic.request([uid], -1, () => {
      const user = dbUserBasic.get(uid, false);
      // The answer may come after the seat has passed to somebody else. If it was asked for A and
      // now holds B, the record of A is dropped.
      if (!user || this.data?.uid !== uid) return;
      widgetAvatar.setUserBasic(user);
      lbName.text = user.nickName ?? '';
    });
  }

  private join(): void {
    const panel = findAncestor(this, PanelChapelLookEvent2);
    const seats = panel?.players.filter((seat) => seat !== null) ?? [];
    // At least one taken seat is needed, because the request below takes the box's owner and
    // number from it.
    if (!panel || !seats.length) return;
    // Somebody who already has a seat here is told so, and nothing is sent.
    if (seats.some(({ uid }) => uid === ownId())) {
      showMessage(code.HAS_LOOKFOR);
      return;
    }
    // The first taken seat stands for the box: its uid goes out as tid, its thingId as id.
    const [{ uid, thingId }] = seats;
    requestOnce(route.visitOp, { tid: uid, id: thingId, act: JOIN }, (reply) => {
      if (!reply.code) panel.updatePlayers(true);
      else {
        // Whatever the error code is, the panel closes and the box is reported as ended.
        panel.close();
        showMessage(code.HAS_END);
      }
    });
  }
}
