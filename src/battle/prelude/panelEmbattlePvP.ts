/**
 * Before a fight against another player, or against somebody whom the game made up.
 *
 * @namespace embattle
 */
import { kuser } from '#framework/kuser';
import { getConst, getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { fetchFormation, OtherPlayer } from '#hero/lists/otherPlayer';
import type { OtherEmbattle, UserEmbattleRecord } from '#hero/records';
import '#ui/heads/widgetUserHead';
import { panel } from '#ui/panel';
import { unitOf } from '#ui/rows/items';
import { getPower, type PlayerCard, shortName } from '#ui/rows/players';
import { Comparison } from './comparison.ts';

/**
 * A made-up enemy. The heroes are keyed by position, and a power of 0 leaves the country widget
 * unset.
 */
export interface Robot {
  embattle: OtherEmbattle;
  power: number;
}

const MAX_AGE_SEC = 6000;
/** Who gives a robot his name and face. */
const LEADER = 3;
const TEAMS = [0, 1];

export class PanelEmbattlePvP extends panel('PanelEmbattlePvP', {}, Comparison) {
  /**
   * Set by showOdds and handed on by fight. It stays false as long as one of the two powers is
   * missing, so such a fight is shown in full.
   */
  private isQuick = false;

  /** `mayQuick`: against somebody who is no match, the fight can be told without being shown. */
  constructor(
    private readonly enemyId: string | null | undefined,
    private readonly startFight: (isQuick: boolean) => unknown,
    private readonly robot?: Robot | null,
    private readonly mayQuick = false,
    twoTeams = false,
  ) {
    super();
    this.t2 = twoTeams;
  }

  override onCreate(): void {
    const user = kuser.remote.data as PlayerCard & { level: number };
    this.widgetHead1.setUserBasic(user);
    this.lbName1.text = shortName(user.nickName);
    this.lbLevel1.text = str('lbLevel2', user.level);
    super.onCreate();
  }

  /**
   * A robot is complete at once. For a player the side is first drawn empty, and showPlayer fills
   * it when the record comes; without an id it stays empty.
   */
  protected override showEnemySide(): void {
    const { robot, enemyId } = this;
    if (robot) {
      this.showRobot(robot);
      return;
    }
    for (const label of [this.lbName2, this.lbLevel2, this.blPower2]) label.text = '';
    this.showEnemyTeams(this.t2 ? [{}, {}] : [{}]);
    // The answer can come after the panel has been closed, and a destroyed panel must not be drawn
    // on.
    if (enemyId) fetchFormation(enemyId, MAX_AGE_SEC, (record) => this.destroyed || this.showPlayer(record));
  }

  private showRobot({ embattle, power }: Robot): void {
    const leader = embattle[LEADER];
    // A robot has no player card, so the leader's cid serves as the avatar. With nobody at
    // position 3, name, level and face are left as they are.
    if (leader) this.introduce(unitOf(leader.cid).name, leader.level, {}, leader.cid);
    this.showEnemyTeams([embattle]);
    if (power) this.widgetCountryEmeny.setEmabttle(embattle);
    this.showEnemyPower(power);
  }

  private showPlayer(record: UserEmbattleRecord): void {
    const { otherEmbattle, otherEmbattles } = new OtherPlayer(record);
    // A team the record lacks becomes an empty one, so that two teams always give two rows.
    const teams = this.t2 ? TEAMS.map((team) => otherEmbattles[team] ?? {}) : [otherEmbattle];
    this.introduce(shortName(record.nickName), record.level, record);
    this.showEnemyTeams(teams);
    this.widgetCountryEmeny.setEmabttle(otherEmbattle, teams);
    this.showEnemyPower(getPower(record, this.t2));
  }

  private introduce(name: string, level: number, card: PlayerCard, avatarId?: number): void {
    this.lbName2.text = name;
    this.lbLevel2.text = str('lbLevel2', level);
    this.widgetHead2.setUserBasic(card, avatarId);
  }

  private showEnemyTeams(teams: readonly OtherEmbattle[]): void {
    this.fillRows(this.gpEmbattle2, teams, (row, team) => {
      // Without an owner, as with a robot, a tap on a hero opens nothing.
      row.ownerId = this.enemyId ?? undefined;
      row.setHeroDatas(team);
    });
  }

  protected override showOdds(): void {
    super.showOdds();
    const { ownPower, enemyPower } = this;
    // Leaves before the division when either power is 0 or not yet known.
    if (!ownPower || !enemyPower) return;
    const [, noMatch] = getConst('BATTLE_SIGN_POWER_RATIO', [1, 1, 1]);
    // With ratios of 0.8, 1 and 1.5 the middle one is the limit: 900 against an own 1000 gives 0.9
    // and is quick, 1200 gives 1.2 and is not. Exactly 1 still counts as no match.
    this.isQuick = this.mayQuick && enemyPower / ownPower <= noMatch;
    this.btnFight.text = getCStr(this.isQuick ? 'QUICK_BATTLE_NAME' : 'lbChallenge', '');
  }

  protected override fight(): void {
    this.startFight(this.isQuick);
    this.close();
  }
}
