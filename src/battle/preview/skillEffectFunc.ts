/** @namespace preview */
import { vec2 } from '#framework/geometry/vec2';
import { noop } from '#framework/helpers/shared';
import { warn } from '#framework/log';
import { table } from '#framework/table';
import { BtEvent } from '../record/record.ts';
import { getEaseFunc } from '../skill/getEaseFunc.ts';
import type { PendingEffect } from './pendingEffect.ts';
import type { PreviewBattle } from './previewBattle.ts';
import { type Missile, PreviewProjectile } from './previewProjectile.ts';
import type { PreviewSkill } from './previewSkill.ts';
import type { PreviewUnit } from './previewUnit.ts';
import { ticksFor } from './terms.ts';

/**
 * Carries out the effects of skills in the simulated fight. `castSkillEffect` looks up an act by
 * the `func` of the effect and calls it with one target at a time. Acts change units at once,
 * launch projectiles or set up a movement, and damage, healing and rage are also written as battle
 * events for the replay. Settings are read by position from `cdata.args`, and their order differs
 * from one `func` to the next. Follow-up effects travel with a projectile or wait in the callback
 * of a movement.
 */
type Act = (
  battle: PreviewBattle,
  skill: PreviewSkill,
  src: PreviewUnit,
  targets: readonly PreviewUnit[],
  effect: PendingEffect,
) => void;

/** Rage for a blow. */
const FOR_HIT = 300;

const argsOf = ({ cdata }: PendingEffect): readonly unknown[] => cdata.args ?? [];
/**
 * Takes one number or a list: 7 gives [7], [7, 8] stays [7, 8], and a missing value gives [], so
 * that no follow-up effect runs.
 */
const numbersOf = (value: unknown): number[] => [value ?? []].flat().map(Number);
/**
 * Needs at least one unit, since an empty list would divide by zero; the callers return before
 * that.
 */
const centreOf = (units: readonly PreviewUnit[]): vec2 =>
  vec2.scale(
    units.reduce((sum, { vPos }) => vec2.addOut(sum, vPos, sum), new vec2()),
    1 / units.length,
  );
const unitVector = (from: vec2, to: vec2): vec2 => vec2.normalize(vec2.direction(to, from));

/**
 * An attack of 10 against a defence of 1 asks for 9, and a stronger defence gives 0 instead of a
 * negative blow. The event carries what `doDamage` returns. A death is handled after its damage
 * event, and `src` is given rage even when the blow was worth 0.
 */
function hit(battle: PreviewBattle, src: PreviewUnit, tar: PreviewUnit, effect: number): void {
  const val = tar.doDamage(Math.max(0, src.phyAtk - tar.phyDef));
  battle.addBtEvent({ evt: BtEvent.damage, effect, src: src.sid, tar: tar.sid, val, typ: 1 });
  if (!tar.isAlive()) battle.onUnitDead(tar, src);
  battle.addBtEvent({ evt: BtEvent.update_rage, tar: src.sid, val: src.doAddSp(FOR_HIT), skill: false });
}

const changeRage =
  (sign: 1 | -1): Act =>
  (battle, _skill, src, targets) => {
    for (const tar of targets) {
      // The amount is the caster's `phyAtk`, given or taken by `sign`.
      const val = tar.doAddSp(sign * src.phyAtk);
      battle.addBtEvent({ evt: BtEvent.update_rage, tar: tar.sid, val, skill: true });
    }
  };

/** A missile each. */
const shoot: Act = (battle, skill, src, targets, effect) => {
  const [missile, follow, castSkill] = argsOf(effect);
  const row = table.get('projectile', Number(missile), null);
  if (!row) return;
  const casts = effect.cdata.func === 'grab' ? Number(castSkill) : undefined;
  for (const tar of targets) {
    battle.projectiles.push(new PreviewProjectile(battle, skill, row, src, tar, numbersOf(follow), casts));
  }
};

const hurt: Act = (battle, _skill, src, targets, { id }) => {
  // `castSkillEffect` lets the caster through even when he cannot be chosen; here that is checked
  // for him too, while `costHp` leaves it out.
  for (const tar of targets) if (tar.canChoose) hit(battle, src, tar, id);
};

/** Something that happens later, but belongs to the fight: nobody acts by it here. */
const unknown: Act = (_battle, _skill, _src, _targets, { cdata }) => warn(`未实现技能效果 ${cdata.func}`);

/**
 * Listed so that the lookup finds them and no warning appears. With a `duration`, `calSkillEffect`
 * puts them on the target as a buff without calling the act.
 */
