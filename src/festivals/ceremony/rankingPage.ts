/**
 * Who has scratched most. Ten places are paid, and whoever has no place but enough points.
 *
 * @namespace global
 */
import { limitAt, type PrizeRow, type RankingRow } from '#activity/rankings';
import { Component } from '#engine/display/component';
import type { Parts, Skins } from '#engine/skins/parts';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { network } from '#net/network';
import { route } from '#net/route';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import type { ItemCount } from '#ui/rows/items';
import type { PlayerCard } from '#ui/rows/players';
import { tellOfItems } from '#ui/tooltips/tellOfItems';
import type { MonthEndCeremonyManager } from './monthEndCeremony.ts';

const PLACES = 10;
const MEDALS = 3;
const FRESH_SEC = 300;

export interface CeremonyPlace {
  /** nobody stands there yet */
  uid?: string;
  /**
   * In the player's own extra row this is his real place, such as 25, and not the number of the
   * row.
   */
  no: number;
  score: number;
  needScore: number;
  reward: readonly ItemCount[];
  /** the player's own row below the ten */
  isJoin?: boolean;
}

/**
 * Null when the table has no prize for the place, and `placesOf` then shows an empty reward.
 */
const prizeAt = ({ data }: RankingRow, place: number): PrizeRow | null =>
  table.getFromGroup('ranking', data, place, null);

/** The ten places, and the player below them when he is not there. */
export function placesOf(
  board: RankingRow,
  userId: string,
  top: readonly LadderEntry[] = [],
  [mine]: readonly LadderEntry[] = [],
): CeremonyPlace[] {
  // Without an entry the place is vacant: no `uid` and 0 points, but still with the points it
  // needs and its prize.
  const placeAt = (no: number, entry?: LadderEntry) => ({
    ...{ no, uid: entry?.uid, score: Number(entry?.val ?? 0) },
    ...{ needScore: limitAt(board, no), reward: prizeAt(board, no)?.fixReward ?? [] },
  });
  // There are ten rows even for an empty board. Each looks for its own `pos`, so gaps stay vacant,
  // and of two entries with the same `pos` the later one wins.
  const places: CeremonyPlace[] = Array.from({ length: PLACES }, (_, i) =>
    placeAt(
      i + 1,
      top.findLast(({ pos }) => pos === i + 1),
    ),
  );
  // Place 10 still ends here, as the player is already among the rows. Place 11 goes on to get a
  // row of its own.
  if (mine && mine.pos <= PLACES) return places;
  // Points needed and prize are those of place 11, the first beyond the ten, however far down the
  // player stands.
  const last = placeAt(PLACES + 1);
  // A known place is used as it is. Otherwise the number is one past the end of the prize range: a
  // `bottom` of 50 gives 51, and no `bottom` gives 11.
  const no = mine?.pos ?? (prizeAt(board, PLACES + 1)?.bottom ?? PLACES) + 1;
  return [...places, { ...last, no, uid: userId, score: Number(mine?.val ?? 0), isJoin: true }];
}

export class IrMecScoreRanking extends row<CeremonyPlace>()('IrMecScoreRanking') {
  constructor() {
    super();
    this.lsReward.itemRenderer = WidgetItemExReward2;
    tellOfItems(this.lsReward);
  }

  override dataChanged(): void {
    const { data, imNo, imJoin, blNo } = this;
    const { uid, no, score, needScore, reward, isJoin = false } = data;
    const isOwn = uid === kuser.remote.data.userId;
    const hasMedal = no <= MEDALS;
    // Places 1 to 3 show a picture, the player's extra row shows `imJoin`, and the others show
    // their number. Just one of the three is visible.
    imNo.visible = hasMedal;
    if (hasMedal) imNo.source = `51phb0${no}_png`;
    imJoin.visible = !hasMedal && isJoin;
    blNo.visible = !hasMedal && !isJoin;
    blNo.text = `${no}`;
    this.imBg.source = isOwn ? '51_phbbk01_1_png' : '51_phbbk01_png';
    this.currentState = isOwn ? 'own' : '';
    this.lsReward.data = reward;
    // One of the ten is taken if somebody stands there. The extra row counts only with enough
    // points: 50 against a need of 30 shows the 50, while 0 shows the 30 still to be reached.
    const isThere = isJoin ? score >= needScore : !!uid;
    this.lbScore.text = isThere
      ? str('totalScore', score)
      : str(isJoin ? 'mecLuckyNumRaningScoreMe' : 'mecLuckyNumRaningScore', needScore);
    // Clears what an earlier entry left in the row, because the card may come later or not at all.
    this.wgtUh.setEmpty();
    this.lbName.text = uid ? '' : str('lbCorpsDungeonNo123empty');
    if (!isThere || !uid) return;
    // The player's own card is at hand, so nothing is requested for it.
    if (isOwn) this.showCard(kuser.remote.data as PlayerCard);
    else
      dbUserBasic.request([uid], FRESH_SEC, () => {
        // By the time the card comes, the row may show another place or be gone. Without these
        // checks a name could land in the wrong row.
        const card = dbUserBasic.get(uid);
        if (card && this.data === data && !this.destroyed) this.showCard(card);
      });
  }

  private showCard(card: PlayerCard): void {
    this.wgtUh.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
  }
}

/**
 * Merges with the class below and gives it the types of the skin's parts, such as `ls`. The class
 * extends `Component` directly because its skin is chosen by a parameter.
 */
export interface WidgetMecScoreRanking extends Parts<'WidgetMecScoreRanking'> {}

export class WidgetMecScoreRanking extends Component {
  constructor(
    private readonly activity: MonthEndCeremonyManager,
    skin: keyof Skins = 'WidgetMecScoreRanking',
  ) {
    super(skin);
    this.ls.itemRenderer = IrMecScoreRanking;
  }

  /** Asked anew each time it shows. */
  onSelect(): void {
    const { board: key } = this.activity.cdata.customCfg ?? {};
    const board = table.get('leaderboard', `${key}`, null);
    // Without a board in the table nothing is asked and the list stays as it is.
    if (!board) return;
    network.request(route.queryLeaderboard, { board: board.id }, ({ code, top, mine }) => {
      // After an error the list keeps the rows it had. The answer is also dropped if the page was
      // closed in the meantime.
      if (!code && !this.destroyed) this.ls.data = placesOf(board, kuser.remote.data.userId, top, mine);
    });
  }
}

export class TabMecScoreRanking extends WidgetMecScoreRanking {
  /**
   * The same list and the same request, drawn with the skin made for the hub's tab.
   */
  constructor(activity: MonthEndCeremonyManager) {
    super(activity, 'TabMecScoreRanking');
  }
}
