/**
 * Places that a hero can take: of a formation, of a line-up, of what a step costs.
 *
 * @namespace hero2
 */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { AnySource, DataSource } from '#framework/values/dataSource';
import { setRareEffect } from '#ui/animation/heroEffects';
import { emptyBox } from '#ui/emptyBox';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { getHeroQualityIcon } from '#ui/pictures/heroImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { Redot } from '#ui/plugins/redot';
import { getHeroIcon, getHeroQuality, getHeroRare, getUnitConfig } from '#ui/rows/items';
import { getHeroRankTx } from '#ui/texts/starWords';
import { ViewAgent } from '#ui/viewAgent';
import { HeroRankUpCostType, type HeroSlot } from '../costs/costSlot.ts';
import type { HeroShown } from './heroIcons.ts';

/**
 * The quality used for the frame when a place has no hero, or when none is found for its unit.
 */
const EMPTY = 0;

export interface SlotData {
  hero?: HeroShown | null;
  /** the player's level that opens it */
  lock?: number | null;
  /**
   * Any value can be followed; without a source no dot is made at all.
   */
  redotSrc?: AnySource;
}

/**
 * Merges with the class of the same name and so types the parts of the skin without declaring
 * fields for them.
 */
export interface HeroIcon extends Parts<'h2HeroIcon'> {}

export class HeroIcon extends ItemRenderer<SlotData> {
  private readonly agent = new ViewAgent(this);
  /**
   * At most one at a time: `follow` removes the old dot before it makes another.
   */
  private dot?: Redot;

  constructor(skin = 'h2HeroIcon') {
    super(skin);
  }

  override dataChanged(): void {
    const { hero, lock, redotSrc } = this.data;
    // Here a hero wins over a lock: `{ lock: 12 }` is locked, but with a hero as well the place is
    // open. `{}` is open and empty. A lock of 0 still counts as locked.
    const isLocked = !hero && lock != null;
    this.gpLock.visible = isLocked;
    this.gpUnlock.visible = !isLocked;
    if (isLocked) this.lbLock.text = str('lbLevel', lock);
    this.imIcon.source = hero ? getIcon(getHeroIcon(hero)) : undefined;
    this.imQuality.source = getItemQualityFrame(hero ? qualityOf(hero) : EMPTY);
    this.imRare.source = hero ? getItemRareFrame(getHeroRare(hero.cid)) : undefined;
    this.imgAdd.visible = !hero;
    this.imEmpty.visible = !hero;
    this.follow(redotSrc);
  }

  private follow(source?: AnySource): void {
    // The old binding goes before the old dot is uninstalled, so no value can reach a dot that is
    // no longer in place.
    this.agent.clearBind();
    this.dot?.uninstall();
    this.dot = undefined;
    if (!source) return;
    // The callback holds this very dot in a local constant, so it does not depend on what
    // `this.dot` is by the time it runs.
    const dot = new Redot();
    this.dot = dot;
    dot.install(this);
    this.agent.present(() => this.agent.bind(source, dot, 'value'));
  }
}

/**
 * Uses the item row that came with the hero, and looks one up by `cid` only if that row or its
 * quality is missing.
 */
const qualityOf = ({ cid, cdata }: HeroShown): number => cdata?.quality ?? table.get('item', cid).quality;

/** By unit. */
export interface MonsterIcon extends Parts<'h2HeroIcon'> {}

/**
 * Its data is the bare unit id. It shares the skin of `HeroIcon` but has no empty or locked place,
 * so those parts are switched off.
 */
export class MonsterIcon extends ItemRenderer<number> {
  constructor(skin = 'h2HeroIcon') {
    super(skin);
    // Once is enough, since `dataChanged` never turns the label on again.
    this.lbLock.visible = false;
  }

  override dataChanged(): void {
    const { data: id } = this;
    this.currentState = 'normal';
    this.imIcon.source = getIcon(getUnitConfig(id, 'icon'));
    this.imQuality.source = getItemQualityFrame(getUnitConfig(id, 'quality') ?? EMPTY);
    this.imRare.source = getItemRareFrame(getHeroRare(id));
    this.imgAdd.visible = false;
    this.imEmpty.visible = false;
  }
}

export interface EmbattleSlot extends SlotData {
  dsLv?: DataSource<number>;
  dsStar?: DataSource<number>;
  /** the picture that marks the chosen one */
  selectIm?: string;
  /** of an empty place: nobody can be put there */
  noShow?: boolean;
}

