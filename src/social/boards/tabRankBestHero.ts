/** @namespace rank */
import type { Group } from '#engine/display/group';
import type { Parts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { num2str } from '#framework/text/shortNumber';
import type { HeroIconBase } from '#hero/icons/heroIconBase';
import { BoardRow, isPlayer } from '#player/boards/boardRow';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import type { UserBasic } from '#player/records/playerRecords';
import { setHeroStarRankAnim } from '#ui/animation/heroEffects';
import { emptyBox } from '#ui/emptyBox';
import { getHeroQuality } from '#ui/rows/items';
import { getHeroFullName } from '#ui/texts/starWords';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { BoardTab } from './boardTab.ts';

/**
 * Enlarges the effect on both axes, in the rows as well as for the first place.
 */
const EFFECT = 1.2;

interface HeroScore {
  power: number;
  cid: number;
  star: number;
}

/**
 * A plain cast without a check: val is untyped in a ladder, and on this board it holds a hero with
 * power, id and star.
 */
const heroOf = ({ val }: Ladder) => val as HeroScore;

/**
 * The parts that the row's skin and the tab's skin have in common, so that one function can fill
 * either.
 */
interface HeroParts {
  hib: HeroIconBase;
  gpEffect: Group;
  lbHero: Label;
  lbScore: Label;
}

function showHero(
  { hib, gpEffect, lbHero, lbScore }: HeroParts,
  { power, cid, star }: HeroScore,
  ground: number,
): void {
  const quality = getHeroQuality(cid) ?? 0;
  // Needed each time, because BoardTab.clear hides the face, and here the face is this icon.
  hib.visible = true;
  hib.setHeroSpecial(cid);
  setHeroStarRankAnim(gpEffect, quality, star);
  gpEffect.scaleX = gpEffect.scaleY = EFFECT;
  lbHero.text = getHeroFullName(cid, star);
  // The colour depends on the quality and on what lies behind the name: a row passes paper for the
  // player himself and dark for others.
  setItemQualityColor(lbHero, quality, ground);
  lbScore.text = num2str(power);
}

/**
 * Adds the skin's parts to the class by merging, without those that BoardRow declares itself.
 */
export interface WidgetRankBestHero extends Omit<Parts<'WidgetRankBestHero'>, keyof BoardRow> {}

/**
 * Instead of the player's head it shows his hero.
 *
 * @namespace global
 */
export class WidgetRankBestHero extends BoardRow {
  constructor() {
    super('WidgetRankBestHero');
  }

  protected override get face(): HeroIconBase {
    return this.hib;
  }

  /**
   * The uid names player and hero together, so 'ann_630011' has to be reduced to the player before
   * cards or isPlayer can use it. A row without data has no owner.
   */
  protected override get ownerId(): string {
    return this.data ? kuser.bestHeroBoard.getUserId(this.data.uid) : '';
  }

  protected override showScore(entry: Ladder): void {
    showHero(this, heroOf(entry), isPlayer(this.ownerId) ? Ground.paper : Ground.dark);
  }

  /**
   * The card gives just the name; the icon is already filled from the entry.
   */
  protected override showCard(card: UserBasic): void {
    this.showName(card);
  }
}

export interface TabRankBestHero extends Omit<Parts<'TabRankBestHero'>, keyof BoardTab> {}

export class TabRankBestHero extends BoardTab {
  constructor(board: LeaderBoard) {
    super('TabRankBestHero', board, WidgetRankBestHero);
  }

  /**
   * BoardTab hangs its tap on this and hides it in clear, so both act on the hero's icon here.
   */
  protected override get face(): HeroIconBase {
    return this.hib;
  }

  protected override showOwn(entry?: Ladder): void {
    this.lbDataName.text = str('rankPower', '');
    // Without an entry there is no hero, and power and hero name both stay empty.
    const hero = entry && heroOf(entry);
    this.lbData.text = hero ? num2str(hero.power) : '';
    const colon = pub.isLongLauage ? ': ' : ':';
    this.lbMyHero.text = hero ? getCStr('lbBestHero', '最强武将') + colon + getHeroFullName(hero.cid, hero.star) : '';
  }

  protected override showScore(first: Ladder): void {
    const hero = heroOf(first);
    showHero(this, hero, Ground.dark);
    // The figure is the hero who earned the place, taken from the entry and not from the player's
    // card.
    this.showFigure(hero.cid);
  }

  /**
   * Does not call the base method, which would show the avatar and could replace the figure by the
   * hero that the player displays.
   */
  protected override showCard(card: UserBasic): void {
    this.lbName.text = card.nickName ?? '';
  }

  protected override showNobody(): void {
    // Unlike the base, this page forgets whoever was seen before. With first unset, a card or
    // smoke timer still on its way is dropped and a tap on the face does nothing.
    this.first = undefined;
    this.currentState = 'waiting';
    this.clear();
    // The base clear does not know these parts, so effect, score, worships and hero are emptied
    // one by one.
    emptyBox(this.gpEffect);
    this.lbScore.text = '';
    this.lbWorship.text = '';
    this.lbHero.text = getCStr('crossbattleNotTopText', '');
  }
}
