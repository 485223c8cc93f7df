/**
 * Spoils of a raid: three tablets lie on the table of the beaten rival. They are shown, turned and shuffled, and the player
 * chooses.
 *
 * @namespace rob
 */

import { PanelBattleStatistics, type StatisticsRecord } from '#battle/results/panelBattleStatistics';
import type { Box } from '#engine/display/box';
import type { Parts } from '#engine/skins/parts';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { randomInt } from '#framework/helpers/random';
import { kuser } from '#framework/kuser';
import { isDiamondVersion } from '#framework/plat/editions';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { WidgetCost9 } from '#items/cells/costCells';
import { postReward2 } from '#items/rewards/postReward';
import { isLineLost } from '#net/lostLine';
import type { ReplyTo } from '#net/reply';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { checkItemCost } from '#ui/costs/checkCost';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { type LadderKind, rowOf } from './ladders.ts';
import type { Opponent } from './raid.ts';
import type { WidgetRunicRobCard } from './widgetRunicRobCard.ts';
import './widgetRunicRobCard.ts';

const JINGLE = 200003;
const TURN = 5000;
const MEET = 500;
const GROW = 500;
const HELD_BACK = 700;
/** Long enough to read what lies there. */
const SEEN = 1000;
const CARDS = 3;

export interface SpoilsTable extends Parts<'PanelRunicRobSuccess'> {}

/** The sign, the light behind it, and three cards that can be shuffled. */
export class SpoilsTable extends View {
  /** what the statistics tell */
  ibsd?: StatisticsRecord;

  get cards(): WidgetRunicRobCard[] {
    return this.gpCards.children as WidgetRunicRobCard[];
  }

  /** `turned`: nobody sees yet what they hold. */
  protected lay(shown: readonly ItemCount[], reward: readonly ItemCount[], score: number, turned = false): void {
    const { cards, btnClose, bnBattleInfo, imLight, gpCards } = this;
    for (const part of [btnClose, bnBattleInfo, imLight]) part.visible = false;
    tap(btnClose, () => this.close());
    tap(bnBattleInfo, () => this.ibsd && director.scene.push(new PanelBattleStatistics(this.ibsd)));
    this.lsRewad.itemRenderer = WidgetCost9;
    this.lsRewad.data = reward;
    this.lbScore.text = str('lbNumOneScore', score);
    gpCards.touchChildren = false;
    for (const [i, card] of cards.entries()) {
      card.setReward(shown[i]);
      if (turned) card.setBack();
      else card.setFront();
      tap(card, () => this.onSelectCard(card));
    }
  }

  protected playSign(done: () => unknown): void {
    sound.play(JINGLE);
    playOnce(this, this.gpAni.addChild(new Armature('victoy')), 'born', () => {
      this.imLight.visible = true;
      tween(this.imLight).to({ angle: 360 }, TURN).loop();
      done();
    });
  }

  onSelectCard(_card: WidgetRunicRobCard): void {}

  protected shuffle(): void {
    this.setTimeout(this.onPlayFlipBack, this, SEEN);
  }

  /** All turn, meet in the middle, and part again: the eye can follow. */
  onPlayFlipBack(): void {
    const { cards } = this;
    let left = cards.length;
    const mingle = () => {
      left--;
      if (left) return;
      for (const card of cards) {
        const place = { horizontalCenter: card.horizontalCenter };
        tween<Box>(card)
          .to({ horizontalCenter: 0 }, MEET, 'cubicInOut')
          .to(place, MEET, 'cubicInOut')
          .call(() => {
            this.gpCards.touchChildren = true;
          });
      }
    };
    for (const card of cards) card.playFlipBack(mingle);
  }

  animOver(): void {
    const { btnClose, bnBattleInfo, ibsd } = this;
    if (btnClose.visible) return;
    btnClose.visible = true;
    bnBattleInfo.showing = !!ibsd;
    if (!ibsd) return;
    Object.assign(bnBattleInfo, { scaleX: 0.3, scaleY: 0.3 });
    tween<Box>(bnBattleInfo).to({ scaleX: 1, scaleY: 1 }, GROW, 'backOut');
  }

  override onDestroy(): void {
    for (const part of [this.imLight, this.bnBattleInfo, ...this.cards]) removeTweens(part);
    for (const card of this.cards) card.stop();
  }
}

const LOOK = { scaleMode: ScaleMode.FIT_DESIGN, sound: 0, title: 'None', bottom: 0 } as const;

/** What the player has got does not always lie first. */
function mix(shown: ItemCount[]): ItemCount[] {
  const [first] = shown.splice(0, 1);
  if (first) shown.splice(randomInt(0, CARDS), 0, first);
  return shown;
}

/** In some editions the spoils are decided with the fight: the player turns one card, or all turn by themselves. */
export class PanelRunicRobSuccess extends panel('PanelRunicRobSuccess', LOOK, SpoilsTable) {
  constructor(
    private readonly shown: ItemCount[],
    private readonly robbed: readonly ItemCount[],
    private readonly reward: readonly ItemCount[],
    private readonly score: number,
  ) {
    super();
    mix(shown);
  }

