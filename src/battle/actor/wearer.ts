import type { Box } from '#engine/display/box';
import type { vec2 as Vector } from '#framework/geometry/vec2';
import { vec2 } from '#framework/geometry/vec2';
import { IS_CENSOR } from '#framework/plat/edition';
import { table } from '#framework/table';
import type { Armature } from '#ui/animation/armature';
import type { ModelRow } from '#ui/widgets/bubbleTips';
import { Acting } from '../acting.ts';
import type { BattleActor, BattleVFX } from '../contracts/actor.ts';
import { TICK_MS } from '../contracts/battle.ts';
import { type BattleView, currentSceneBattle } from '../contracts/view.ts';
import type { VfxRow } from '../rows.ts';
import { PictureKind } from '../skill/picture.ts';
import { floatEffectText } from '../vis/floatText.ts';

/** What an effect carries while a figure wears it. */
interface Worn {
  __TAG__?: string;
  /** from the figure's feet */
  __OFFSET__?: Vector;
}
type WornVFX = BattleVFX & Worn;

const DEFAULT = 'default';
/** `rtype` of words that float up. */
export const TEXT = 4;
/** between pictures that pop up side by side */
const GAP = 8;

/** Where it is worn: at the feet, on the body or above the head. */
const raised = (height: number, align: number | undefined): number => {
  if (align === 2) return height / 2;
  return align === 3 ? height : 0;
};

/** A figure as far as it wears effects: they stay with it, and whoever put them on takes them off by their tag. */
export abstract class Wearer extends Acting {
  cdata: ModelRow;
  /** pixels of the battlefield, from the feet to the head */
  readonly height: number;
  readonly vPos = new vec2();
  readonly vDir = new vec2(1, 1);
  display: Armature | undefined;
  readonly scene: BattleView | undefined = currentSceneBattle();
  readonly vfxTags = new Map<string, WornVFX[]>();
  /** pictures that pop up, in a row above the figure */
  vfx3List: WornVFX[] = [];

  constructor(
    readonly modelId: number,
    readonly scale?: number,
  ) {
    super();
    this.cdata = table.get('model', modelId);
    const { height = 0, scale: own = 1 } = this.cdata;
    this.height = scale === undefined ? height : (height * scale) / own;
  }

  /** Nothing comes back for texts, outside of a battle view, and before there is a figure. */
  addVFX(vfxId: number, source: BattleActor | null = null, tag = DEFAULT): BattleVFX | undefined {
    const { scene, display, cdata } = this;
    if (IS_CENSOR() || !display || !scene) return undefined;
    const row = table.get('vfx', vfxId);
    if (row.rtype === TEXT) {
      this.floatText(scene, row);
      return undefined;
    }
    const offset = new vec2(0, -raised(this.height, row.align));
    const vfx: WornVFX = scene.addVFX(vfxId, new vec2(display.x, display.y + offset.y));
    vfx.__OFFSET__ = offset;
    vfx.setDir(this.directionOf(row, source));
    this.addVFXTag(vfx, tag);
    vfx.byDestroy(() => this.removeVFXTag(vfx));
    if (row.rtype === PictureKind.IMAGE) this.tidyVfx3List(vfx);
    else {
      const scale = Math.abs(display.contentScaleX) * (cdata.vfxScale ?? 1);
      Object.assign(vfx.display, { scaleX: scale, scaleY: scale });
    }
    return vfx;
  }

  addVFXTag(vfx: WornVFX, tag = DEFAULT): void {
    vfx.__TAG__ = tag;
    const worn = this.vfxTags.get(tag);
    if (worn) worn.push(vfx);
    else this.vfxTags.set(tag, [vfx]);
  }

  removeVFXTag(vfx: WornVFX): void {
    const worn = this.vfxTags.get(vfx.__TAG__ ?? DEFAULT);
    const at = worn?.indexOf(vfx) ?? -1;
    if (at >= 0) worn?.splice(at, 1);
  }

  getVFXsByTag(tag = DEFAULT): readonly BattleVFX[] {
    return this.vfxTags.get(tag) ?? [];
  }

  removeVFXByTag(tag: string): void {
    const worn = this.vfxTags.get(tag);
    this.vfxTags.delete(tag);
    for (const vfx of worn ?? []) vfx.finish();
  }

  /** Each effect goes to the layer that stands for its own at the moment: a spotlight has layers above the dark. */
  reparentVFX(): void {
    for (const worn of this.vfxTags.values()) {
      for (const { cdata, display } of worn) this.scene?.vfxLayers[cdata.layer]?.addChild(display);
    }
  }

  /** The new picture joins the row at its end, and the row stands in the middle above the figure. */
  tidyVfx3List(vfx: WornVFX): void {
    for (const old of this.vfx3List) {
      if (!old.isFinished) continue;
      this.removeVFXTag(old);
      old.display.removeFromParent();
    }
    this.vfx3List = [...this.vfx3List.filter((old) => !old.isFinished), vfx];
    const widthOf = ({ cdata }: BattleVFX) => cdata.width ?? 0;
    let left = -(this.vfx3List.reduce((sum, one) => sum + widthOf(one) + GAP, -GAP) / 2);
    for (const one of this.vfx3List) {
      if (one.__OFFSET__) one.__OFFSET__.x = left + widthOf(one) / 2;
      left += widthOf(one) + GAP;
    }
  }

  /** All that it wears goes where it goes. */
  protected carryVFX({ x, y }: Box): void {
    for (const worn of this.vfxTags.values()) {
      for (const { display, __OFFSET__: offset } of worn) if (offset) display.position.set(x + offset.x, y + offset.y);
    }
  }

  protected takeOffAll(): void {
    for (const worn of this.vfxTags.values()) for (const vfx of worn) vfx.finish();
    this.vfxTags.clear();
  }

  private directionOf({ ref }: VfxRow, source: BattleActor | null): Vector {
    const from = source?.vPos ?? this.vPos;
    switch (ref) {
      case 1:
        return source?.vDir ?? this.vDir;
      case 2:
        return vec2.direction(this.vPos, from);
      case 3:
        return vec2.direction(from, this.vPos);
      default:
        return this.vDir;
    }
  }

  private floatText(scene: BattleView, { delay = 0, atlas = '', res }: VfxRow): void {
    const float = () => floatEffectText(this.vPos, this.vDir, this.height / 2, scene.layerGUI, atlas, res);
    scene.setTimeout(float, null, delay * TICK_MS);
  }
}
