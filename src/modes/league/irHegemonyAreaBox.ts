/** @namespace hegemonyArea */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { i18n } from '#framework/i18n';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { tap, tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { boxSkeleton } from './boxSkeleton.ts';
import { leaguePanel } from './currentPanel.ts';
import { PanelHegemonyBox } from './panelHegemonyBox.ts';
import { type BoxSlot, boxOf, isQueuing, landOf, unlockPrice } from './records.ts';

/**
 * The index in DURATIONS_2 of the unit that follows a box's unlock time.
 */
export const MINUTES = 2;

/** A place on the shelf. Its item is the place, from 0. */
export class IrHegemonyAreaBox extends row<number>()('IrHegemonyAreaBox') {
  private readonly agent = new ViewAgent(this);
  private chest?: Armature;
  /**
   * The slot last shown, kept because tick and a tap need it between two changes.
   */
  private slot?: BoxSlot;
  private timer?: number;

  constructor() {
    super();
    tapAloud(this, this.open, this);
    tap(this.bnUnlock, (touch) => {
      touch.stopPropagation(); // the row around it opens the box
      this.unlock();
    });
  }

  /**
   * The server's dictionary and unlockBoxIdx count places from 1: item 0 is place 1.
   */
  private get idx(): number {
    return this.data + 1;
  }

  override dataChanged(): void {
    this.agent.clearBind();
    this.agent.present(() => {
      this.agent.bindWithFunc(kuser.remote.source(`hegemony.boxDict.${this.idx}`), (slot) => this.show(slot));
      this.beckon();
    });
  }

  /**
   * The hop loops without end, so it has to be removed with the row.
   */
  onDestroy(): void {
    removeTweens(this.bnUnlock);
  }

  /** The button hops. */
  private beckon(): void {
    removeTweens(this.bnUnlock);
    // Up by 10 in 200 ms, back in 300 and a rest of 200: one hop takes 700 ms. Removing the old
    // tween first keeps a second call from running two loops.
    tween(this.bnUnlock).to({ y: -23 }, 200).to({ y: -13 }, 300).wait(200).loop();
  }

  /**
   * Without a slot the place is locked; a slot without a box is empty. A box that still flies to
   * this place also shows as empty, until show runs again.
   */
  private show(slot?: BoxSlot): void {
    const box = boxOf(slot);
    this.slot = slot;
    // Stopped before any return below, or the countdown of the former box would go on over the new
    // state.
    this.agent.clearInterval(this.timer);
    if (!slot || !box || leaguePanel()?.flyingTo === this.idx) {
      this.currentState = slot ? 'empty' : 'lock';
      return;
    }
    this.lbArea.text = landOf(slot.area ?? 1, slot.season ?? 1)?.name ?? '';
    this.lbNeed.text = `${box.unlockTime}${i18n.DURATIONS_2[MINUTES]}`;
    this.lbCost.text = String(unlockPrice(box, undefined, 0));
    // Levels count from 0 and skeletons from 1: lv 0 gives box_01. The armature is made once;
    // later boxes only change its skeleton.
    this.chest ??= this.gpBox.addChild(new Armature(boxSkeleton(box.lv + 1)));
    this.chest.skeleton = boxSkeleton(box.lv + 1);
    this.chest.play('box_close_idle', 0);
    // A slot without a time holds a box whose unlocking has not begun. With a time, tick is called
    // at once and can turn the state straight to unlockOver.
    this.currentState = slot.time ? 'unlockBox' : 'box';
    if (!slot.time) return;
    this.timer = this.agent.setInterval(this.tick, this, OneSecond);
    this.tick();
  }

  /**
   * It stops itself when the time has come and leaves the box shaking, ready to be claimed.
   */
  private tick(): void {
    const { slot, lbTime, lbCost, imTick } = this;
    const box = boxOf(slot);
    if (!slot?.time || !box) return;
    const now = getServerTime();
    if (now >= slot.time) {
      this.agent.clearInterval(this.timer);
      this.currentState = 'unlockOver';
      lbTime.text = str('lbClaimNow');
      this.chest?.play('box_close_shake', 0);
      return;
    }
    imTick.angle += 90;
    // A box that waits behind another shows the queue text and keeps the full price set in show;
    // once its own time runs, the price is worked out anew at each tick.
    const waits = isQueuing(box, slot.time, now);
    lbTime.text = waits ? str('lbQueuing') : duration2hhmmss(slot.time - now, true);
    if (!waits) lbCost.text = String(unlockPrice(box, slot.time, now));
  }

  /**
   * Without the card one box unlocks at a time: if place 2 is under way, the button on place 3
   * leads to the card's offer. With the card, or with none under way, the request goes out.
   */
  private unlock(): void {
    const { dsRich, unlockBoxIdx } = kuser.hegemonyAreaManager;
    if (dsRich.value || !unlockBoxIdx) requestOnce(route.hegemonyBoxUnlock, { idx: this.idx });
    else dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE);
  }

  /**
   * A locked place leads to the card's offer, an empty one does nothing, a ready box is claimed,
   * and any other opens its panel. The state is checked too, since a flying box is in its slot
   * already while the place still looks empty.
   */
  private open(): void {
    const { slot, idx } = this;
    const box = boxOf(slot);
    if (!slot) dispatchEvent(def.OPEN_HEGEMONY_PRIVILEGE);
    else if (!box || this.currentState === 'empty') return;
    else if (slot.time && slot.time <= getServerTime()) {
      requestOnce(route.hegemonyBoxClaim, { idx }, (reply) => {
        // The league may have been closed before the reply, and then nothing is played.
        if (!reply.code) leaguePanel()?.showBoxReward(box.lv + 1, reply);
      });
    } else director.scene.push(new PanelHegemonyBox(idx));
  }
}
