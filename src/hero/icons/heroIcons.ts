/**
 * Icons of heroes for lists: with stars, level and rank, with a name, or as a place that somebody could take.
 *
 * @namespace hero
 */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { row, skinned } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { setHeroStarRankAnim, setRareEffect } from '#ui/animation/heroEffects';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { getUnitConfig, type ItemRow } from '#ui/rows/items';
import { getHeroRankTx2 } from '#ui/texts/starWords';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import { Hero, type HeroData } from '../model/hero.ts';
import { getHeroName, TYPE_HAD, TYPE_NOT_HAD, TYPE_RECOMMEND } from '../model/newHeroes.ts';
import type { MyHero } from '../own/myHero.ts';
import type { IconData, Shown } from './heroIconBase.ts';

const itemOf = (cid: number): ItemRow => table.get('item', cid);

export class HeroIcon1 extends row<IconData>()('HeroIcon1') {
  override dataChanged(): void {
    const { sid, cid, unable } = this.data;
    // A `sid` that finds no hero falls through to `cid`; with neither, the icon is left as it was.
    const hero = sid ? kuser.heroManage.heroes[sid] : undefined;
    if (hero) this.setHero(hero);
    else if (cid) this.setHeroSpecial(cid);
    // After the drawing, because the inner icon greys whatever it drew last.
    if (unable) this.unavailable();
  }

  setHero(hero: Hero): void {
    this.hib.setHero(hero);
    // The stars stand for quality here, not for the hero's own star; a hero without an item row
    // gets 0.
    this.widgetStar.setStar(hero.iData?.quality ?? 0);
  }

  setHeroSpecial(id: number): void {
    this.hib.setHeroSpecial(id);
    this.widgetStar.setStar(itemOf(id).quality);
  }

  unavailable(): void {
    this.hib.unavailable();
  }
}

/** A hero as anybody has him. */
export interface HeroShown extends Shown {
  sid?: string;
  level?: number;
  /**
   * `HeroIcon` in the slots reads the quality from here first and asks the item table only if it
   * is missing.
   */
  cdata?: ItemRow | null;
}

/**
 * `heroData` wins when both are given, and `type` and `isTreasure` then have no effect, as they
 * are read for `hero` alone.
 */
export interface HeroIconData {
  heroData?: HeroShown;
  hero?: Hero;
  /** of `hero`: had, not had, or recommended */
  type?: number;
  /** it has no dot of its own */
  isTreasure?: boolean;
  /**
   * Left out or 0, it leaves the present scale as it is.
   */
  scale?: number;
  select?: boolean;
}

export class HeroIcon3 extends row<HeroIconData>()('HeroIcon3') {
  private readonly agent = new ViewAgent(this);

  /**
   * Hides the parts that depend on the data and drops the binding of the dot. Without that, an
   * icon used again in a list would go on following its former hero.
   */
  reset(): void {
    this.hib.reset();
    for (const part of [this.imSelect, this.imDot, this.gpLevel, this.widgetStar, this.gpRank]) part.visible = false;
    this.agent.clearBind();
    emptyBox(this.gpEffect);
    emptyBox(this.gpEffect2);
  }

  override dataChanged(): void {
    const { heroData, hero, type, isTreasure, scale, select } = this.data;
    this.reset();
    if (scale) Object.assign(this, { scaleX: scale, scaleY: scale });
    if (heroData) this.setHeroData(heroData);
    else if (hero) {
      // Must precede the type checks: `setHeroData` turns the level on, and `hideLevel` has to
      // have the last word for heroes who are not owned.
      this.setHero(hero);
      // The cast rests on `TYPE_HAD`: only an owned hero is expected to bring the `upTotal` that
      // the dot follows.
      if (type === TYPE_HAD && !isTreasure) this.follow(hero as MyHero);
      if (type === TYPE_NOT_HAD || type === TYPE_RECOMMEND) this.hideLevel();
      if (type === TYPE_RECOMMEND) this.unavailable();
    }
    this.imSelect.visible = !!select;
  }

  /**
   * The dot shows while the count is not 0. The binding belongs to the agent, so `clearBind` in
   * `reset` ends it.
   */
  private follow({ upTotal }: MyHero): void {
    this.agent.present(() => this.agent.bind(upTotal, this.imDot, 'visible', (count) => !!count));
  }

  setHero({ data }: Hero): void {
    this.setHeroData(data);
  }

  setHeroData(hero: HeroShown): void {
    // Somebody without a level or star is drawn as level 1 with star 0, which leaves the rank
    // hidden.
    const { cid, level = 1, star = 0 } = hero;
    const quality = getUnitConfig(cid, 'quality') ?? 0;
    this.hib.setHeroData(hero);
    this.showLevel();
    this.lbLevel.text = String(level);
    setHeroStarRankAnim(this.gpEffect, quality, star);
    // A rank needs a star above 0 and a row for that star in the group of this quality. The lookup
    // takes null as its fallback, so a missing row just hides the rank.
    this.gpRank.visible = !!star && !!table.getFromGroup('heroStar', quality, star, null);
    if (this.gpRank.visible) this.lbRank.text = getHeroRankTx2(quality, star);
    this.widgetStar.visible = true;
    this.widgetStar.setStar(quality);
    setRareEffect(this.gpEffect2, table.get('item', cid, null) ?? {}); // a soldier is no thing that one could own
  }

  /**
   * Null takes away only the mark; the picture of the last hero stays. This does not pass through
   * `reset`, so the scale and bindings stay too.
   */
  setSelect(hero: Hero | null): void {
    this.imSelect.visible = !!hero;
    if (hero) this.setHero(hero);
  }

