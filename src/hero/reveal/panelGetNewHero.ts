/**
 * A hero in his new shape: the light opens around him, then come his name and his stars.
 *
 * @namespace hero
 */
import { removeTweens, tween } from '#engine/tween';
import { sound } from '#framework/sound';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { tapOnce } from '#ui/tap';
import { WidgetHeroStar } from '#ui/widgets/widgetHeroStar';
import { Hero } from '../model/hero.ts';

const NEW_SHAPE = 200219;
const OFF_MIDDLE = 20;
const CLIP_SCALE = 2.5;
const TURN = 6000;
const PULSE = 500;

/** Occasions on which a tap anywhere ends it. */
enum Occasion {
  /** it ends by itself, too */
  brief = 3,
  /** and a line below him says so */
  withTips = 4,
}
const BRIEF_MS = 600;

interface NewShape {
  /** the hero's item */
  id: number;
  star?: number;
  /** the occasion; on others than those above it waits for its button */
  type?: Occasion | number;
  showMask?: boolean;
  /** runs when everything has come */
  cb?: () => unknown;
}

export class PanelGetNewHero extends panel('PanelGetNewHero', { zOrder: Z.FLOAT, scaleMode: ScaleMode.FULL_SCREEN }) {
  private figure?: object;
  private hasOpened = false;

  constructor(private readonly shape: NewShape) {
    super({ mask: !!shape.showMask });
    this.verticalCenter = OFF_MIDDLE;
    this.touchEnabled = false;
  }

  override onCreate(): void {
    const { id, star = 1 } = this.shape;
    sound.play(NEW_SHAPE);
    this.rect.alpha = 0;
    this.gpEmbt.visible = false;
    this.lbTips.visible = false;
    const hero = Hero.fromCid(id);
    this.lbName.text = hero.getFullName(star);
    this.gpStar.addChild(new WidgetHeroStar()).setStar(hero.iData?.quality ?? 0);
    this.rare.source = getRareImgLabel(hero.iData, RARE_LABEL_TYPE.FLAG);
    tapOnce(this.bnClose, () => this.close());
    this.enter(hero, star);
  }

  private enter(hero: Hero, star: number): void {
    const figure = this.gpHero.addChild(hero.createUIDisplay(star));
    this.figure = figure;
    tween(figure).set({ scaleX: 0, scaleY: 0 }).wait(300).to({ scaleX: 1, scaleY: 1 }, 300, 'quadOut');

    const light = new MClip('action', 'effect_gacha_light_2', 1);
    light.scaleX = light.scaleY = CLIP_SCALE;
    light.autoRemove = true;
    light.onceAnimComplete(this.open, this);
    this.gpWholeHeroEffect.addChild(light);
    this.setTimeout(this.open, this, LOAD_TIMEOUT_SEC * 1000); // a light that never comes must not keep him here
  }

  private open(): void {
    if (this.hasOpened) return;
    this.hasOpened = true;
    this.clearAllTimeOut();
    this.getTweenGroupControl(this.animFadeIn).play(0, this.settle, this);
  }

  private settle(): void {
    tween(this.imLight).to({ angle: 360 }, TURN).loop();
    tween(this.imCircle).to({ scaleX: 1.1, scaleY: 1.1 }, PULSE).to({ scaleX: 1, scaleY: 1 }, PULSE).loop();
    const { type, cb } = this.shape;
    this.bnClose.visible = type !== Occasion.brief;
    cb?.();
    if (type === Occasion.brief) this.setTimeout(this.close, this, BRIEF_MS);
    else if (type === Occasion.withTips) {
      Object.assign(this.lbTips, { visible: true, alpha: 0 });
      this.getTweenGroupControl(this.tips).loop();
    } else return;
    tapOnce(this, () => this.close());
  }

  override onDestroy(): void {
    for (const part of [this.figure, this.imLight, this.imCircle]) if (part) removeTweens(part);
  }
}
