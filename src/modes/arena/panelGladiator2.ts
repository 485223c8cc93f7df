/** @namespace gladiator */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { clamp } from '#framework/helpers/numbers';
import { above, kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { showOthersEmbattle } from '#hero/lists/otherPlayer';
import { WidgetCost9 } from '#items/cells/costCells';
import { offerEnd } from '#player/advertOffer';
import { dbUserBasic } from '#player/records/playerRecords';
import { getQuestAward } from '#ui/common/rewards';
import { checkIsAdv } from '#ui/device/adverts';
import '#ui/heads/widgetRankFlag';
import '#ui/heads/widgetUserHead';
import { ScaleMode, Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { getPower, shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { itoa } from '#ui/texts/numberTexts';
import { type ArenaType, bracketAt, keyOf, shownAttempts } from './arenas.ts';
import { ladderAround, leaderOf } from './opponents.ts';
import { PanelGladiatorAdv } from './panelGladiatorAdv.ts';
import { PanelGladiatorCount } from './panelGladiatorCount.ts';
import { PanelgladiatorSub } from './panelgladiatorSub.ts';
import { WidgetGladiatorRankNar } from './widgetGladiatorRankNar.ts';

const MUSIC = 100006;
/** seconds */
const FRESH = 120;
/**
 * From the top of one row to the next, in the units of `scrollV`. It has to match the height of
 * the rows, or the list stops at the wrong place.
 */
const STEP = 130;
/**
 * Milliseconds.
 */
const TWO_FRAMES = 33;
/** the market knows it by this name */
const SHOP = 'starCoinShop';

/** An arena: its champion, whom the player may challenge, what his place brings. */
export class PanelGladiator2 extends panel('PanelgladiatorNar', {
  scaleMode: ScaleMode.FULL_SCREEN,
  zOrder: Z.PANEL,
  mask: false,
  bottom: 0,
  sound: MUSIC,
}) {
  /**
   * The user id of the champion, unset until the first ladder has come.
   */
  private leader?: string;

  /** `offersMore`: an advert that brings one more fight has just been offered. */
  constructor(
    private readonly offersMore = false,
    private readonly type: ArenaType = 1,
  ) {
    super({ title: `gladiator${type}` });
  }

  /**
   * Empties the skin, connects everything that may change, and asks for the ladder last. Until the
   * answer comes the panel shows no names or ranks.
   */
  override onCreate(): void {
    const { type } = this;
    const { gladiator } = kuser;
    // Stays hidden until `showLeader` has the champion's data.
    this.widgetAvatar1.visible = false;
    this.lbName1.text = this.blPower1.text = this.lbRankMine.text = '';
    this.widgetRank1.setRank(1);
    this.lsRank.itemRenderer = WidgetGladiatorRankNar;
    this.lsReward.itemRenderer = WidgetCost9;
    const showAttempts = () => {
      this.lbTimes.text = str('lbGladiatorLeftTime', gladiator.attemptsLeft(type), shownAttempts(type));
    };
    // The text depends on three values, and a change of any of them writes it anew. The call after
    // the loop fills it for the first time.
    for (const source of gladiator.attemptSources(type)) this.bindWithFunc(source, showAttempts, false);
    showAttempts();
    this.listen();
    this.markNews();
    this.offerMore();
    // somebody has attacked him, and may stand in his place now
    this.bindWithFunc(gladiator.unreadOf(type), (unread) => unread && this.askForLadder(), false);
    // a fight whose answer was lost may have moved him
    addEventListener(evtd.RECONN_SUCCESS, this.askForLadder, this);
    this.askForLadder();
  }

  /**
   * Takes the same function and the same `this` as when it was added. The events outlive the
   * panel, and a closed one would go on asking after each reconnection.
   */
  override onDestroy(): void {
    removeEventListener(evtd.RECONN_SUCCESS, this.askForLadder, this);
  }

  private askForLadder(): void {
    // The panel may be closed while the request is under way; the `||` then skips the drawing.
    // After a failed request nothing is called and the old rows stay.
    kuser.gladiator.queryGladiatorData(this.type, () => this.destroyed || this.showLadder());
  }

  private listen(): void {
    const { type } = this;
    tap(this.gpFirst, () => {
      // Does nothing before the ladder has come, or when the player is the champion himself.
      if (this.leader && this.leader !== kuser.remote.data.userId) showOthersEmbattle(this.leader);
    });
    tap(this.btnRank, () => dispatchEvent(def.OPEN_RANK, keyOf(type)));
    tap(this.btnLog, () => director.scene.push(new PanelgladiatorSub(1, type)));
    tap(this.btnReward, () => director.scene.push(new PanelgladiatorSub(0, type)));
    tap(this.btnAdd, () => director.scene.push(new PanelGladiatorCount(type)));
    tap(this.btnShop, () => dispatchEvent(def.OPEN_STORE, SHOP));
    this.btnBack.sound = sounds.close;
    tap(this.btnBack, () => this.close());
  }

  private markNews(): void {
    const [log, shop] = [new Redot(15, 15), new Redot(10, 10)];
    log.install(this.btnLog);
    shop.install(this.btnShop);
    this.bind(kuser.gladiator.unreadOf(this.type), log, 'show');
    // May be missing for this shop; its mark is then not bound to anything.
    const goods = above.storeManager.shopCanBuy[SHOP];
    if (goods) this.bind(goods, shop, 'show');
  }

  // The ladder

  private showLadder(): void {
    const { type } = this;
    const view = kuser.gladiator.viewOf(type);
    if (!view) return;
    const { userId } = kuser.remote.data;
    // Must be set before `showLeader`, which reads it.
    this.leader = leaderOf(view, userId)?.uid;
    this.showRows();
    this.showLeader();
    // Rank 0 means none, and being falsy it gives way to the text for that.
    this.lbRankMine.text = str('lbGlobalRank', view.myRank || str('dungeonRank3'));
    // A bracket from 11 to 20 holds rank 15. Rank 0 fits none, so the whole reward group is
    // hidden.
    const bracket = bracketAt(Object.values(table.getGroup('abattoir', type) ?? {}), view.myRank);
    this.gpReward.visible = !!bracket;
    this.lsReward.data = bracket ? getQuestAward(bracket).map(([id, count]) => [Number(id), count]) : [];
  }

  private showRows(): void {
    const view = kuser.gladiator.viewOf(this.type);
    if (!view) return;
    const { userId } = kuser.remote.data;
    const rows = ladderAround(view, this.type, userId);
    this.lsRank.data = rows;
    // The player is always among the rows, as `ladderAround` adds him.
    const own = rows.findIndex(({ uid }) => uid === userId);
    // One row less, so that the opponent right above him stays in sight: at index 5 the target is
    // 130 * 4 = 520. At index 0 it is -130, which `scrollTo` raises to 0.
    this.setTimeout(this.scrollTo, this, TWO_FRAMES, STEP * (own - 1));
  }

  /** A list that has just come takes some frames until it can be scrolled. */
  private scrollTo(wanted: number): void {
    const { scRank } = this;
    // Ten rows in a window of 800 can scroll by 1300 - 800 = 500, so 520 becomes 500. If all rows
    // fit, the limit is 0.
    const y = clamp(wanted, 0, Math.max(0, STEP * this.lsRank.data.length - scRank.height));
    scRank.scrollV = y;
    // Reads back whether the position was taken, and tries again if it is off by more than 1. It
    // passes on `wanted` and not `y`, so that the limits are worked out afresh from the rows of
    // that moment.
    if (Math.abs(scRank.scrollV - y) > 1) this.setTimeout(this.scrollTo, this, 0, wanted);
  }

  private showLeader(): void {
    const { leader, type } = this;
    if (!leader) return;
    dbUserBasic.request([leader], FRESH, () => {
      const user = dbUserBasic.get(leader, false);
      // By the time the data comes the panel may be closed or another champion on top; a late
      // answer must not overwrite him.
      if (!user || this.destroyed || this.leader !== leader) return;
      this.widgetAvatar1.visible = true;
      this.widgetAvatar1.setUserBasic(user);
      this.lbName1.text = shortName(user.nickName);
      // The flag is set for the second arena, where both teams fight.
      this.blPower1.text = str('lbPower', itoa(getPower(user, type === 2)));
    });
  }

  // One more fight for an advert

  private offerMore(): void {
    const { type } = this;
    // Hidden before the check, so it stays hidden where there are no adverts.
    this.gpAdv.visible = false;
    if (!checkIsAdv()) return;
    tap(this.btnAdv, () => director.scene.push(new PanelGladiatorAdv(type)));
    // Each tick sets both the button and its text, so the offer disappears by itself when the
    // seconds reach 0.
    this.bindTimerCountDown(offerEnd(keyOf(type)), (seconds) => {
      this.gpAdv.visible = seconds > 0;
      this.lbEndTimes.text = str('lbActivityShowTime', duration2hhmmss(seconds * OneSecond));
    });
    // Comes after the check for adverts, so without them the offer is not opened even if
    // `offersMore` is set.
    if (this.offersMore) director.scene.push(new PanelGladiatorAdv(type));
  }
}