  private get isAll(): boolean {
    return this.robbed.length >= CARDS;
  }

  override onCreate(): void {
    this.lay(this.shown, this.reward, this.score, this.isAll);
    this.imCost.showing = false;
    this.lbTips.text = str('lbRobVipRewardText');
    this.playSign(() => (this.isAll ? this.openAll() : this.shuffle()));
  }

  override onSelectCard(card: WidgetRunicRobCard): void {
    this.gpCards.touchChildren = false;
    sound.play(sounds.reward);
    card.setSelect();
    card.setReward(this.robbed[0]);
    card.playFlipFront(() => this.animOver());
  }

  openAll(): void {
    const { cards } = this;
    const [last] = cards.slice(-1);
    this.setTimeout(
      () => {
        for (const card of cards) {
          card.setSelect();
          card.playFlipFront(card === last ? () => this.tellAll() : undefined);
        }
      },
      null,
      HELD_BACK,
    );
  }

  private tellAll(): void {
    postReward2(this.robbed);
    this.animOver();
  }
}

/** Card by card, as often as the player likes to pay for another one. */
export class PanelRunicRobSuccess2 extends panel('PanelRunicRobSuccess', LOOK, SpoilsTable) {
  private picked = 0;
  /** the answer to this card was lost, and what he had before he touched it */
  private lost?: { card: WidgetRunicRobCard; had: number[] };

  constructor(
    private readonly shown: ItemCount[],
    private readonly reward: readonly ItemCount[],
    private readonly score: number,
    private readonly type: LadderKind,
    private readonly prices: readonly (readonly ItemCount[])[] = [],
  ) {
    super();
    mix(shown);
  }

  private get price(): ItemCount | undefined {
    return this.prices[this.picked]?.[0];
  }

  override onCreate(): void {
    this.lay(this.shown, this.reward, this.score);
    this.updateCost();
    this.playSign(() => this.shuffle());
  }

  /** One at a time. Who cannot have it may go. */
  override onSelectCard(card: WidgetRunicRobCard): void {
    if (card.selected) return;
    const { price, type } = this;
    if (price && !checkItemCost(price)) {
      this.animOver();
      return;
    }
    const had = this.held();
    requestOnce(route.trainingSelectReward, { type }, (reply) => {
      const { code, reward } = reply;
      delete reply.reward; // it lies on the card
      if (this.destroyed) return;
      if (!code) {
        this.open(card, reward?.[0]);
        return;
      }
      if (isLineLost(code)) this.waitForLine(card, had);
      this.animOver();
    });
  }

  private held(): number[] {
    return this.shown.map(([item]) => kuser.inventory.countItem(item));
  }

  /** Nobody knows whether the card was turned, nor what the next one costs. */
  private waitForLine(card: WidgetRunicRobCard, had: number[]): void {
    this.lost = { card, had };
    this.gpCards.touchChildren = this.gpTips.visible = false;
    addEventListener(evtd.RECONN_SUCCESS, this.goOn, this);
  }

  /** The bag tells what the lost answer would have said. */
  private goOn(): void {
    removeEventListener(evtd.RECONN_SUCCESS, this.goOn, this);
    const { lost, shown } = this;
    if (!lost) return;
    const now = this.held();
    const reward = shown.find(([, count], i) => now[i] - lost.had[i] === count);
    this.lost = undefined;
    this.gpCards.touchChildren = true;
    if (reward) this.open(lost.card, reward);
    else this.updateCost();
  }

  override onDestroy(): void {
    super.onDestroy();
    removeEventListener(evtd.RECONN_SUCCESS, this.goOn, this);
  }

  open(card: WidgetRunicRobCard, reward?: ItemCount): void {
    this.picked++;
    sound.play(sounds.reward);
    card.setSelect();
    card.setReward(reward);
    card.playFlipFront(this.picked === 1 ? () => this.animOver() : undefined);
    this.updateCost();
  }

  updateCost(): void {
    const { price, gpTips } = this;
    gpTips.visible = !!price?.[1];
    if (!price) return;
    const [item, count] = price;
    this.imCost.source = getItemIcon(item, true);
    this.lbTips.text = str('lbTrainingRewardCost', count);
  }
}

const firstOf = (card: { fixedReward: ItemCount[] } | ItemCount[]): ItemCount[] =>
  ('fixedReward' in card ? card.fixedReward : card).slice(0, 1);

/** The end of a won raid. */
export function tableOf(
  { season, type }: Opponent,
  reward: readonly ItemCount[],
  { showRewardDict = {}, selectRewardDict = {} }: ReplyTo<typeof route.trainingBattle>,
): PanelRunicRobSuccess | PanelRunicRobSuccess2 {
  const { winScore, selectCost } = rowOf(season, type);
  const shown = Object.values(showRewardDict).flatMap(firstOf);
  if (isDiamondVersion()) return new PanelRunicRobSuccess2(shown, reward, winScore, type, selectCost);
  return new PanelRunicRobSuccess(shown, Object.values(selectRewardDict).flatMap(firstOf), reward, winScore);
}
