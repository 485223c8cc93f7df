/** @namespace interior */
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str_t } from '#framework/strings';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemBase } from '#items/cells/widgetItem';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { eventOf, ownId } from './encounters.ts';
import type { Seat } from './widgetChapelLookPlayer.ts';

/**
 * The owner takes one of the seats, so two helpers fill the box.
 */
const SEATS = 3;
/** Where the player's settings keep when he last called. */
const CALLED = 'call4HelpLookfor';
const CALL = 2;
/** How often who has called looks for those who come. */
const LOOKS = 2 * OneSecond;

/** A box that opens once three players are there. */
export class PanelChapelLookEvent2 extends panel('PanelChapelLookEvent2', {
  tapOutsideClose: true,
  scaleMode: ScaleMode.FIT_DESIGN,
}) {
  /** the owner first; none for a free seat */
  players: readonly (Seat | null)[] = [];
  /**
   * Set first when a call for help has succeeded and not emptied afterwards, so it also tells
   * `updatePlayers` and `leave` that this player is waiting for helpers.
   */
  private nextLook?: number;
  /**
   * Kept from the last answer that still had the box, because `leave` needs it when the box is no
   * longer there.
   */
  private endTime = 0;

  constructor(
    private readonly eventId: number,
    private readonly owner: string,
    private readonly thingId: number,
  ) {
    super();
  }

  override onCreate(): void {
    if (this.owner !== ownId()) this.currentState = 'other';
    const { title = '', desc = '', item = [] } = eventOf(this.eventId) ?? {};
    this.lbCount.text = '';
    this.btnInvite.visible = false;
    this.updatePlayers();
    this.lbTitle.text = title;
    this.lbDesc.text = desc;
    if (item[0]) this.gpItem.addChild(new WidgetItemBase()).setData(...item[0]);
    str_t(this.lbTips, 'lbChapelLookTips');
    tap(this.btnInvite, this.callForHelp, this);
  }

  private get taken(): number {
    return this.players.filter(Boolean).length;
  }

  /** Who is there; `joined` when the player has just come himself, and may be the last one. */
  updatePlayers(joined = false): void {
    // The list still lacks the player who has just joined. With the owner and one helper in it, he
    // is the third, and the box opens without asking the server again.
    if (joined && this.taken >= SEATS - 1) {
      this.open();
      return;
    }
    const { eventId, owner, thingId } = this;
    network.request(route.visitQuery, { tid: owner }, (reply) => {
      if (reply.code || this.destroyed) return;
      const { evts = {}, count = 0 } = reply.result ?? {};
      const thing = evts[thingId];
      if (!thing) {
        this.leave();
        return;
      }
      this.endTime = thing.ts;
      // Helpers whose entry is falsy are left out. The owner is put in front of the others.
      const helpers = Object.entries(thing.uids ?? {}).flatMap(([uid, isThere]) => (isThere ? uid : []));
      const seats = [owner, ...helpers].map((uid): Seat => ({ id: eventId, uid, thingId }));
      this.btnInvite.visible = owner === ownId();
      // Filled up with null to three places: an owner with one helper gives two seats and a free
      // one. More players than seats make the list longer.
      this.players = Array.from({ length: Math.max(SEATS, seats.length) }, (_, i) => seats[i] ?? null);
      this.lsPlayer.data = this.players;
      str_t(this.lbCount, 'lbChapelLookLeftCount', getConst('lookforHelpCount', 0) - count);
      // Just the player who has called keeps looking; each good answer sets the time for the next
      // look.
      if (this.nextLook !== undefined) this.lookAgain();
    });
  }

  /** The box is gone. Who waits for help has seen it fill, unless its time was up. */
  private leave(): void {
    if (this.nextLook !== undefined && getServerTime() < this.endTime) {
      this.open();
      return;
    }
    showMessage(code.HAS_END);
    this.close();
  }

  private lookAgain(): void {
    // A second call may come while a look is still due. Clearing it keeps a single chain of looks.
    this.clearTimeout(this.nextLook);
    this.nextLook = this.setTimeout(this.updatePlayers, this, LOOKS);
  }

  /**
   * Replaces what stands in the chest's place with the animated box, plays the opening and then
   * the idle part once each, and closes the panel.
   */
  private open(): void {
    this.btnInvite.visible = false;
    const lid = new Armature('box_e1');
    emptyBox(this.gpChest);
    this.gpChest.addChild(lid);
    playOnce(this, lid, 'box_open3', () => playOnce(this, lid, 'box_open_idle', () => this.close()));
  }

  /** One pause for all his boxes. */
  private callForHelp(): void {
    // In seconds, which is why the difference of the server times is divided below. Who has never
    // called has 0 stored, so far more than the pause has passed.
    const pause = getConst('LOOKFOR_HELPTIME', 30);
    const passed = (getServerTime() - kuser.getData(CALLED, 0)) / OneSecond;
    if (passed < pause) {
      // Rounded down: with a pause of 30 and 12.4 seconds gone, 17 are shown.
      showMessage(code.REQUEST_CD, Math.floor(pause - passed));
      return;
    }
    requestOnce(route.visitOp, { tid: this.owner, id: this.thingId, act: CALL }, (reply) => {
      if (reply.code) return;
      // Kept only after the server has agreed, so a failed call starts no pause.
      kuser.setData(CALLED, getServerTime());
      showMessage(code.REQUEST_YES);
      // Sets `nextLook`, from which on every answer plans the next look.
      this.lookAgain();
    });
  }
}
