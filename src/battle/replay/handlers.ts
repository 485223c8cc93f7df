/** How each event of a record changes the fight. During a skip only what counts is done, and nothing drawn. */
import { log } from '#framework/log';
import { table } from '#framework/table';
import type { EffectRow } from '#hero/rows';
import type { BattleUnit } from '../contracts/unit.ts';
import { BtEvent, type EventOf } from '../record/record.ts';
import { callSkillEffect } from '../skill/callSkillEffect.ts';
import type { Battle } from './battle.ts';
import { battleLog } from './battleLog.ts';
import { setBtEvent } from './registry.ts';

const KILLED = 1;
/** The one skill action that changes more than the picture. */
const REVIVE = 'revive';

// The handlers are registered as the module is loaded. Aiming changes no number, so a skip leaves
// it out.
setBtEvent(BtEvent.set_target, (battle, { src, tar }) => {
  if (battle.isSkip) return;
  battle.getUnit(src)?.setAttack(battle.getUnit(tar));
  battleLog(`# 索敌 单位(${src}) => 目标(${tar})`);
});

setBtEvent(BtEvent.cast_spell, (battle, { src, id, hitSpd }) => {
  if (battle.isSkip) return;
  battleLog(`# 使用技能 单位(${src}) => 技能(${id})`);
  battle.getUnit(src)?.setSkill(id, hitSpd);
});

// A skip passes over effects except a revival, which needs both units to be known.
setBtEvent(BtEvent.effect, (battle, { src, id, tar }) => {
  const source = battle.getUnit(src);
  const unit = battle.getUnit(tar);
  if (battle.isSkip) {
    if (source && unit && effectRow(id)?.func === REVIVE) callSkillEffect(REVIVE, source, unit);
    return;
  }
  battleLog(`# 效果 来源(${src}) => 目标(${tar}) 效果(${id})`);
  if (source && unit) source.skillEffect(unit, id);
});

// A flag other than 1 takes the unit out without the battle hearing of a kill. A second entry for
// the same unit is reported again.
setBtEvent(BtEvent.dead, (battle, { tar, flag }) => {
  const unit = battle.getUnit(tar);
  if (!unit) return;
  battleLog(`# 死亡 目标(${tar}) => ${flag}`);
  unit.setDead(flag === KILLED);
  if (flag === KILLED) battle.onUnitDead(unit);
});

// In a loop the rounds are played again, so the end among them must not end the battle.
setBtEvent(BtEvent.end_battle, (battle, { type }) => {
  if (battle.loop) return;
  battleLog('# 战斗结束');
  battle.end(type);
});

// During a skip the unit counts as absent, which ends the handler before the log and the picture.
setBtEvent(BtEvent.add_buff, (battle, event) => {
  const unit = battle.isSkip ? null : battle.getUnit(event.tar);
  if (!unit) return;
  battleLog('获得BUFF(', event);
  unit.addBuffVFX(event.id);
});

setBtEvent(BtEvent.remove_buff, (battle, event) => {
  const unit = battle.isSkip ? null : battle.getUnit(event.tar);
  if (!unit) return;
  battleLog('移除BUFF(', event);
  unit.removeBuffVFX(event.id);
});

setBtEvent(BtEvent.damage, (battle, event) => {
  const unit = battle.getUnit(event.tar);
  if (!unit) return;
  const { tar, typ, sVal } = event;
  const val = event.val || 0; // the server leaves out what stands at the end of an entry and is nothing
  const source = battle.getUnit(event.src);
  const effect = effectRow(event.effect);
  // Read before the blow, because the log line below shows the health on both sides of it.
  const before = unit.udata.hp;
  // The amount counts in full, whatever health is left: 1200 against a unit with 1000 adds 1200.
  if (val > 0) addDamage(battle, unit, val);
  // Called in a skip as well, since the health must come out as if the fight had been watched; the
  // fifth argument is then false.
  unit.damage(val, sVal, typ, effect, !battle.isSkip, source);
  if (battle.isSkip) return;
  if (val > 0) showHit(unit, effect, source);
  battleLog(`# 伤害 => 目标(${tar}) 数值(${val}) 类型(${typ} 对盾造成伤害${sVal || 0}) @(${before}->${unit.udata.hp})`);
});

setBtEvent(BtEvent.heal, (battle, { tar, val, typ, hpMax }: EventOf<typeof BtEvent.heal>) => {
  const unit = battle.getUnit(tar);
  if (!unit) return;
  const before = unit.udata.hp;
  // A heal goes in with a minus: 100 lost and 30 healed leave a total of 70. An amount that was
  // left out compares as false and leaves the total alone.
  if (val > 0) addDamage(battle, unit, -val);
  unit.heal(val, typ, !battle.isSkip, hpMax);
  if (!battle.isSkip) battleLog(`# 治疗 => 目标(${tar}) 数值(${val || 0}) 类型(${typ}) @(${before}->${unit.udata.hp})`);
});

// The value is set in a skip too, as it belongs to the state that a skip must leave right.
setBtEvent(BtEvent.update_rage, (battle, { tar, val, skill }) => {
  battleLog(`# 更新怒气 目标(${tar}) => 数值(${val})`);
  battle.getUnit(tar)?.setSP(val, skill, !battle.isSkip);
});

setBtEvent(BtEvent.update_tp, (battle, { tar, val }) => {
  log(`tp(${tar}->${val}`);
  battle.getUnit(tar)?.setTP(val);
});

/**
 * An id without a row gives null, so the callers read the result with care for that.
 */
const effectRow = (id?: number | null): EffectRow | null => table.get('effect', id ?? '', null);

/** What the defenders lose, less what they get back. */
function addDamage(battle: Battle, { army }: BattleUnit, amount: number): void {
  // Blows against the attackers, army 0, leave the total as it is.
  if (army === battle.armies[1]) battle.totalDamage.value += amount;
}

/** Pictures that only a blow that hurts has. */
function showHit({ hero }: BattleUnit, effect: EffectRow | null, source: BattleUnit | null): void {
  // Ids without a row, or whose row lacks onlyHit, are passed over here.
  for (const id of effect?.vfx ?? []) if (table.get('vfx', id, null)?.onlyHit) hero.addVFX(id, source?.hero);
}
