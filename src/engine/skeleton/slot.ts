import type { BLEND_MODES, Container } from 'pixi.js';
import type { Bone } from './bone.ts';
import type { DisplayData, SlotData } from './data.ts';
import { Holder, type Inner, type Look, lookOf, type Supply } from './look.ts';
import { multiply, setTransform, still } from './matrix.ts';
import { Picture, packLight } from './picture.ts';

const BLENDS: readonly (string | undefined)[] = ['add', 'multiply', 'screen', 'erase'] satisfies BLEND_MODES[];

/** One layer of an armature: a bone carries it, and it shows one of its displays or none. */
export class Slot {
  // what the animation says about this frame
  /** index of the display; below 0 for none */
  shown: number;
  color: ArrayLike<number>;
  moves: ArrayLike<number> | undefined;

  /** stands for the slot among the armature's children */
  node: Container;

  private readonly picture = new Picture();
  private readonly looks = new Map<DisplayData, Look | undefined>();
  private replacement: DisplayData | Look | undefined;
  private look: Look | undefined;
  /** what `look` was chosen for; undefined when it has to be chosen anew */
  private drawn: number | undefined;
  private tint = 0xffffff;
  /** the colour that needs no painting because it is there to stay */
  private painted: ArrayLike<number> | undefined;
  private hidden = false;

  constructor(
    readonly data: SlotData,
    private readonly bones: readonly Bone[],
    private readonly supply: Supply,
    private readonly changed: () => void,
  ) {
    this.shown = data.shown;
    this.color = data.color;
    this.node = this.blend(this.picture);
  }

  get name(): string {
    return this.data.name;
  }

  /** False hides it, whatever the animation says. */
  get visible(): boolean {
    return !this.hidden;
  }
  set visible(visible: boolean) {
    this.hidden = !visible;
    this.changed();
  }

  /** The armature that it shows at present. */
  get inner(): Inner | undefined {
    return this.hidden ? undefined : this.look?.inner;
  }

  /** Shows something else where the skeleton's own display stands; undefined brings that back. */
  replaceDisplay(display: Container | undefined): void {
    const own = this.data.displays[this.shown];
    const place = own ? setTransform(still(), own.place) : still();
    this.replace(display && { place, node: new Holder({ children: [display] }) });
  }

  /** Shows another display of the same skeleton. False when it has none of that name. */
  changeDisplay(name: string): boolean {
    const display = this.supply.display(name);
    if (display) this.replace(display);
    return !!display;
  }

  /** Puts the slot where its bone is. */
  draw(): void {
    if (this.shown !== this.drawn) this.choose();
    const { look, node } = this;
    const out = node.localTransform;
    if (!look || this.hidden) {
      // no size: hiding it would have Pixi put the whole scene together anew
      out.a = out.b = out.c = out.d = 0;
      return;
    }
    multiply(out, this.bones[this.data.bone], look.place);
    look.mesh?.bend(this.moves, out);
    if (this.color !== this.painted) this.paint(node);
  }

  destroy(): void {
    this.release();
    this.picture.destroy();
    for (const look of this.looks.values()) look?.node?.destroy({ children: true });
  }

  /** Lets go of a replacement, which belongs to others. */
  private release(): void {
    if (this.replacement && 'node' in this.replacement) this.replacement.node?.removeChildren();
  }

  private replace(replacement: DisplayData | Look | undefined): void {
    this.release();
    this.replacement = replacement;
    this.drawn = undefined;
    this.changed();
  }

  private choose(): void {
    const display = this.shown < 0 ? undefined : (this.replacement ?? this.data.displays[this.shown]);
    this.drawn = this.shown;
    this.look = display && 'name' in display ? this.find(display) : display;
    if (this.look?.texture) this.picture.texture = this.look.texture;
    this.swap(this.look?.node ?? this.picture);
  }

  private find(display: DisplayData): Look | undefined {
    if (!this.looks.has(display)) this.looks.set(display, lookOf(display, this.bones, this.supply));
    return this.looks.get(display);
  }

  private swap(node: Container): void {
    const { parent } = this.node;
    if (node === this.node) return;
    if (parent) {
      parent.addChildAt(node, parent.getChildIndex(this.node));
      parent.removeChild(this.node);
    }
    this.node = this.blend(node);
    this.tint = -1;
    this.painted = undefined;
  }

  private blend(node: Container): Container {
    if (BLENDS.includes(this.data.blendMode)) node.blendMode = this.data.blendMode as BLEND_MODES;
    return node;
  }

  private paint(node: Container): void {
    const { color } = this;
    this.painted = color === this.data.color ? color : undefined;
    node.alpha = color[0];
    const tint = (percent(color[1]) << 16) | (percent(color[2]) << 8) | percent(color[3]);
    if (tint !== this.tint) {
      this.tint = tint;
      node.tint = tint;
    }
    this.picture.light = color[5] || color[6] || color[7] ? packLight(color[5], color[6], color[7]) : 0;
  }
}

const percent = (share: number): number => Math.round(Math.max(0, Math.min(share, 1)) * 255);
