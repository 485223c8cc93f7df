/** @namespace main */
import type { Constraints } from '#engine/display/flow';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { EventCost } from '#framework/evtd';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import type { UnlockItem } from './item.ts';
import { isFlyInShown, PanelUnlock } from './panelUnlock.ts';
import { PanelUnlockReward } from './panelUnlockReward.ts';
import { getUnlockTx } from './rules.ts';

/** Names the feature that opens next, or offers the rewards of those that have opened. */
export class WidgetMainUnlock extends panel('WidgetUnlockTips', {
  zOrder: Z.BASE2,
  permanent: true,
  mask: false,
  scaleMode: 0,
}) {
  /** key of the feature that it names */
  showUnlock: string | undefined;
  /**
   * Kept for onDestroy, which has to destroy a fly-in that was pushed but never got a parent.
   */
  private flyIn: PanelUnlock | undefined;

  constructor() {
    super();
    this.horizontalCenter = undefined;
    this.verticalCenter = undefined;
  }

  /** Stands where the city leaves room for it. */
  standAt({ left = 0, bottom = 0 }: Partial<Constraints>): void {
    const scale = director.UIScale;
    // The offsets are multiplied by the same factor as the size, so the gap to the edge shrinks
    // along with the widget: at a scale of 0.8, a left of 100 becomes 80.
    Object.assign(this, { left: left * scale, bottom: bottom * scale, scaleX: scale, scaleY: scale });
  }

  override onCreate(): void {
    tap(this, this.openRewards, this);
    addEventListener(EventCost.EventUnLock, this.onUnlock, this);
    // Read once and not bound; later keys come through setUnlock, as onUnlock does it.
    this.setUnlock(kuser.unlock.showUnLock.value);
    this.bindWithFunc(kuser.remote.source('level', 1), () => this.refresh(), false);
    this.bindWithFunc(kuser.unlock.dot, (canClaim) => {
      this.img_dot.visible = canClaim;
      this.refresh();
    });
  }

  setUnlock(key: string | undefined): void {
    this.showUnlock = key;
    this.refresh();
  }

  /**
   * With a key it shows that feature, its title and what it takes to open it. Without one it falls
   * back to the last item, under the claim title, as long as the dot says there is something to
   * claim. When neither gives a row the content is hidden, and the old texts stay in place unseen.
   */
  refresh(): void {
    const { showUnlock: key, gp_content, gp_tips } = this;
    const { dot, items, lastItem } = kuser.unlock;
    const row = key ? items[key]?.cdata : dot.value ? lastItem?.cdata : undefined;
    gp_content.visible = !!row;
    if (!row) return;
    gp_tips.visible = true;
    this.img_icon.source = row.icon;
    this.lb_title.text = key ? row.title : getCStr('lbClaimAward', '');
    this.lbUnlockLv.text = key ? getUnlockTx(key) : '';
    // An empty requirement gives up its room in the layout as well.
    this.lbUnlockLv.inLayout = !!this.lbUnlockLv.text;
  }

  private openRewards(): void {
    sound.play(sounds.tap);
    director.scene.push(new PanelUnlockReward());
  }

  /** One at a time. What comes meanwhile is over at once, since other pop-ups wait for it. */
  private onUnlock(item: UnlockItem, path: string, done: () => void): void {
    if (isFlyInShown()) {
      done();
      return;
    }
    // The widget names the new feature before the fly-in is pushed, since the fly-in gets this
    // widget along with the item. An unlock turned away above leaves the name as it was.
    this.setUnlock(item.cdata.key);
    this.flyIn = new PanelUnlock();
    this.flyIn.setUnlock(item, path, this, done);
    director.scene.push(this.flyIn);
  }

  override onDestroy(): void {
    // Cleared here too, so that a fly-in cut short by the end of the scene does not leave the mark
    // standing.
    kuser.unlock.playing = false;
    removeEventListener(EventCost.EventUnLock, this.onUnlock, this);
    if (!this.flyIn?.parent) this.flyIn?.destroy(); // the scene has ended before it came
  }
}
