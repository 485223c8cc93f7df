/** @namespace tournament */
import { createByName } from '#engine/registry';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import { fetchFormation } from '#hero/lists/otherPlayer';
import { isLineLost } from '#net/lostLine';
import { checkItemCost } from '#ui/costs/checkCost';
import { ScaleMode, Z } from '#ui/layers';
import { alert } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { type GradeRow, gradeAt, Outcome } from './grades.ts';
import { PanelTournamentDefensLog } from './panelTournamentDefensLog.ts';
import { PanelTournamentDefensReport } from './panelTournamentDefensReport.ts';
import { PanelTournamentRankReward } from './panelTournamentRankReward.ts';
import { PanelTournamentResult } from './panelTournamentResult.ts';
import './ranking.ts';
import { SceneTournamentBattle } from './sceneTournamentBattle.ts';
import type { TournamentAct } from './tournamentAct.ts';
import { fillStrip, SCROLL, scrollStrip, type WidgetTournamentBox } from './widgetTournamentBox.ts';

const FIRST_OPEN = 'TOURNAMENT_FIRST_OPEN';
const RULE = 'lbTournamentRule';
/** A match still goes on. */
const ANOTHER = 610;
const FRESH_SEC = 60;
/** What stands above and below the ranking. */
const AROUND = 844;
/** On wide screens it grows around its middle. */
const DRUM = { width: 800, height: 620, top: 66, middle: 366 };
const TIPS = 129;

/**
 * Both ways to rise, by victories or by score, in one text.
 */
const needOf = ({ winTimes, upScore }: GradeRow): string => str('lbUpNeedT', winTimes, upScore);

