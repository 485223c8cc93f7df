/** @namespace guide */
import type { Box } from '#engine/display/box';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import { List } from '#engine/lists/list';

export const GUIDE_EVENT_TYPE = {
  TAP: 1,
  /** a row of a list, or a tab */
  ITEM_TAP: 2,
} as const;

/** What a step points at. Lists use their rows for other items too, so a row is known by its place. */
export class Target {
  readonly type: number;
  private readonly list: List | undefined;
  private readonly itemIndex: number = -1;

  constructor(private shown: Box) {
    if (shown.parent instanceof List) {
      this.list = shown.parent;
      this.itemIndex = (shown as ItemRenderer).itemIndex;
    }
    this.type = this.list ? GUIDE_EVENT_TYPE.ITEM_TAP : GUIDE_EVENT_TYPE.TAP;
  }

  get box(): Box {
    const { list, shown } = this;
    const isThere = shown.onStage && (!list || (shown as ItemRenderer).itemIndex === this.itemIndex);
    if (!isThere && list?.onStage) this.shown = list.rendererAt(this.itemIndex) ?? shown;
    return this.shown;
  }
}
