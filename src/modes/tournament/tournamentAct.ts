/**
 * A tournament for gems or runes. The server decides how matches end; here stands what the player's record says of them.
 *
 * @namespace tournament
 */
import { NoopActivity } from '#activity/model/activity';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { getServerTime } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { getTournament } from '#modes/hub/acts';
import { lasting, lastingWatch } from '#player/lasting';
import {
  ACT_GEM,
  ACT_RUNE,
  type DefenceEntry,
  type GradeRow,
  gradeAt,
  gradesOf,
  isChestWaiting,
  KINDS,
  type Outcome,
  outcomeOf,
  type TournamentRecord,
} from './grades.ts';
import { PanelTournament } from './panelTournament.ts';

/** Followed by the activity's id: the grade that the player has seen last. */
export const UD_GRADE = 'UD_GRADE';
const REPORT_TIME = 'tournamentReportTime';

const TICKETS: Record<string, number> = {
  [ACT_GEM]: def.ITEM_TOURNAMENT_TICKET_GEM,
  [ACT_RUNE]: def.ITEM_TOURNAMENT_TICKET_RUNE,
};

/** How a match has ended, and how many points its victories were worth beyond those that they brought. */
export interface Verdict {
  type: Outcome;
  missing: number;
  td: GradeRow;
}

export class TournamentAct extends NoopActivity {
  /** it has begun since the player was in the hall */
  readonly upEnter = new DataSource(0);
  /** when he has read of attacks the last time */
  reportTime = kuser.getData(REPORT_TIME, 0);
  /** attacks since then */
  readonly dsReport = new DataSource(0);
  readonly dsRank = new DataSource<number | undefined>(undefined);
  readonly maxGrade: number;
  readonly dsScore: DataSource<number>;

  constructor(id: number) {
    super(id);
    this.maxGrade = gradesOf(id).at(-1)?.id ?? 1;
    const sources = { score: this.source('record.score', 0), win: this.source('record.win', 0) };
    this.dsScore = lasting(
      new Compose<number, typeof sources>(sources, ({ score, win }) =>
        this.doing ? score + win * getConst('COMPETITION_WIN_SCORE', 0) : score,
      ),
    );
    lastingWatch(this.source('record.logs', {}), () => this.getReport());
    lastingWatch(this.open, () => this.updateUpEnter());
    followDots();
  }

  get record(): TournamentRecord {
    return this.fetch<TournamentRecord>('record', {});
  }
  get grade(): number {
    return this.record.seg ?? 1;
  }
  /** the grade in which the player stands */
  get td(): GradeRow {
    return gradeAt(this.id, this.grade) as GradeRow;
  }
  /** a match goes on */
  get doing(): boolean {
    return (this.record.ts ?? 0) > getServerTime();
  }
  get winTimes(): number {
    return this.record.win ?? 0;
  }
  get isCrossServer(): boolean {
    return kuser.openWeek >= getConst('COMPETITION_ALL_SERVERS', 3);
  }
  /** what a match costs */
  get ticket(): number {
    return TICKETS[this.clientType];
  }

  couldClaimBox(grade: number): boolean {
    return isChestWaiting(this.record, grade);
  }

  /** Of the match that was fought in this grade; undefined when the tournament itself is over. */
  judge(td: GradeRow): Verdict | undefined {
    if (!this.data.record) return undefined;
    const score = this.dsScore.value;
    const type = outcomeOf(td, { score, wins: this.winTimes, grade: this.grade });
    return { type, missing: td.upScore - score, td };
  }

  // What the player has seen

  private get readTime(): string {
    return `act${this.id}readtime`;
  }

  updateUpEnter(): void {
    const seen = kuser.localData.get(this.readTime, 0);
    this.upEnter.value = Number(!!this.open.value && this.beginTime > seen);
  }

  // the grade of an earlier tournament says nothing about this one
  override onDisable(): void {
    this.seenGrade = 1;
  }
  override onActive(): void {
    if (this.upEnter.value) this.seenGrade = 1;
  }

  get seenGrade(): number {
    return kuser.getData(UD_GRADE + this.id, this.grade);
  }
  set seenGrade(grade: number) {
    if (kuser.getData(UD_GRADE + this.id, 1) !== grade) kuser.setData(UD_GRADE + this.id, grade);
  }

  /** The attacks of which he has not read. */
  getReport(): DefenceEntry[] {
    const entries = Object.entries(this.record.logs ?? {}).filter(([time]) => Number(time) >= this.reportTime);
    this.dsReport.value = entries.length;
    return entries.map(([, entry]) => entry);
  }

  updateReportTime(): void {
    this.reportTime = getServerTime();
    kuser.setData(REPORT_TIME, this.reportTime);
    this.dsReport.value = 0;
  }

  override onOpenPanel(): void {
    director.scene.push(new PanelTournament(this));
    kuser.localData.set(this.readTime, getServerTime());
    this.upEnter.value = 0;
  }
}

const actsOf = (type: string): TournamentAct[] =>
  [...(kuser.activityMan.activityTypeDict[type] ?? [])].sort((a, b) => a.id - b.id) as TournamentAct[];

/** The one that runs now or comes next. */
export const getAct = (type: string): TournamentAct | undefined =>
  actsOf(type).find(({ endTime }) => endTime > getServerTime());
getTournament.fill(getAct);

// The dots of both kinds

const lit = new WeakSet<object>();

/** Once for each player, when all of his activities are there. */
function followDots(): void {
  if (lit.has(kuser)) return;
  lit.add(kuser);
  kuser.setCallLater(() => {
    for (const kind of KINDS) kuser.redot[kind] = dotOf(kind);
  });
}

function dotOf(kind: string): AnySource {
  const sources = {
    acts: actsOf(kind).map(({ open, upEnter }) => ({ open, upEnter })),
    tickets: kuser.inventory.getItemClass(TICKETS[kind]).cntSrc,
  };
  return lasting(
    new Compose<number, typeof sources>(sources, ({ acts, tickets }) => {
      if (!acts.some(({ open }) => open)) return 0;
      return tickets || acts.find(({ upEnter }) => upEnter)?.upEnter || 0;
    }),
  ) as AnySource;
}
