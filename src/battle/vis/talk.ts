/** @namespace vis */
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { Entity } from '#framework/entities/entity';
import type { Point } from '#framework/geometry/vec2';
import type { BattleActor } from '../contracts/actor.ts';
import { currentSceneBattle } from '../contracts/view.ts';

const SCALE = 0.7;
/** from the bubble's edge to its tail */
const TAIL = 30 * SCALE;

class Bubble extends widget('WidgetTalk') {}

/** What somebody says in a story: it is typed above his head, and stays to be read. */
export class Talk extends Entity {
  timer = 0;
  /** seconds until it ends */
  readonly wait: number;
  readonly display = new Bubble();
  private mirrored = false;

  /** Times are seconds. */
  constructor(
    readonly target: BattleActor,
    readonly text: string,
    readonly time: number,
    hold: number,
    readonly off?: Point,
  ) {
    super();
    this.wait = time + hold;
  }

  protected override onCreate(): void {
    const { display, target } = this;
    const scene = currentSceneBattle();
    this.timer = 0;
    display.scaleX = display.scaleY = SCALE;
    this.mirrored = !!scene && target.vPos.x > scene.world.camera.position.x;
    if (this.mirrored) display.imFrame.source = 'speech-bubble-right_png';
    scene?.layerGUI.addChild(display);
    display.lbText.text = this.text;
    display.height = display.preferredHeight; // as high as the whole text from the beginning
    this.type();
  }

  protected override onUpdate(): void {
    this.timer += director.tickSec;
    this.type();
    if (this.timer > this.wait) this.finish();
  }

  protected override onDestroy(): void {
    this.display.removeFromParent();
    this.display.destroy({ children: true });
  }

  private type(): void {
    const { text, timer, time } = this;
    this.display.lbText.text = timer < time ? text.slice(0, Math.round((timer / time) * text.length)) : text;
    this.place();
  }

  /** Its tail points at the speaker's head. */
  private place(): void {
    const { display, target, off } = this;
    const x = target.vPos.x + (off?.x ?? 0);
    const y = target.vPos.y + (off?.y ?? 0);
    display.x = this.mirrored ? x - display.width * SCALE + TAIL : x - TAIL;
    display.y = y - target.height - display.height * SCALE;
  }
}
