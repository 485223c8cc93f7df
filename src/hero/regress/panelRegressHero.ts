/**
 * A hero loses his last star, or his last awakening.
 *
 * @namespace regress
 */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { toPercent, toPercent2 } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { WidgetItemEx } from '#items/cells/namedCells';
import { ALL_PROPS } from '#items/propertyKeys';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { awardToItem } from '#ui/costs/awards';
import { emptyBox } from '#ui/emptyBox';
import { Z } from '#ui/layers';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { getFont, setItemQualityColor } from '#ui/texts/textStyles';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { checkHeroCanRegressRank, RegressKind } from '../growth/checkHeroCanRegressRank.ts';
import { undoing } from '../growth/undoing.ts';
import type { HeroNameTag } from '../icons/heroNameTag.ts';
import { getOrginCid } from '../origin.ts';
import type { MyHero } from '../own/myHero.ts';
import { calcHeroAssistMul } from '../properties/assistProps.ts';
import { awakeningOf } from '../properties/growth.ts';
import { deltaProp } from '../properties/vectors.ts';
import { RegressPanel, type Undone } from './regressPanel.ts';

const [ENOUGH, TOO_LITTLE] = [1030, 1031];
const SIZE = 0.65;
const TALLEST = 250;

/**
 * The common page of a hero who loses a star or an awakening: tag, stars, power and what returns.
 * Subclasses call `super.draw()` first and then add his figure, the two names and their own
 * comparison.
 */
class RegressHero extends RegressPanel {
  declare readonly gpAvatar: Group;
  declare readonly nameTag: HeroNameTag;
  declare readonly widgetStar: { setStar(quality: number): unknown };
  declare readonly lbPower: Label;
  declare readonly lbName1: Label;
  declare readonly lbName2: Label;

  protected get hero(): MyHero {
    return kuser.heroManage.heroes[this.sid];
  }

  /**
   * `super.onCreate()` comes last, since it draws at once and the list needs its renderer by then.
   */
  override onCreate(): void {
    this.lsGain.itemRenderer = WidgetItemEx;
    nameItems(this.lsGain);
    super.onCreate();
  }

  /**
   * Runs on opening and again after each step that leaves a level. That is why the avatar box is
   * emptied here: the subclass adds a new figure right after, and without this the figures would
   * pile up.
   */
  protected override draw(): void {
    const { hero } = this;
    this.nameTag.setHero(hero.cid, hero.getFullName());
    this.widgetStar.setStar(hero.iData?.quality ?? 0);
    this.lbPower.text = itoa(hero.getProperty().power, true);
    this.lsGain.data = awardToItem(this.returned, undefined, true);
    emptyBox(this.gpAvatar);
  }

  /** Now and after it. */
  protected showNames(now: string, after: string): void {
    const quality = this.hero.iData?.quality ?? 0;
    this.lbName1.text = now;
    this.lbName2.text = after;
    setItemQualityColor(this.lbName1, quality);
    setItemQualityColor(this.lbName2, quality, Ground.paper);
  }
}

export class PanelRegressHeroRank extends panel('PanelRegressHeroRank', { zOrder: Z.FRONT }, RegressHero) {
  protected override readonly undoing = undoing.star;

  constructor(sid: string) {
    super();
    this.sid = sid;
  }

  /**
   * The tap is put on this box by `onCreate` of `RegressPanel`; this panel uses `btnUpStar` in
   * place of `bnRegress`.
   */
  protected override get button(): Box {
    return this.btnUpStar;
  }

  /**
   * Asked at each tap, before the price is checked; false ends the tap without a request.
   */
  protected override mayRegress(): boolean {
    return checkHeroCanRegressRank(this.hero, RegressKind.star);
  }

