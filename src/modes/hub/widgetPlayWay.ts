/** @namespace playWay */
import { row } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { checkIsOpen, getUnlockTx } from '#ui/locks';
import { ViewAgent } from '#ui/viewAgent';
import { enterAct, timeOf } from './actDoor.ts';
import { actOf, BATTLEFIELD, getBattlefield, type ModeAct, TOURNAMENTS } from './acts.ts';
import { counterOf } from './counters.ts';
import type { PlayWayRow } from './rows.ts';

/**
 * The counter goes no higher: a count of 120 reads 99.
 */
const MOST = 99;
/** Their dots have no number. */
const PLAIN: readonly unknown[] = ['historyDungeon', 'numOne', BATTLEFIELD];
/**
 * Compared with the row's dot name, not with its type.
 */
const GUILD_BOSS = 'corpsPve';

/** A mode: its banner, with what is left of it, the player's rank, or the time until it begins or ends. */
export class WidgetPlayWay extends row<PlayWayRow>()('WidgetPlayWay') {
  /** does what a tap does, in place of the row's event */
  tapFunc?: () => unknown;
  /**
   * What countDown reads each second; tellGrade also compares it with its own act, to drop a late
   * answer.
   */
  private act?: ModeAct;
  private timer?: number;
  private readonly agent = new ViewAgent(this);

  /**
   * The battlefield and the tournaments go by their activity alone, whatever the row's key says,
   * and without an activity they are closed. Other modes go by the key.
   */
  static judgeActOpen(mode: PlayWayRow): boolean {
    if (mode.type === BATTLEFIELD || TOURNAMENTS.includes(mode.type)) return !!actOf(mode.type)?.open.value;
    return checkIsOpen(mode.open);
  }

  private get isOpen(): boolean {
    return checkIsOpen(this.data.open);
  }

  /**
   * The widget may get one row after another, so the parts are hidden and the timer, the act and
   * the tap of the last mode dropped before the new one shows; otherwise a mode without a rank or
   * a tap of its own would keep the old one.
   */
  override dataChanged(): void {
    const { data, bnEntry, gpCount, lbLevel } = this;
    for (const part of [gpCount, this.gpDot, lbLevel, this.gpRank, this.imHot, this.gpDesc]) part.showing = false;
    this.agent.clearInterval(this.timer);
    this.act = this.timer = this.tapFunc = undefined;
    if (this.isOpen) {
      bnEntry.icon = data.banner;
      gpCount.showing = !!data.content;
      this.showRank();
    } else {
      bnEntry.icon = data.unopenedBanner;
      lbLevel.showing = true;
      lbLevel.text = getUnlockTx(data.open) || str('lbFunNotOpen');
    }
    // This comes after both branches, so the later picture replaces the banner of a locked mode as
    // well. With day 8 it shows from openDay 8 on; a day of 0 counts as none.
    const [day, later] = data.ndayBanner ?? [];
    if (day && later && kuser.openDay >= day) bnEntry.icon = later;
    this.agent.present(() => this.follow());
  }

  /**
   * Called for open modes alone. A rank of 0 or none reads as the text for the unranked, and types
   * other than the two arenas leave the rank hidden.
   */
  private showRank(): void {
    const { gladiatorData1, gladiatorData2 } = kuser.gladiator;
    const arenas: Record<string, typeof gladiatorData1> = { gladiator: gladiatorData1, gladiator2: gladiatorData2 };
    const { type = '' } = this.data;
    if (!Object.hasOwn(arenas, type)) return;
    this.gpRank.showing = true;
    this.lbRank.text = `${getCStr('lbRanking', '')}:${arenas[type]?.myRank || str('dungeonRank3')}`;
  }

  /**
   * Old binds go first, so that it can run again. A row without redot ends here: it gets no
   * counter, no countdown and no tapFunc, even if its type is a tournament.
   */
  private follow(): void {
    const { agent, data } = this;
    agent.clearBind();
    if (!data.redot) return;
    const dot = kuser.redot[data.redot];
    if (dot) agent.bindWithFunc(dot, (value) => this.showDot(Number(value ?? 0)));
    const counter = counterOf(data);
    // Content and numbers become one text: a counter that reads 2 and 5 gives the content followed
    // by 2/5.
    const count = () => {
      this.lbCount.text = counter ? `${data.content ?? ''}${counter.read().join('/')}` : '';
    };
    for (const source of counter?.sources ?? []) if (source) agent.bindWithFunc(source, count, false);
    // The first text is set by hand, which also empties the label where there is no counter.
    count();
    const { type = '', open } = data;
    if (type !== BATTLEFIELD && !TOURNAMENTS.includes(type)) return;
    this.followAct(actOf(type));
    this.tapFunc = () => enterAct(type, open);
    if (type === BATTLEFIELD) this.tellGrade();
  }

  /**
   * For a mode with numbers 3 shows a dot with 3, -1 a plain dot, and 0 none. Plain modes need a
   * value above 0. A player without a guild keeps the guild boss's dot even at 0, and it then
   * counts his items for that fight. A locked mode returns early, so its dot stays hidden as
   * dataChanged left it.
   */
  private showDot(value: number): void {
    if (!this.isOpen) return;
    const { gpDot, lbCnt, data } = this;
    const isPlain = PLAIN.includes(data.type);
    const isStranger = data.redot === GUILD_BOSS && !kuser.remote.fetch('corps.corpId');
    const count = !value && isStranger ? kuser.inventory.countItem(def.ITEM_CORPSPVETIMES) : value;
    gpDot.showing = isPlain ? value > 0 : value !== 0 || isStranger;
    lbCnt.showing = this.imCounted.visible = !isPlain && count >= 0;
    this.imPlain.visible = !lbCnt.showing;
    lbCnt.text = `${Math.min(count, MOST)}`;
  }

  // Modes that are there for some days

  private tellGrade(): void {
    // followAct has to run before this, as it sets the act that the answer is compared with.
    const act = getBattlefield();
    act?.getGrade((grade) => {
      if (this.act !== act) return; // the banner shows another mode by now
      this.gpDesc.showing = true;
      this.lbDesc.text = getCStr(`lbBfFGrade${grade}`, '');
    });
  }

  private followAct(act?: ModeAct): void {
    this.act = act;
    if (act?.isCrossServer) this.bnEntry.icon = this.data.crossServerBanner ?? this.data.banner;
    // follow can run again without dataChanged, so the old interval is cleared here too; otherwise
    // two would tick.
    this.agent.clearInterval(this.timer);
    this.timer = this.agent.setInterval(this.countDown, this, OneSecond);
    // The interval first ticks after a second; this fills the label at once.
    this.countDown();
  }

  /**
   * Without an act the rank group hides and its text empties. The hot mark needs an act that is
   * open and not yet finished. It shares the rank label with showRank.
   */
  private countDown(): void {
    const { act, gpRank, imHot, lbRank } = this;
    gpRank.showing = !!act;
    if (!act) {
      lbRank.text = '';
      return;
    }
    imHot.showing = !!act.open.value && !act.dsFinish?.value;
    lbRank.text = timeOf(act).join('');
  }
}
