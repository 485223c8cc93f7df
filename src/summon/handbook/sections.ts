/**
 * Chapters of the handbook: those of heroes, who bring something when the player first meets them, and of equipment.
 *
 * @namespace handbook
 */
import type { Image } from '#engine/display/image';
import type { List } from '#engine/lists/list';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { HeroDetailType } from '#hero/figures/heroIdle';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { getIcon } from '#ui/icons';
import { CountryFlagType, getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemIcon } from '#ui/rows/items';
import { itemTap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import {
  HANDBOOK_OPEN_TYPE_EQUIP,
  HANDBOOK_OPEN_TYPE_HERO,
  type HandBookRow,
  isClaimable,
  type Kind,
  pagesOf,
  STAR_COLORS,
} from './chapters.ts';

const HERO_HEIGHT = 236;
const EQUIP_HEIGHT = 172;
/** the first chapter of each */
const MOST_HERO_STARS = 8;
const MOST_EQUIP_STARS = 7;

/** A plate with so many stars. */
export function titleChapter(parts: { imTitle: Image; lbTitle: Label }, stars: number, text: string): void {
  // The number of stars picks both the plate and the colour: 7 stars give `tj_starbk7_png` and the
  // entry 7 of `STAR_COLORS`.
  parts.imTitle.source = `tj_starbk${stars}_png`;
  parts.lbTitle.text = str(text, stars);
  parts.lbTitle.textColor = STAR_COLORS[stars];
}

/** As high as its rows. */
export function heightOf({ columns, gapY, top }: List, count: number, height: number): number {
  // Ten pages in 4 columns take 3 rows. With a height of 236, a gap of 10 and a top of 20 that
  // makes 708 + 20 + 20 = 748. A chapter exists only through its pages, so there is at least one
  // row.
  const rows = Math.ceil(count / columns);
  // `top` passes through `Number` so that it is added, even if the layout gives it as text.
  return height * rows + (rows - 1) * gapY + Number(top);
}

/**
 * `chapter.data` is the number of the chapter. The height must follow from the pages, since
 * chapters differ in how many they have.
 */
function fill(chapter: WgtIhHeroStar | WgtIhEquipStar, kind: Kind, height: number): void {
  const pages = pagesOf(kind, chapter.data);
  chapter.ls.data = pages;
  chapter.height = heightOf(chapter.ls, pages.length, height);
}

export class WgtIhHeroStar extends row<number>()('WgtIhHeroStar') {
  constructor() {
    super();
    this.ls.itemRenderer = WgtIhHero;
    // One tap has two meanings. While a reward waits it claims that reward, once for each hero
    // even if tapped again; otherwise it opens the hero's details. Which one applies is decided at
    // the tap, not when the row was drawn.
    itemTap<unknown, HandBookRow>(this.ls, ({ item }) => {
      const { id } = item;
      if (isClaimable(item)) {
        requestEachOnce(route.claimNewItemReward, { cid: id });
      } else dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.LackHero, id);
    });
  }

  override dataChanged(): void {
    // Chapters count down from the best: chapter 1 has 8 stars, chapter 2 has 7, and chapter 8 has
    // 1.
    titleChapter(this, MOST_HERO_STARS + 1 - this.data, 'lbHeroStarN');
    fill(this, HANDBOOK_OPEN_TYPE_HERO, HERO_HEIGHT);
  }
}

export class WgtIhEquipStar extends row<number>()('WgtIhEquipStar') {
  constructor() {
    super();
    this.ls.itemRenderer = WgtIhEquip;
    // Equipment has nothing to claim here, so a tap only shows the item's tooltip beside the
    // tapped cell.
    itemTap<unknown, HandBookRow>(this.ls, ({ item, itemRenderer }) => hoverItem(itemRenderer, item.id));
  }

  override dataChanged(): void {
    titleChapter(this, MOST_EQUIP_STARS + 1 - this.data, 'lbEquipStarN');
    fill(this, HANDBOOK_OPEN_TYPE_EQUIP, EQUIP_HEIGHT);
  }
}

const CLOSE_STARS = -7;

/**
 * Draws what both kinds of page share, and returns the item so that the caller can take its
 * quality or icon without a second lookup. The gap is set before the stars are.
 */
function showItem(rarity: Image, widgetStar: WgtIhHero['widgetStar'], id: number) {
  const item = table.get('item', id);
  rarity.source = getRareImgLabel(item, RARE_LABEL_TYPE.HAND_BOOK);
  widgetStar.STAR_GAP = CLOSE_STARS;
  widgetStar.setStar(item.quality);
  return item;
}

/**
 * A hero's page. Pictures are set once for each `data`, while the reward and the "not met" mark
 * also follow the claim in the player's document.
 */
export class WgtIhHero extends row<HandBookRow>()('WgtIhHero') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { id, res = '', reward } = this.data;
    const { quality } = showItem(this.imRare, this.widgetStar, id);
    // The quality is padded to two digits, so 7 gives `TUJK-07_png`.
    this.imBg.source = `TUJK-${String(quality).padStart(2, '0')}_png`;
    this.imIcon.source = getIcon(res);
    this.imFlag.source = getCountryFlagByHid(id, CountryFlagType.HEXAGO);
    // Only the first item of a reward is shown, as its id and count. For a hero without one the
    // former picture may remain, but `isClaimable` is then false and `showState` hides the group.
    if (reward) {
      this.imReward.source = getItemIcon(reward[0][0], true);
      this.lbReward.text = num2str(reward[0][1]);
    }
    // A row can be given another hero, so the watch on the former one's claim must go first; it
    // would otherwise still call `showState`.
    this.agent.clearBind();
    this.agent.present(() => {
      // `showState` is called from nowhere else, so the page's first look depends on this binding
      // as well as its later changes.
      this.agent.bindWithFunc(kuser.remote.source(`nh.claimed.${id}`, 0), () => this.showState());
    });
  }

  private showState(): void {
    this.imNot.visible = !kuser.recruit.hasHeroHandbook(this.data.id);
    this.gpReward.visible = isClaimable(this.data);
  }
}

export class WgtIhEquip extends row<HandBookRow>()('WgtIhEquip') {
  override dataChanged(): void {
    const { id, group } = this.data;
    // The number of the background is one below the stars in the title: chapter 1, with 7 stars,
    // takes `tj_zbbk06_png`.
    this.imBg.source = `tj_zbbk0${MOST_EQUIP_STARS - group}_png`;
    this.im.source = getIcon(showItem(this.imRarity, this.widgetStar, id).icon);
    this.gpNotHad.visible = !kuser.recruit.hasEquipHandbook(id);
  }
}