/** A place of the formation, which follows its hero. */
export class HeroEmbattleIcon extends row<EmbattleSlot>()('HeroEmbattleIcon') {
  /**
   * Holds the bindings to dot, level and star. They are dropped at each change of data, before new
   * ones are made.
   */
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { lock, selectIm } = this.data;
    // Unlike in `HeroIcon`, a lock wins here even if there is a hero. A lock of 0 counts as well.
    const isLocked = lock != null;
    // Also needed for a locked place: otherwise the sources of the former hero would go on writing
    // into the level and showing the dot.
    this.agent.clearBind();
    this.gpLock.visible = isLocked;
    this.gpUnlock.visible = !isLocked;
    // All start hidden, and `show` and `follow` turn on what applies. That is why both the locked
    // and the empty place can simply return early.
    for (const part of [this.widgetStar, this.gpLevel, this.gpRank, this.imgCountry, this.imDot]) part.visible = false;
    if (isLocked) {
      this.lbLock.text = str('lbLevel', lock);
      return;
    }
    if (selectIm) this.imSelected.source = selectIm;
    this.show();
    // The values in the record are drawn first, and the bindings then take over level, star and
    // dot. A record without sources keeps what `show` wrote.
    this.agent.present(() => this.follow());
  }

  private show(): void {
    const { hero, noShow } = this.data;
    const quality = hero ? (getHeroQuality(hero.cid) ?? EMPTY) : EMPTY;
    this.imIcon.source = hero ? getIcon(getHeroIcon(hero)) : undefined;
    this.imQuality.source = getItemQualityFrame(quality);
    this.imRare.source = hero ? getItemRareFrame(getHeroRare(hero.cid)) : undefined;
    this.imEmpty.visible = !hero;
    // With `noShow` the empty place keeps its background but loses the plus.
    this.imgAdd.visible = !hero && !noShow;
    if (!hero) return;
    this.widgetStar.visible = true;
    this.widgetStar.setStar(quality);
    this.imgCountry.visible = true;
    this.imgCountry.source = getCountryFlagByHid(hero.cid, CountryFlagType.LABEL);
    this.gpLevel.visible = true;
    this.lbLevel.text = String(hero.level ?? 1);
    this.showRank(hero.star);
  }

  /**
   * Called by `show` with the star in the record and again for each value of `dsStar`. It hides
   * the group at 0, so a star may go down as well as up.
   */
  private showRank(star = 0): void {
    const { hero } = this.data;
    this.gpRank.visible = !!hero && star > 0;
    if (hero && star > 0) this.lbRank.text = getHeroRankTx(hero.cid, star);
  }

  private follow(): void {
    const { redotSrc, dsLv, dsStar } = this.data;
    if (redotSrc) this.agent.bind(redotSrc, this.imDot, 'visible', (value) => !!value);
    if (dsLv) this.agent.bind(dsLv, this.lbLevel, 'text', (level) => String(level));
    // A star changes both the text and the visibility of the rank, so it goes through a function
    // and not straight into one property.
    if (dsStar) this.agent.bindWithFunc(dsStar, (star) => this.showRank(star));
  }
}

/**
 * Time for one fade; a full blink out and back takes two of them, 1000 in all.
 */
const BLINK = 500;

export class HeroIconLv extends row<Pick<HeroSlot, 'type' | 'heroData'>>()('h2HeroIconLv') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { type, heroData } = this.data;
    const { quality, selectHeros, hasSelect } = heroData;
    this.imQuality.source = getItemQualityFrame(quality);
    this.widgetStar.STAR_GAP = -12;
    this.widgetStar.setStar(quality);
    // Fills in the general picture for what is asked. It has to come before the selection is
    // looked at below, which may replace the icon.
    if (type === HeroRankUpCostType.QUALITY || type === HeroRankUpCostType.COUNTY) this.showAny();
    else this.showOne();
    // The plus invites a choice: it needs an empty selection and `hasSelect`. One chosen hero is
    // enough to take it away.
    const canAdd = !selectHeros.length && hasSelect;
    this.imgAdd.visible = canAdd;
    if (canAdd) this.playAddAni();
    else this.stopAddAni();
    // Exactly one chosen hero lends the cell his picture. For two, `others` holds one entry, the
    // condition fails, and the general picture stays.
    const [only, ...others] = selectHeros;
    if (only && !others.length) this.imIcon.source = getIcon(kuser.inventory.getItem(only)?.cdata?.mIcon);
  }

  /** Anybody of a quality, and maybe of a faction. */
  private showAny(): void {
    const { type, heroData } = this.data;
    const icon = getHeroQualityIcon(heroData.quality);
    this.widgetStar.visible = false;
    // Grey while nobody is chosen, in colour from the first one on.
    this.imIcon.source = getIcon(icon, heroData.selectHeros.length ? undefined : TAIL_GREY);
    this.imRare.source = undefined;
    // The cell may have shown a single hero before, whose effect would otherwise stay on top.
    emptyBox(this.gpEffect);
    const isFaction = type === HeroRankUpCostType.COUNTY;
    // Where only the quality counts, the undefined source removes a flag left from before.
    this.imgCountry.source = isFaction ? getHeroCountryFlag(heroData.country, CountryFlagType.LABEL) : undefined;
  }

  /** One and the same hero. */
  private showOne(): void {
    const { cid } = this.data.heroData;
    this.widgetStar.visible = true;
    if (!cid) return;
    const item = table.get('item', cid);
    this.imgCountry.source = getCountryFlagByHid(cid, CountryFlagType.LABEL);
    // Drawn grey as a hero still wanted; `dataChanged` puts another picture over it once exactly
    // one is chosen.
    this.imIcon.source = getIcon(item.icon, TAIL_GREY);
    this.imRare.source = getItemRareFrame(item.rare);
    setRareEffect(this.gpEffect, item);
  }

  playAddAni(): void {
    // Data can change while the plus blinks. Removing the old tween keeps two loops from pulling
    // at the same alpha, and the new one starts from full.
    removeTweens(this.imgAdd);
    this.imgAdd.alpha = 1;
    this.agent.present(() => {
      tween(this.imgAdd).to({ alpha: 0 }, BLINK).to({ alpha: 1 }, BLINK).loop();
    });
  }

  stopAddAni(): void {
    removeTweens(this.imgAdd);
    this.imgAdd.alpha = 0;
  }

  onDestroy(): void {
    // The blinking loops without end, so it has to be stopped when the icon goes.
    removeTweens(this.imgAdd);
  }
}
