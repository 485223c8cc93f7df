/** @namespace vis */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { Entity } from '#framework/entities/entity';
import type { UserBasic } from '#player/records/playerRecords';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';
import type { BattleUnit } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';

/** From the head to the tag. */
const GAP = 5;

class Tag extends widget('NameTag') {}

/** A player's title and name over the figure that stands for him. */
export class NameTag extends Entity {
  readonly display = new Tag();
  /** moves it down */
  offset = 0;
  readonly scene = currentSceneBattle();

  constructor(
    readonly owner: BattleUnit,
    user: UserBasic,
    onTap?: () => unknown,
  ) {
    super();
    const { lbName, imSubName } = this.display;
    lbName.text = user.nickName ?? '';
    const title = getSubNameSource(user);
    if (title) imSubName.source = title;
    else imSubName.showing = false;
    if (onTap) tap(this.display as Box, onTap);
    // Ties the tag's life to the unit's: onUpdate reads the owner's hero, so the tag is marked as
    // finished as soon as the owner is destroyed.
    owner.byDestroy(() => {
      this.isFinished = true;
    });
  }

  protected override onCreate(): void {
    this.scene?.layerGUI.addChild(this.display);
  }

  protected override onUpdate(): void {
    const { display, owner, offset, scene } = this;
    // Read anew on every update, so the tag follows a change of the view's scale; without a view
    // it is 1.
    const scale = scene?.guiScale ?? 1;
    const { vPos, height } = owner.hero;
    // Keeps the lower edge one scaled gap above the head. With the head at y 200, a tag 30 high,
    // scale 2 and no offset, this gives 200 - 10 - 60 = 130, and the tag reaches down to 190.
    const top = vPos.y - height - GAP * scale - display.height * scale + offset;
    Object.assign(display, { x: vPos.x - (scale * display.width) / 2, y: top, scaleX: scale, scaleY: scale });
  }

  protected override onDestroy(): void {
    // There is no parent if no battle view was there to take the tag in onCreate.
    this.display.parent?.removeChild(this.display);
  }
}
