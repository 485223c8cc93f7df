/** What both scenes have on which developers look at skills: a field, two armies, and a record that is played on it. */
import type { Parts } from '#engine/skins/parts';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { change, tap } from '#ui/tap';
import { Army } from '../army/army.ts';
import { batttlePosConst } from '../army/positions.ts';
import { ARMYTYPE } from '../contracts/army.ts';
import type { BattleRecord, UnitRecord } from '../record/record.ts';
import { Battle } from '../replay/battle.ts';
import { SceneBattle } from '../view/sceneBattle.ts';

/**
 * Holds the field, the speed controls and the replay that the skill scenes share. A subclass
 * supplies `apply`, which sets up the armies through `field`, and `play`, which hands a record to
 * `replay`. `field` has to come first, because `replay` takes its attacker and defender from
 * `armies`. Both call `stop` before anything else, so one battle at most is held in `played`. The
 * time scale reaches beyond the scene and is therefore put back to 1 on destruction.
 */
const MAP = 1;

/**
 * Merges with the class below and gives it the types of the skin's parts, without declaring fields
 * that would overwrite them.
 */
export interface SkillScene extends Parts<'SceneSkill'> {}

export abstract class SkillScene extends SceneBattle {
  timeScale = 1;
  /** being replayed */
  protected played?: Battle;
  protected armies: Army[] = [];

  constructor() {
    super(MAP);
    this.skin = 'SceneSkill';
  }

  abstract apply(): void;
  abstract play(): void;

  override onCreate(): void {
    super.onCreate();
    const { btnApply, btnPlay, btnFaster, btnSlower, tpScale } = this.playCtrl;
    tap(btnApply, this.apply, this);
    tap(btnPlay, this.play, this);
    tap(btnFaster, () => this.setTimeScale(this.timeScale * 2));
    tap(btnSlower, () => this.setTimeScale(this.timeScale / 2));
    change(tpScale, () => {
      const typed = Number(tpScale.text);
      // Zero, negative, infinite or unreadable input keeps the present scale, and `setTimeScale`
      // writes that back into the field.
      this.setTimeScale(typed > 0 && Number.isFinite(typed) ? typed : this.timeScale);
    });
    this.setTimeScale(this.timeScale);
  }

  override onDestroy(): void {
    setLocalTimeScale(1);
    super.onDestroy();
  }

  private setTimeScale(scale: number): void {
    this.timeScale = scale;
    this.playCtrl.tpScale.text = String(scale);
    setLocalTimeScale(scale);
  }

  /** New armies in place of the old ones, the attackers first. */
  protected field(sides: readonly { units: UnitRecord[]; isFriend: boolean }[]): void {
    this.stop();
    for (const army of this.armies) this.container.removeEntity(army);
    // The index becomes `armyType`, so the order of `sides` decides who attacks. It must be set
    // before `lineUpArmies`, which chooses the place by it.
    this.armies = sides.map(({ units, isFriend }, armyType) => Object.assign(new Army(units), { armyType, isFriend }));
    this.lineUpArmies();
    for (const army of this.armies) this.container.addEntity(army);
    [this.attackArmy, this.defendArmy] = this.armies;
  }

  /** Each at its place, and everybody alive. */
  private lineUpArmies(): void {
    const { attackPos, attackDir, defendPos, defendDir } = batttlePosConst();
    for (const army of this.armies) {
      if (army.armyType === ARMYTYPE.attack) army.teleport(attackPos, attackDir);
      else army.teleport(defendPos, defendDir);
      army.revive();
    }
  }

  protected stop(): void {
    if (this.played) this.container.removeEntity(this.played);
    this.played = undefined;
  }

  protected replay(record: BattleRecord): Battle {
    this.stop();
    // An earlier replay may have left units moved or dead, so each one starts from the same
    // line-up.
    this.lineUpArmies();
    const [attack, defend] = this.armies;
    const battle = new Battle(this, attack, defend, batttlePosConst(), record);
    this.played = battle;
    battle.byDestroy(() => {
      // A newer battle may already be in `played`; the end of an older one must not clear it.
      if (this.played === battle) this.played = undefined;
    });
    this.container.addEntity(battle);
    battle.begin();
    return battle;
  }
}
