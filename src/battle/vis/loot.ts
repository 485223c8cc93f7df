/**
 * What falls out of dead enemies in a battle view. It only shows what the server has granted already.
 *
 * @namespace vis
 */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { vec2 } from '#framework/geometry/vec2';
import { randomFloat } from '#framework/helpers/random';
import { table } from '#framework/table';
import type { ItemCount } from '#ui/rows/items';
import type { BattleActor } from '../contracts/actor.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import { FallingLoot, type FlyTarget, LOOT_GAP_MS, middleOf, REACH, SPREAD } from './fallingLoot.ts';

/** What the view that is shown has chosen. */
let flyTarget: FlyTarget | undefined;

/** Where all of it flies to in the end; without a target it fades. The view clears it when it is destroyed. */
export function setLootFly(target?: Box | null, dx = 0, dy = 0, layer: Box = director.top): void {
  flyTarget = target ? { target, offset: [dx, dy], layer } : undefined;
}

export class Loot extends FallingLoot {
  private readonly view = currentSceneBattle();

  protected override onCreate(): void {
    if (!this.view) {
      this.finish();
      return;
    }
    super.onCreate();
    this.view.addLootFly(this.display);
  }

  protected override sharedTarget(): FlyTarget | undefined {
    return flyTarget;
  }

  protected override takeOff(icon: Image): void {
    icon.scaleX = icon.scaleY = this.view?.world.camera.scale ?? 1;
  }

  protected override arrive(icon: Image): boolean {
    this.view?.removeLootFly(icon);
    return !!this.view?.onLootFly(icon, this.itemId, this.count);
  }

  protected override vanish(icon: Image): void {
    this.view?.removeLootFly(icon);
  }
}

/** Behind the figure, as far up as its middle. */
function fallFrom(actor: BattleActor, [itemId, count]: ItemCount): Loot | undefined {
  const icon = table.get('item', itemId, null)?.dropIcon;
  if (!icon) return undefined;
  const start = middleOf(actor);
  const angle = vec2.toAngle(actor.vDir) + Math.PI + randomFloat(-SPREAD, SPREAD);
  const end = vec2.add(start, vec2.scale(vec2.fromAngle(angle), REACH));
  const loot = new Loot(itemId, count, icon, start, end);
  director.scene.container.addEntity(loot);
  return loot;
}

/** A dying figure lets it fall, one after the other. */
export function dropLoot(actor: BattleActor, rewards: readonly ItemCount[]): void {
  const view = currentSceneBattle();
  if (view?.dropManager) {
    view.dropManager.dropLoot({ setTimeOut: view.setTimeout.bind(view) }, actor, rewards);
    return;
  }
  for (const [i, reward] of rewards.entries()) view?.setTimeout(fallFrom, null, i * LOOT_GAP_MS, actor, reward);
}

/** One thing that flies to the middle of a place of its own. */
export function dropLootByTarget(actor: BattleActor, reward: ItemCount, target: Box): void {
  fallFrom(actor, reward)?.setLootFly(target, target.width / 2, target.height / 2);
}