  showLevel(): void {
    this.gpLevel.visible = true;
  }

  hideLevel(): void {
    this.gpLevel.visible = false;
  }

  unavailable(): void {
    this.hib.unavailable();
  }
}

/**
 * `id` wins over `hd`. A place with neither is empty, and only then does `emptyType` matter.
 */
export interface PlaceData {
  /** a hero whom the player does not have */
  id?: number;
  hd?: HeroShown;
  /** of a place without a hero: 1 is a dark one */
  emptyType?: number;
  scale?: number;
  /**
   * Matters for `hd` only, since a hero given by `id` is greyed in any case.
   */
  unable?: boolean;
}

const DARK = 1;

/**
 * Sets the order of the steps for both skins below. `reset`, `setHero`, `setHeroData` and
 * `unavailable` are open to overriding, which is how `HeroIcon4` adds its name without repeating
 * `dataChanged`.
 */
abstract class Place extends ItemRenderer<PlaceData> {
  /**
   * `declare` gives the part a type but creates no field, so nothing overwrites what the skin puts
   * there.
   */
  declare hi: HeroIcon3;
  declare imEmpty: Image;
  declare gpEmpty: Box;

  override dataChanged(): void {
    const { id, hd, emptyType, scale, unable } = this.data;
    this.reset();
    if (scale) Object.assign(this, { scaleX: scale, scaleY: scale });
    // Exactly one of three things is visible: the hero if taken, `imEmpty` for `emptyType` 1, or
    // `gpEmpty` for any other empty place, such as `{}`.
    const isTaken = !!id || !!hd;
    this.hi.visible = isTaken;
    this.imEmpty.visible = !isTaken && emptyType === DARK;
    this.gpEmpty.visible = !isTaken && emptyType !== DARK;
    // The existing hero from `herosNotHad` is preferred; a new one is built from the `cid` only if
    // there is none.
    if (id) this.setHero(kuser.heroManage.herosNotHad[id] ?? Hero.fromCid(id));
    else if (hd) this.setHeroData(hd);
    // Comes after the hero is drawn, as it greys what is there. In `HeroIcon4` it also recolours
    // the name that was just written.
    if (isTaken && (id || unable)) this.unavailable();
  }

  reset(): void {
    this.hi.reset();
  }

  setHero(hero: Hero): void {
    this.hi.setHero(hero);
  }

  setHeroData(hero: HeroShown): void {
    this.hi.setHeroData(hero);
  }

  unavailable(): void {
    this.hi.unavailable();
  }
}

export class HeroIcon6 extends skinned(Place, 'HeroIcon6') {}

/** With his name below. */
export class HeroIcon4 extends skinned(Place, 'HeroIcon4') {
  /**
   * An empty place never reaches `showName`, so the name of the former hero has to be hidden here.
   */
  override reset(): void {
    super.reset();
    this.lbName.visible = false;
  }

  override setHero(hero: Hero): void {
    super.setHero(hero);
    this.showName(hero, hero.cid);
  }

  override setHeroData(hero: HeroShown): void {
    super.setHeroData(hero);
    // The defaults stand first so that the hero's own values replace them: a star of 3 without a
    // level gives level 1, star 3.
    this.showName({ level: 1, star: 0, ...hero }, hero.cid);
  }

  private showName(hero: Hero | HeroData, cid: number): void {
    this.lbName.visible = true;
    this.lbName.text = getHeroName(hero);
    setItemQualityColor(this.lbName, itemOf(cid).quality, Ground.paper);
  }

  /**
   * Runs after `showName`, so the colour of quality 1 replaces that of the hero's own quality.
   */
  override unavailable(): void {
    super.unavailable();
    setItemQualityColor(this.lbName, 1, Ground.paper);
  }
}

export interface ChoiceData extends IconData {
  /** a place for one more */
  add?: boolean;
  select?: boolean;
  /** he has been chosen before */
  ok?: boolean;
}

/** One of those from whom somebody is chosen; null is a place that stays empty. */
export class HeroIcon7 extends row<ChoiceData | null>()('HeroIcon7') {
  override dataChanged(): void {
    const { data } = this;
    // Null gives 'no', `add` gives 'empty', all else 'hero'. The first two return before the parts
    // of a hero are filled.
    this.currentState = !data ? 'no' : data.add ? 'empty' : 'hero';
    if (!data || data.add) return;
    const item = itemOf(data.cid ?? 0);
    // The inner icon takes the whole record, so `sid`, `cid` and `unable` work as in `IconData`.
    // Stars and effect, though, are looked up by `cid` alone.
    this.hib.data = data;
    setRareEffect(this.gpEffect2, item);
    this.widgetStar.setStar(item.quality);
    this.imSelect.visible = !!data.select;
    this.imOver.visible = !!data.ok;
  }
}

/** With what is left of his life, in hundredths. */
export class HeroIconHp extends row<IconData & { hp: number }>()('HeroIconHp') {
  override dataChanged(): void {
    const { data } = this;
    // Somebody with no life left is greyed. A copy carries the flag, so the caller's record is not
    // changed.
    this.hib.data = data.hp > 0 ? data : { ...data, unable: true };
    // The bar takes a share from 0 to 1: an `hp` of 60 becomes 0.6.
    this.hud.show(data.hp / 100);
  }

  playRecoverAnim(): void {
    // Clears the last clip first, so that repeated calls do not pile clips up.
    emptyBox(this.gpMc);
    this.gpMc.addChild(new MClip('effect_skill_lvup', 'effect_skill_lvup', 1));
  }
}
