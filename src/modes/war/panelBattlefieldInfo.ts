/** @namespace battlefield */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { showRewards } from '#ui/common/showRewards';
import { panel } from '#ui/panel';
import type { ItemCount } from '#ui/rows/items';
import { getPower } from '#ui/rows/players';
import { tapAloud } from '#ui/tap';
import { actOf, fetchCards } from './names.ts';
import type { PanelBattlefield } from './panelBattlefield.ts';
import { CAMP } from './records.ts';

/**
 * Shows the score of both camps and the victor's reward, and opens a member list for either camp.
 * The panel reads everything from the battlefield view it is given, while the list receives only
 * user ids and a count. Each list row then fetches the card of its player and fills in name, level
 * and power when it arrives.
 */
interface Scores {
  lbOurScore: { text: string };
  lbEnemyScore: { text: string };
}

/** The blue camp stands at the left: for red players both labels change places. */
export function showScores({ lbOurScore, lbEnemyScore }: Scores, own: number, enemy: number, isBlue: boolean): void {
  // For a red player with 300 against 200, the label lbEnemyScore shows his own 300 and lbOurScore
  // the enemy's 200; the wording moves along with the number.
  const [mine, theirs] = isBlue ? [lbOurScore, lbEnemyScore] : [lbEnemyScore, lbOurScore];
  mine.text = str('lbOurScore', own);
  theirs.text = str('lbEnemyScore', enemy);
}

/** How both camps stand, what the victor gets, and who fights for whom. */
export class PanelBattlefieldInfo extends panel('PanelBattlefieldInfo') {
  constructor(private readonly view: PanelBattlefield) {
    super();
  }

  override onCreate(): void {
    const { view } = this;
    showRewards(this.lsReward, getConst<readonly ItemCount[]>('WAR_UNION_WIN_REWARD', []));
    this.lbCondition.text = str('lbBattlefieldWinCondition');
    showScores(this, view.myScore, view.enemyScore, view.isBlue);
    const showMembers = (camp: number) => {
      // The map is read at the tap, not when the panel opens, so the list follows the view's
      // current state. Without a map or an entry for the camp it opens empty with a count of 0.
      const { topUids = [], menberNum = 0 } = view.map?.campDict[camp] ?? {};
      director.scene.push(new PanelBattlefieldPlayerList(view.actid, topUids, menberNum));
    };
    tapAloud(this.imBlueList, () => showMembers(CAMP.BLUE));
    tapAloud(this.imRedList, () => showMembers(CAMP.RED));
  }
}

interface MemberRow {
  uid: string;
  actid: number;
}

export class PanelBattlefieldPlayerList extends panel('PanelBattlefieldPlayerList', { tapOutsideClose: true }) {
  constructor(
    private readonly actid: number,
    private readonly uids: readonly string[],
    private readonly count: number,
  ) {
    super();
  }

  override onCreate(): void {
    const { actid } = this;
    // The population comes from count and not from the length of uids, so it can differ from the
    // number of rows.
    this.lbNum.text = str('lbBfCampPopulation', this.count);
    this.ls.itemRenderer = IrBattlefieldPlayer;
    // The renderer sees nothing but its row data, so actid travels in each row; it is needed there
    // to find the act that forms the name.
    this.ls.data = this.uids.map((uid): MemberRow => ({ uid, actid }));
  }
}

const MAX_AGE_SEC = 300;

/** @namespace global */
export class IrBattlefieldPlayer extends row<MemberRow>()('IrBattlefieldPlayer') {
  override dataChanged(): void {
    const { data, lbName, lbLv, lbPower } = this;
    this.imBg.visible = this.itemIndex % 2 === 0;
    // Cleared first, so that a reused row doesn't show the previous player while the card is on
    // its way.
    for (const label of [lbName, lbLv, lbPower]) label.text = '';
    fetchCards([data.uid], MAX_AGE_SEC, ([card]) => {
      // A card that arrives after the row has changed its data or was destroyed is ignored.
      if (this.data !== data || this.destroyed) return;
      lbName.text = actOf(data.actid)?.getUserName(card) ?? '';
      lbName.x = 20;
      lbLv.horizontalCenter = 20;
      lbLv.text = str('lbLevel', card.level);
      lbPower.text = str('lbPower1', num2str(getPower(card)));
    });
  }
}
