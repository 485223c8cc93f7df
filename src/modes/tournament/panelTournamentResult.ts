/** @namespace tournament */
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type GradeRow, Outcome } from './grades.ts';
import { PanelTournamentGradeUp } from './panelTournamentGradeUp.ts';
import { SpringingPanel } from './springingPanel.ts';
import type { TournamentAct } from './tournamentAct.ts';

/**
 * Names of the skin's states. They do not follow the names of the outcomes: a rise by victories is
 * drawn by upScore, a rise by score by winUp. As a Record it must be extended along with Outcome,
 * or it does not compile.
 */
const states: Record<Outcome, string> = {
  [Outcome.upByScore]: 'winUp',
  [Outcome.same]: 'win',
  [Outcome.down]: 'down',
  [Outcome.upByWins]: 'upScore',
};

/** The panel nearly stands still. */
const RIBBONS = 900;

/** How a match has ended. `td` is the grade in which it was fought, `missing` what his victories were worth beyond his score. */
export class PanelTournamentResult extends panel('PanelTournamentResult', {}, SpringingPanel) {
  constructor(
    private readonly act: TournamentAct,
    private readonly type: Outcome,
    private readonly timeout: boolean,
    private readonly td: GradeRow,
    private readonly missing = 0,
  ) {
    super();
  }

  private get isUp(): boolean {
    return this.type === Outcome.upByScore || this.type === Outcome.upByWins;
  }

  override onCreate(): void {
    const { act, type, td } = this;
    // Judged by the grade of the match, not by the present one: whoever fought in the top grade
    // cannot rise further and gets the Final texts.
    const isFinal = td.id >= act.maxGrade;
    // Notes that the player has been told of his present grade.
    act.seenGrade = act.grade;
    this.currentState = states[type];
    tap(this.bnConfirm, () => this.confirm());
    this.lbTx.text = this.verdict(isFinal);
    this.gpScore.visible = type === Outcome.upByWins && !isFinal;
    this.lbScore.text = `+${this.missing}`;
  }

  private verdict(isFinal: boolean): string {
    const { act, type, timeout } = this;
    const wins = act.winTimes;
    const points = wins * getConst('COMPETITION_WIN_SCORE', 1);
    // The name is that of the grade in which he stands now. After a rise from 3 to 4 it names
    // grade 4, although this.td is still grade 3.
    const { name } = act.td;
    // The key is put together from parts: a fall by timeout gives lbTournamentResultTimeoutDown, a
    // rise by victories in the top grade lbTournamentResultUp0Final. Every combination needs its
    // own string, with the arguments in the order given below.
    const key = (ending: string) => `lbTournamentResult${timeout ? 'Timeout' : ''}${ending}`;
    const last = isFinal ? 'Final' : '';
    if (type === Outcome.upByScore) return str(key(`Up${last}`), wins, points, name);
    if (type === Outcome.upByWins) return str(key(`Up0${last}`), wins, name, this.missing);
    return type === Outcome.down ? str(key('Down'), name) : str(key(''), wins, points);
  }

  /**
   * Only a rise whose chest is still waiting leads on to the next panel. That one takes over the
   * initiator and is pushed before this one closes.
   */
  private confirm(): void {
    const { act, td, initiator } = this;
    if (!this.isUp || !act.couldClaimBox(td.id)) {
      this.closeAll();
      return;
    }
    director.scene.push(Object.assign(new PanelTournamentGradeUp(act, td.id), { initiator }));
    this.close();
  }

  override onOpenFinish(): void {
    if (this.isUp) this.dropRibbons('JBX-CaiDai', RIBBONS);
    kuser.syncServer(); // what his victories were worth beyond their points comes only now
  }
}
