/**
 * A hero has taken his next form: both side by side, what he has gained, and the skill that is new.
 *
 * @namespace hero2
 */
import type { Box } from '#engine/display/box';
import { widget } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { MClip } from '#ui/animation/mclip';
import { playMclipEffect } from '#ui/animation/playMclipEffect';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { getPropName } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';

/**
 * The order here is the order of the rows on the panel.
 */
const KEYS = ['hpMax', 'phyAtk', 'phyDef', 'hpMaxGrow', 'phyAtkGrow', 'phyDefGrow'] as const;

const [RAISED, STRUCK] = [200211, 200198];
const EASE = 'cubicInOut';
/**
 * Waiting times: before anything shows, before the first row's light, between rows, and between
 * the rows and the skill.
 */
const [ALONE, FIRST, EACH, REST] = [500, 500, 100, 300];
const ASIDE = 600;
const [LOW, HIGH] = [20, 550];

export class PanelHeroUpQualitySuccess extends panel('PanelHeroUpQualitySuccess', {
  scaleMode: ScaleMode.SCALE,
  tapOutsideClose: true,
}) {
  /**
   * Boxes that were given a tween through `move`, kept so that `onDestroy` can stop them.
   */
  private readonly moving: Box[] = [];
  private rows: readonly WidgetUpQualityAttr[] = [];

  constructor(
    private readonly preCid: number,
    private readonly nextCid: number,
  ) {
    super();
  }

  /**
   * Fills in both forms first, then hides everything and leaves only the opening effect to be seen
   * until `reveal`.
   */
  override onCreate(): void {
    const { preCid, nextCid, gpTitle, gpBg, gpContent } = this;
    sound.play(RAISED);
    this.showForm(preCid, this.lbName1, this.lbLevel1, this.widgetStar1);
    this.showForm(nextCid, this.lbName2, this.lbLevel2, this.widgetStar2);
    // A value that the table lacks is shown as 0.
    const [before, now] = [preCid, nextCid].map((cid) => table.get('unit', cid) as unknown as Record<string, number>);
    this.rows = KEYS.map((key) => {
      const row = new WidgetUpQualityAttr();
      row.setAttr(getPropName(key), before[key] ?? 0, now[key] ?? 0);
      return row;
    });
    this.gpAttrs.addChild(...this.rows);
    // `reveal` moves from these starting values: unseen, the background 20 high and the content
    // 600 off the centre.
    gpTitle.alpha = gpBg.alpha = gpContent.alpha = 0;
    gpBg.height = LOW;
    gpContent.horizontalCenter = ASIDE;
    playMclipEffect('JH-JHTX01', this.gpEffect);
    this.setTimeout(this.reveal, this, ALONE);
  }

  /**
   * Both forms are shown at level 1, whatever level the hero has.
   */
  private showForm(
    cid: number,
    name: PanelHeroUpQualitySuccess['lbName1'],
    level: PanelHeroUpQualitySuccess['lbLevel1'],
    stars: PanelHeroUpQualitySuccess['widgetStar1'],
  ): void {
    const { name: text, quality } = table.get('item', cid);
    name.text = text;
    setItemQualityColor(name, quality);
    level.text = str('lbLevel2', 1);
    stars.setStar(quality);
  }

  /** The first one that he could not do before. */
  private get learnt(): number | undefined {
    const [before = [], now = []] = [this.preCid, this.nextCid].map((cid) => table.get('unit', cid).skills);
    // Equal numbers of skills count as nothing learnt. From [1, 2] to [1, 2, 3] it is 3, and of
    // several new ones the lowest id wins.
    if (before.length === now.length) return undefined;
    return now.filter((skill) => !before.includes(skill)).sort((a, b) => a - b)[0];
  }

  /**
   * Tweens on the panel's own parts should start here; one started directly would not be stopped
   * in `onDestroy`.
   */
  private move<T extends Box>(part: T) {
    this.moving.push(part);
    return tween<Box>(part);
  }

  /**
   * Title and background take 500, and the content waits just as long before it slides in.
   */
  private reveal(): void {
    this.move(this.gpTitle).to({ alpha: 1 }, 500, EASE);
    this.move(this.gpBg).to({ alpha: 1, height: HIGH }, 500, EASE);
    this.move(this.gpContent).wait(500).to({ alpha: 1, horizontalCenter: 0 }, 300, EASE);
    for (const [i, row] of this.rows.entries()) row.playAni(FIRST + EACH * i);
    // Taps on the panel itself close it from now on, not during the opening effect.
    tap(this, () => this.close());
    const { learnt } = this;
    // With six rows this is 500 + 600 + 300 = 1400. Without a new skill that part is left out.
    if (learnt) this.setTimeout(() => this.showSkill(learnt), null, FIRST + EACH * this.rows.length + REST);
  }

  /** It strikes, and goes on shining. */
  private showSkill(id: number): void {
    const { icon, name } = table.get('skill', id);
    const { gpSkillIcon, imLight } = this;
    this.imSkill.source = getIcon(icon);
    this.lbSkill.text = name;
    this.gpSkill.visible = true;
    this.gpSkillInner.alpha = 0;
    // Appears at once after 500, the moment at which the icon begins to shrink.
    this.move(this.gpSkillInner).wait(500).set({ alpha: 1 });
    // The icon falls from three times its size to 0.9, sounds as it lands and springs back to 1.
    Object.assign(gpSkillIcon, { scaleX: 3, scaleY: 3, alpha: 0.7 });
    this.move(gpSkillIcon)
      .wait(500)
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 1 }, 400, EASE)
      .call(() => sound.play(STRUCK))
      .to({ scaleX: 1, scaleY: 1 }, 100)
      .call(() => {
        this.gpSkillMc.addChild(new MClip('YXTX-XY02'));
        // One turn in 6000, without end, so it has to be removed when the panel goes.
        this.move(imLight).set({ angle: 0 }).to({ angle: 360 }, 6000).loop();
      });
  }

  /**
   * The rows are not in `moving`; they stop their own light in `leaveStage`.
   */
  override onDestroy(): void {
    for (const part of this.moving) removeTweens(part);
  }
}

/**
 * A value of both forms.
 *
 * @namespace global
 */
export class WidgetUpQualityAttr extends widget('WidgetUpQualityAttr') {
  setAttr(name: string, before: number, now: number): void {
    this.lbName.text = name;
    this.lbOld.text = num2str(before);
    this.lbNew.text = num2str(now);
    // The light stays hidden until `playAni`.
    this.imLight.alpha = 0;
  }

  /** A light runs through it. */
  playAni(delay: number): void {
    // Grows for 300, stays for 400 and fades for 200, so a row with a delay of 500 is done at
    // 1400.
    tween<Box>(this.imLight)
      .set({ width: 0, alpha: 0 })
      .wait(delay)
      .to({ width: 330, alpha: 1 }, 300, EASE)
      .wait(400)
      .to({ alpha: 0 }, 200, EASE);
  }

  /**
   * The light may still be running when the panel is closed early.
   */
  protected override leaveStage(): void {
    removeTweens(this.imLight);
  }
}
