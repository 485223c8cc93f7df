/**
 * A hero's picture with its frame, crest and faction: the inside of all other icons of heroes.
 *
 * @namespace hero
 */
import { row } from '#engine/skins/skinned';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { getHeroIcon, getUnitConfig } from '#ui/rows/items';
import type { Hero } from '../model/hero.ts';

/** One of the player's heroes, or a thing of the tables; `unable` greys it. */
export interface IconData {
  sid?: string;
  cid?: number;
  unable?: boolean;
}

export interface Shown {
  cid: number;
  star?: number;
}

const HEROES: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero];

export class HeroIconBase extends row<IconData>()('HeroIconBase') {
  /**
   * What was drawn last. `unavailable` looks up its picture by this, so it has to follow a draw.
   */
  private cid = 0;

  override dataChanged(): void {
    const { sid, cid = 0, unable } = this.data;
    // A `sid` wins over a `cid`. If no hero is found under it, `setHero` draws nothing and the
    // icon keeps what it had.
    if (sid) this.setHero(kuser.heroManage.heroes[sid]);
    else this.setHeroSpecial(cid);
    // Has to come last: drawing stores the `cid` that this needs and hides the cover that this
    // shows.
    if (unable) this.unavailable();
  }

  setHero(hero: Pick<Hero, 'data'> | null | undefined): void {
    if (hero) this.setHeroData(hero.data);
  }

  setHeroData(hero: Shown): void {
    const { cid } = hero;
    // Quality and rarity come from the unit's configuration here, whereas `setHeroSpecial` reads
    // them from the item row.
    this.draw(cid, getHeroIcon(hero), getUnitConfig(cid, 'quality'), getUnitConfig(cid, 'rare'));
    this.imFlag.source = getCountryFlagByHid(cid, CountryFlagType.LABEL);
  }

  /** What is no hero has no faction. */
  setHeroSpecial(id: number): void {
    const { icon, quality, rare, class: kind } = table.get('item', id);
    this.draw(id, icon, quality, rare);
    // The flag depends on the class of the item, so a thing that is no hero gets none.
    this.imFlag.visible = HEROES.includes(kind);
    if (this.imFlag.visible) this.imFlag.source = getCountryFlagByHid(id, CountryFlagType.LABEL);
  }

  private draw(cid: number, icon: string, quality = 0, rare?: number): void {
    this.cid = cid;
    this.imIcon.source = getIcon(icon);
    this.imQuality.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    // Takes back an earlier `unavailable`, so an icon that is used again does not stay covered.
    this.hideIcon.visible = false;
  }

  /**
   * `HeroIcon3.reset` calls this, but the pictures stay until the next draw replaces them.
   */
  reset(): void {}

  /**
   * Swaps in the grey variant of the icon named in the item table, even if the hero was drawn with
   * a picture from `getHeroIcon`.
   */
  unavailable(): void {
    const { icon, quality } = table.get('item', this.cid);
    this.imIcon.source = getIcon(icon, TAIL_GREY);
    this.imQuality.source = getItemQualityFrame(quality);
    this.hideIcon.visible = true;
  }
}
