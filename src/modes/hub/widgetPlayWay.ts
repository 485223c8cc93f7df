/** @namespace playWay */
import { createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { checkIsOpen, getUnlockTx } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import type { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { BATTLEFIELD, getBattlefield, getTournament, type ModeAct, TOURNAMENTS } from './acts.ts';
import { counterOf } from './counters.ts';
import type { PlayWayRow } from './rows.ts';

const MOST = 99;
/** Their dots have no number. */
const PLAIN: readonly unknown[] = ['historyDungeon', 'numOne', BATTLEFIELD];
const GUILD_BOSS = 'corpsPve';

const actOf = ({ type = '' }: PlayWayRow): ModeAct | undefined => {
  if (TOURNAMENTS.includes(type)) return getTournament(type);
  return type === BATTLEFIELD ? getBattlefield() : undefined;
};

/** A mode: its banner, with what is left of it, the player's rank, or the time until it begins or ends. */
export class WidgetPlayWay extends row<PlayWayRow>()('WidgetPlayWay') {
  /** does what a tap does, in place of the row's event */
  tapFunc?: () => unknown;
  private act?: ModeAct;
  private timer?: number;
  private readonly agent = new ViewAgent(this);

  static judgeActOpen(mode: PlayWayRow): boolean {
    if (mode.type === BATTLEFIELD || TOURNAMENTS.includes(mode.type)) return !!actOf(mode)?.open.value;
    return checkIsOpen(mode.open);
  }

  private get isOpen(): boolean {
    return checkIsOpen(this.data.open);
  }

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
    const [day, later] = data.ndayBanner ?? [];
    if (day && later && kuser.openDay >= day) bnEntry.icon = later;
    this.agent.present(() => this.follow());
  }

  private showRank(): void {
    const { gladiatorData1, gladiatorData2 } = kuser.gladiator;
    const arenas: Record<string, typeof gladiatorData1> = { gladiator: gladiatorData1, gladiator2: gladiatorData2 };
    const { type = '' } = this.data;
    if (!Object.hasOwn(arenas, type)) return;
    this.gpRank.showing = true;
    this.lbRank.text = `${getCStr('lbRanking', '')}:${arenas[type]?.myRank || str('dungeonRank3')}`;
  }

  private follow(): void {
    const { agent, data } = this;
    agent.clearBind();
    if (!data.redot) return;
    const dot = kuser.redot[data.redot];
    if (dot) agent.bindWithFunc(dot, (value) => this.showDot(Number(value ?? 0)));
    const counter = counterOf(data);
    const count = () => {
      this.lbCount.text = counter ? `${data.content ?? ''}${counter.read().join('/')}` : '';
    };
    for (const source of counter?.sources ?? []) if (source) agent.bindWithFunc(source, count, false);
    count();
    if (TOURNAMENTS.includes(data.type)) this.followTournament();
    else if (data.type === BATTLEFIELD) this.followBattlefield();
  }

  private showDot(value: number): void {
    if (!this.isOpen) return;
    const { gpDot, lbCnt, data } = this;
    const isPlain = PLAIN.includes(data.type);
    const isStranger = data.redot === GUILD_BOSS && !kuser.remote.fetch('corps.corpId');
    const count = !value && isStranger ? kuser.inventory.countItem(def.ITEM_CORPSPVETIMES) : value;
    gpDot.showing = isPlain ? value > 0 : value !== 0 || isStranger;
    lbCnt.showing = !isPlain && count >= 0;
    lbCnt.text = `${Math.min(count, MOST)}`;
  }

  // Modes that are there for some days

  private followTournament(): void {
    const act = getTournament(this.data.type ?? '');
    this.followAct(act);
    this.tapFunc = () => {
      if (!checkIsOpen(this.data.open, true)) return;
      if (act) act.openPanel();
      else showMessage(code.EVENT_OVER);
    };
  }

  private followBattlefield(): void {
    const act = getBattlefield();
    this.followAct(act);
    this.tapFunc = () => {
      if (!checkIsOpen(this.data.open, true)) return;
      if (act?.open.value) {
        const grades = createByName<View>('battlefield.PanelBattlefield3grade', act);
        grades.initiator = director.scene.topView as View;
        director.scene.push(grades);
      } else showMessage(code.EVENT_OVER);
    };
    act?.getGrade((grade) => {
      if (this.act !== act) return; // the banner shows another mode by now
      this.gpDesc.showing = true;
      this.lbDesc.text = getCStr(`lbBfFGrade${grade}`, '');
    });
  }

  private followAct(act?: ModeAct): void {
    this.act = act;
    if (act?.isCrossServer) this.bnEntry.icon = this.data.crossServerBanner ?? this.data.banner;
    this.agent.clearInterval(this.timer);
    this.timer = this.agent.setInterval(this.countDown, this, OneSecond);
    this.countDown();
  }

  private countDown(): void {
    const { act, gpRank, imHot, lbRank } = this;
    gpRank.showing = !!act;
    if (!act) {
      lbRank.text = '';
      return;
    }
    const isRunning = !!act.open.value;
    imHot.showing = isRunning && !act.dsFinish?.value;
    const [key, time] = isRunning ? ['lbEndCountdown', act.endTime] : ['numOneStartCountDown', act.beginTime];
    lbRank.text = getCStr(key, '') + duration2hhmmss2(Math.max(0, time - getServerTime()));
  }
}
