/**
 * A page about one hero:
 *
 *     export class TabHeroSkill extends heroTab('TabHeroSkill') {
 *       override updateView(): void {
 *         const { heroData } = this.getMainView();
 *       }
 *     }
 *
 * `updateView` comes whenever the page is chosen, and whenever another hero is.
 *
 * @namespace hero2
 */
import { Component } from '#engine/display/component';
import type { Group } from '#engine/display/group';
import type { Parts, Skins } from '#engine/skins/parts';
import { director } from '#framework/director';
import { findAncestor } from '#ui/placing';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { ViewAgent } from '#ui/viewAgent';
import { HeroHost, PanelHeroType } from './heroHost.ts';

/** The title bar and the tabs. */
const BARS = 200;
/** Heights for which the pages were drawn. */
const [LOW, USUAL, HIGH] = [1000, 1242, 1500];
/** The row of heroes covers so much of the page. */
const ROW = 168;
/** Of the drawing in the middle: its half width and height, the top of the skills round the hero, and of his name. */
const [MIDDLE, HALF, CROWN, NAME] = [400, 320, 104, 496];

export class TabHeroView extends Component implements TabViewBase {
  type = PanelHeroType.myHero;
  protected readonly agent = new ViewAgent(this);
  private host: HeroHost | null = null;

  declare readonly gpTop: Group;
  declare readonly gpCenter: Group;
  declare readonly gpCenterBg: Group;
  declare readonly gpFigure: Group;
  declare readonly gpLamp: Group;
  declare readonly gpBottom: Group;
  declare readonly gpBottomBg: Group;

  updateView(): void {}
  protected _unSelect(): void {}

  onSelect(): void {
    this.updateView();
  }

  unSelect(): void {
    this._unSelect();
  }

  getMainView(): HeroHost {
    this.host ??= findAncestor(this, HeroHost);
    if (!this.host) throw new Error('a page of heroes lies in no panel of heroes');
    return this.host;
  }

  /** High screens give the hero more room, low ones shrink the whole page. */
  onResize(): void {
    const more = director.height - director.notchSize - BARS - USUAL;
    const grown = Math.max(more / (HIGH - USUAL), 0);
    const moved = more > 0 ? 1.5 * grown : Math.min(1, -more / (USUAL - LOW));
    const scale = more > 0 ? 1 : 1 - 0.15 * moved;
    const shrunk = { scaleX: scale, scaleY: scale };
    const verticalCenter = -135 - 75 * moved;
    Object.assign(this.gpCenter, { verticalCenter, ...shrunk });
    Object.assign(this.gpCenterBg, { verticalCenter });
    // its buttons stay below the row of heroes, and at both edges
    const top = 100 * grown + ROW * (1 - scale);
    Object.assign(this.gpTop, { top, right: undefined, percentWidth: 100 / scale, ...shrunk });
    for (const part of [this.gpBottom, this.gpBottomBg]) Object.assign(part, { height: 489 + 150 * grown, ...shrunk });
    this.fitFigure((more + USUAL) / 2 + verticalCenter, scale);
  }

  /** Hero, lamp and skills find room between the row of heroes and his name. */
  private fitFigure(middle: number, scale: number): void {
    const covered = HALF + (ROW - middle) / scale;
    const fit = Math.min(1, (NAME - covered) / (NAME - CROWN));
    const whole = fit * scale;
    Object.assign(this.gpFigure, { scaleX: fit, scaleY: fit, x: MIDDLE * (1 - fit), y: NAME * (1 - fit) });
    const y = HALF + (NAME - HALF) * scale - NAME * whole;
    Object.assign(this.gpLamp, { scaleX: whole, scaleY: whole, x: MIDDLE * (1 - whole), y });
  }

  protected override resized(): void {
    if (this.gpTop) this.onResize();
  }
}

/** The base of a page, from its skin; `base` is what it shares with other pages. */
export function heroTab<Name extends keyof Skins, T extends TabHeroView = TabHeroView>(
  skin: Name,
  base: new (skin: string) => T = TabHeroView as never,
): new (
  type?: PanelHeroType,
) => T & Parts<Name> {
  const Plain = base as new (skin: string) => TabHeroView;
  return class extends Plain {
    constructor(type = PanelHeroType.myHero) {
      super(skin);
      this.type = type;
    }
  } as never;
}