  protected override draw(): void {
    super.draw();
    const { hero, level } = this;
    this.followCost();
    this.gpAvatar.addChild(hero.createUIDisplayStandard(level, SIZE, TALLEST));
    this.showNames(hero.getFullName(level), hero.getFullName(level - 1));
    const quality = hero.iData?.quality ?? 0;
    const [attack, defence] = hero.isPhy ? (['phyAtk', 'phyDef'] as const) : (['magAtk', 'magDef'] as const);
    // Both columns are filled by the same steps. At 3 stars the first row takes his present
    // properties and the share for 3, the second the properties assumed for 2 stars and the share
    // for 2. Attack and defence are the physical or the magical pair, after `isPhy`.
    for (const [star, has, hp, atk, def, assist] of [
      [level, hero.getProperty(), this.lbHp1, this.lbAtk1, this.lbDef1, this.lbAssist1],
      [level - 1, hero.getAssumedProperty(null, level - 1), this.lbHp2, this.lbAtk2, this.lbDef2, this.lbAssist2],
    ] as const) {
      hp.text = getPropStr('hpMax', has.hpMax ?? 0);
      atk.text = getPropStr(attack, has[attack] ?? 0);
      def.text = getPropStr(defence, has[defence] ?? 0);
      assist.text = toPercent(calcHeroAssistMul(quality, star).phyDef ?? 0);
    }
  }

  /**
   * Colours the price by what the bag holds, and again when that count changes. Only the first
   * cost is followed, which is also the only one shown; the check at the tap gets the whole list.
   */
  private followCost(): void {
    const [[id, count]] = this.costs;
    // `draw` comes here after every step, so the binding of the step before has to go first, or
    // they would add up.
    this.clearBind();
    this.bindWithFunc(kuser.inventory.getItemClass(id).cntSrc, (held) => {
      // Holding exactly the price is enough: for a price of 100, 99 takes the colour of
      // `TOO_LITTLE` and 100 that of `ENOUGH`.
      this.lbCost.textColor = getFont(held < count ? TOO_LITTLE : ENOUGH).textColor ?? 0;
    });
  }

  protected override send(done: (reply: Undone) => unknown): void {
    requestOnce(route.backward, { type: 1, sid: this.sid }, done);
  }
}

/**
 * Two digits at least: 3 gives "YX-JXIcon03_png", 12 gives "YX-JXIcon12_png".
 */
const iconOf = (level: number): string => `YX-JXIcon${String(level).padStart(2, '0')}_png`;

export class PanelRegressAwaken extends panel('PanelRegressHeroAwaken', { zOrder: Z.FRONT }, RegressHero) {
  protected override readonly undoing = undoing.awakening;

  constructor(sid: string) {
    super();
    this.sid = sid;
  }

  /**
   * Reached when the panel opens for a hero without an awakening, and also when the last one has
   * just been taken back, since both go through `updateView`.
   */
  protected override onNothingLeft(): void {
    showMessage(code.CANTREGRESS);
    super.onNothingLeft();
  }

  protected override draw(): void {
    super.draw();
    const { hero, level } = this;
    this.gpAvatar.addChild(hero.createUIDisplay(null, SIZE));
    this.showNames(hero.getFullName(), hero.getFullName());
    this.imAwaken1.source = iconOf(level);
    // Level 2 shows icon 2 beside icon 1. Level 1 has nothing before it, so `imAsleep` takes the
    // place of the second icon. Level 0 never gets here.
    this.imAwaken2.visible = level > 1;
    this.imAsleep.visible = level <= 1;
    if (level > 1) this.imAwaken2.source = iconOf(level - 1);
    [this.lbProp.text, this.lbVal.text] = this.lost();
  }

  /** What he has less in all, or else the first property that is less. */
  private lost(): [name: string, value: string] {
    const origin = getOrginCid(this.hero.cid);
    const [now, after] = [awakeningOf(origin, this.level), awakeningOf(origin, this.level - 1)];
    // The row of either level may be missing, as below the first one, and then counts as 0. A
    // share of 0.05 now and 0.03 after gives 0.02, shown with a minus.
    const share = (now?.allEffect ?? 0) - (after?.allEffect ?? 0);
    if (share > 0) return [str('armorAllAddText'), `-${toPercent2(share)}`];
    // `deltaProp` takes its first argument from its second, so the lower level goes first: 100
    // after and 150 now give 50, a positive loss.
    const less = deltaProp(after?.effect, now?.effect, ALL_PROPS);
    // The first key in the order of `ALL_PROPS` whose difference is not 0; further ones are not
    // told. Without any, both texts stay empty.
    const key = ALL_PROPS.find((key) => less[key]);
    return key ? [`${getPropName(key)}-`, getPropStr(key, less[key] ?? 0)] : ['', ''];
  }

  protected override send(done: (reply: Undone) => unknown): void {
    requestOnce(route.heroRegressAwaken, { sid: this.sid }, done);
  }
}
