/** @namespace preview */
import { randomPick } from '#framework/helpers/random';
import { table } from '#framework/table';
import { getLocalStorage, setLocalStorage } from '#ui/device/deviceStore';
import type { BattleRecord, UnitRecord } from '../record/record.ts';
import { PreviewSkill2 } from './previewSkill2.ts';
import { SkillScene } from './skillScene.ts';

/** With a look of his job. */
function dressed(unit: UnitRecord): UnitRecord & { pid: number } {
  const { job } = table.get('unit', unit.hid, null) ?? {};
  // An unknown unit or job ends in an empty list, and without a pick the look is 0.
  const { pid = [] } = (job && table.get('job', job, null)) || {};
  return { ...unit, pid: randomPick(pid) ?? 0 };
}

/** One caster, one target, and skills that are cast one after the other. */
export class SceneSkill extends SkillScene {
  private record?: BattleRecord;
  private isPlaying = false;

  override onCreate(): void {
    super.onCreate();
    this.currentState = 'cast';
    this.playCtrl.btnPause.visible = false;
    for (const [key, input] of this.stored) input.text = getLocalStorage(key, '');
  }

  /**
   * `onCreate` reads and `apply` writes through this one list, so keys and inputs stay paired. The
   * two positions are not in it and are not kept.
   */
  private get stored() {
    return [
      ['skillSrcId', this.tpSrcId],
      ['skillTarId', this.tpTarId],
      ['skillList', this.tpSkills],
    ] as const;
  }

  apply(): void {
    // Must come before `field`, which removes the running battle: with the loop selected, its
    // destroy callback would otherwise call `play` in the middle of the change.
    this.isPlaying = false;
    const cast = new PreviewSkill2();
    cast.setSourceId(Number(this.tpSrcId.text));
    cast.setTargetId(Number(this.tpTarId.text));
    cast.setSrcPos(Number(this.tpSrcPos.text));
    cast.setTarPos(Number(this.tpTarPos.text));
    cast.setSkillIds(this.tpSkills.text.split(',').map(Number));
    this.record = cast.gen();
    const [caster, target] = cast.units.map(dressed);
    this.field([
      { units: [caster], isFriend: true },
      { units: [target], isFriend: false },
    ]);
    for (const [key, { text }] of this.stored) setLocalStorage(key, text);
  }

  play(): void {
    if (!this.record) return;
    this.isPlaying = true;
    const battle = this.replay(this.record);
    // no event says whom he means
    battle.byCreate(() => {
      // Takes the first unit of each army and makes the two each other's target; if either is
      // missing, neither is set.
      const [[caster], [target]] = this.armies.map(({ units }) => units);
      if (caster && target) [caster.target, target.target] = [target, caster];
    });
    battle.byDestroy(() => {
      // A finished battle starts the next round here. Leaving the scene or a new `apply` has to
      // end the loop, hence the other two conditions.
      if (this.isPlaying && this.cbLoop.selected && !this.destroyed) this.play();
    });
  }
}
