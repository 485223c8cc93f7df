/**
 * A hero is raised by one level or by as many as five; the server decides.
 *
 * @namespace hero2
 */
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { num2str } from '#framework/text/shortNumber';
import { BASIC_PROPS } from '#items/propertyKeys';
import { checkItemCost } from '#ui/costs/checkCost';
import { toast } from '#ui/messages/toast';
import { keepAnchorCenter } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { notifyAttrChange } from '../changes/attrChange.ts';
import { getHeroXp, type HeroData } from '../model/hero.ts';
import { convertOtherHeroData } from '../model/otherHeroData.ts';
import { calcHeroEmbattleProp } from '../properties/calcHeroProp.ts';
import { deltaProp } from '../properties/vectors.ts';
import type { PropVector } from '../records.ts';
import { HeroSummary } from './heroSummary.ts';
import { heroTab } from './tabHeroView.ts';

const MANY = 5;
const RAISED = 200192;

/**
 * `updateCost` fills the prices on each update, and `doUpgradeLevel` checks the player's stock
 * against `up1exp`, so the page must have been updated before a tap. The answer ends in
 * `onRaised`, which redraws and tells the growth.
 */
export class TabHeroLevel extends heroTab('TabHeroLevel', HeroSummary) {
  /** what one level costs, and what is shown for five */
  up1exp = 0;
  /**
   * Only for display: `reachable` works out anew how many levels are asked for.
   */
  up5exp = 0;

  protected override skinned(): void {
    super.skinned();
    // Lets the pulse in `stress` grow from the middle of the medal.
    keepAnchorCenter(this.gpMedal);
    tap(this.bnUpgrade1, () => this.doUpgradeLevel(1));
    tap(this.bnUpgrade5, () => this.doUpgradeLevel(MANY));
  }

  override updateView(): void {
    super.updateView();
    this.updateCost();
  }

  /** The row of the level that he has, or of a later one. */
  getCurrentHeroXp(offset = 0): { cost?: readonly ItemCount[] } | null {
    const { heroData, hero } = this;
    return heroData ? getHeroXp(hero?.iData?.quality ?? 0, heroData.level + offset) : null;
  }

  private priceOf(offset: number): ItemCount | undefined {
    return this.getCurrentHeroXp(offset)?.cost?.[0];
  }

  updateCost(): void {
    // No row for the next level means that he is at the top: the buttons give way to `imYiman`.
    const isLast = !this.getCurrentHeroXp(1);
    const price = this.priceOf(0);
    this.imYiman.visible = isLast;
    this.gpBn.visible = !isLast;
    if (isLast || !price) return;
    const [item, count] = price;
    this.up1exp = count;
    this.up5exp = count;
    // Adds the prices of the following levels until one is missing: with 100, 110 and 120 and
    // nothing after them, the sum stays at 330.
    for (let offset = 1; offset < MANY; offset++) {
      const next = this.priceOf(offset);
      if (!next) break;
      this.up5exp += next[1];
    }
    for (const [button, need] of [
      [this.bnUpgrade1, this.up1exp],
      [this.bnUpgrade5, this.up5exp],
    ] as const) {
      button.setItem(item, need); // which colours it
      button.setNum(num2str(need));
    }
  }

  doUpgradeLevel(levels: number): void {
    const { heroData, myHero } = this;
    if (!heroData || !myHero) return;
    // A hero may not pass the player's own level; this is told before any lack of items.
    if (heroData.level >= kuser.remote.fetch('level', 1)) toast('needUpUserLv');
    else if (checkItemCost(def.ITEM_HERO_EXP, this.up1exp)) {
      // Taken before the request, since the answer needs the old values to compare with.
      const before = this.propertiesOf(heroData);
      // `myHero` is held by the closure, so the answer reaches the one who was paid for.
      myHero.doUpLevel(levels === 1 ? 1 : this.reachable(), ({ code }) => {
        if (this.onStage) this.onRaised(myHero.data, before, !code);
      });
    }
  }

  /** As many levels as the player's own allows and whose price he holds, each by itself. */
  private reachable(): number {
    const { level = 1 } = this.heroData ?? {};
    // A hero of level 8 under a player of level 10 gets at most 2, not 5.
    const most = Math.min(MANY, kuser.remote.fetch('level', 1) - level);
    let count = 0;
    while (count < most) {
      const price = this.priceOf(count);
      // Prices are not added up: with 150 held and prices of 100 and 120, both levels pass and 2
      // are asked for.
      if (!price || kuser.inventory.countItem(price[0]) < price[1]) break;
      count++;
    }
    // The caller has already checked the first level, so at least one is asked for.
    return Math.max(count, 1);
  }

  /** By now the page may show somebody else: what is told has grown in the one who was paid for. */
  private onRaised(raised: HeroData, before: PropVector, isDone: boolean): void {
    // Redraws after a refusal too; sound, pulse and growth need success.
    this.updateView();
    if (!isDone) return;
    sound.play(RAISED);
    if (raised.sid === this.heroData?.sid) this.stress();
    notifyAttrChange(deltaProp({ ...before }, { ...this.propertiesOf(raised) }, BASIC_PROPS));
  }

  private stress(): void {
    const { gpMedal } = this;
    // A quick second raise would otherwise leave two tweens pulling at the same scale; the new one
    // ends at 1 from wherever the old one stopped.
    removeTweens(gpMedal);
    tween(gpMedal).to({ scaleX: 1.06, scaleY: 1.06 }, 80).to({ scaleX: 1, scaleY: 1 }, 140);
  }

  override onDestroy(): void {
    super.onDestroy();
    removeTweens(this.gpMedal);
  }

  /**
   * Must be called the same way before and after, so that the difference shows only what has
   * changed in between.
   */
  private propertiesOf(hero: HeroData): PropVector {
    const { remote } = kuser;
    const { otherEmbattle, otherAssist, otherFetter, otherTalent } = this.getMainView();
    const [level, title] = [remote.fetch('level', 1), remote.fetch('title', 1)];
    const data = convertOtherHeroData(hero);
    return calcHeroEmbattleProp(level, title, data, otherEmbattle, otherAssist, otherFetter, otherTalent);
  }
}
