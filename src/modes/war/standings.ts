/** How both camps stand: their points, what tiles and inspirations bring, and health that comes back by and by. */
import { exact } from '#framework/helpers/numbers';
import { str } from '#framework/strings';
import { duration2hhmmss, duration2mmss } from '#framework/time/durations';
import { getServerTime } from '#framework/time/serverTime';
import { MapControls } from './controls.ts';
import { CAMP, type CampState, type WarMap } from './records.ts';
import { bonusesOf, otherCamp, recoveryPeriod, regain, scoresOf } from './rules.ts';
import { inTenMinutes } from './tiles.ts';

/**
 * Keeps the figures derived from the map: updateBuff must follow a change of tiles or camps, and
 * onScore a change of tiles. The panel before a fight reads the bonuses from here.
 */
export class MapStandings extends MapControls {
  /**
   * Undefined until the map is there; updateBuff and onScore do nothing before.
   */
  map?: WarMap;
  mineCamp: number = CAMP.BLUE;
  isBlue = true;
  bfState = 0;
  season = 0;
  grade = 0;
  myScore = 0;
  enemyScore = 0;
  /** health regained in a period, in percent */
  recoverHp = 0;
  /**
   * This and the following additions are fractions, 0.15 for 15 percent, unlike recoverHp.
   */
  atkAdd = 0;
  defAdd = 0;
  hpAdd = 0;
  enemyAtkAdd = 0;
  enemyDefAdd = 0;
  enemyHpAdd = 0;
  /** ends of inspirations: 1 until what they bring has been taken off */
  private readonly mybufftime: Record<number, number> = {};
  private readonly enemybufftime: Record<number, number> = {};

  updateBuff(): void {
    const { map, mine } = this;
    if (!map) return;
    // countAll is left out, so a running inspiration counts once however many there are.
    const { recovery, attack, defence, health, enemy } = bonusesOf(
      map.mapDict,
      map.campDict,
      this.mineCamp,
      getServerTime(),
    );
    // The most wounded hero decides when all are full: with 40 and 70 it is 40, and without any
    // entry 100.
    this.act?.calcFullHpTime(Math.min(100, ...Object.values(mine?.heroDict ?? {})), recovery);
    Object.assign(this, { recoverHp: recovery, atkAdd: attack, defAdd: defence, hpAdd: health });
    Object.assign(this, { enemyAtkAdd: enemy.attack, enemyDefAdd: enemy.defence, enemyHpAdd: enemy.health });
    // Cut to two decimals, not rounded: 1.239 becomes 1.23.
    this.lbBuffHp.text = `+${Math.trunc(exact(100 * inTenMinutes(recovery / 100))) / 100}%`;
    // exact removes the tail of binary fractions, as 100 * 0.07 would otherwise print
    // 7.000000000000001.
    this.lbBuffAtk.text = `+${exact(100 * attack)}%`;
    this.lbBuffDef.text = `+${exact(100 * defence)}%`;
  }

  updateBuffIcon({ revenge, inspireNum = 0, inspireTime = 0 }: CampState, camp: number): void {
    const isBlue = camp === CAMP.BLUE;
    // Badges belong to a colour, while the ends of inspirations below are kept by own and enemy
    // camp.
    const [last, badge, count] = isBlue
      ? [this.imBlueRevenge, this.gpBlueInspire, this.lbBlueInspireNum]
      : [this.imRedRevenge, this.gpRedInspire, this.lbRedInspireNum];
    const isOwn = camp === this.mineCamp;
    last.showing = !!revenge;
    if (revenge && isOwn) setIcon(this.bnRevenge, 'ZC_icon_JMFG01_png');
    const ends = isOwn ? this.mybufftime : this.enemybufftime;
    // Only a missing entry becomes 1. The 0 of an inspiration that is already settled must stay,
    // or followInspirations would settle it anew on each call.
    if (inspireNum > 0) ends[inspireTime] ??= 1;
    badge.showing = inspireNum > 0 && getServerTime() < inspireTime;
    count.text = `${inspireNum}`;
  }

  onScore(): void {
    if (!this.map) return;
    const { own, other } = scoresOf(this.map.mapDict, this.mineCamp);
    this.myScore = own;
    this.enemyScore = other;
    const labels = [this.lbBlueScore, this.lbRedScore];
    // The labels are ordered blue, red; for a red player they are swapped, so that the first is
    // his own.
    const [mine, theirs] = this.isBlue ? labels : labels.toReversed();
    mine.text = str('lbOurScore', own);
    theirs.text = str('lbEnemyScore', other);
  }

  protected followInspirations({ campDict }: WarMap, now: number): void {
    const own = campDict[this.mineCamp];
    const { inspireNum = 0, inspireTime = 0 } = own;
    const isInspired = inspireNum > 0 && now < inspireTime;
    this.gpInspireTime.visible = isInspired;
    this.lbInspireNum.text = isInspired ? `${inspireNum}` : '';
    if (isInspired) this.lbInspireTime.text = duration2hhmmss(inspireTime - now);
    setIcon(this.bnInspire, isInspired ? 'ZC_icon_QJGW01_png' : 'ZC_icon_QJGW02_png');
    const camps = [
      [this.mybufftime, this.mineCamp],
      [this.enemybufftime, otherCamp(this.mineCamp)],
    ] as const;
    let isStale = false;
    for (const [ends, camp] of camps) {
      const { inspireTime: end = 0 } = campDict[camp];
      // Passes over an inspiration that still runs, one settled before (0), and an end that was
      // never noted.
      if (now < end || !ends[end]) continue;
      ends[end] = 0;
      isStale = true;
      this.updateBuffIcon(campDict[camp], camp);
    }
    // Once for both camps, after the loop, since the bonuses of both are worked out together.
    if (isStale) this.updateBuff();
  }

  protected heal(map: WarMap, now: number): void {
    const { mine, recoverHp } = this;
    if (!mine || recoverHp <= 0) return;
    const period = recoveryPeriod();
    let hasChanged = false;
    // Makes up for all periods missed. With a period of 60 seconds and 150 gone by, it runs twice
    // and 30 seconds remain.
    while (now - map.recoverTime >= period) {
      // Moved on by whole periods and not set to now, which would lose the time already waited for
      // the next one.
      map.recoverTime += period;
      // regain stands first so that it runs in each pass; behind a true hasChanged it would be
      // skipped and health lost.
      hasChanged = regain(mine.heroDict ?? {}, recoverHp) || hasChanged;
    }
    this.lbRecoverTime.visible = true;
    this.lbRecoverTime.text = duration2mmss(map.recoverTime + period - now);
    if (hasChanged) this.updateMyHeroHp();
  }
}

/**
 * Defined below the class, which works because the methods run only after the module has been
 * loaded.
 */
const setIcon = (button: object, icon: string): void => {
  Object.assign(button, { icon });
};
