/** @namespace battlefield */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { network } from '#net/network';
import { route } from '#net/route';
import type { Ladder } from '#player/boards/leaderBoard';
import { WidgetRankRunicRob } from '#player/boards/widgetRankRunicRob';
import { showRewards } from '#ui/common/showRewards';
import { panel } from '#ui/panel';
import { itemTap } from '#ui/tap';
import type { WarRankRewardRow } from './records.ts';

/**
 * Shorter rankings are filled up with empty rows to this number; longer ones are not cut.
 */
const ROWS = 10;

/**
 * Both lists may be missing, and showRanks then draws an empty ranking.
 */
interface Ranks {
  mine?: readonly { pos: number; val: number }[];
  top?: readonly Ladder[];
}

/** Who has earned most in this war, and what that brings at its end. */
export class PanelBattlefieldRanking extends panel('PanelBattlefieldRanking', { bottom: 0 }) {
  constructor(
    actid: number,
    private readonly season: number,
    grade: number,
  ) {
    super();
    // Asked for already in the constructor, so the reply may come before or after onCreate. A
    // failed one changes nothing, and the empty ranking stays.
    network.request(route.claimActivity, { actId: actid, args: { act: 'warRanking', grade } }, (reply) => {
      if (!reply.code && !this.destroyed) this.showRanks(reply as Ranks);
    });
  }

  override onCreate(): void {
    const { tbRankName, lsRank, lsReward } = this;
    // showRanks fills at least ten rows, so a list with items means that the reply was here first
    // and must not be overwritten.
    if (!lsRank.items.length) this.showRanks({});
    lsReward.itemRenderer = IrReward;
    // A season without a group in the table gives an empty list of rewards.
    lsReward.data = Object.values(table.getGroup('warRankReward', this.season) ?? {});
    tbRankName.data = [{ name: str('lbRanking') }, { name: str('lbReward1') }];
    itemTap(tbRankName, ({ itemIndex }) => this.select(itemIndex));
    tbRankName.selectedIndex = 0;
    // The handler above hangs on taps, so the first tab is opened by hand.
    this.select(0);
  }

  private select(tab: number): void {
    this.scRank.visible = tab === 0;
    this.gpReward.visible = tab === 1;
  }

  private showRanks({ mine = [], top = [] }: Ranks): void {
    const [own] = mine;
    this.lbMyRank.text = own ? `${own.pos}` : str('revoltRankNot');
    this.lbMyScore.text = `${own?.val ?? 0}`;
    // Each entry is copied with its caption, which leaves the reply itself as it came.
    const rows: (Ladder | null)[] = top.map((entry) => ({ ...entry, vstrid: 'lbBattlefieldRankScore1' }));
    while (rows.length < ROWS) rows.push(null);
    this.lsRank.itemRenderer = IrBfRanking;
    this.lsRank.data = rows;
  }
}

/** @namespace global */
export class IrBfRanking extends WidgetRankRunicRob {
  /**
   * Filler rows have no data and take their place from the list: the row with index 7 shows 8.
   */
  protected override get place(): number {
    return this.data?.pos ?? this.itemIndex + 1;
  }
}

/** @namespace global */
export class IrReward extends row<WarRankRewardRow>()('IrBattlefieldRankReward') {
  override dataChanged(): void {
    const { reward, score } = this.data;
    const numbers = score.map((number) => num2str(number ?? 0));
    this.imBg.visible = this.itemIndex % 2 === 0;
    showRewards(this.lsData, reward);
    // The count of numbers picks the text: [500, 1000] is a range and fills two places, [500] has
    // no upper end and fills one.
    this.lbScore.text = str(numbers.length > 1 ? 'lbBfRankRewardScore1' : 'lbBfRankRewardScore', ...numbers);
  }
}
