/** @namespace tournament */
import { decode } from '#battle/record/decode';
import type { WireRecord } from '#battle/record/wire';
import { toCity } from '#battle/view/toCity';
import type { Box } from '#engine/display/box';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { time2date } from '#framework/time/dates';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime, OneMinute, OneSecond } from '#framework/time/serverTime';
import { fetchFormation } from '#hero/lists/otherPlayer';
import type { UserEmbattleRecord } from '#hero/records';
import { isLineLost } from '#net/lostLine';
import { FlyTo } from '#ui/animation/flyTo';
import { MClip } from '#ui/animation/mclip';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { type GradeRow, refreshCost } from './grades.ts';
import { PanelTournamentDefensReport } from './panelTournamentDefensReport.ts';
import { PanelTournamentNotice } from './panelTournamentNotice.ts';
import { PanelTournamentResult } from './panelTournamentResult.ts';
import type { SceneTournamentBattle } from './sceneTournamentBattle.ts';
import type { TournamentAct, Verdict } from './tournamentAct.ts';

/** The day, and the grades whose rules were shown on it. */
const NOTICED = 'LS_TOURNAMENT';
const FRESH_SEC = 60;
/**
 * The pause before a formation that could not be fetched is asked for again.
 */
const ASKS_AGAIN = 3 * OneSecond;
const FLASH = 'JH-JHTX01';
const MEDAL_SPEED = 1100;
const [RED, WHITE] = [0xff4923, 0xffffff];
const SOON = 5 * OneMinute;
/** From their edge: where the halves of the tally come from, and where they meet. */
const TALLY = { far: 430, joint: 51, apart: 68 };

