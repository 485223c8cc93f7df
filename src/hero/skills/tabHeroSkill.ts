/**
 * A hero's skills: the ring shows all of them, the slip of paper tells of the chosen one. One level is bought there, or
 * as many of all as the bag pays.
 *
 * @namespace hero2
 */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { error, log } from '#framework/log';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { Answer } from '#net/reply';
import { checkItemCost } from '#ui/costs/checkCost';
import { toast } from '#ui/messages/toast';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import type { Hero } from '../model/hero.ts';
import type { Skill } from '../model/skill.ts';
import { setSkillDetailDesc } from '../model/skillDetail.ts';
import { PanelHeroType } from '../screen/heroHost.ts';
import { HeroOnStage } from '../screen/heroOnStage.ts';
import { heroTab } from '../screen/tabHeroView.ts';
import { bounceArrow, hideArrow, playRaised } from './raised.ts';
import { levelText, skillImages, unlockText } from './skillLooks.ts';
import { canRise, checkCostExist, planLevels, type SkillPlan, skillUpRow } from './skillPlan.ts';
import { listSkills, placeSkills } from './skillRing.ts';
import type { WidgetHeroSkill } from './widgetHeroSkill.ts';

/**
 * How long the button for all stays shut after a successful answer, before the page is drawn anew.
 */
const GLOW_MS = 500;

/**
 * `skills` and `cells` keep the same order, so one index serves both. `updateView` renews the two
 * and then selects again, which also settles the slip and the buttons. The button for all goes
 * through `upLevel`; the slip sends its own request and reports back by `onRaised`.
 */
export class TabHeroSkill extends heroTab('TabHeroSkill', HeroOnStage) {
  skills: Skill[] = [];
  /** a request for all of them is on its way, or what it has raised still shines */
  flagAnim = false;
  selectWidgetSkill?: WidgetHeroSkill;
  /**
   * From 0; -1 stands for a hero just come, and `onSelectSkill` turns it into the first skill.
   */
  private _selectIndex = -1;
  private shownHero?: Hero;
  /**
   * Empty also when there are more than six skills, because `placeSkills` then places none.
   */
  private cells: WidgetHeroSkill[] = [];

  protected override skinned(): void {
    tap(this.bnUp, () => this.raiseAll());
  }

  override updateView(): void {
    super.updateView();
    const { hero } = this;
    // Another hero starts at his first skill with the button open. The flag has to be cleared
    // here, since the callback and the timer in `upLevel` give up once the hero has changed. For
    // the same hero the chosen place is kept.
    if (hero !== this.shownHero) {
      this._selectIndex = -1;
      this.flagAnim = false;
    }
    this.shownHero = hero ?? undefined;
    this.skills = this.getHeroSkillList(hero);
    this.showRing();
    this.onSelectSkill(this._selectIndex);
  }

  /**
   * The two parts differ for a skill without `cdata`: `listSkills` drops it, the second filter
   * lets it through.
   */
  getHeroSkillList(hero: Hero | null): Skill[] {
    return hero ? [...listSkills(hero.skillList), ...hero.upQualitySkills.filter(({ cdata }) => !cdata?.hide)] : [];
  }

  /** What still shines on a skill goes on shining. */
  private showRing(): void {
    const { cells, skills } = this;
    // The very same skill objects in the same order count as the same ring. Placing them anew
    // would empty the ring and cut off the clips that still play on its cells.
    const isSame = cells.length === skills.length && cells.every(({ skill }, i) => skill === skills[i]);
    if (isSame) for (const cell of cells) cell.onRefresh();
    else this.cells = placeSkills(this.gpSkill, skills, ({ slot }) => this.onSelectSkill(slot - 1));
  }

