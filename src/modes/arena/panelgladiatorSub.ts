/** @namespace gladiator */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemTips } from '#items/cells/widgetItem';
import { network } from '#net/network';
import { route } from '#net/route';
import { dbUserBasic } from '#player/records/playerRecords';
import { getQuestAward } from '#ui/common/rewards';
import { awardToItem } from '#ui/costs/awards';
import '#ui/heads/widgetRankFlag';
import '#ui/heads/widgetUserHead';
import { setViewStateData } from '#ui/locks';
import { panel } from '#ui/panel';
import { getItemRendererBg } from '#ui/pictures/listImages';
import { getPower, shortName } from '#ui/rows/players';
import '#ui/tabs/comTab';
import { itemTap, tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { showPlaces } from '../showPlaces.ts';
import { type ArenaType, type BracketRow, type FightEntry, NO_RANK } from './arenas.ts';

/**
 * Index of the log in the tab list that onCreate builds. It has to follow the order of the names
 * there.
 */
const LOG = 1;

/**
 * NO_RANK is a marker and not a place, so it is replaced by a word before it can reach a label.
 */
const rankText = (rank: number): string => (rank === NO_RANK ? str('dungeonRank3') : `${rank}`);

/** What the places bring, and who has fought for the player's own. */
export class PanelgladiatorSub extends panel('PanelgladiatorSub2') {
  constructor(
    private readonly firstTab: 0 | 1,
    private readonly type: ArenaType,
  ) {
    super();
  }

  override onCreate(): void {
    const { type, tbRankName } = this;
    tap(this.bnClose, () => this.close());
    // Both labels stay blank until the arena data has come and showRank fills them.
    this.lbMyRank.text = this.lbMyBest.text = '';
    this.lbTips.text = str('lbgladiatorRewardTips');
    this.lbEmpty.text = str('gladiatorEmpty');
    this.lsReward.itemRenderer = WidgetgladiatorSub2;
    this.lsReward.data = Object.values(table.getGroup('abattoir', type) ?? {});
    this.lsLog.itemRenderer = WidgetgladiatorLog;
    // The answer may arrive after the panel was closed; the check keeps showRank from touching
    // labels of a destroyed view.
    kuser.gladiator.queryGladiatorData(type, () => this.destroyed || this.showRank());
    // The order decides the index handed to showTab: 0 is the rewards, 1 is the log, which must
    // equal LOG.
    tbRankName.data = ['lbRankingAward', 'lbRankLog'].map((name) => ({ name: str(name) }));
    itemTap(tbRankName, ({ itemIndex }) => this.showTab(itemIndex));
    // Setting the index marks the tab, while the handler above is there for taps. The first page
    // is therefore shown by an explicit call.
    tbRankName.selectedIndex = this.firstTab;
    this.showTab(this.firstTab);
  }

  private showRank(): void {
    const { type } = this;
    const { gladiator } = kuser;
    // The || turns a rank of 0 into NO_RANK as well as a missing view, so both read as unranked.
    const myRank = gladiator.viewOf(type)?.myRank || NO_RANK;
    this.lbMyRank.text = rankText(myRank);
    // The smaller number is the better place, so a current rank of 40 beats a stored best of 50
    // and is shown instead. This works for unranked players as long as NO_RANK is greater than any
    // real rank.
    this.lbMyBest.text = str('lbHistoryRank', rankText(Math.min(gladiator.topRank(type), myRank)));
  }

  private showTab(tab: number): void {
    const isLog = tab === LOG;
    setViewStateData(this, tab);
    this.gpReward.visible = !isLog;
    this.gpLog.visible = isLog;
    // Hidden at every change of tab; only an answer with an empty log brings it back, so it does
    // not flash up while the log is still on its way.
    this.gpGirl.visible = false;
    if (isLog) this.askForLog();
  }

  /**
   * Runs each time the log tab is shown, so the entries are asked for again and not kept from the
   * last visit.
   */
  private askForLog(): void {
    const { type } = this;
    const { gladiator } = kuser;
    gladiator.doGladiatorLog(type, ({ code, gladiatorQueryLog = [] }) => {
      // After an error code the list keeps what it had, and the logs are not cleared.
      if (code || this.destroyed) return;
      // The order is turned round on a copy, because reverse() works in place and would change the
      // array of the answer.
      this.lsLog.data = [...gladiatorQueryLog].reverse();
      // The player may have gone back to the rewards before the answer came, so the visibility of
      // the log page is checked too.
      this.gpGirl.visible = this.gpLog.visible && !gladiatorQueryLog.length;
      gladiator.clearLogs(type);
    });
    network.request(route.gloadiatorReadLog, {});
  }
}

export class WidgetgladiatorSub2 extends row<BracketRow>()('WidgetgladiatorSub2') {
  constructor() {
    super();
    this.lsData.itemRenderer = WidgetItemTips;
  }

  override dataChanged(): void {
    const { max, min } = this.data;
    // Rows at even indices have the background, beginning with the first at 0.
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lsData.data = awardToItem(getQuestAward(this.data).map(([id, count]) => [Number(id), count]));
    showPlaces(this, max, min);
  }
}

/** seconds */
const FRESH = 120;
/**
 * The first word is the key for getCStr and the second the text passed along with it; image and
 * color go with the same direction.
 */
const RISE = { word: ['lbRise', '上升'], image: 'battle_result_arrowup_png', color: 0x359904 } as const;
const FALL = { word: ['lbDescend', '下降'], image: 'battle_result_arrowdown_png', color: 0xe50d17 } as const;

export class WidgetgladiatorLog extends row<FightEntry>()('WidgetgladiatorLog') {
  override dataChanged(): void {
    const { uid, diffRank, isAttaker, isWin } = this.data;
    this.imBg.source = getItemRendererBg(this.itemIndex);
    // The picture name is put together from two flags: an attacker who lost gets atk_lose_png, a
    // defender who won def_win_png. All four must exist as images.
    this.imResultBg.source = `${isAttaker ? 'atk' : 'def'}_${isWin ? 'win' : 'lose'}_png`;
    this.gpFix.visible = !diffRank;
    this.gpChange.visible = this.imStatus.visible = !!diffRank;
    // A diffRank of 0 also ends up with FALL, but then gpChange and imStatus are hidden by the
    // lines above. For -5 the word tells the direction, so the number is written as 5.
    const { word, image, color } = diffRank > 0 ? RISE : FALL;
    this.lbPrestige.text = `${getCStr('lbRanking', '排名')}${getCStr(word[0], word[1])}${Math.abs(diffRank)}`;
    this.lbPrestige.textColor = color;
    this.imStatus.source = image;
    // Rows are reused while scrolling. Without this the name and power of the previous player
    // would stand here until the answer comes.
    this.lbName.text = this.lbLevel.text = this.lbPower.text = '';
    dbUserBasic.request([uid], FRESH, () => this.showPlayer(uid));
  }

  /** The answer may come late: the row shows somebody else by then. */
  private showPlayer(uid: string): void {
    const user = dbUserBasic.get(uid, false);
    if (!user || this.destroyed || this.data?.uid !== uid) return;
    this.widgetAvatar.setUserBasic(user);
    this.lbName.text = shortName(user.nickName);
    this.lbLevel.text = str('lbLevel2', user.level);
    this.lbPower.text = str('lbPower', itoa(getPower(user), true));
  }
}
