/** @namespace sevenCarnival */

import type { Activity } from '#activity/model/activity';
import { type PrizeRow, prizesOf } from '#activity/rankings';
import { row, widget } from '#engine/skins/skinned';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { network } from '#net/network';
import { route } from '#net/route';
import { fetchCard } from '#player/boards/boardRow';
import type { LadderEntry, Score } from '#player/boards/records';
import { doForward } from '#ui/rows/forward';
import { shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { ViewAgent } from '#ui/viewAgent';

/**
 * The carnival's own columns are added to the shared ranking types here, so other rankings need
 * not know them.
 */
declare module '#activity/rankings' {
  interface RankingRow {
    /** what it is called */
    desc?: string;
    /** where one gets ahead */
    forward?: number;
  }
  interface RankingSettings {
    /** the text that shows a score in the carnival */
    '7rjnhScoreTx'?: string;
  }
}

/**
 * One line of the list: a prize with its range of places, and the player there if the range is a
 * single place.
 */
interface Place {
  td: PrizeRow;
  tx?: string | undefined;
  user?: LadderEntry | undefined;
}

/**
 * A score is a plain number or an object; of an object the power counts first, then the score,
 * then 0. A power of 0 is kept and does not fall through to the score.
 */
const heightOf = (val: Score): number | string => (typeof val === 'object' ? (val.power ?? val.score ?? 0) : val);

const tellScore = (key: string, { val }: LadderEntry): string => str(key, num2str(Number(heightOf(val))));

/** Who leads the ranking of the day, and what its places bring. */
export class WgtSevenCarnival2Ranking extends widget('WgtSevenCarnival2Ranking') {
  /**
   * Carries the interval of the countdown.
   */
  private readonly agent = new ViewAgent(this);

  /**
   * The page first stands with empty marks and asks the server for the leaders; the list is filled
   * only by the reply.
   */
  constructor(private readonly activity: Activity) {
    super();
    const ranking = this.ranking;
    this.lbName.text = ranking.desc ?? '';
    this.lbMyScore.text = '';
    this.lbMyRank.text = '-';
    // Offered only while the ranking is open and its row names a place to go to.
    this.bnGoto.visible = !!activity.open.value && !!ranking.forward;
    tap(this.bnGoto, () => ranking.forward && doForward(ranking.forward));
    this.ls.itemRenderer = IrSevenCarnivalRankItem;
    const payload = { actId: activity.id, board: ranking.id };
    network.request(route.claimActivity, payload, ({ code, top, mine }) => {
      // The player may have left the tab before the reply comes, and a destroyed page must not be
      // filled. After an error the placeholders stay.
      if (!code && !this.destroyed) this.show((top as LadderEntry[]) ?? [], (mine as LadderEntry[]) ?? []);
    });
  }

  /**
   * The activity names its board in its settings; the row of that board gives title, target,
   * prizes and score text.
   */
  private get ranking() {
    return table.get('leaderboard', String(this.activity.cdata.customCfg?.board));
  }

  onCreate(): void {
    this.agent.setInterval(this.countDown, this, OneSecond);
    // At once too, or the label would keep the skin's text for the first second.
    this.countDown();
  }

  private countDown(): void {
    // Milliseconds until showTime; from 0 on, a fixed text replaces the clock.
    const rest = this.activity.showTime - getServerTime();
    this.lbTime.text = rest > 0 ? str('lbRankingTime', duration2hhmmss(rest)) : getCStr('lbRankingTime1', '');
  }

  /**
   * The own entry comes as a list, of which only the first counts; it may be empty.
   */
  private show(top: readonly LadderEntry[], [own]: readonly LadderEntry[]): void {
    const { ranking } = this;
    const tx = ranking.customCfg?.['7rjnhScoreTx'];
    // By position, so a gap among the leaders leaves that place empty instead of moving the others
    // up.
    const places = new Map(top.map((entry) => [entry.pos, entry]));
    // A prize for place 1 alone looks up its player; one for places 4 to 10 never gets one, even
    // if leaders fall into it.
    this.ls.data = prizesOf(ranking).map(
      (td): Place => ({ td, tx, user: td.top === td.bottom ? places.get(td.top) : undefined }),
    );
    // A player who is not ranked keeps the dash as his rank and an empty score.
    if (!own) return;
    this.lbMyRank.text = String(own.pos);
    if (tx) this.lbMyScore.text = tellScore(tx, own);
  }
}

/** @namespace global */
export class IrSevenCarnivalRankItem extends row<Place>()('IrSevenCarnivalRankItem') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    nameItems(this.lsReward);
  }

  override dataChanged(): void {
    const { td, tx, user } = this.data;
    const isSingle = td.top === td.bottom;
    if (isSingle) this.wgtRank.setRank(td.top);
    else this.wgtRank.setLabel(`${td.top}~${td.bottom}`);
    this.lsReward.data = td.fixReward;
    this.gpUser.visible = !!user;
    // The sign for an empty place is only for single places, as a range has no player by design.
    this.imEmpty.visible = isSingle && !user;
    if (!user) return;
    this.lbScore.visible = !!tx;
    if (tx) this.lbScore.text = tellScore(tx, user);
    // Cleared at once, since the card comes later and the row may still show the name of its
    // former player.
    this.lbName.text = '';
    fetchCard(user.uid, (card) => {
      // By the time the card comes, the row may have been given another player, whose name must
      // not be overwritten.
      if (this.destroyed || this.data.user?.uid !== user.uid) return;
      this.widgetAvatar.setUserBasic(card);
      this.lbName.text = shortName(card.nickName);
    });
  }
}
