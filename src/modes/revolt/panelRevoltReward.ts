/** @namespace revolt */
import { widget } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { Ladder } from '#player/boards/leaderBoard';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap, tapAloud } from '#ui/tap';
import { rowsOf } from './records.ts';
import {
  type Deed,
  type Harm,
  RewardState,
  WidgetRevoltRewardHarm,
  WidgetRevoltRewardQuest,
  WidgetRevoltRewardRank,
} from './rewardRows.ts';

/**
 * Lists the rewards for place, damage and deeds under three tabs, and claims those for damage all
 * at once. Choosing a tab sets the layout and then builds its list with the fitting renderer; when
 * claims or deeds change, the list is built again only if its tab is in front. The damage rows
 * last built are kept, and claiming looks at them to see whether anything waits. The player's own
 * place is drawn at once and again when the board has answered.
 */
export class BtnTabRevolt extends widget('BtnTabRevolt') {}

/**
 * The values are also the positions in ICONS, in HEIGHTS and among the children of gpTabList, so
 * all four must keep the same order.
 */
enum Tab {
  RANK,
  HARM,
  QUEST,
}

const ICONS = ['SDDL-PMJL-TPWR', 'SDDL-LJSH-TPWR', 'SDDL-SDZJ-TPWR'];
/** What the tabs leave to the list. */
const HEIGHTS = [700, 680, 750];
const TWO_FRAMES = 66;

/** What can be claimed comes first, what is done last. */
const ORDER = [RewardState.WAITING, RewardState.GOING, RewardState.DONE];
/**
 * A waiting reward with id 9 stands before a going one with id 1, since 0 - 1 is negative. Equal
 * states give 0, and then the lower id goes first.
 */
const inOrder = (a: Harm, b: Harm): number => ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || a.id - b.id;

/** What the player's place, his damage and his deeds bring. */
export class PanelRevoltReward extends panel('PanelRevoltReward') {
  selectIndex = Tab.RANK;
  private readonly manager = kuser.revoltManger;
  /**
   * Undefined until the board has answered, and afterwards too if it has no ladder for the player.
   */
  private mine?: Ladder | undefined;
  /**
   * Filled when the damage tab is built; empty before that and while no boss is known.
   */
  private harms: readonly Harm[] = [];
  private isClaiming = false;

  private get tabs(): readonly BtnTabRevolt[] {
    return this.gpTabList.children as BtnTabRevolt[];
  }

  override onCreate(): void {
    const { manager, tabs } = this;
    for (const [i, tab] of tabs.entries()) {
      tapAloud(tab, () => this.onTab(i));
      tab.imgDisplay.source = getIcon(ICONS[i]);
      tab.imgDisplay2.source = getIcon(ICONS[i], TAIL_GREY);
    }
    // The tab of places has no source here and so gets no dot.
    const waiting = { [Tab.HARM]: manager.upRewardHarm, [Tab.QUEST]: manager.upRewardQuest };
    for (const [tab, source] of Object.entries(waiting)) {
      const dot = new Redot(-5, -5);
      // Object keys come back as strings, hence the conversion to a position.
      dot.install(tabs[Number(tab)]);
      this.bind(source, dot, 'show');
    }
    this.bindWithFunc(kuser.remote.source('questRevolt', {}), () => this.rebuild(Tab.QUEST), false);
    this.bindWithFunc(manager.dsHarmReward, () => this.rebuild(Tab.HARM), false);
    this.lbRankText.text = str('revoltRewardRankText');
    tap(this.bnGetQuick, () => this.claimAll());
    tap(this.bnClose, () => this.close());
    // The first tab and an empty place are shown right away; the answer below fills in only the
    // place.
    this.onTab(Tab.RANK);
    this.setMyRank();
    manager.board.request(-1, () => {
      if (this.destroyed) return;
      [this.mine] = manager.board.myLadders;
      this.setMyRank();
    });
  }

  private setMyRank(): void {
    const { mine } = this;
    const val = num2str(Number(mine?.val ?? 0));
    this.lbMyRank.text = mine ? `${mine.pos}` : str('revoltRankNot');
    this.lbMyPower.text = str('revoltPower1', val);
    this.lbMyPower2.text = str('revoltPower2', val);
  }