/** What is said and tapped over the ring between fights. */
export class PanelTournamentBattle extends panel('PanelTournamentBattle', {
  ...{ zOrder: Z.LOW, mask: false, title: 'None', bottom: 0 },
}) {
  /** a fight is asked for, or seen to its end */
  private fighting = false;
  /**
   * Taken from the decoded record in fight and read in onBattleEnd, which picks the celebration or
   * the defeat by it.
   */
  justWin = false;
  /** the match is over */
  private allOver = false;
  private readonly grade: number;
  /**
   * The row at the opening. The number of fights and the verdict depend on it even if the player's
   * grade changes while the panel is open.
   */
  private readonly td: GradeRow;
  /** of a match whose last fight is being shown: what follows may change the score */
  private verdict?: Verdict;
  /**
   * Keeps a second close, which closeAll may cause, from starting the way back to the city twice.
   */
  private isClosing = false;
  private flash?: MClip;

  constructor(private readonly act: TournamentAct) {
    super();
    this.grade = act.grade;
    this.td = act.td;
  }

  /**
   * Whoever opens this panel must set the scene as its initiator before a fight or a new opponent
   * needs it.
   */
  private get ring(): SceneTournamentBattle {
    return this.initiator as SceneTournamentBattle;
  }

  override onCreate(): void {
    const { act } = this;
    tap(this.bnStart, () => this.fight());
    tap(this.bnHelp, () => this.explain());
    this.noticeDaily();
    tap(this.bnBack, () => this.close());
    tap(this.bnEmbattle, () =>
      dispatchEvent(def.OPEN_EMBATTLE, null, () => this.destroyed || this.ring.updateAttacker()),
    );
    tap(this.bnSkip, () => this.skipEnemy());
    this.showNumbers();
    this.bindWithFunc(act.dsReport, () => this.report());
    // A new opponent named during a fight is held back; roundOverJudge brings him in once the
    // fight has been shown.
    this.bindWithFunc(act.source('record.enemy', ''), () => this.fighting || this.updateEnemy(), false);
    this.setInterval(this.onTimer, this, OneSecond);
    this.onTimer();
    for (const group of [this.gpWin, this.gpLose]) group.alpha = 0;
    this.lbScoreAdd.text = `+${getConst('COMPETITION_WIN_SCORE', 0)}`;
  }

  private showNumbers(): void {
    const { act, td, lbWinTimes, lbScore } = this;
    // The price follows the number of refreshes already paid for. With two prices in the list, the
    // first two refreshes use them in turn and any later one costs the second.
    this.bindWithFunc(act.source('record.fresh', 0), (bought) => {
      const [item, price] = refreshCost(bought);
      this.imIcon.source = getItemIcon(item, true);
      this.lbCost.text = `${price}`;
    });
    this.bindWithFunc(act.source('record.bts', 0), (fought) => {
      this.lbRoundNum.text = `${fought}/${td.matchNum}`;
      // The number of the coming fight: after 3 fights the counter begins with 3 and the tally
      // shows 4.
      this.blRound.text = `${fought + 1}`;
      if (fought >= td.matchNum) this.gpTime.visible = false;
    });
    this.bindWithFunc(act.source('record.win', 0), (wins) => {
      // The record already knows the result while the fight is still being shown. Writing it now
      // would give the result away; celebrate writes it after a victory.
      if (!this.fighting) lbWinTimes.text = `${wins}`;
    });
    this.bindWithFunc(act.dsScore, (score) => {
      if (!this.fighting) lbScore.text = `${score}`;
    });
    this.lbNeed.text = str('lbUpNeed1', td.winTimes);
  }

  private explain(): void {
    director.scene.push(new PanelTournamentNotice(this.act));
  }

  /** Once a day in each grade. */
  private noticeDaily(): void {
    const today = time2date();
    const seen = kuser.localData.get(NOTICED, '').split(',');
    // The stored text is the day followed by its grades. With grades 1 and 2 noted today, grade 3
    // is added as a third; on another day the list starts anew with the present grade alone.
    const grades = seen[0] === today ? seen.slice(1) : [];
    const grade = `${this.act.grade}`;
    if (grades.includes(grade)) return;
    kuser.localData.set(NOTICED, [today, ...grades, grade].join());
    this.explain();
  }

  private report(): void {
    const { act, fighting } = this;
    // A report that arrives during a fight is not lost: callNext calls this again when the tally
    // has fallen into place.
    if (act.dsReport.value && !fighting) director.scene.push(new PanelTournamentDefensReport(act));
  }

  // The next fight

  /** Until the answer is there nothing else may change who fights whom. */
  private set isLocked(isLocked: boolean) {
    for (const group of [this.gpStart, this.gpBottomBns]) group.touchChildren = !isLocked;
  }

  fight(): void {
    const { act } = this;
    if (this.fighting) return;
    // Set before the request, so that changes of the record that come with the answer do not touch
    // the labels or the opponent.
    this.fighting = true;
    this.isLocked = true;
    act.requestOnce('battle', ({ code, data }) => {
      if (this.destroyed) return;
      // An answer without data counts as a closed tournament, even with code 0. In both cases the
      // buttons are released for another try.
      if (code || !data) {
        this.fighting = this.isLocked = false;
        if (!code) toast('toastActivityClose');
        return;
      }
      for (const group of [this.gpRound, this.gpStart, this.gpBottomBns]) group.visible = false;
      // Depends on the record already counting the fight just answered: isOver compares its bts
      // with the fights of the grade.
      if (this.isOver) this.verdict = act.judge(this.td);
      const record = decode(data as WireRecord);
      this.justWin = record.win;
      this.ring.startBattle(record);
    });
  }

  private skipEnemy(): void {
    const { enemy } = this.act.record;
    // After a successful refresh the lock stays on. It is updateEnemy that releases it, when the
    // new opponent has arrived.
    this.isLocked = true;
    this.act.requestOnce('refresh', ({ code }) => {
      if (this.destroyed) return;
      if (code) this.isLocked = false;
      // another one comes as soon as the record names him; there may have been nobody else
      else if (this.act.record.enemy === enemy) this.updateEnemy();
    });
  }

  /**
   * Fetches the formation of the present opponent, lets him walk in, or both armies with walkBoth,
   * and only then unlocks the buttons and calls done.
   */
  updateEnemy(walkBoth = false, done?: () => unknown): void {
    const enemy = this.act.record.enemy ?? '';
    this.isLocked = true;
    // If the record names somebody else by now, this answer is dropped; showing it would put the
    // wrong opponent into the ring.
    const isStale = () => this.destroyed || this.allOver || enemy !== this.act.record.enemy;
    const show = (record: UserEmbattleRecord) => {
      const { ring } = this;
      if (isStale()) return;
      const arrived = () => {
        if (this.destroyed) return;
        this.isLocked = false;
        done?.();
      };
      ring.opponent = record;
      if (walkBoth) ring.updateBattleArmys(arrived);
      else ring.updateDefender(arrived);
      ring.updateDefenderDetail();
    };
    // the match goes on meanwhile: a lost answer must not cost him the rest of it
    const again = () => this.setTimeout(() => isStale() || this.updateEnemy(walkBoth, done), null, ASKS_AGAIN);
    // The repeated call passes on walkBoth and done, so a round that waits for callNext still gets
    // there after a failure.
    fetchFormation(enemy, FRESH_SEC, show, () => this.destroyed || again());
  }

  // After a fight

  private get isOver(): boolean {
    return (this.act.record.bts ?? 0) >= this.td.matchNum;
  }

  /**
   * Victory and defeat both end in roundOverJudge, but only after their animations.
   */
  onBattleEnd(): void {
    sound.play(this.justWin ? sounds.won : sounds.lost);
    if (this.justWin) this.celebrate();
    else {
      const { gpLose } = this;
      pop(gpLose, 500)
        .wait(500)
        .set({ alpha: 0 })
        .call(() => this.roundOverJudge());
    }
  }

  private celebrate(): void {
    const { act, gpWin, lbScore } = this;
    const fading = [this.imWin, this.imWinBg, this.lbScoreAdd];
    // Written by hand, because the bound label ignores changes while fighting is set.
    this.lbWinTimes.text = `${act.winTimes}`;
    // The previous victory has faded these parts to 0, and the group cannot show them by its own
    // alpha.
    for (const part of fading) part.alpha = 1;
    pop(gpWin, 1000)
      .wait(300)
      .call(() => {
        for (const part of fading) tween<Box>(part).to({ alpha: 0 }, 300);
        this.flyMedal(() => {
          lbScore.text = `${act.dsScore.value}`;
          tween<Box>(lbScore)
            .to({ scaleX: 1.7, scaleY: 1.7 }, 100)
            .to({ scaleX: 1, scaleY: 1 }, 100)
            .wait(100)
            .call(() => this.roundOverJudge());
        });
      });
  }

  private flyMedal(landed: () => unknown): void {
    const { gpWin, imMedal, imMedalSmall } = this;
    const { x, y } = imMedal;
    // The medal lets go of its centring but keeps the place it had; otherwise the layout would
    // hold it in the middle. On landing the centring and the full size come back for the next
    // victory.
    Object.assign(imMedal, { horizontalCenter: undefined, verticalCenter: undefined, x, y });
    const { scaleX, scaleY } = imMedalSmall;
    const flight = FlyTo.flyToNode(imMedal, imMedalSmall, 0, 0, MEDAL_SPEED, false, () => {
      gpWin.alpha = 0;
      Object.assign(imMedal, { scaleX: 1, scaleY: 1, horizontalCenter: 0, verticalCenter: 0 });
      landed();
    });
    // The medal shrinks to the size of the small one in just the time of its flight; flight.time
    // counts in seconds and the tween in milliseconds.
    tween(imMedal).to({ scaleX, scaleY }, flight.time * OneSecond, 'circOut');
  }

  /**
   * Goes on to the next fight, or ends the match when all fights are done or time has run out.
   * With timeout the number of fights left does not matter.
   */
  roundOverJudge(timeout = false): void {
    const { act, td, isOver } = this;
    if (!isOver && !timeout) {
      // The flag fighting stays set during the walk and the tally; callNext clears it at the end.
      this.updateEnemy(true, () => this.callNext());
      return;
    }
    this.allOver = true;
    // The verdict stored with the last fight comes first. After a timeout there is none, so the
    // match is judged now.
    const verdict = this.verdict ?? act.judge(td);
    if (!verdict) {
      toast('toastActivityClose');
      this.close();
      return;
    }
    const result = new PanelTournamentResult(act, verdict.type, timeout, td, verdict.missing);
    director.scene.push(Object.assign(result, { initiator: this }));
  }

  /** The halves of the tally meet, and its number falls into place. */
  private callNext(): void {
    const { gpRound, imR0, imR1, blRound, gpStart, gpBottomBns } = this;
    const { far, joint, apart } = TALLY;
    gpRound.visible = true;
    blRound.alpha = 0;
    // The half comes in from 430 to 51, springs back to 68 and closes at 51: 250 + 150 + 100 = 500
    // milliseconds.
    tween<Box>(imR0).set({ right: far }).to({ right: joint }, 250).to({ right: apart }, 150).to({ right: joint }, 100);
    tween<Box>(imR1)
      .set({ left: far })
      .to({ left: joint }, 250)
      .to({ left: apart }, 150)
      .to({ left: joint }, 100)
      .call(() => this.playFlash());
    // Waits the 500 milliseconds that the halves need, so the number drops onto a closed tally.
    tween<Box>(blRound)
      .wait(500)
      .set({ scaleX: 5, scaleY: 5 })
      .to({ scaleX: 0.7, scaleY: 0.7, alpha: 1 }, 200)
      .to({ scaleX: 1.2, scaleY: 1.2 }, 100)
      .to({ scaleX: 0.9, scaleY: 0.9 }, 100)
      .call(() => {
        gpStart.visible = gpBottomBns.visible = true;
        tween<Box>(gpStart).set({ alpha: 0 }).to({ alpha: 1 }, 1250);
        // Must come before report, which stays silent as long as a fight is marked.
        this.fighting = false;
        this.report();
      })
      .to({ scaleX: 1, scaleY: 1 }, 100);
  }

  private playFlash(): void {
    // Made at the first use and then kept, at the bottom of the group and so behind the tally.
    this.flash ??= Object.assign(this.gpRound.addChildAt(new MClip(FLASH), 0), { y: 40, scaleX: 1.5, scaleY: 1.5 });
    const { flash } = this;
    flash.visible = true;
    flash.play(0, 1);
    flash.onceAnimComplete(() => {
      flash.visible = false;
    });
  }

  // The clock

  onTimer(): void {
    const { act, fighting, lbTime } = this;
    if (this.allOver) return;
    const rest = (act.record.ts ?? 0) - getServerTime();
    // A fight under way may outlast the clock, which then stands at 0; the timeout is handled by
    // the first tick after fighting is cleared.
    if (rest < 1 && !fighting) {
      this.onTimeout();
      return;
    }
    // Red below five minutes; at exactly five it is still white.
    lbTime.textColor = rest < SOON ? RED : WHITE;
    lbTime.text = duration2hhmmss2(Math.max(0, rest));
  }

  /** Only the server knows what has become of him. Without a line he is asked again. */
  private onTimeout(): void {
    // he has not seen the last fight: the line was cut
    if (this.isOver) {
      this.roundOverJudge();
      return;
    }
    // If the line is lost the lock remains, and the next tick asks again.
    this.isLocked = true;
    this.act.requestOnce('timeout', ({ code }) => {
      if (!this.destroyed && !isLineLost(code)) this.roundOverJudge(true);
    });
  }

  /** Back to the hall. */
  override close(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    super.close();
    toCity(() => this.act.onOpenPanel());
  }

  /** The ring goes with its scene. */
  override closeAll(): void {
    this.close();
  }
}

/** Springs out of its middle. */
const pop = (group: Box, ms: number) =>
  tween<Box>(group).set({ alpha: 1, scaleX: 0, scaleY: 0 }).to({ scaleX: 1, scaleY: 1 }, ms, 'elasticOut');