  /**
   * An index outside the list falls back to 0: with three skills, 4 selects the first. With no
   * skills the slip is emptied and `selectWidgetSkill` becomes undefined.
   */
  onSelectSkill(index: number): void {
    const { skills, cells } = this;
    this._selectIndex = skills[index] ? index : 0;
    const selected = skills[this._selectIndex];
    this.lsSkill.data = selected ? [selected] : [];
    for (const cell of cells) cell.unSelect();
    this.selectWidgetSkill = cells[this._selectIndex];
    this.selectWidgetSkill?.onSelect();
    const isOwn = this.type !== PanelHeroType.otherPlayer && skills.length > 0;
    // Looks at prices alone, not at the player's level. The button therefore stays when he is too
    // low for the next step, and `raiseAll` tells him so on a tap.
    const canGrow = skills.some(({ dsLevel }) => checkCostExist(skillUpRow(dsLevel.value)));
    this.bnUp.visible = isOwn && canGrow;
    this.imMaxLv.visible = isOwn && !canGrow;
  }

  // All at once

  private raiseAll(): void {
    if (this.flagAnim) return;
    const playerLevel = kuser.remote.fetch('level', 1);
    if (!this.skills.some((skill) => canRise(skill, playerLevel))) {
      toast('skillMaxLv');
      return;
    }
    // Worked out from what the bag holds; if it pays for no level at all, the plan is empty and no
    // request goes out.
    const plan = this.calcAllCost();
    this.calcAllCost(true).costArr.every((cost) => checkItemCost(cost)); // only tells what is missing
    if (plan.cids.length) this.upLevel(plan);
  }

  /** What the bag can pay, or with `force` all that the player's level allows. */
  calcAllCost(force = false): SkillPlan {
    // With an endless purse no cost is ever too high, so only prices, the player's level and the
    // passes in `planLevels` end the climb.
    const held = (id: number) => (force ? Number.POSITIVE_INFINITY : kuser.inventory.countItem(id));
    return planLevels(this.skills, kuser.remote.fetch('level', 1), held);
  }

  upLevel({ cids, upLvs }: SkillPlan): void {
    const { hero, skills } = this;
    // Kept from before the request, to find out afterwards what has risen: with 10, 10, 10 before
    // and 11, 11, 10 after, the first two cells are marked.
    const before = skills.map(({ dsLevel }) => dsLevel.value);
    log(`武将技能升级，lvs:${before},scids:${cids}`);
    // Takes over whether the request went out; if it was refused, the flag is false and the button
    // stays open.
    this.flagAnim = this.doUpSkillLv(cids, upLvs, ({ code }) => {
      if (this.hero !== hero || !this.onStage) return;
      const risen = this.cells.filter(
        ({ skill }, i) => skill?.dsLevel.value !== before[i] && skill?.cdata?.typeDisplay !== def.SKILL_TYPE_NOT_UPDATE,
      );
      // After an error, or when no level has changed, there is nothing to wait for and the button
      // opens at once.
      this.flagAnim = !code && risen.length > 0;
      if (!this.flagAnim) return;
      for (const cell of risen) {
        // A skill whose level changed without being asked for does not shine.
        if (!cids.includes(cell.skill?.cid ?? 0)) continue;
        cell.playUlAnim();
        cell.playClip();
      }
      this.agent.setTimeout(
        () => {
          // Within the half second another hero may have been chosen; his flag and view are not
          // this timer's business.
          if (this.hero !== hero) return;
          this.flagAnim = false;
          this.updateView();
        },
        null,
        GLOW_MS,
      );
    });
  }

  /** False when another request still waits for its answer. */
  doUpSkillLv(cids: number[], levels: number[], callback: Answer): boolean {
    // Also false when there is no `myHero`.
    return !!this.myHero?.doUpSkillLv(cids, levels, callback);
  }

  /** One level was bought on the slip of paper. */
  onRaised(skill: Skill): void {
    // The answer may come after another hero was chosen; then his ring stays untouched.
    if (skill.hero !== this.hero) return;
    this.updateView();
    // Looked up only after `updateView`, which may have put new cells in place of the old ones.
    const cell = this.cells.find((cell) => cell.skill === skill);
    cell?.playUlAnim();
    cell?.playClip();
  }
}

const DESCRIPTION_FONT = 1220;
const BOUNCE_MS = 2000;
const [NAME, KNOWN, LOCKED] = [0x37200c, 0x69471e, 0x8c7e52];

/**
 * All about one skill, and the button that raises it by a level.
 *
 * @namespace global
 */
