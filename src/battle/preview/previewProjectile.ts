/** @namespace preview */
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import { unitOf } from '#ui/rows/items';
import type { ProjectileRow } from '../rows.ts';
import type { PreviewBattle } from './previewBattle.ts';
import type { PreviewSkill } from './previewSkill.ts';
import type { PreviewUnit } from './previewUnit.ts';
import { ProjectileState, ticksFor } from './terms.ts';

/** What a missile needs of its row. */
export type Missile = Pick<ProjectileRow, 'velo'> &
  Partial<Pick<ProjectileRow, 'align' | 'offsetX' | 'offsetY' | 'initDist' | 'back'>>;

/** By `align`: the share of a figure's height at which missiles leave and arrive. */
const HEIGHT: Readonly<Record<number, number>> = { 2: 0.5, 3: 1 };

/**
 * A model without a row counts as having no height.
 */
const heightOf = (hid: number): number => table.get('model', unitOf(hid).model, null)?.height ?? 0;

/**
 * Gives a new point, so the unit's own place is not moved. The height is subtracted from `y`; an
 * `align` other than 2 or 3 stays at the feet.
 */
function raised({ vPos, hid }: PreviewUnit, align = 0): vec2 {
  return new vec2(vPos.x, vPos.y - (HEIGHT[align] ?? 0) * heightOf(hid));
}

/** A missile: it flies to where its target stood when it left. */
export class PreviewProjectile {
  /**
   * Both ticks are fixed at launch, so it does not matter where the target walks afterwards: the
   * effects still reach `tar`.
   */
  readonly hitTick: number;
  readonly endTick: number;
  state = ProjectileState.active;

  constructor(
    private readonly battle: PreviewBattle,
    readonly skill: PreviewSkill,
    readonly cdata: Missile,
    readonly src: PreviewUnit,
    readonly tar: PreviewUnit,
    readonly effectIds: readonly number[],
    /** what the caster does when it is done */
    readonly castSkillId?: number,
  ) {
    const { velo, align, offsetX = 0, offsetY = 0, initDist = 0, back } = cdata;
    const end = raised(tar, align);
    const start = vec2.add(raised(src, align), { x: offsetX, y: offsetY });
    const distance = vec2.distance(start, end) - Math.max(initDist, 0);
    const ticks = ticksFor(Math.abs(distance), velo);
    this.hitTick = battle.tick + ticks;
    // A missile that comes back needs the same time again. Launched on tick 10 with 4 ticks of
    // flight, it hits on 14 and is done on 18.
    this.endTick = battle.tick + (back ? 2 * ticks : ticks);
  }

  onUpdate(): void {
    const { battle, skill, src, tar, effectIds, castSkillId } = this;
    if (this.state === ProjectileState.active && battle.tick >= this.hitTick) {
      // Set before the effects are applied, so that they happen once, however long the way back
      // is.
      this.state = ProjectileState.actived;
      battle.applyEffects(effectIds, skill, src, tar);
    }
    // Tested anew and not as an `else`: without a way back, hit and end fall on the same tick.
    // While it is still returning, the state stays `actived` and nothing more happens.
    if (this.state !== ProjectileState.actived || battle.tick < this.endTick) return;
    this.state = ProjectileState.noactive;
    // Either the next skill takes over the caster, or he is released from waiting for this
    // missile.
    if (castSkillId) src.castSpell(castSkillId);
    else src.onSkillEnd();
  }
}
