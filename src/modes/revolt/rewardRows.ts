/**
 * What places, damage and deeds bring.
 *
 * @namespace revolt
 */
import { row } from '#engine/skins/skinned';
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { WidgetItemEx } from '#items/cells/namedCells';
import { WidgetItem } from '#items/cells/widgetItem';
import { awardToItemDataList } from '#ui/common/awards';
import type { ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { changeStrByWords } from '#ui/textBreaks';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { PlacesRow, RewardRow } from './records.ts';

export const [CLAIMED, NOT_YET] = ['SDDL-YLQ_png', 'SDDL-WDC_png'];
const [REACHED, MISSED] = [0x0f6e2b, 0xb62d0b];

/**
 * The numbers are not the order of the lists: what waits stands first there, although `GOING` is
 * the lower number.
 */
export enum RewardState {
  GOING,
  WAITING,
  /** claimed, or too late for it */
  DONE,
}

/** Names on paper. */
const PAPER = 2;
const gifts = (reward: readonly ItemCount[]) => awardToItemDataList(reward, PAPER);

interface StateParts {
  imState: { visible: boolean; source: unknown };
  bnGet: { visible: boolean };
}

/**
 * Button and picture take turns, so exactly one of them is visible. A waiting reward gets the
 * picture for "not yet" as well, but it stays hidden behind the button's turn.
 */
function showState({ imState, bnGet }: StateParts, state: RewardState): void {
  bnGet.visible = state === RewardState.WAITING;
  imState.visible = !bnGet.visible;
  imState.source = state === RewardState.DONE ? CLAIMED : NOT_YET;
}

export class WidgetRevoltRewardRank extends row<PlacesRow>()('WidgetRevoltRewardRank') {
  constructor() {
    super();
    this.lsData.itemRenderer = WidgetItem;
    tellOfItems(this.lsData);
  }

  /**
   * A row may be given other data later, so each branch has to set the visibility of both the
   * medal and the plain rank. Places 1 to 3 get a picture of their own, such as `SDDL-PMJL02_png`
   * for the second.
   */
  override dataChanged(): void {
    const { data, imBg, gpPos, lbRank, lbLeader } = this;
    const { top, bottom, fixReward } = data;
    const isLeader = top <= MEDALS;
    imBg.visible = this.itemIndex % 2 === 1;
    gpPos.visible = isLeader;
    lbRank.visible = !isLeader;
    this.lsData.data = awardToItemDataList(fixReward).filter(({ cdata }) => cdata.class !== ITEM_CLASS.Hide);
    if (isLeader) {
      this.imRankBd.source = `SDDL-PMJL0${top}_png`;
      lbLeader.text = `${top}`;
      return;
    }
    // A single place is written as "4", a range as "11-20". That one has five characters and keeps
    // its size; "51-100" has six and shrinks to 0.6.
    lbRank.text = top === bottom ? `${top}` : `${top}-${bottom}`;
    lbRank.scaleX = lbRank.scaleY = lbRank.text.length > LONG ? 0.6 : 1;
  }
}

/**
 * It may stand below the class that uses it, as it is read only when a row gets its data, after
 * the module has run.
 */
const MEDALS = 3;
const LONG = 5;

export interface Harm extends Pick<RewardRow, 'id'> {
  state: RewardState;
}

export class WidgetRevoltRewardHarm extends row<Harm>()('WidgetRevoltRewardHarm') {
  constructor() {
    super();
    this.lsData.itemRenderer = WidgetItemEx;
    tellOfItems(this.lsData);
    // The id is read at the tap and not when the row is made, because the row has no data yet in
    // its constructor.
    tap(this.bnGet, () => kuser.revoltManger.getRewardHarm(this.data.id));
  }

  override dataChanged(): void {
    const { id, state } = this.data;
    const { bossData, dsRate } = kuser.revoltManger;
    const { condition, reward } = table.getFromGroup('revoltReward', bossData?.gid ?? 0, id);
    this.imBg.visible = this.itemIndex % 2 === 1;
    this.lsData.data = gifts(reward);
    // This must stay the same product as in the manager's `countHarm`, or the row would ask for
    // another damage than the one that counts. Condition 3 at a rate of 100 shows 300.
    this.lbQuest.text = changeStrByWords(str('revoltPower3', num2str(condition * dsRate.value)), '>=');
    showState(this, state);
  }
}

export interface Deed {
  id: number;
  /** how far he is */
  count: readonly number[];
  state: RewardState;
}

export class WidgetRevoltRewardQuest extends row<Deed>()('WidgetRevoltRewardQuest') {
  constructor() {
    super();
    this.lsData.itemRenderer = WidgetItemEx;
    tellOfItems(this.lsData);
    tap(this.bnGet, () => kuser.revoltManger.getRewardQuest(this.data.id));
  }

  override dataChanged(): void {
    const { id, count: progress, state } = this.data;
    const { count, desc, fixedReward } = table.get('questRevolt', id);
    const isDone = state === RewardState.DONE;
    this.lsData.data = gifts(fixedReward);
    this.lbName.text = desc;
    // Once the deed is done the full count stands on both sides, whatever the progress holds by
    // then. Before that an empty progress reads as 0.
    this.lbVal.text = str('revoltQuestVal', num2str(isDone ? count : (progress[0] ?? 0)), num2str(count));
    this.lbVal.textColor = state === RewardState.GOING ? MISSED : REACHED;
    showState(this, state);
  }
}
