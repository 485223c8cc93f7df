/** @namespace adventure */
import { row } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { noop } from '#framework/helpers/shared';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { drawMarks } from '#items/cells/thing';
import { MClip } from '#ui/animation/mclip';
import { getIcon } from '#ui/icons';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';

const FLASH = 'HSXT-TX001';

/** A mark tells where it comes from, and leads there who cannot have it yet. */
export type Spoil = readonly [id: number, count: number, mark?: number];

/** What a boss has left. */
export class WidgetItemExReward2Act extends row<Spoil>()('WidgetItemExReward2Act') {
  /**
   * Stays undefined until the first transformation, then is kept for later ones.
   */
  private clip?: MClip;

  constructor() {
    super();
    // The id is read at the time of the tap, so the tooltip fits whatever data the row holds by
    // then.
    tap(this.gpItem, () => hoverItem(this.gpItem, this.data[0]));
    tap(this.btnGo, () => dispatchEvent(def.OPEN_STAGE_DIAMOND));
  }

  override dataChanged(): void {
    const [id, count, mark] = this.data;
    const item = table.get('item', id);
    this.imLabel.visible = !!mark;
    if (mark) this.imLabel.source = `yyjh_mark_${mark}_png`;
    // The button needs both a mark and a VIP level below the limit. With the fallback limit of 1,
    // a marked item shows it at VIP 0 and hides it from VIP 1 on.
    this.btnGo.visible = !!mark && kuser.remote.fetch('vip', 0) < getConst('STAGE_DIAMOND_NEED_VIP', 1);
    this.imIcon.source = getIcon(item.icon);
    this.imFrame.source = getItemQualityFrame(item.quality);
    this.imRare.source = getItemRareFrame(item.rare);
    drawMarks(this, item);
    // A single piece shows no number.
    this.lbCnt.text = count > 1 ? num2str(count) : '';
  }

  /**
   * Sets the invisible, shrunken state from which playFadeOut starts. Without this call first,
   * that animation begins from whatever the group looks like.
   */
  prepareHitAnim(): void {
    Object.assign(this.gp, { alpha: 0, scaleX: 0.7, scaleY: 0.7 });
  }

  /**
   * Brings the group into view, despite the name: it overshoots to 1.1, dips to 0.9 and settles at
   * 1. This takes 350 ms after the delay, then done is called.
   */
  playFadeOut(delay = 0, done: () => unknown = noop): void {
    tween(this.gp)
      .wait(delay)
      .to({ alpha: 1, scaleX: 1.1, scaleY: 1.1 }, 200)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 50)
      .call(done);
  }

  /**
   * The enlarged scale applies at once, even while the delay runs; the alpha drops to 0.3 only
   * after it. The group then lands in 280 ms.
   */
  playHitAnim(delay = 0): void {
    Object.assign(this.gp, { scaleX: 1.4, scaleY: 1.4 });
    tween(this.gp)
      .wait(delay)
      .set({ alpha: 0.3 })
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 1 }, 180)
      .to({ scaleX: 1, scaleY: 1 }, 100);
  }

  playTransformAnim(done: () => unknown = noop): void {
    // Made once and reused, so repeated calls do not pile up clips in gpMc.
    this.clip ??= this.gpMc.addChild(Object.assign(new MClip(FLASH), { scaleX: 1.14, scaleY: 1.14 }));
    const { clip } = this;
    clip.visible = true;
    // Registered before play, so that the end of this run cannot be missed. The clip is only
    // hidden, not removed, because the next call shows it again.
    clip.onceAnimComplete(() => {
      clip.visible = false;
      done();
    });
    clip.play(0, 1);
  }
}
