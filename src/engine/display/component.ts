/**
 * A box whose inside a skin draws. The skin's named parts are members of the component as soon as its skin is set,
 * which a constructor argument does before the subclass's own constructor goes on:
 *
 *     export class WgtLevel extends widget('WgtLevel') {
 *       level = 1;
 *       protected override skinned(): void {
 *         this.lbLevel.text = `${this.level}`;
 *       }
 *     }
 *
 * @namespace ui
 */
import { type AnyClass, nameOfClass } from '../registry.ts';
import { report } from '../report.ts';
import { assign, buildSkin, enterState, type Stateful } from '../skins/build.ts';
import type { SkinNode } from '../skins/format.ts';
import { fetchSkin, findSkin } from '../skins/theme.ts';
import { Box, type Size } from './box.ts';

export class Component extends Box {
  private named: string | SkinNode | undefined;
  private elements: Box[] = [];
  private skinParts: Record<string, object> = {};
  private stateful: Stateful[] = [];
  private state = '';
  /** what the skin says of its own size */
  protected skinSize: Partial<Size> = {};
  private isWhole = false;

  constructor(skin?: string | SkinNode) {
    super();
    this.once('added', this.becomeWhole, this);
    if (skin) this.skin = skin;
  }

  /** The name of the skin, its file, or a skin itself. Another one replaces the elements of the first and keeps what code added. */
  get skin(): string | SkinNode | undefined {
    return this.named;
  }
  set skin(skin: string | SkinNode | undefined) {
    if (skin === this.named) return;
    this.named = skin;
    this.dropSkin();
    const node = typeof skin === 'string' ? findSkin(skin) : skin;
    if (node) this.useSkin(node);
    else if (skin) void this.awaitSkin(skin as string);
    this.invalidate();
  }

  /** It may lie in a file of its own. */
  private async awaitSkin(name: string): Promise<void> {
    const coming = fetchSkin(name);
    if (!coming) return report.error(`There is no skin named ${name}`);
    try {
      const node = await coming;
      if (this.destroyed || this.named !== name) return;
      this.useSkin(node);
      this.invalidate();
    } catch (failure) {
      report.error(`The skin ${name} does not come: ${failure}`);
    }
  }

  /** The state of the skin, such as "up", "down" or "disabled". */
  get currentState(): string {
    return this.state;
  }
  set currentState(state: string) {
    if (state === this.state) return;
    this.state = state;
    enterState(this.stateful, state);
  }

  /** Whether the skin has a look of its own for a state. */
  protected hasState(state: string): boolean {
    return this.stateful.some(({ node }) => node.only?.includes(state) || (node.when && state in node.when));
  }

  /**
   * The time to fill the skin's parts: all fields have their values, and so have the attributes that a skin gives to
   * this component. Comes when it gets its first parent, and then at once for each new skin. Buttons and bars have one of
   * their own, which an override calls.
   */
  protected skinned(): void {}

  private becomeWhole(): void {
    this.isWhole = true;
    const members = this as Record<string, unknown>;
    for (const [name, part] of Object.entries(this.skinParts)) {
      if (members[name]) continue;
      members[name] = part;
      report.error(`${nameOfClass(this.constructor as AnyClass)}.${name} is a skin's part and takes no first value`);
    }
    if (this.named) this.skinned();
  }

  private useSkin(skin: SkinNode): void {
    const { elements, parts, stateful } = buildSkin(skin);
    const { width, height, ...props } = skin.props ?? {};
    this.skinSize = { width: width as number | undefined, height: height as number | undefined };
    assign(this, props);
    Object.assign(this, parts);
    this.skinParts = parts;
    this.stateful = stateful;
    this.elements = elements;
    elements.forEach((element, i) => {
      this.addChildAt(element, i);
    });
    if (this.state) enterState(stateful, this.state);
    if (this.isWhole) this.skinned();
  }

  private dropSkin(): void {
    for (const name of Object.keys(this.skinParts)) delete (this as Record<string, unknown>)[name];
    for (const element of this.elements) element.destroy({ children: true });
    this.skinParts = {};
    this.elements = [];
    this.stateful = [];
    this.skinSize = {};
  }

  protected override measure(): Size {
    const { width, height } = this.skinSize;
    if (width !== undefined && height !== undefined) return { width, height };
    const content = super.measure();
    return { width: width ?? content.width, height: height ?? content.height };
  }
}
