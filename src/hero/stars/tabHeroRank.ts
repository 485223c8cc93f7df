/**
 * A hero rises star by star, for things and other heroes. The last step of a tier leads into the next one, where he has
 * a new shape.
 *
 * @namespace hero2
 */
import { Image } from '#engine/display/image';
import { classByName, createByName } from '#engine/registry';
import { removeTweens, tween } from '#engine/tween';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { playMclipEffect } from '#ui/animation/playMclipEffect';
import { judgeMaterialEnough } from '#ui/costs/checkCost';
import { emptyBox } from '#ui/emptyBox';
import { alert, showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { getJobImage } from '#ui/pictures/heroImages';
import { tap } from '#ui/tap';
import { getJobText, type HeroStarRow } from '#ui/texts/heroTexts';
import { setHover } from '#ui/tooltips/setHover';
import type { View } from '#ui/view';
import { HERO_FROMS } from '../costs/costSlot.ts';
import { countSids } from '../costs/countSids.ts';
import { isHeroSlot, payersOf } from '../costs/payers.ts';
import { checkHeroCanRegressRank, RegressKind } from '../growth/checkHeroCanRegressRank.ts';
import type { Skill } from '../model/skill.ts';
import type { MyHero } from '../own/myHero.ts';
import { HoverOthersSkill } from '../parts/hoverSkill.ts';
import { calcHeroAssistMul } from '../properties/assistProps.ts';
import { loadNewShape } from '../reveal/loadReveal.ts';
import { PanelHeroType } from '../screen/heroHost.ts';
import { showMainProperties } from '../screen/mainProperties.ts';
import { PaidHeroTab } from '../screen/paidHeroTab.ts';
import { heroTab } from '../screen/tabHeroView.ts';
import { listSkills, placeSkills } from '../skills/skillRing.ts';
import type { WidgetHeroSkill } from '../skills/widgetHeroSkill.ts';
import { starPrices } from './heroPrices.ts';
import { learntAt } from './learnt.ts';
import { PanelHeroUpStar, PanelHeroUpStarAssist } from './panelHeroUpStar.ts';

/** By tier, from 1. */
export const STAR_TAGS = [
  null,
  'W-YXJJ-ZSTB00_png',
  'W-YXJJ-ZSTB01_png',
  'W-YXJJ-ZSTB02_png',
  'W-YXJJ-ZSTB03_png',
] as const;
/**
 * Heroes of a lower quality show no tag for their tier.
 */
const FIRST_TAGGED = 6;

const NOTCH = { source: 'W-YXJJ-JDu4_png', anchorX: 3 };
const FILL_MS = 300;

const NOBODY_CHOSEN = 350;
/**
 * Payers above this quality, or marked rare, are only given up after a question: 6 passes unasked,
 * 7 does not.
 */
const USUAL = 6;
const RAISED = 200211;

/**
 * Both panels are looked up by name in the registry and not imported, so either may be absent.
 * Without the first a new tier goes straight on to the skill; without the second the button for it
 * stays hidden.
 */
const REVEAL = 'hero.PanelGetNewHero';
const REGRESS = 'regress.PanelRegressHeroRank';

/**
 * A step runs from `onUpStar` through `upGradeStar` to `celebrate`, then to `reveal` for a new
 * tier or `tellGains` for any other step, and ends in `unlock`. `isStar` is lowered while the
 * request is out and again while the light plays, so further taps cannot pay twice. The player may
 * pick another hero meanwhile, so the later stages carry the raised hero along and compare his sid
 * with the one on show.
 */
export class TabHeroRank extends heroTab('TabHeroRank', PaidHeroTab) {
  /** the next step begins a tier */
  isTuneUp = false;
  /** no step is on its way */
  isStar = true;
  /** the skill that a step has opened and that lights up last of all */
  private learnt?: Skill;
  /**
   * Measured once from the skin, because `fill` changes the width of the bar afterwards.
   */
  private fullWidth = 0;
  /** whose bar it is, and how far it is filled */
  private filled = { sid: '', share: 0 };

  constructor(type = PanelHeroType.myHero) {
    super(type);
    this.currentState = type === PanelHeroType.single ? 'battleHelp' : 'normal';
  }

  protected override skinned(): void {
    super.skinned();
    this.fullWidth = this.imPgsBar.width;
    this.lbTips.text = str('lbHeroRankUpTips');
    this.gpPlayer.visible = this.isOwn;
    this.btnRegress.visible = this.isOwn && !!classByName(REGRESS);
    tap(this.btnRegress, this.onRegress, this);
    // The arrow keeps whatever `tap` may pass out of `confirmed`, where a truthy value would skip
    // the question about rare payers.
    tap(this.btnUpStar, () => this.onUpStar());
    tap(this.btnUp, () => this.onUpStar());
  }

  /**
   * Rows are found by quality and by the total of stars. At star 12 `step` is row 12, which holds
   * the price of going on, and `next` is row 13; no `next` means that he can rise no further.
   */
  private get steps() {
    const quality = this.hero?.iData?.quality ?? 0;
    const star = this.heroData?.star ?? 0;
    const stepAt = (id: number) => table.getFromGroup('heroStar', quality, id, null);
    return { quality, step: stepAt(star), next: stepAt(star + 1) };
  }

  override updateView(): void {
    super.updateView();
    const { hero, myHero, steps } = this;
    if (!hero || !steps.step) return;
    // The page follows the star in the store, so a change that the server sends redraws it even
    // before the answer is handled.
    if (myHero) this.agent.bindWithFunc(myHero.dsStar, () => this.updateView(), false);
    const { job = 0 } = hero.uData ?? {};
    this.imgJob.source = getJobImage(job);
    this.blJob.text = getJobText(job);
    this.lbName.text = hero.getFullName();
    showMainProperties(this, hero);
    this.showAssist();
    this.showTier();
    this.updateCostNeed(true);
    const cells = placeSkills(this.gpSkill, listSkills(hero.skillList), (cell) => this.onAttachTips(cell));
    // The new skill's cell waits unlit until `playSkillAni`. `learnt` must therefore be set before
    // this redraw, as `celebrate` does.
    cells.find(({ skill }) => skill === this.learnt)?.awaitLight();
  }

  private showAssist(): void {
    const { quality } = this.steps;
    const { phyDef = 0 } = calcHeroAssistMul(quality, this.heroData?.star ?? 0);
    this.lbAssistSrc.visible = this.type === PanelHeroType.single && phyDef > 0;
    this.lbAssistSrc.text = str('lbUpRankAssist', toPercent(phyDef));
  }

  /** How far he has come in his tier. */
  private showTier(): void {
    const { quality, step, next } = this.steps;
    // In a row `star` is the tier and `rank` the place within it, unlike the hero's own `star`,
    // which counts all steps.
    const { star: tier = 0, rank = 0 } = step ?? {};
    const top = table.maxHeroRanks[quality]?.[tier] ?? 0;
    // At the last rank the next step begins a tier. With a top of 5, rank 4 still offers an
    // ordinary step and rank 5 the new tier.
    this.isTuneUp = rank === top;
    this.lbTips.visible = !this.isTuneUp;
    this.btnUpStar.text = str(this.isTuneUp ? 'lbButtonRankUp' : 'lbButtonBreach');
    this.imStarTag.visible = quality >= FIRST_TAGGED;
    // Shows the tag of the tier he is heading for: tier 0 takes entry 1, tier 3 entry 4. Tier 4
    // has no entry after it and keeps its own.
    this.imStarTag.source = STAR_TAGS[tier + 1] ?? STAR_TAGS[tier] ?? undefined;
    this.showNotches(top);
    // Rank 2 of 5 fills 0.4 of the bar. `Math.max` keeps a tier without ranks from dividing 0 by
    // 0, and a hero with no next step gets a full bar.
    this.fill(next ? rank / Math.max(top, 1) : 1);
  }

  private showNotches(top: number): void {
    const { gpLine } = this;
    emptyBox(gpLine);
    // Starts at 1 and stops before `top`, so the ends of the bar get no notch: a width of 200 and
    // a top of 4 give 50, 100 and 150.
    for (let k = 1; k < top; k++) {
      const notch = Object.assign(new Image(), { ...NOTCH, x: (k * gpLine.width) / top, height: gpLine.height });
      gpLine.addChild(notch);
    }
  }

  /** It grows before his eyes when it is still the same hero. */
  private fill(share: number): void {
    const { imPgsBar, filled, fullWidth } = this;
    const { sid = '' } = this.heroData ?? {};
    // Redraws come often. Without this return, one with the same share would cut off the running
    // tween and set the width at once.
    if (filled.sid === sid && filled.share === share) return;
    const grows = filled.sid === sid && share > filled.share;
    this.filled = { sid, share };
    // An older tween would go on writing its width over the new one.
    removeTweens(imPgsBar);
    imPgsBar.visible = share > 0;
    if (grows) tween(imPgsBar).to({ width: fullWidth * share }, FILL_MS, 'quadOut');
    else imPgsBar.width = fullWidth * share;
  }

  // What the next step costs

  updateCostNeed(pick = false): void {
    // `pick` chooses the payers anew; without it only the buttons and slots are refreshed. Of
    // `gpButton`, `btnUp` and `imYiman` exactly one is visible: a next step, a further form, or
    // neither.
    const { step, next } = this.steps;
    const hasNextForm = !!this.hero?.iData?.upTarget;
    if (pick && step) this.pickCostHero(step);
    this.gpButton.visible = !!next;
    this.btnUp.visible = !next && hasNextForm;
    this.imYiman.visible = !next && !hasNextForm;
    this.gpCosts.visible = !!next;
    this.showSlots();
  }

  pickCostHero(step: HeroStarRow): void {
    const { quality } = this.steps;
    const { cid = 0, uData } = this.hero ?? {};
    this.demand(step.cost ?? [], starPrices(step, { cid, quality, country: uData?.country }));
  }

  // The step

  onUpStar(confirmed = false): void {
    const { myHero, steps } = this;
    // `btnUp` is shown just when there is no next step, so a tap on it ends here with the toast.
    if (!steps.next) {
      toast('lbUpRankHeroStarTips');
      return;
    }
    if (!myHero || !this.isStar || !this.hasPayers(confirmed)) return;
    const costSids = countSids(payersOf(this.slots));
    // Only an exact `true` sends the request; any other result ends the step here. The heroes were
    // checked before the things, so an empty slot is reported first.
    const isPaid = judgeMaterialEnough(steps.step?.cost ?? [], true, undefined, true, () => this.refresh());
    if (isPaid === true) this.upGradeStar({ sid: myHero.sid, costSids });
  }

  /** Somebody stands in each slot, and the player knows what he gives up. */
  private hasPayers(confirmed: boolean): boolean {
    // Goes slot by slot and stops at the first obstacle. After a confirmed question the whole loop
    // runs again, so an empty slot further on still stops the step.
    for (const { heroData } of this.slots.filter(isHeroSlot)) {
      const payers = heroData.selectHeros.map((sid) => kuser.inventory.getItem(sid)?.cdata);
      if (!payers.length) {
        const from = HERO_FROMS[heroData.quality];
        if (from) dispatchEvent(evtd.SHOW_ITEM_FROM, from);
        showMessage(NOBODY_CHOSEN);
        return false;
      }
      if (!confirmed && payers.some((payer) => payer?.rare || (payer?.quality ?? 0) > USUAL)) {
        const { slots } = this;
        // The reply may come late. Unless the page is still on stage with the very same array of
        // slots, it does nothing, so a yes never covers payers chosen after the question.
        alert(() => this.onStage && this.slots === slots && this.onUpStar(true), null, code.RARE_HERO_CHOSEN);
        return false;
      }
    }
    return true;
  }

  private upGradeStar(message: { sid: string; costSids: Record<string, number> }): void {
    if (!this.isStar) return;
    // Kept from before the request: the star may change in the store before the callback runs, and
    // the redraw would then work out `isTuneUp` for the step after.
    const { isTuneUp } = this;
    const { cid, data } = kuser.heroManage.heroes[message.sid];
    if (isTuneUp) loadNewShape({ cid, star: data.star + 1 }); // while the server answers
    // A request that was taken lowers the flag, and one that was refused leaves it raised. On an
    // error code the callback raises it again and nothing is celebrated.
    this.isStar = !requestOnce(route.upgradeStar, message, ({ code }) => {
      this.isStar = true;
      if (code) return;
      sound.play(RAISED);
      dispatchEvent(def.ON_STARUP);
      // Fetched anew, since the hero in the store may have been replaced since the request.
      const raised = kuser.heroManage.heroes[message.sid];
      if (this.onStage && raised) this.celebrate(raised, isTuneUp);
    });
  }

  /** First the light, then what it has brought. By now the page may show somebody else. */
  private celebrate(raised: MyHero, isTier: boolean): void {
    this.isStar = false;
    if (raised.sid === this.heroData?.sid) {
      // Set before `progressAnim`, whose redraw needs it to keep the new skill dark.
      this.learnt = learntAt(raised, raised.data.star);
      this.progressAnim(isTier ? 2 : 1);
    }
    this.shine(raised.sid, () => {
      this.isStar = true;
      if (isTier) this.reveal(raised);
      else this.tellGains(raised);
    });
  }

  private tellGains(raised: MyHero): void {
    // A hero in the team gets the panel of his own gains, any other the one for assistants.
    const Result = raised.dsIsEmbattle.value ? PanelHeroUpStar : PanelHeroUpStarAssist;
    const result = new Result(raised.data);
    result.setRetCall((skill?: number) => this.unlock(raised, skill));
    director.scene.push(result);
  }

  private reveal(raised: MyHero): void {
    // Worked out here and not read from `this.learnt`, which stays unset when the page shows
    // somebody else.
    const learnt = learntAt(raised, raised.data.star);
    const goOn = () => {
      // The reveal may be closed after the page has gone, and then there is nothing left to
      // update.
      if (!this.onStage) return;
      this.getMainView().updateHeroSelect();
      this.unlock(raised, learnt?.cid);
    };
    if (!classByName(REVEAL)) {
      goOn();
      return;
    }
    const reveal = createByName<View>(REVEAL, { id: raised.cid, star: raised.data.star, showMask: true });
    reveal.byDestroy(goOn);
    director.scene.push(reveal);
  }

  private unlock({ sid }: MyHero, skill: number | undefined): void {
    // Cleared even when nothing lights up, or later redraws would keep the cell waiting.
    this.learnt = undefined;
    if (skill && this.onStage && sid === this.heroData?.sid) this.playSkillAni(skill);
  }

  // What moves

  progressAnim(kind = 1): void {
    // Kind 1 is a step within a tier and 2 the start of a new one; they differ in the effect that
    // is played.
    emptyBox(this.gpProgressMc);
    this.playStageAnim(kind);
    this.updateView();
  }

  playStageAnim(kind = 1): void {
    playMclipEffect(kind === 1 ? 'effect_stage_light' : 'effect-jingj-01', this.gpLight);
  }

  playSkillAni(skillId: number): void {
    const cells = this.gpSkill.children as WidgetHeroSkill[];
    cells.find(({ skill }) => skill?.cid === skillId)?.playUnlockAni();
  }

  onAttachTips(cell: WidgetHeroSkill): void {
    const { skill } = cell;
    if (!skill) return;
    const told = { quality: this.steps.quality, id: skill.cid, lv: skill.dsLevel.value };
    setHover(cell, new HoverOthersSkill(told));
  }

  onRegress(): void {
    const { myHero } = this;
    if (!myHero || !checkHeroCanRegressRank(myHero, RegressKind.star)) return;
    const panel = createByName<View>(REGRESS, myHero.sid);
    // The star may be lower when that panel closes, so the page is refreshed then.
    panel.byDestroy(() => this.refresh());
    director.scene.push(panel);
  }

  override onDestroy(): void {
    super.onDestroy();
    // Stops the bar and puts the flags back to their starting values, so a step cut short by
    // leaving does not keep the page blocked.
    removeTweens(this.imPgsBar);
    this.learnt = undefined;
    this.isStar = true;
    this.isTuneUp = false;
  }
}
