/** @namespace ktrain */
import { Component } from '#engine/display/component';
import { createByName } from '#engine/registry';
import type { Parts } from '#engine/skins/parts';
import { skinned } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { checkKexSDKName } from '#framework/plat/editions';
import { num2str } from '#framework/text/shortNumber';
import { PanelReward2 } from '#items/rewards/panelReward2';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { hasBuyCard, sameCards } from '#player/secondCards';
import { getItemIcon, type ItemCount } from '#ui/rows/items';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { type ProgressRow, rowOf } from './ladders.ts';
import { recordOf } from './records.ts';

const [REACHED, SMALL] = [0.8, 0.6];
const MIDDLE = 60;

/**
 * Merges with the class of the same name and gives it the typed parts of the skin. Both kinds of
 * box share the code below, so it may use only parts that both skins have.
 */
export interface WidgetTrainingBox extends Parts<'WidgetTrainingPayBox'> {}

/** What a step of the road brings. */
export class WidgetTrainingBox extends Component {
  private readonly agent = new ViewAgent(this);
  private row!: ProgressRow;
  private isFree = false;

  constructor(skin: string) {
    super(skin);
    tap(this.gpBox, this.onClaim, this);
  }

  /**
   * May be called again with another step: the old bindings are dropped first, and the new ones
   * are made only if there is a reward to show.
   */
  setData(row: ProgressRow, isFree: boolean): void {
    this.row = row;
    this.isFree = isFree;
    this.anchorX = MIDDLE;
    // A free box is held by its lower edge and so hangs above its point; a paid one is held by its
    // upper edge and lies below it.
    this.anchorY = isFree ? this.height : 0;
    this.agent.clearBind();
    const [thing] = this.reward;
    this.visible = !!thing;
    // A step without a reward stays hidden and follows no source.
    if (!thing) return;
    // The icon and the number are those of the first reward; `showAlert` hands over the whole
    // list.
    this.imIcon.source = getItemIcon(thing[0]);
    this.lbCnt.text = num2str(thing[1]);
    const { fund } = this;
    // A paid box can open when any of these cards changes, so the end time of each is followed
    // next to the record of the ladder.
    const cards = fund ? sameCards(fund).map((card) => `card.${card}.endTime`) : [];
    this.agent.present(() => {
      for (const path of [`training.${row.type}`, ...cards]) {
        this.agent.bindWithFunc(kuser.remote.source<string>(path), () => this.updateView(), false);
      }
    });
    this.updateView();
  }

  private get reward(): readonly ItemCount[] {
    return (this.isFree ? this.row.rewards : this.row.fundRewards) ?? [];
  }

  /** The card that opens the paid ones. */
  private get fund(): number | undefined {
    return rowOf(this.row.season, this.row.type).fund;
  }

  private get isClaimed(): boolean {
    // With no record yet, nothing counts as taken.
    const { freeCliamsDict = {}, privilegeCliamsDict = {} } = recordOf(this.row.type) ?? {};
    return !!(this.isFree ? freeCliamsDict : privilegeCliamsDict)[this.row.id];
  }

  private get isReached(): boolean {
    return (recordOf(this.row.type)?.winNum ?? 0) >= this.row.progress;
  }

  updateView(): void {
    const { isClaimed, isReached, isFree, fund, gpBox } = this;
    // Reached and not yet taken. Such a box is drawn at 0.8 and others at 0.6, card or no card;
    // the dot asks for more, since a paid box shows it only to those who hold the card.
    const waits = isReached && !isClaimed;
    this.imClaimed.visible = isClaimed;
    this.imDot.visible = waits && (isFree || (!!fund && hasBuyCard(fund)));
    gpBox.scaleX = gpBox.scaleY = waits ? REACHED : SMALL;
  }

  /**
   * The order of the cases matters. A box not yet reached only shows its contents, and so does one
   * already taken. A paid box asks for the card before it looks at whether it was taken, so
   * without the card a tap brings the offer. Only what passes all of this is claimed.
   */
  onClaim(): void {
    const { isClaimed, isReached, isFree, fund } = this;
    const { type, id } = this.row;
    if (!isReached) this.showAlert();
    else if (!isFree && !fund) return;
    else if (!isFree && fund && !hasBuyCard(fund)) offerCard(fund);
    else if (isClaimed) this.showAlert();
    else requestEachOnce(isFree ? route.trainingClaimFree : route.trainingClaimPrivilege, { type, id });
  }

  showAlert(): void {
    const { reward, row } = this;
    // The same panel serves a box that is still closed and one already emptied; the second
    // argument tells them apart.
    director.scene.push(new PanelReward2({ reward, progress: row.progress }, this.isClaimed, 'lbTrainingWinClaim'));
  }
}

function offerCard(fund: number): void {
  // The name ends in 2 for the one edition and has no ending for the others. The panel is made by
  // its name, so both must be registered under exactly these names.
  const name = `campaign.PanelBuyFundRebateTips${checkKexSDKName('caddo') ? 2 : ''}`;
  director.scene.push(createByName<View>(name, fund));
}

/** Its stud tells the victories that it takes. */
export class WidgetTrainingFreeBox extends skinned(WidgetTrainingBox, 'WidgetTrainingFreeBox') {
  override setData(row: ProgressRow, isFree: boolean): void {
    // The base class fills the box first; the number is written even when the step has no free
    // reward and the box is hidden.
    super.setData(row, isFree);
    this.lbNeed.text = `${row.progress}`;
  }
}

/**
 * Adds only its skin; the behaviour is that of the base class.
 */
export class WidgetTrainingPayBox extends skinned(WidgetTrainingBox, 'WidgetTrainingPayBox') {}
