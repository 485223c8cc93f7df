/** @namespace vis */
import { removeTweens } from '#engine/tween';
import { director } from '#framework/director';
import { clamp } from '#framework/helpers/numbers';
import { getConst } from '#framework/lookups';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import type { BattleUnit } from '../contracts/unit.ts';
import { currentSceneBattle } from '../contracts/view.ts';
import { Fading } from './fading.ts';
import { HudStdDisplay, HudStdNoSp } from './hudStdDisplay.ts';

const [FRIEND, FOE] = ['ZD-HPUI2_png', 'ZD-HPUI3_png'];

enum Mode {
  MODE_IDLE,
  MODE_HURT,
  MODE_HEAL,
}

/** Seconds before the second bar follows the first. */
const WAIT = 0.2;
/** from the head to the bar */
const GAP = 5;
/** How much a spotlight takes of the colours outside of it, and how soon: as the field darkens. */
const DARK = { share: 0.6, sec: 0.12 };
const greyOf = (light: number): number => Math.round(0xff * light) * 0x010101;

function displayFor(isBoss: boolean, withSp: boolean): HudStdDisplay {
  const display = isBoss || withSp ? new HudStdDisplay(isBoss, withSp) : new HudStdNoSp();
  display.anchorX = display.width / 2;
  display.anchorY = display.height;
  return display;
}

/** The bar above a unit. It goes on while a spotlight stops the fight, so that what was lost can still run off. */
export class HudStd extends Fading {
  target: BattleUnit | undefined;
  display: HudStdDisplay | undefined;
  mode = Mode.MODE_IDLE;
  hpcTimer = 0;
  /** health a second */
  hpcVelo = 0;
  /** to be drawn anew */
  upHp = false;
  upSp = false;
  /** from 0 to 1 */
  private shade = 0;
  readonly scene = currentSceneBattle();

  setTarget(unit: BattleUnit, isFriend: boolean): void {
    const { udata, heroCdata, bossType } = unit;
    const isBoss = bossType > 0;
    this.target = unit;
    this.display ??= displayFor(isBoss, (udata.spMax ?? 0) > 0);
    const { display } = this;
    if (!isBoss) display.imHp.source = isFriend ? FRIEND : FOE;
    display.hp = display.hpc = udata.hp;
    display.sp = udata.sp ?? 0;
    display.spMax = udata.spMax || (getConst<number[]>('MAX_RAGE', [])[heroCdata.job] ?? 1);
    display.imSite.source = getHeroCountryFlag(heroCdata.country, CountryFlagType.ROUND);
    this.setHpMax(udata.hpMax);
    this.upSp = true;
  }

  setHpMax(hpMax: number): void {
    if (this.display) this.display.hpMax = hpMax;
    this.hpcVelo = hpMax;
    this.upHp = true;
  }

  hurt(hp: number): void {
    const { display } = this;
    if (display) display.hp = clamp(hp, 0, display.hpMax);
    this.glide(Mode.MODE_HURT);
  }

  heal(hp: number): void {
    if (this.display) this.display.hpc = hp;
    this.glide(Mode.MODE_HEAL);
  }

  private glide(mode: Mode): void {
    this.mode = mode;
    this.hpcTimer = WAIT;
    this.upHp = true;
  }

  setSp(sp: number): void {
    if (this.display) this.display.sp = sp;
    this.upSp = true;
  }

  protected override onCreate(): void {
    const { display, scene } = this;
    if (!display) return;
    scene?.layerGUI.addChild(display);
    display.visible = this.show;
    display.alpha = 0;
    this.place(display);
  }

  protected override onUpdate(): void {
    const { display } = this;
    if (!display) return;
    if (this.upHp) {
      this.follow(display, director.tickSec);
      display.updateHp();
    }
    if (this.upSp) display.updateSp();
    this.upSp = false;
    this.place(display);
  }

  protected override onDestroy(): void {
    const { display } = this;
    this.target = undefined;
    this.display = undefined;
    if (!display) return;
    removeTweens(display);
    display.removeFromParent();
    display.destroy({ children: true });
  }

  /** The bar that waited comes after the other one. */
  private follow(display: HudStdDisplay, dt: number): void {
    if (this.mode !== Mode.MODE_IDLE) {
      this.hpcTimer -= dt;
      if (this.hpcTimer > 0) return;
    }
    const step = this.hpcVelo * dt;
    if (this.mode === Mode.MODE_HEAL) display.hp = Math.min(display.hp + step, display.hpc);
    if (this.mode === Mode.MODE_HURT) display.hpc = Math.max(display.hpc - step, display.hp);
    if (this.mode !== Mode.MODE_IDLE && display.hp !== display.hpc) return;
    this.mode = Mode.MODE_IDLE;
    this.upHp = false;
  }

  /** Above the head, also when a spotlight has made the hero larger. */
  private place(display: HudStdDisplay): void {
    const { target, scene } = this;
    if (!target) return;
    const { vPos, height, display: figure } = target.hero;
    display.x = vPos.x;
    display.y = vPos.y - height * (figure?.scaleY ?? 1) - GAP;
    const isLit = !figure?.parent || figure.parent === scene?.vfxLayers[2];
    this.shade = isLit ? 0 : Math.min(this.shade + director.tickSec / DARK.sec, 1);
    display.tint = greyOf(1 - DARK.share * this.shade);
  }
}
