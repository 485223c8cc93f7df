/** @namespace interior */
import type { Area } from '#engine/display/clipRect';
import { removeTweens, tween } from '#engine/tween';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { titleRow } from '#progress/title/title';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import type { View } from '#ui/view';

/**
 * The notice rises by 100, from this `top` to `TO`.
 */
const FROM = 320;
const TO = 220;
const WIDTH = 800;
const HEIGHT = 81;

/** Tells, wherever the player is, that a deed of his office is done. */
export class WidgetTitleQuestComplete extends panel('WidgetTitleQuestComplete', {
  zOrder: Z.POP,
  guide: true,
  mask: false,
  scaleMode: 0,
}) {
  /** `index`: the deed's place among those of the office, from 1. */
  constructor(
    private readonly titleId: number,
    private readonly index: number,
    private readonly questId: number,
  ) {
    super();
    // `verticalCenter` is cleared so that `top` alone decides the height, which the tween below
    // changes.
    Object.assign(this, { verticalCenter: undefined, top: FROM, touchEnabled: false });
  }

  override onCreate(): void {
    const { gpContent } = this;
    const title = titleRow(this.titleId);
    const { desc, count } = table.get('questTitle', this.questId);
    this.lbDesc.text = desc;
    this.lbName.text = str('toastTitleQuestComplete', title?.name, this.index);
    this.lbProgress.text = `(${count}/${count})`;
    this.imIcon.source = getIcon(title?.icon);
    // Starts as a strip without width in the middle, at x 400, and opens to both sides until it
    // spans 0 to 800.
    gpContent.clipRect = { x: WIDTH / 2, y: 0, width: 0, height: HEIGHT };
    // The tween runs on the clip and not on the group, so `onDestroy` has to remove it separately.
    const unroll = gpContent.clipRect as Area;
    tween(unroll)
      .to({ x: 0, width: WIDTH }, 200)
      .call(() => {
        gpContent.clipRect = undefined;
      });
    // Rises for 200 ms, stands for 1500 and fades for 500, so the notice closes by itself after
    // 2200 ms.
    tween<View>(this)
      .to({ top: TO }, 200)
      .wait(1500)
      .to({ alpha: 0 }, 500)
      .call(() => this.close());
  }

  override onDestroy(): void {
    // When the notice is closed early, the rest of its tween must not run on and call `close`
    // again.
    removeTweens(this);
    if (this.gpContent.clipRect) removeTweens(this.gpContent.clipRect);
  }
}
