/** @namespace firstRecharge */
import { Image } from '#engine/display/image';
import type { TweenGroup } from '#engine/display/tweenGroup';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { table } from '#framework/table';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { HeroIconRecommend2 } from '#summon/lineUps/memberIcons';
import { LOAD_TIMEOUT_SEC } from '#ui/animation/armature';
import { MClip } from '#ui/animation/mclip';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { unitOf } from '#ui/rows/items';
import { tap } from '#ui/tap';

declare module '#hero/rows' {
  interface CombRow {
    /** its name, as a picture */
    IMG?: string;
  }
}

/**
 * Multiplied by the scale of the interface when the figure is made.
 */
const FIGURE_SCALE = 2.05;
const LIGHT_SCALE = 2.5;
/** for a look at his comrades */
const READING = 3500;

/** A hero who has just come over, and those with whom he fights best. */
export class PanelFirstRechargeHero extends panel('PanelFirstRechargeHero', { zOrder: Z.TOP, mask: false }) {
  /**
   * The end of the light and the time limit both call `open`; whichever comes second finds this
   * set and does nothing.
   */
  private hasOpened = false;
  /**
   * Taps count for nothing until the entrance is over. Each way through `callComrades` has to set
   * this in the end, or the player could not leave.
   */
  private isClosable = false;
  /** his place in the line-up */
  private place = -1;

  constructor(private readonly heroId: number) {
    super();
  }

  override onCreate(): void {
    const { name, quality } = table.get('item', this.heroId);
    for (const part of [this.imStage, this.gpName, this.gpLineUp, this.lbClose]) part.alpha = 0;
    this.lbHasNotice.visible = false;
    this.lbName.text = name;
    // Filled from the left: a quality of 3 fills the children 0, 1 and 2. A child that is no image
    // still takes up a position.
    this.gpStar.children.forEach((star, i) => {
      if (star instanceof Image) star.source = i < quality ? 'star-3_png' : 'star-0_png';
    });
    this.showLineUp();
    tap(this, () => this.isClosable && this.close());
    this.enter();
  }

  private showLineUp(): void {
    const { heroId } = this;
    // The first line-up that contains him is taken, even if he belongs to several.
    const lineUp = Object.values(table.getAll('comb') ?? {}).find(({ HEROES }) => HEROES.includes(heroId));
    this.gpLineUp.visible = !!lineUp;
    // `place` stays at -1, so `callComrades` finds no row later and lets the player close at once.
    if (!lineUp) return;
    this.place = lineUp.HEROES.indexOf(heroId);
    this.imIcon.source = getHeroCountryFlag(unitOf(heroId).country, CountryFlagType.ROUND);
    this.imTitle.source = lineUp.IMG;
    this.lsHeroIcon.itemRenderer = HeroIconRecommend2;
    this.lsHeroIcon.data = lineUp.HEROES.map((id) => ({ id, show: id === heroId }));
  }

  /** On the short screen of a tablet the stage rises, and he is smaller: else his comrades would hide his legs. */
  private raiseStage(): void {
    const { gpHero, gpLineUp, imStage } = this;
    // With a height of 1000, a line-up 300 high and a bottom of 20, its upper edge lies at 680. A
    // hero at 730 is raised by 50, one at 600 not at all, since the difference is never taken
    // below 0.
    const hidden = Math.max(0, gpHero.y - (director.height - gpLineUp.height - Number(gpLineUp.bottom)));
    gpHero.y -= hidden;
    imStage.top = Number(imStage.top) - hidden;
  }

  private enter(): void {
    const { gpHero } = this;
    this.raiseStage();
    gpHero.addChild(getHeroIdle(this.heroId, FIGURE_SCALE * director.UIScale));
    // He starts at no size at all and grows after a short wait, regardless of whether the light
    // has loaded.
    tween(gpHero).set({ scaleX: 0, scaleY: 0 }).wait(300).to({ scaleX: 1, scaleY: 1 }, 300);
    const light = new MClip('action', 'effect_gacha_light_2', 1);
    light.scaleX = light.scaleY = LIGHT_SCALE;
    light.autoRemove = true;
    light.onceAnimComplete(this.open, this);
    this.gpWholeHeroEffect.addChild(light);
    this.setTimeout(this.open, this, LOAD_TIMEOUT_SEC * 1000); // a light that never comes must not keep the player here
  }

  private open(): void {
    if (this.hasOpened) return;
    this.hasOpened = true;
    // Strictly one after the other: the name and stage fade in, then the line-up, and his comrades
    // are called when both are complete.
    this.play(this.animFadeIn, () => this.play(this.embattleIn, () => this.callComrades()));
  }

  /** What ends before it is over, ends with the panel. */
  private play(group: TweenGroup, done?: () => unknown): void {
    this.getTweenGroupControl(group).play(0, (completed) => completed && done?.());
  }

  private callComrades(): void {
    // The rows were filled in the order of `HEROES`, so his place there is also his row.
    const icon = this.lsHeroIcon.rows[this.place];
    if (!(icon instanceof HeroIconRecommend2)) {
      this.isClosable = true;
      return;
    }
    icon.show();
    // The closing is allowed after the time for reading, together with the line-up's way out and
    // the looping animation.
    this.setTimeout(
      () => {
        this.play(this.embattleOut);
        this.getTweenGroupControl(this.tween).loop();
        this.isClosable = true;
      },
      null,
      READING,
    );
  }

  override onDestroy(): void {
    // A panel destroyed during the entrance would otherwise leave a tween running on a group that
    // is gone.
    removeTweens(this.gpHero);
  }
}
