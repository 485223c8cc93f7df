/** @namespace rob */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { noop } from '#framework/helpers/shared';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import '#items/cells/rewardCells';
import type { ItemCount } from '#ui/rows/items';
import { setItemQualityColor } from '#ui/texts/textStyles';

/**
 * This is one half of a flip, so a whole one takes 600.
 */
const HALF_TURN = 300;
const CHOSEN = 'DWSL_card_2_back_png';

/** A tablet with something of the spoils on its face. */
export class WidgetRunicRobCard extends widget('WidgetRunicRobCard') {
  /** the player has chosen it */
  selected = false;

  setReward(reward?: ItemCount): void {
    // An empty or missing reward leaves the face as it was.
    if (!reward?.length) return;
    const item = table.get('item', reward[0], null);
    this.widgetReward.data = reward;
    // An item that the table does not know gets an empty name and keeps the colour set before.
    this.lbName.text = item?.name ?? '';
    if (item) setItemQualityColor(this.lbName, item.quality, Ground.paper);
  }

  setBack(): void {
    this.show(this.imgBack, this.gpFront);
  }

  setFront(): void {
    this.show(this.gpFront, this.imgBack);
  }

  setSelect(): void {
    this.selected = true;
    // Only the picture of the back changes; the card is not turned by this.
    this.imgBack.source = CHOSEN;
  }

  playFlipBack(done: () => unknown = noop): void {
    this.turn(this.gpFront, this.imgBack, done);
  }

  playFlipFront(done: () => unknown = noop): void {
    this.turn(this.imgBack, this.gpFront, done);
  }

  private show(face: Box, other: Box): void {
    // The scale goes back to 1 because a turn that was cut short can leave a face narrow.
    Object.assign(face, { visible: true, scaleX: 1 });
    other.visible = false;
  }

  /** Each face turns about its middle until only its edge is seen. */
  private turn(from: Box, to: Box, done: () => unknown): void {
    // Ends a flip that is still running, whose callback would otherwise swap the faces in the
    // middle of this one. The `done` of the flip cut short is not called.
    this.stop();
    this.show(from, to);
    tween(from)
      .to({ scaleX: 0 }, HALF_TURN)
      .call(() => {
        this.show(to, from);
        // `show` has just set the scale to 1, so it must be brought to 0 after that call for the
        // new face to open from its edge.
        to.scaleX = 0;
        tween(to).to({ scaleX: 1 }, HALF_TURN).call(done);
      });
  }

  /**
   * Halts the faces as they stand; a caller that wants a clean side follows it with `setBack` or
   * `setFront`.
   */
  stop(): void {
    for (const face of [this.gpFront, this.imgBack]) removeTweens(face);
  }
}
