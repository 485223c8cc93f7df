/** @namespace campaign */
import type { Activity } from '#activity/model/activity';
import { recordOf, rowsOf, stateAtSum } from '#activity/offers/offerActivity';
import type { Offer } from '#activity/offers/offers';
import type { ItemTap } from '#engine/lists/list';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { ITEM_CLASS } from '#framework/def/items';
import { dispatchEvent } from '#framework/events';
import { getCStr } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import type { ItemRow } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { bestOf } from './tier.ts';
import { type Tier, WidgetAccumulativeGift } from './widgetAccumulativeGift.ts';

/** What a tier takes of the strip. */
const STEP = 170;
const FIGURE = 0.85;
/** From this quality on the light is a greater one. */
const GREAT = 7;
/**
 * The picture swells from 1.8 to 1.85 in 500 ms and shrinks back in another 500, so one breath
 * lasts a second.
 */
const PULSE = { small: 1.8, large: 1.85, ms: 500 };

const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale });
const timeText = (rest: number): string => getCStr('lbEndCountdown', '') + duration2hhmmss2(rest);

/**
 * The list on one side picks a tier, and everything else shows that one tier. A tap goes through
 * onSelect to updateView, which redraws name, pictures and rewards; a change of the record goes to
 * updateRecord alone, which redraws the sum and the buttons.
 */
export class PanelAccumulativeGift extends panel('PanelAccumulativeGift', { scaleMode: ScaleMode.SCALE }) {
  private readonly tiers: Offer[];
  /**
   * An index into tiers. The claim button and updateRecord read it afresh each time, so it has to
   * be set before either runs for another tier.
   */
  private chosen = 0;

  constructor(private readonly activity: Activity) {
    super();
    this.tiers = rowsOf(activity);
  }

  override onCreate(): void {
    const { activity, tiers, lsItem, sc } = this;
    const record = recordOf(activity);
    lsItem.itemRenderer = WidgetAccumulativeGift;
    lsItem.data = tiers.map((cdata, i): Tier => ({ activity, cdata, isEnd: i === tiers.length - 1 }));
    this.lsReward.itemRenderer = WidgetItemExReward2Tips;
    itemTap(lsItem, ({ itemIndex }: ItemTap<Tier>) => this.onSelect(itemIndex));
    // The tier is looked up at the tap, so this one handler serves whichever tier is chosen by
    // then.
    tap(this.btnClaim, () => activity.requestOnce(tiers[this.chosen].id));
    tap(this.btnRecharge, () => dispatchEvent(def.OPEN_RECHARGE));
    tap(this.btnClose, () => this.close());
    // Opens on the first tier that is not done: with the entries 0, 0 and 1 for the first three,
    // that is index 2. When all are done findIndex gives -1, and the last tier opens instead.
    const open = tiers.findIndex((tier) => stateAtSum(tier, record.value) !== 'done');
    this.onSelect(open < 0 ? tiers.length - 1 : open);
    // The panel may be closed before this runs, hence the look at destroyed. Index 2 scrolls to 2
    // * 170 = 340, or to the end of the strip if that comes sooner.
    callTwiceLater(() => {
      if (!this.destroyed) sc.scrollH = Math.min(this.chosen * STEP, sc.endH);
    });
    // A new record leaves the choice alone: a tier just claimed stays in view with its claimed
    // mark, and the panel does not jump on to the next one.
    this.bindWithFunc(record, () => this.updateRecord());
    this.registerActTimer(activity.endTime, this.lbTime, null, true, timeText);
  }

  /**
   * The breathing tween loops without end, so it has to be taken off the picture when the panel
   * goes.
   */
  override onDestroy(): void {
    removeTweens(this.imBox);
  }

  /**
   * The index is stored first, because updateView ends in updateRecord, which finds its tier
   * through it.
   */
  private onSelect(index: number): void {
    this.chosen = index;
    this.lsItem.selectedIndex = index;
    this.updateView(this.tiers[index]);
  }

  private updateView(tier: Offer): void {
    const best = bestOf(tier);
    this.lsReward.data = tier.rewards ?? [];
    this.lbItemName.text = best.name;
    setItemQualityColor(this.lbItemName, best.quality);
    this.imgName.source = getIcon(tier.name);
    this.imgPic.source = getIcon(tier.pic);
    // The former light is removed first, or one more would pile up with each tier chosen. Quality
    // 6 plays MFVIP, 7 and above SVIP.
    emptyBox(this.gpAni);
    this.gpAni.addChild(new Armature('VIP-TX01')).play(best.quality < GREAT ? 'MFVIP' : 'SVIP', 0);
    this.showBest(best);
    this.updateRecord();
  }

  /** A hero mounts the boards himself; a thing lies there and breathes. */
  private showBest(best: ItemRow): void {
    const { heroBox, imBox, imFlag, imgRare } = this;
    // A StarHero item is not the hero itself: its source leads to the hero's own row, which gives
    // the flag, the rarity and the figure. The stars still come from the item.
    const comesWithStars = best.class === ITEM_CLASS.StarHero;
    const hero = comesWithStars ? table.get('item', best.source ?? 0) : best;
    const isHero = comesWithStars || best.class === ITEM_CLASS.Hero;
    imgRare.visible = imFlag.visible = isHero;
    imBox.visible = !isHero;
    this.wHeroStar.setStar(isHero ? best.quality : 0);
    // Both are cleared before the kinds part, since the tier shown before may have been of the
    // other kind and left a figure or a running tween behind.
    emptyBox(heroBox);
    removeTweens(imBox);
    if (isHero) {
      imgRare.source = getRareImgLabel(hero, RARE_LABEL_TYPE.FLAG);
      imFlag.source = getCountryFlagByHid(hero.id);
      heroBox.addChild(getHeroIdle(hero.id, FIGURE, comesWithStars ? best.star : 0));
      return;
    }
    imBox.source = best.icon;
    const { small, large, ms } = PULSE;
    // Each round ends at the scale at which the next one starts, so the loop shows no jump.
    tween(imBox).set(scaled(small)).to(scaled(large), ms).to(scaled(small), ms).loop();
  }

  private updateRecord(): void {
    const { value } = recordOf(this.activity);
    // The three controls share one state, so a claim button and a recharge button are not shown
    // together. An entry of 1 in the record gives the claim button, an entry of 0 the claimed
    // mark.
    const state = stateAtSum(this.tiers[this.chosen], value);
    this.lbTips.text = str('lbAccumulativeRecharge', value.count ?? 0);
    this.btnClaim.visible = state === 'claim';
    this.btnRecharge.visible = state === 'going';
    this.imgClaim.visible = state === 'done';
  }
}
