/**
 * What falls out of dead enemies on screens that stage fights outside of a battle view.
 *
 * @namespace vis
 */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import { vec2 } from '#framework/geometry/vec2';
import { randomFloat } from '#framework/helpers/random';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import type { LootTimers } from '../contracts/view.ts';
import { type Fallen, FallingLoot, type FlyTarget, LOOT_GAP_MS, middleOf, REACH, SPREAD } from './fallingLoot.ts';

const DOWN = Math.PI / 2;

export class DropLoot extends FallingLoot {
  dropManager: DropLootManager | undefined;

  protected override sharedTarget(): FlyTarget | undefined {
    const { dropManager } = this;
    // Read when an icon leaves the ground, so a target set while it still lies there counts.
    // Without a manager or a target the icon fades.
    return dropManager && { target: dropManager.flyTarget, offset: dropManager.flyOffset, layer: dropManager.flyLayer };
  }

  protected override arrive(icon: Image): boolean {
    // Without a manager the answer is false, and the base class destroys the icon.
    return !!this.dropManager?.onLootFly(icon, this.itemId, this.count);
  }
}

export class DropLootManager extends Entity {
  flyTarget: Box | null | undefined;
  flyOffset: FlyTarget['offset'] = [0, 0];
  flyLayer: Box = director.top;
  /** Told of each icon that has arrived. True keeps it. */
  onLootFly: (icon: Image, itemId: number, count: number) => boolean = () => false;

  constructor(readonly layer: Box) {
    super();
  }

  setLootFly(target: Box | null | undefined, dx = 0, dy = 0, layer: Box = director.top): void {
    this.flyTarget = target;
    this.flyOffset = [dx, dy];
    this.flyLayer = layer;
  }

  dropLoot(owner: LootTimers, actor: Fallen, rewards: readonly ItemCount[]): void {
    // Place and ground are worked out now, so later icons don't depend on where the figure is by
    // then. The third reward falls after 100 ms.
    for (const [i, reward] of rewards.entries())
      owner.setTimeOut(this.drop, this, i * LOOT_GAP_MS, middleOf(actor), actor.display?.y ?? actor.vPos.y, reward);
  }

  /** It lands on the line on which the figure stands. */
  private drop(start: vec2, ground: number, [itemId, count]: ItemCount): void {
    const icon = table.get('item', itemId, null)?.dropIcon;
    // An item without a row or a drop icon is skipped.
    if (!icon) return;
    // The angle lies within 45 degrees of straight down, which puts the end at most about 71
    // pixels to either side. Its height is replaced by the ground below.
    const end = vec2.add(start, vec2.scale(vec2.fromAngle(DOWN + randomFloat(-SPREAD, SPREAD)), REACH));
    end.y = ground;
    const loot = new DropLoot(itemId, count, icon, start, end);
    // The loot finds its shared target and reports its arrival through this.
    loot.dropManager = this;
    this.layer.addChild(loot.display);
    this.manager?.addEntity(loot);
  }

  protected override onCreate(): void {}

  protected override onDestroy(): void {
    // Icons still lying there then find no shared target and fade.
    this.flyTarget = undefined;
  }
}
