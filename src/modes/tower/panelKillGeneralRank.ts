/** @namespace killGeneral */
import type { TowerLine } from '#battle/prelude/tower';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import type { Ladder, LeaderBoard } from '#player/boards/leaderBoard';
import { dbUserBasic } from '#player/records/playerRecords';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getSubNameSource } from '#ui/pictures/playerImages';
import { tap } from '#ui/tap';

/** seconds */
const FRESH = 60;
const FIGURE = 0.4;
/** Below the first one. */
const PLACES = 4;

const isMe = (uid: string): boolean => uid === kuser.remote.data.userId;

const showFormation = (entry: Ladder | null | undefined): void => {
  if (entry && !isMe(entry.uid)) showOthersEmbattle(entry.uid);
};

/** Who has come highest on a line of the tower. */
export class PanelKillGeneralRank extends panel('PanelKillGeneralRank', { scaleMode: ScaleMode.SCALE }) {
  firstData?: Ladder;
  private readonly board: LeaderBoard;

  constructor(line: TowerLine) {
    super();
    this.board = line === 1 ? kuser.killGeneralBoard1 : kuser.killGeneralBoard2;
  }

  override onCreate(): void {
    tap(this.bnClose, () => this.close());
    tap(this.widgetAvatar, () => showFormation(this.firstData));
    this.lsData.itemRenderer = WidgetKillGeneralRank;
    this.lbData.text = this.lbRank.text = '';
    this.showFirst();
    this.board.request(FRESH, () => this.destroyed || this.showBoard());
  }

  private showBoard(): void {
    const { board } = this;
    const own = board.queryLadder(kuser.remote.data.userId);
    this.lbData.text = str('lbLayer', own?.val ?? 0);
    this.lbRank.text = own ? str('rankMyRank', own.pos) : str('lbNoRankRecord');
    const others: (Ladder | null)[] = board.topLadders.filter(({ pos }) => pos !== 1);
    while (others.length < PLACES) others.push(null);
    this.lsData.data = others;
    this.firstData = board.topLadders.find(({ pos }) => pos === 1);
    this.showFirst();
  }

  private showFirst(): void {
    const { firstData, gpHero } = this;
    this.widgetAvatar.visible = false;
    this.lbName.text = '';
    this.lbVal.text = firstData ? str('lbLayer', firstData.val) : '';
    emptyBox(gpHero);
    gpHero.touchEnabled = false;
    if (firstData) dbUserBasic.request([firstData.uid], FRESH, () => this.showChampion(firstData));
  }

  /** Another board may have come meanwhile. */
  private showChampion(first: Ladder): void {
    if (this.destroyed || this.firstData !== first) return;
    const card = dbUserBasic.get(first.uid);
    this.widgetAvatar.visible = true;
    this.widgetAvatar.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
    emptyBox(this.gpHero);
    if (card.displayHero) this.gpHero.addChild(getHeroIdle(card.displayHero.cid, FIGURE));
  }
}

/** A place below the first one, or none. */
export class WidgetKillGeneralRank extends row<Ladder | null>()('WidgetKillGeneralRank') {
  constructor() {
    super();
    tap(this.widgetAvatar, () => showFormation(this.data));
  }

  override dataChanged(): void {
    const { data } = this;
    const isOwn = !!data && isMe(data.uid);
    this.widgetRank.setRank(this.itemIndex + 2);
    this.gpHas.visible = !!data;
    this.imRankNull.visible = !data;
    this.imBg.visible = !isOwn;
    this.imBgMine.visible = isOwn;
    if (!data) return;
    this.lbNum.text = str('lbLayer', data.val);
    const { uid } = data;
    dbUserBasic.request([uid], FRESH, () => this.showPlayer(uid));
    this.showPlayer(uid);
  }

  /** The answer may come late: the row shows somebody else by then. */
  private showPlayer(uid: string): void {
    if (this.destroyed || this.data?.uid !== uid) return;
    const card = dbUserBasic.get(uid);
    this.widgetAvatar.setUserBasic(card);
    this.lbName.text = card.nickName ?? '';
    this.imSubName.source = getSubNameSource(card) || undefined;
  }
}