export class WidgetHeroSkillItem extends row<Skill>()('WidgetHeroSkillItem') {
  /**
   * Count of the first cost of the next level, or 0 if it has none. `offerLevel` sets it and
   * `raise` checks it as gold.
   */
  private price = 0;

  constructor() {
    super();
    tap(this.bnUp, () => this.raise());
  }

  get isLocked(): boolean {
    return !this.data.dsLevel.value;
  }

  /**
   * The arrow goes first, as it may still bounce for the skill shown before.
   */
  override dataChanged(): void {
    hideArrow(this.imArrow);
    this.lbLevel.text = str('lbLevel', levelText(this.data));
    this.lbName.text = this.data.cdata?.name ?? '';
    this.updateInfo();
  }

  updateInfo(): void {
    const { isLocked } = this;
    const { cid, cdata, dsLevel } = this.data;
    this.lbName.textColor = NAME;
    this.lbLocked.visible = isLocked;
    // Without its row only the name's colour and the locked text's visibility are set; the
    // remaining parts stay as they were.
    if (!cdata) {
      error('读表失败，cSkill,', cid);
      return;
    }
    if (isLocked) {
      // `offerLevel` decides about these same parts for an unlocked skill, so each branch has to
      // set all three.
      for (const part of [this.gpOpera, this.bnUp, this.lbLevel]) part.visible = false;
      this.lbLocked.text = unlockText(this.data);
    } else this.offerLevel();
    const images = skillImages(cdata, isLocked, true);
    this.imIcon.source = images.icon;
    this.imgType.source = images.type;
    // A locked skill is at 0 and is described as it would be at level 1.
    setSkillDetailDesc(this.lbExplain, cid, dsLevel.value || 1, DESCRIPTION_FONT);
    this.lbExplain.textColor = isLocked ? LOCKED : KNOWN;
  }

  private offerLevel(): void {
    const { showOnly, cdata, dsLevel } = this.data;
    const level = dsLevel.value;
    const next = skillUpRow(level);
    // Skills of this one type show neither a level nor the button, whatever their price.
    const hasLevels = cdata?.typeDisplay !== getConst('DOWER_SKILL_TYPE', 0);
    const canGrow = checkCostExist(next);
    if (!canGrow && level > table.maxSkillLevel)
      error('技能还没升到和武将相同的等级已无法读取升级消耗，请检查配表，lv:', level);
    this.lbLevel.visible = hasLevels;
    this.bnUp.visible = hasLevels;
    this.gpOpera.visible = hasLevels && canGrow && !showOnly;
    if (!this.gpOpera.visible) hideArrow(this.imArrow);
    this.price = canGrow ? next.cost[0][1] : 0;
    this.lbNum.text = num2str(this.price);
  }

  /**
   * First the level and the price row are checked, then the gold, and only then is the request
   * sent. The hero is looked up among the player's own, so for anybody else nothing is sent.
   */
  private raise(): void {
    const { data: skill } = this;
    if (!canRise(skill, kuser.remote.fetch('level', 1))) {
      toast('skillMaxLv');
      return;
    }
    if (!checkItemCost(def.ITEM_GOLD, this.price)) return;
    const page = findAncestor(this, TabHeroSkill);
    kuser.heroManage.heroes[skill.hero.sid ?? '']?.doUpSkillLv([skill.cid], [1], ({ code }) => {
      if (code || !this.onStage) return;
      // The slip may have been given another skill while the answer was on its way. Then it stays
      // as it is, but the page still hears of the raise.
      if (this.data === skill) {
        this.playUlAnim();
        this.playClip();
        this.updateInfo();
      }
      page?.onRaised(skill);
    });
  }

  playUlAnim(): void {
    bounceArrow(this.imArrow, BOUNCE_MS);
  }

  playClip(): void {
    hideArrow(this.imArrow);
    playRaised(this.gpClip);
  }

  /**
   * The bounce is an endless loop, so it has to be stopped when the slip goes.
   */
  protected override leaveStage(): void {
    super.leaveStage();
    hideArrow(this.imArrow);
  }
}