/** The hall: the chests of all grades, who stands in them, and the drum that begins a match. */
export class PanelTournament extends panel('PanelTournament', {
  ...{ scaleMode: ScaleMode.FULL_SCREEN, zOrder: Z.PANEL, mask: false, bottom: -1 },
}) {
  private readonly costId: number;
  /** the grade in which a match was begun that may end while he looks */
  private td: GradeRow;
  /** the grade that he looks at */
  private cgrade: number;
  /**
   * The grade before the latest change. Only onGrade moves it on, which lets it tell a fall from a
   * rise.
   */
  private lastGrade: number;
  /**
   * Set by the timer while a match runs and cleared once the server has answered that it is over.
   * In between, onGrade leaves the news of a fall to endMatch.
   */
  private wasDoing = false;
  /**
   * Set just before the scene changes and not taken back, so that two answers cannot build two
   * scenes.
   */
  private isLeaving = false;
  private boxes: WidgetTournamentBox[] = [];
  private scroll?: number;

  constructor(readonly act: TournamentAct) {
    super({ title: act.clientType });
    this.costId = act.ticket;
    // Kept from the opening on: when the match ends the player may already stand in another grade,
    // but it must be judged by the rules of this one.
    this.td = act.td;
    this.cgrade = this.lastGrade = act.grade;
  }

  override resize(): void {
    super.resize();
    const { gpAll, wgtRank, imDrum } = this;
    spanScreen(gpAll);
    wgtRank.height = gpAll.height - AROUND;
    const scale = gpAll.width / DRUM.width;
    const [width, height] = [DRUM.width * scale, DRUM.height * scale];
    // The point at 366 stays where it is. At a width of 1000 the scale is 1.25, the drum measures
    // 1000 by 775 and its top is 366 - 300 × 1.25 = -9.
    Object.assign(imDrum, { width, height, top: DRUM.middle - (DRUM.middle - DRUM.top) * scale });
  }

  override onCreate(): void {
    const { act } = this;
    this.explain();
    tap(this.bnRankingReward, () => director.scene.push(new PanelTournamentRankReward(act)));
    tap(this.bnLog, () => director.scene.push(new PanelTournamentDefensLog(act)));
    this.bindWithFunc(act.dsReport, (count) => {
      if (count) director.scene.push(new PanelTournamentDefensReport(act));
    });
    this.boxes = fillStrip(this.gpBox, act, act.grade, (row) => this.openBox(row));
    this.lbNeed.text = needOf(this.td);
    this.wgtRank.data = act.grade;
    this.bindWithFunc(act.source('record.seg', 1), () => this.onGrade(), false);
    // A grade last seen that is higher than the present one is told as a fall, with the row of the
    // higher grade.
    if (act.seenGrade > act.grade) this.showFall(act.seenGrade);
    this.setUpDrum();
    this.setInterval(this.onTimer, this, OneSecond);
    // The interval first fires after a second; this call fills the countdowns and sets the buttons
    // at once.
    this.onTimer();
    tap(this.bnLeft, () => this.scroll2left());
    tap(this.bnRight, () => this.scroll2right());
  }

  private explain(): void {
    const show = () => director.scene.push(new PanelRule(RULE));
    tap(this.bnHelp, show);
    // The rules open by themselves only while this mark is missing; later the help button alone
    // shows them.
    if (kuser.getData(FIRST_OPEN)) return;
    kuser.setData(FIRST_OPEN, 1);
    show();
  }

  private openBox(row: GradeRow): void {
    const { act } = this;
    // A chest that can be claimed is claimed by the tap itself; the others only show what is
    // inside.
    if (act.couldClaimBox(row.id)) {
      act.requestOnce({ act: 'claim', id: row.id });
      return;
    }
    // Strictly 0, because a grade without an entry gives undefined and has not been claimed.
    const isClaimed = act.record.claim?.[row.id] === 0;
    const chest = {
      title: str('lbTournamentGradeReward', row.name),
      ...{ tx: needOf(row), showTips: !isClaimed, tipsv: TIPS },
      ...{ reward: row.reward, claim: isClaimed },
    };
    director.scene.push(createByName<View>('routine.PanelNormalBox', chest));
  }

  // Grades

  scroll2left(): void {
    if (this.cgrade > 1) this.show(this.cgrade - 1);
  }

  scroll2right(): void {
    if (this.cgrade < this.act.maxGrade) this.show(this.cgrade + 1);
  }

  private show(grade: number): void {
    this.cgrade = grade;
    this.scrollreally();
  }

  /**
   * The strip moves at once, but the text and the ranking wait for SCROLL. Each call cancels the
   * one still waiting, so quick taps from grade 1 to 4 load the ranking of grade 4 only.
   */
  scrollreally(): void {
    const { cgrade, act } = this;
    scrollStrip(this.boxes, cgrade);
    this.clearTimeout(this.scroll);
    this.scroll = this.setTimeout(
      () => {
        const row = gradeAt(act.id, cgrade);
        if (row) this.lbNeed.text = needOf(row);
        this.wgtRank.data = cgrade;
        // The challenge buttons belong to the player's own grade alone; without this call they
        // would change only with the next tick.
        this.onTimer();
      },
      null,
      SCROLL,
    );
  }

  /** A match that ends here tells by itself what has become of him; when the tournament is over, nothing is left to tell. */
  private onGrade(): void {
    const { act, lastGrade } = this;
    if (!act.data.record) return;
    this.lastGrade = act.grade;
    this.show(act.grade);
    // Compared with the grade read before lastGrade was overwritten. From 3 to 2 this shows the
    // fall out of grade 3; a rise only scrolls the strip.
    if (act.grade < lastGrade && !this.wasDoing) this.showFall(lastGrade);
  }

  private showFall(from: number): void {
    const td = gradeAt(this.act.id, from);
    if (td) director.scene.push(new PanelTournamentResult(this.act, Outcome.down, false, td));
  }

  // Matches

  private setUpDrum(): void {
    const { bnChallenge, bnContinue, costId } = this;
    bnChallenge.icon = getItemIcon(costId, true);
    bnContinue.icon = undefined;
    this.bind(kuser.inventory.getItemClass(costId).cntSrc, bnChallenge, 'text', (count) => `${count}/1`);
    tap(bnChallenge, () => {
      // The button is hidden during a match, but only from the next tick on, so a tap can still
      // meet a running one and has to be confirmed.
      if (this.act.doing) alert(() => this.doChallenge(), null, ANOTHER);
      else this.doChallenge();
    });
    tap(bnContinue, () => this.gotoFight());
  }

  doChallenge(): void {
    if (!checkItemCost(this.costId, 1)) return;
    // Any code other than 0 ends the chain, and so does a closed panel; only then does the fight
    // open.
    this.act.requestOnce('begin', ({ code }) => code || this.destroyed || this.gotoFight());
  }

  gotoFight(): void {
    const { act } = this;
    fetchFormation(act.record.enemy ?? '', FRESH_SEC, (record) => {
      // Several taps may each fetch the formation; the first answer to arrive changes the scene
      // and the rest stop here.
      if (this.destroyed || this.isLeaving) return;
      this.isLeaving = true;
      director.changeScene(new SceneTournamentBattle(record, act));
    });
  }

  onTimer(): void {
    const { act, lbTime, lbNotOpen, gpBns, gpMask, bnContinue, bnChallenge } = this;
    const now = getServerTime();
    const isOpen = !!act.open.value;
    // An open tournament counts down to its end, any other to its beginning. Below, the rest is
    // held at 0 once that moment has passed.
    const [key, time] = isOpen ? ['lbEndCountdownColor', act.endTime] : ['lbStartCountdownColor', act.beginTime];
    gpBns.visible = isOpen && this.cgrade === act.grade;
    gpMask.visible = !isOpen;
    lbTime.text = lbNotOpen.text = str(key, duration2hhmmss(Math.max(0, time - now), true));

    const { doing } = act;
    bnContinue.visible = doing;
    bnChallenge.visible = !doing;
    if (doing) {
      bnContinue.text = duration2hhmmss((act.record.ts ?? 0) - now);
      this.wasDoing = true;
    } else if (this.wasDoing) this.endMatch();
  }

  /** Only the server knows what has become of him. Without a line he is asked again. */
  private endMatch(): void {
    const { act, td } = this;
    act.requestOnce('timeout', (reply) => {
      if (isLineLost(reply.code)) return;
      this.wasDoing = false;
      const verdict = act.judge(td);
      if (this.destroyed || !verdict) return;
      // From here on the panel follows the new grade, ready for the next match, while the result
      // below still gets the old row held in the local td.
      this.td = act.td;
      const result = new PanelTournamentResult(act, verdict.type, true, td, verdict.missing);
      // The strip moves to the new grade only after the player has closed the result.
      result.byClose(() => this.destroyed || this.show(act.grade));
      director.scene.push(result);
    });
  }
}
