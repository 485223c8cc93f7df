/**
 * What a step inside a tier has brought: to somebody who fights, and to all others, who can assist. Whoever opens it hears
 * by `setRetCall` which skill the hero has learnt.
 *
 * @namespace hero2
 */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { Parts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { MClip } from '#ui/animation/mclip';
import { playLvupEffect } from '#ui/growthLight';
import { getIcon } from '#ui/icons';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { View } from '#ui/view';
import { getPropName } from '../model/newHeroes.ts';
import type { MyHero } from '../own/myHero.ts';
import { getHeroAssistPro } from '../properties/assistProps.ts';
import { mainPropertiesOf } from '../screen/mainProperties.ts';
import { learntAt } from './learnt.ts';

/** Where a row has its parts. */
const [BAR, NAME, OLD, NEW] = [0, 1, 2, 3];
/**
 * Delay from row to row: the lights start at 0, 100, 200 and 300 ms.
 */
const LATER = 100;
const SKILL_MS = 400;
const TURN_MS = 6000;

/**
 * `gpHelp` is optional because the two panels share `Result` and only the one for assisting writes
 * to that row.
 */
type Shown = Parts<'h2HeroUpStar'> & { gpHelp?: Group };
// biome-ignore lint/correctness/noUnusedVariables: it gives the class below the parts of its skin
interface Result extends Shown {}

/**
 * What both panels share. `of` has to run before `onCreate`, which reads `hero`, `from` and `to`;
 * the subclasses call it in their constructors. Each of them fills the rows in its own
 * `showGains`, while the names, lights and learnt skill are handled here.
 */
class Result extends View {
  protected hero!: MyHero;
  protected from = 0;
  protected to = 1;

  /** `record`: of the one who was raised */
  of(record: { sid?: string }): this {
    // The `sid` must be that of a hero the player owns, since his star is read straight away.
    this.hero = kuser.heroManage.heroes[record.sid ?? ''];
    // Never below 1, so `from` never falls below 0: star 5 gives 4 to 5, and star 0 is shown as 0
    // to 1.
    this.to = Math.max(this.hero.data.star, 1);
    this.from = this.to - 1;
    return this;
  }

  override onCreate(): void {
    const { hero, gpHp, gpAtk, gpDef, gpHelp } = this;
    this.lbName1.text = hero.getFullName(this.from);
    this.lbName2.text = hero.getFullName();
    this.showGains();
    for (const [k, row] of [gpHp, gpAtk, gpDef, gpHelp].entries()) {
      const bar = row?.getChildAt(BAR) as Box | undefined;
      // The light reaches from the bar's left edge to the right end of the row. The width of
      // `gpAtk` serves for every row: 500 wide with a bar at 20 makes 480.
      if (bar) playLvupEffect(bar, gpAtk.width - bar.x, LATER * k);
    }
    this.showSkill();
    tap(this, () => this.close());
  }

  /**
   * Empty here; each panel compares its own kind of values. It is called from `onCreate`, once the
   * hero is known.
   */
  protected showGains(): void {}

  /**
   * Without `name` the row keeps the label it already has.
   */
  protected write(row: Group, old: string, now: string, name?: string): void {
    (row.getChildAt(OLD) as Label).text = old;
    (row.getChildAt(NEW) as Label).text = now;
    if (name) (row.getChildAt(NAME) as Label).text = `${name}:`;
  }

  /**
   * When this star opens no skill, the part for it is hidden and no value is set for the opener.
   */
  private showSkill(): void {
    const skill = learntAt(this.hero, this.to);
    const { gpSkill, gpSkillIcon, imLight } = this;
    gpSkill.showing = !!skill;
    if (!skill) return;
    // Set at once and not after the animation, so the opener gets it however early the panel is
    // closed.
    this.setRetVal(skill.cid);
    this.lbSkillName.text = skill.cdata?.name ?? '';
    this.imIcon.source = getIcon(skill.cdata?.icon);
    // Invisible for 400 ms, then there in one step, just as the icon starts to shrink.
    tween(gpSkill).set({ alpha: 0 }).wait(SKILL_MS).set({ alpha: 1 });
    // The icon shrinks from three times its size to slightly too small and springs back to 1. With
    // 400 ms of waiting, 400 and 100, the clip and the turning light come after 900 ms.
    tween(gpSkillIcon)
      .set({ scaleX: 3, scaleY: 3, alpha: 0.7 })
      .wait(SKILL_MS)
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 1 }, SKILL_MS, 'cubicInOut')
      .to({ scaleX: 1, scaleY: 1 }, 100, 'cubicInOut')
      .call(() => {
        this.gpSkillMc.addChild(new MClip('YXTX-XY02'));
        imLight.visible = true;
        tween(imLight).to({ angle: 360 }, TURN_MS).loop();
      });
  }

  /**
   * The light turns without end, and the icon's last step would still add a clip if the panel were
   * closed within the first 900 ms. `gpHelp` may be absent, hence the check for each row.
   */
  override onDestroy(): void {
    const { gpHp, gpAtk, gpDef, gpHelp } = this;
    for (const part of [this.imLight, this.gpSkillIcon, this.gpSkill]) removeTweens(part);
    for (const row of [gpHp, gpAtk, gpDef, gpHelp]) if (row) removeTweens(row.getChildAt(BAR));
  }
}

/**
 * For the hero's own properties, now and at the star before.
 */
export class PanelHeroUpStar extends panel('h2HeroUpStar', { tapOutsideClose: true }, Result) {
  constructor(record: { sid?: string }) {
    super();
    this.of(record);
  }

  protected override showGains(): void {
    const { hero } = this;
    const now = hero.getProperty();
    // Assumes his present level with the former star, so the difference shown comes from the star
    // alone.
    const before = hero.getAssumedProperty(hero.data.level, this.from);
    for (const [row, property] of Object.entries(mainPropertiesOf(hero)))
      this.write(this[row as 'gpHp'], itoa(before[property], true), itoa(now[property], true));
  }
}

/**
 * For what he gives as an assistant, which depends on his `cid` and star, not on his level.
 */
export class PanelHeroUpStarAssist extends panel('h2HeroUpStarAssist', { tapOutsideClose: true }, Result) {
  constructor(record: { sid?: string }) {
    super();
    this.of(record);
  }

  protected override showGains(): void {
    const { hero, gpHp, gpAtk, gpDef } = this;
    const [before, now] = [this.from, this.to].map((star) => getHeroAssistPro(hero.cid, star));
    // The order of `now.base` decides which row a property gets, and the old value is found by the
    // property's name, 0 if it is new. A fourth property would find no row and be left out.
    for (const [i, [property, value = 0]] of Object.entries(now.base).entries()) {
      const row = [gpHp, gpAtk, gpDef][i];
      if (row) this.write(row, num2str(before.base[property] ?? 0), num2str(value), getPropName(property));
    }
    this.write(this.gpHelp, toPercent(before.rate || 0), toPercent(now.rate || 0), str('lbBaseAttr'));
  }
}
