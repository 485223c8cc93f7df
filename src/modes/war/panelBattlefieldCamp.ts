/** @namespace battlefield */
import type { ItemTap } from '#engine/lists/list';
import { row as rowOf } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { sum } from '#framework/helpers/lists';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { getServerTime, OneMinute, OneSecond } from '#framework/time/serverTime';
import { fetchFormation, OtherPlayer } from '#hero/lists/otherPlayer';
import type { UserEmbattleRecord } from '#hero/records';
import '#ui/heads/widgetUserHead';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getPower } from '#ui/rows/players';
import { itemTap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { PanelBattlefield } from './panelBattlefield.ts';
import { PanelBattlefieldPlayer } from './panelBattlefieldPlayer.ts';
import { CAMP, type Defender, type TileDetail } from './records.ts';
import { FULL, tileAt } from './rules.ts';

/**
 * Shows the defenders of one tile, filled up with empty places to the tile's capacity, and on an
 * enemy tile turns a tap on a defender into the panel for fighting him. The tile's state is handed
 * in ready-made through the constructor; only the formations are fetched, row by row, as the
 * renderer receives its data. A row whose defender is under attack also runs a one-second ticker,
 * which ends once the fight's minute is over.
 */
const TOO_FAR = 21_712;
const IS_FIGHTING = 21_715;
const IS_PROTECTED = 21_719;
const MAX_AGE_SEC = 60;

/**
 * A missing or zero attackTime means no fight. Otherwise the fight lasts one minute, and at
 * exactly attackTime + OneMinute it already counts as over.
 */
const isFighting = ({ attackTime }: Defender): boolean => !!attackTime && getServerTime() < attackTime + OneMinute;

/** Who is stationed on a tile. Enemies can be attacked there. */
export class PanelBattlefieldCamp extends panel('PanelBattlefieldCamp', { tapOutsideClose: true, bottom: 0 }) {
  constructor(
    private readonly camp: number,
    private readonly row: number,
    private readonly col: number,
    private readonly adjacent: boolean,
    private readonly detail: TileDetail,
    private readonly view: PanelBattlefield,
    private readonly isProtected = false,
  ) {
    super();
  }

  override onCreate(): void {
    const { row, col, camp, view } = this;
    const { defendNum = 0 } = tileAt({ row, col });
    const { defenders = [] } = this.detail;
    const isOwn = camp === view.mineCamp;
    this.lbArea.text = `${str('lbArea')}${row}-${col}`;
    this.imCamp.source = camp === CAMP.BLUE ? 'ZhangC-ZangP02_png' : 'ZhangC-ZangP03_png';
    this.lbTitle.text = str(isOwn ? 'lbMyComp' : 'lbEnemyComp');
    this.lbNum.text = `${defenders.length}/${defendNum}`;
    this.ls.itemRenderer = IrBattlefieldCampPlayer;
    // With defendNum 5 and three defenders, two nulls follow and are drawn as empty places. The
    // lower bound of 0 matters when there are more defenders than places, because a negative array
    // length throws.
    const empty = new Array<null>(Math.max(0, defendNum - defenders.length)).fill(null);
    this.ls.data = [...defenders, ...empty];
    // Own tiles get no tap handler, so attack() runs only for enemy tiles.
    if (!isOwn) itemTap(this.ls, ({ item }: ItemTap) => this.attack(item as Defender | null));
  }

  private attack(defender: Defender | null): void {
    const { row, col, view } = this;
    // The first matching reason wins: distance, then protection, then a running fight. The first
    // two don't look at the defender, so even an empty place answers with them; on a reachable,
    // unprotected tile an empty place does nothing.
    if (!this.adjacent) showMessage(TOO_FAR);
    else if (this.isProtected) showMessage(IS_PROTECTED, view.getProtectCountDownTx());
    else if (defender && isFighting(defender)) showMessage(IS_FIGHTING);
    else if (defender) {
      const next = new PanelBattlefieldPlayer(row, col, defender, view);
      next.initiator = this;
      director.scene.push(next);
    }
  }
}

/** @namespace global */
export class IrBattlefieldCampPlayer extends rowOf<Defender | null>()('IrBattlefieldCampPlayer') {
  private readonly agent = new ViewAgent(this);
  private ticker?: number;

  override dataChanged(): void {
    const { data } = this;
    // The ticker of the previous defender has to stop before anything else, even when the new
    // place is empty, or it would go on switching imFighting by the old defender's state.
    this.agent.clearInterval(this.ticker);
    this.currentState = data ? 'normal' : 'empty';
    if (!data) return;
    this.imMe.visible = data.uid === kuser.remote.data.userId;
    this.lbPower.text = '';
    fetchFormation(data.uid, MAX_AGE_SEC, (record) => {
      // The formation may arrive after the row has received another defender or is gone. Comparing
      // the data object drops such a late answer.
      if (this.data === data && !this.destroyed) this.show(data, record);
    });
    this.imFighting.visible = isFighting(data);
    if (isFighting(data)) this.agent.present(() => this.follow(data));
  }

  private follow(defender: Defender): void {
    const look = () => {
      this.imFighting.visible = isFighting(defender);
      // The ticker ends itself with the fight, and the mark then stays hidden until new data comes
      // in.
      if (!this.imFighting.visible) this.agent.clearInterval(this.ticker);
    };
    this.ticker = this.agent.setInterval(look, null, OneSecond);
  }

  private show({ heroDict = {} }: Defender, record: UserEmbattleRecord): void {
    this.wgtUser.setUserBasic(record);
    this.lbPower.text = str('embattlePower', num2str(getPower(record), true));
    const heroes = Object.values(new OtherPlayer(record).otherEmbattle);
    this.hud.maximum = FULL;
    // The bar shows the average over the formation's heroes, and a hero without an entry in
    // heroDict counts as FULL. With one hero at half of FULL and one without an entry, it stands
    // at three quarters. An empty formation divides 0 by 1 and gives 0 instead of NaN.
    this.hud.value = sum(heroes.map(({ cid }) => heroDict[cid] ?? FULL)) / Math.max(1, heroes.length);
  }
}
