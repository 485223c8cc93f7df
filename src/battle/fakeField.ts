/** For samples and tests of what stands below the view: a battlefield with its layers and its container. */
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { director } from '#framework/director';
import { EntityContainer } from '#framework/entities/entityContainer';
import { type Point, vec2 } from '#framework/geometry/vec2';
import { ScaleMode, Z } from '#ui/layers';
import { sortChildren } from '#ui/sortChildren';
import { View } from '#ui/view';
import type { RunningBattle } from './contracts/battle.ts';
import { type BattleView, currentSceneBattle } from './contracts/view.ts';
import { VFX } from './skill/vfx.ts';

const WIDTH = 800;
const HEIGHT = 700;

export class FakeField extends View {
  readonly container = new EntityContainer();
  readonly layerBase = new Group();
  readonly layerUnit = new Group();
  readonly layerVFX = new Group();
  readonly layerVFX2 = new Group();
  readonly layerGUI = new Group();
  readonly vfxLayers = [undefined, this.layerBase, this.layerUnit, this.layerVFX, this.layerVFX2];
  readonly dirt = { run(_pos: Point): void {} };
  private readonly content = Object.assign(new Group(), { width: WIDTH, height: HEIGHT });
  readonly world = { content: this.content, scheduleShock(): void {} };
  battle: RunningBattle | null = null;
  private dark = 0;

  constructor(ground = 'camp') {
    super({ zOrder: Z.BASE, scaleMode: ScaleMode.FULL_SCREEN, sound: 0 });
    const scenery = Object.assign(new Image(), { source: `battlefield-${ground}_jpg` });
    const { content } = this;
    for (const box of [scenery, content]) this.addChild(Object.assign(box, { horizontalCenter: 0, verticalCenter: 0 }));
    content.addChild(this.layerBase, this.layerUnit, this.layerVFX, this.layerVFX2, this.layerGUI);
    currentSceneBattle.fill(() => this as unknown as BattleView);
  }

  override onUpdate(): void {
    if (this.dark > 0) {
      this.dark -= director.tickSec;
      if (this.dark <= 0) this.container.resume();
    }
    this.container.update();
    for (const layer of [this.layerUnit, this.layerVFX, this.layerVFX2]) sortChildren(layer);
  }

  override onDestroy(): void {
    this.container.destroy();
    currentSceneBattle.fill();
  }

  updateScale(): void {}
  onBattleUnitDead(): void {}

  /** A spotlight without its darkness. */
  setPreAnim(_actors: unknown, seconds: number): void {
    this.dark = seconds;
    this.container.pause();
  }

  addVFX(vfxId: number, pos = new vec2()): VFX {
    const vfx = new VFX(vfxId);
    const layer = this.vfxLayers[vfx.cdata.layer];
    if (layer) {
      layer.addChild(vfx.display);
      this.container.addEntity(vfx);
    }
    vec2.toPointOut(pos, vfx.display);
    return vfx;
  }
}