const LASTING = ['buff', 'burn', 'immune', 'stun', 'silence', 'effect', 'reflect', 'invincible', 'freeze', 'twine'];

const acts: Record<string, Act> = {
  phyHurt: hurt,
  magHurt: hurt,
  costHp(battle, _skill, src, targets, { id }) {
    for (const tar of targets) hit(battle, src, tar, id);
  },
  heal(battle, _skill, src, targets) {
    for (const tar of targets) {
      battle.addBtEvent({ evt: BtEvent.heal, tar: tar.sid, val: tar.doHeal(src.phyAtk), typ: 1 });
    }
  },
  updateSp: changeRage(1),
  damageSp: changeRage(-1),
  projectile: shoot,
  grab: shoot,

  /** All who stand on the way are struck. */
  shockwave(battle, skill, src, targets, effect) {
    if (!targets.length) return;
    const [halfWidth, velo, follow] = argsOf(effect);
    const missile: Missile = { velo: Number(velo) };
    // One missile for each unit and each follow-up id: three units and two ids make six. The speed
    // comes from the arguments, not from a row of "projectile".
    for (const tar of battle.findTargetsByRoad(src, centreOf(targets), Number(halfWidth))) {
      for (const id of numbersOf(follow)) {
        battle.projectiles.push(new PreviewProjectile(battle, skill, missile, src, tar, [id]));
      }
    }
  },

  charge(battle, skill, src, targets, effect) {
    if (!targets.length) return;
    const [ease, delay, velo, beyond, , follow] = argsOf(effect);
    const centre = centreOf(targets);
    // The run ends past the centre. From (0, 0) to a centre at (3, 4) with `beyond` 5 the end is
    // (6, 8); that is a way of 10, and `velo` 20 makes it 5 ticks.
    const end = vec2.add(centre, vec2.scale(unitVector(src.vPos, centre), Number(beyond)));
    const duration = ticksFor(vec2.distance(src.vPos, end), Number(velo));
    src.setCharge(Number(delay), duration, end, getEaseFunc(String(ease)), () => {
      for (const tar of targets) battle.applyEffects(numbersOf(follow), skill, src, tar);
    });
  },

  push(battle, skill, src, targets, effect) {
    const [ease, delay, velo, before, , follow] = argsOf(effect);
    for (const tar of targets) {
      const end = vec2.add(src.vPos, vec2.scale(unitVector(tar.vPos, src.vPos), Number(before)));
      const duration = ticksFor(vec2.distance(tar.vPos, end), Number(velo));
      tar.setCharge(Number(delay), duration, end, getEaseFunc(String(ease)), () => {
        battle.applyEffects(numbersOf(follow), skill, src, tar);
      });
    }
  },

  jump(_battle, skill, src, targets, effect) {
    if (!targets.length) return;
    const [kind, delay, duration, beyond] = argsOf(effect);
    const centre = centreOf(targets);
    const step = vec2.scale(unitVector(src.vPos, centre), Number(beyond));
    // `cast` measures the step from where the skill is, `target` from the centre of the targets;
    // any other kind lands on the centre itself and ignores `beyond`.
    const end = kind === 'cast' ? vec2.add(skill.vPos, step) : kind === 'target' ? vec2.add(centre, step) : centre;
    src.setJump(Number(delay), Number(duration), end);
  },

  /** He stands before his target, as in every other fight. */
  blink(battle, skill, src, targets, effect) {
    if (!targets.length) return;
    const [delay, before, follow] = argsOf(effect);
    const centre = centreOf(targets);
    const end = vec2.add(centre, vec2.scale(unitVector(centre, src.vPos), Number(before)));
    src.setBlink(Number(delay), end, () => {
      for (const tar of targets) battle.applyEffects(numbersOf(follow), skill, src, tar);
    });
  },

  select(battle, _skill, src, _targets, effect) {
    // A first argument of 2 keeps the present target; anything else, also a missing one, looks for
    // a new one.
    if (Number(argsOf(effect)[0]) !== 2) src.setTarget(battle.findNewTarget(src));
  },
  castSpell(_battle, _skill, src, _targets, effect) {
    src.castSpell(Number(argsOf(effect)[0]));
  },
  dispelBuff(_battle, _skill, src, targets, effect) {
    for (const tar of targets) tar.doRemoveBuffByEffect(src, effect);
  },
  addCoef: unknown,
  aid: unknown,
  taunt: unknown,
};

/** What effects do, by their `func`. What lasts does nothing at once. */
export const skillEffectFunc: ReadonlyMap<string, Act> = new Map([
  ...Object.entries(acts),
  ...LASTING.map((func) => [func, noop] as const),
]);