  // Tabs

  onTab(index: Tab): void {
    // Must be set before build, which reads it to choose the list.
    this.selectIndex = index;
    for (const [i, tab] of this.tabs.entries()) tab.currentState = i === index ? 'selected' : 'normal';
    const { gpTitle, gpFootRank, gpFootHarm, scData } = this;
    gpTitle.showing = index === Tab.RANK;
    scData.height = HEIGHTS[index];
    gpFootRank.visible = index === Tab.RANK;
    gpFootHarm.visible = index === Tab.HARM;
    this.build();
    // The list goes back to its top a moment after its new rows and height are set. Any movement
    // still under way is stopped first, so that it can't carry the list off again.
    this.setTimeout(
      () => {
        scData.stop();
        scData.scrollV = 0;
      },
      null,
      TWO_FRAMES,
    );
  }

  private rebuild(tab: Tab): void {
    if (this.selectIndex === tab) this.build();
  }

  private build(): void {
    const { lsData, selectIndex } = this;
    if (selectIndex === Tab.RANK) {
      lsData.itemRenderer = WidgetRevoltRewardRank;
      lsData.data = Object.values(table.getAll('revoltRank') ?? {}).sort((a, b) => a.id - b.id);
    } else if (selectIndex === Tab.HARM) {
      this.harms = this.listHarms();
      lsData.itemRenderer = WidgetRevoltRewardHarm;
      lsData.data = this.harms;
    } else {
      lsData.itemRenderer = WidgetRevoltRewardQuest;
      lsData.data = listDeeds();
    }
  }

  private listHarms(): Harm[] {
    const { bossData, dsRate, dsHarmReward } = this.manager;
    if (!bossData) return [];
    const { damage, gid } = bossData;
    const stateOf = ({ id, condition }: { id: number; condition: number }) => {
      // The condition is a multiple of the rate: with condition 3 and a rate of 1000, damage of
      // 2999 is still going, while 3000 is waiting, or done if its id is among the claimed.
      if (damage < condition * dsRate.value) return RewardState.GOING;
      return dsHarmReward.value.includes(id) ? RewardState.DONE : RewardState.WAITING;
    };
    return rowsOf('revoltReward', gid)
      .map((row): Harm => ({ id: row.id, state: stateOf(row) }))
      .sort(inOrder);
  }

  /** All rewards for damage at once. */
  private claimAll(): void {
    const { remote } = kuser;
    const isLow = remote.fetch('level', 1) < getConst('REVOLT_QUICK_LEVEL', 70);
    // Either level or vip is enough. With the fallbacks 70 and 6, level 60 with vip 6 may go on,
    // and level 60 with vip 5 is turned away.
    if (isLow && remote.fetch('vip', 0) < getConst('REVOLT_QUICK_VIP', 6)) {
      toast('lbRevoltNotQuickTxt');
      return;
    }
    if (this.isClaiming) return;
    if (!this.harms.some(({ state }) => state === RewardState.WAITING)) {
      showMessage(code.DONT_HAVE_CLAIM);
      return;
    }
    // Stays set beyond the answer until the data are renewed, because until then the rows would
    // still show as waiting and could be claimed twice.
    this.isClaiming = true;
    const end = () => {
      this.isClaiming = false;
    };
    const isAsked = requestOnce(route.claimRevoltRewardAll, {}, ({ code: failure }) => {
      if (failure) end();
      else this.manager.updateData(() => {}, end);
    });
    // If no request went out, its callback can't free the flag, so it is freed here.
    if (!isAsked) end();
  }
}

function listDeeds(): Deed[] {
  const stateOf = (id: string, progress: number) => {
    // Paid deeds carry a negative progress. Without this check they would fall below the count and
    // be listed as still going.
    if (progress < 0) return RewardState.DONE;
    // For a count of 3, progress 2 is going and 3 is waiting; a missing progress is taken as 0.
    return progress >= table.get('questRevolt', id).count ? RewardState.WAITING : RewardState.GOING;
  };
  return Object.entries(kuser.remote.fetch('questRevolt', {}))
    .map(([id, count]): Deed => ({ id: Number(id), count, state: stateOf(id, count[0] ?? 0) }))
    .sort(inOrder);
}
