/** @namespace wintreasure */
import { shareAlong } from '#activity/offers/shareAlong';
import { showShare } from '#engine/display/showShare';
import { code } from '#framework/code';
import { reportError } from '#framework/debug/crash';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsAdv } from '#ui/device/adverts';
import { ScaleMode, Z } from '#ui/layers';
import { PanelAdvAlert } from '#ui/messages/panelAdvAlert';
import { showMessage } from '#ui/messages/prompts';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { setPressBigger } from '#ui/pressBigger';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { PanelWintreasureCount } from './panelWintreasureCount.ts';
import { PanelWintreasureLog } from './panelWintreasureLog.ts';
import { type Rival, WidgetWintreasureEnemy } from './widgetWintreasureEnemy.ts';
import { WidgetWintreasureFlag } from './widgetWintreasureFlag.ts';

const MUSIC = 100006;
/** the market knows it by this name */
const SHOP = 'starCoinShop';
const HIGHEST_VIP = 15;
/**
 * Both the most rivals that are shown and the number of victories that the shining button asks
 * for.
 */
const CAVES = 6;
const TOO_MANY = '[BLOCK]夺宝奇兵敌人列表超过6个';

/** Where a shrine stands on the bridge. */
const FOOT = { x: 51, y: 126 };

/** Six rivals in their caves, and shrines on a bridge that open with victories over them. */
export class PanelWintreasure extends panel('PanelWintreasure', {
  scaleMode: ScaleMode.FULL_SCREEN,
  zOrder: Z.PANEL,
  title: 'wintreasure',
  bottom: 0,
  sound: MUSIC,
}) {
  /**
   * Read once for each panel; a missing table gives an empty list, with which the methods below
   * still work.
   */
  private readonly shrines = Object.values(table.getAll('questTreasure') ?? {});

  override resize(): void {
    super.resize();
    // The first call can come before the skin has made its parts, hence the test.
    if (this.gpAll) spanScreen(this.gpAll);
  }

  override onCreate(): void {
    const { wintreasure, remote, embattle } = kuser;
    this.imgIcon.source = getItemIcon(def.ITEM_WINTREASURE_TICKET);
    // Written once when the panel is created; unlike the count below it does not follow later
    // changes.
    this.blPower.text = str('lbPower', num2str(embattle.dsEmbattlePower.value));
    this.bind(wintreasure.upCount, this.lbCountNum, 'text', String);
    this.placeShrines();
    this.bindWithFunc(wintreasure.questTreasureDs, () => this.updateProgress());
    // The list has to know its renderer before the binding on the next line hands it rivals.
    this.lsEnemy.itemRenderer = WidgetWintreasureEnemy;
    this.bindWithFunc(remote.source('bt4Treasure', {}), ({ enemy }) => this.showRivals(enemy));
    this.listen();
    this.followRefresh();
  }

  private listen(): void {
    tap(this.bnClose, () => this.close());
    tap(this.btnStore, () => dispatchEvent(def.OPEN_STORE, SHOP));
    tap(this.btnLog, () => director.scene.push(new PanelWintreasureLog()));
    tap(this.bnInfo, () => director.scene.push(new PanelRule('lbBt4TreasureHelp')));
    tap(this.btnAdd, this.onAdd, this);
    // Two buttons for one action, of which `setEnableArmBtn` shows one at a time.
    for (const button of [this.bnRefresh, this.gpRefresh]) tap(button, this.tryRefresh, this);
    setPressBigger(this.gpRefresh);
  }

  private onAdd(): void {
    // With nothing left to buy, a player at the highest VIP level hears one message and any other
    // player a different one.
    if (kuser.wintreasure.purchasesLeft !== 0) director.scene.push(new PanelWintreasureCount());
    else if (kuser.remote.fetch('vip', 0) === HIGHEST_VIP) showMessage(code.ARENA_BUY_FAIL);
    else toast('lbWintreasureBuyNot');
  }

  // Shrines

  /** The way from one to the next. */
  private get step(): number {
    // A bridge of 600 with 5 shrines gives 120. With no shrines it is a division by zero, yet
    // nobody uses the result: the loop below is empty and `reached` stays 0.
    return this.imProgress.width / this.shrines.length;
  }

  private placeShrines(): void {
    for (const [i, { id }] of this.shrines.entries()) {
      const shrine = this.gpProgress.addChild(new WidgetWintreasureFlag());
      // Shrines stand at 1, 2, 3 steps and so on, so the last one is at the very end. The anchor
      // is the foot of the shrine, which therefore rests on that point.
      Object.assign(shrine, { x: this.step * (i + 1), anchorX: FOOT.x, anchorY: FOOT.y });
      shrine.setData(id);
    }
  }

  /** Light runs along the bridge as far as the victories reach, who stand at its end. */
  updateProgress(): void {
    const { shrines, step, imProgress } = this;
    const progress = kuser.wintreasure.questTreasureDs.value;
    // A negative progress stands for the full count of its shrine: -1 with a count of 10 gives 10.
    // A missing entry gives 0.
    const victories = ({ id, count }: (typeof shrines)[0]) => ((progress[id] ?? 0) < 0 ? count : (progress[id] ?? 0));
    // The shrine that is furthest along sets the light. The leading 0 keeps the result from being
    // -Infinity when there are no shrines.
    const reached = Math.max(0, ...shrines.map(victories));
    const counts = shrines.map(({ count }) => count);
    const { width } = imProgress;
    // Zero victories skip the calculation and leave the bridge dark. Otherwise the share follows
    // the even places of the shrines, not the bare proportion of the counts.
    const share = reached && shareAlong(reached, counts, { width, first: step, step });
    showShare(imProgress, share);
    // The number stops at the highest count: 14 victories with a last shrine at 12 are shown as
    // 12.
    this.lbProgress.text = `${Math.min(reached, Math.max(0, ...counts))}`;
    // `left` is cleared so that the place rests on `x` alone.
    Object.assign(this.gpReached, { left: undefined, x: width * share });
  }

  // Rivals

  private showRivals(enemy: Record<string, unknown> = {}): void {
    // Turns the dictionary from id to result into rows; without one the list is empty and the sign
    // for nobody is shown.
    const rivals = Object.entries(enemy).map(([uid, isWin]): Rival => ({ uid, isWin: !!isWin }));
    // Rivals beyond the sixth are reported one by one and left out of the list: of 8 the last two
    // are logged and the first six shown.
    for (const { uid } of rivals.slice(CAVES)) {
      error(TOO_MANY, uid);
      reportError(TOO_MANY);
    }
    this.lsEnemy.data = rivals.slice(0, CAVES);
    this.gpNobody.visible = !rivals.length;
    // It takes six victories, so a list of fewer rivals does not light the button even if all of
    // them are beaten.
    this.setEnableArmBtn(rivals.filter(({ isWin }) => isWin).length >= CAVES);
  }

  /** The button for other rivals shines when all of these are beaten. */
  setEnableArmBtn(on: boolean): void {
    // The two buttons take turns: the shining one for a finished round, the plain one for a round
    // still open.
    this.gpRefresh.visible = this.gpRefresh.touchEnabled = on;
    this.bnRefresh.visible = !on;
  }

  private followRefresh(): void {
    const { dsCounter, dsTimer } = kuser.wintreasure.refreshCount;
    // The bare label is read once before the binding. Were it read inside, each change would add
    // another number to the last text, as in `(3)(2)`.
    const { text } = this.bnRefresh;
    this.bindWithFunc(dsCounter, (points) => {
      this.bnRefresh.text = this.lbRefresh.text = `${text}(${points})`;
    });
    this.bindTimerCountDown(dsTimer, this.onRefreshTimer, this);
  }

  onRefreshTimer(seconds: number): void {
    // A negative number means that no countdown is running, and the line is hidden; the text is
    // still written, with 0 in place of the negative number.
    this.lbNextTime.visible = seconds >= 0;
    this.lbNextTime.text = str('lbWintreasureCdTime', duration2hhmmss(Math.max(0, seconds) * OneSecond));
  }

  /**
   * Free refreshes are used up first. After that an advert can buy one, if adverts are to be had
   * at all and the count of those watched is below its limit; at the limit a toast says so.
   */
  tryRefresh(): void {
    const { wintreasure, remote } = kuser;
    if (wintreasure.refreshCount.dsCounter.value > 0) wintreasure.onRefreshMatch();
    else if (!checkIsAdv()) return;
    else if (remote.fetch('adv.wintreasure.cnt', 0) >= getConst('BT4TREASURE_MAX_ADV', 0)) {
      toast('toastWinTreasureAdvMax');
    } else {
      // Passed on as a function, so opening the panel sends nothing; the request goes out when the
      // panel calls it.
      const watched = () => requestOnce(route.watchAdv, { type: 'wintreasure' });
      director.scene.push(new PanelAdvAlert('lbtWinTreasureAdvTimes', watched));
    }
  }
}
