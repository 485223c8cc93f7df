/** Who fights: armies and their units, which belong to the fight, and figures, which a script may also bring along. */
import { Actor } from '#battle/actor/actor';
import type { Army } from '#battle/army/army';
import { Unit } from '#battle/unit/unit';
import { Talk } from '#battle/vis/talk';
import { vec2 } from '#framework/geometry/vec2';
import { error, warn } from '#framework/log';
import { operation, readAttributes } from '../attributes.ts';
import type { ObjClass } from '../objClasses.ts';
import { battleView, borrow, findOther } from './field.ts';

// Armies

const moveArmy = operation({ pos: 'pos', dir: 'dir', v: 'number?' }, (army: Army, { pos, dir, v }, done) => {
  // `done` goes along with the goal, so the operation is not reported as finished at this point
  // but left to the army's move.
  army.setMove(pos, dir, done);
  // A missing `v` and a `v` of 0 are treated alike: the army keeps the speed it has.
  if (v) army.setVelo(v);
});

/**
 * There is no `createFn` here: through this class a script can take hold of an army but not make
 * one. `move` is entered both as an action and as a method, with one and the same operation behind
 * it.
 */
export const army: ObjClass<Army> = {
  className: 'army',
  importFn: borrow,
  actions: { move: moveArmy },
  methods: {
    move: moveArmy,
    teleport: operation({ pos: 'pos', dir: 'dir' }, (army: Army, { pos, dir }) => army.teleport(pos, dir)),
  },
};

// Units

/** What `form` says when a unit is to stand as it does outside of a fight. */
const IDLE_FORM = 1;

const moveUnit = operation({ pos: 'pos', dir: 'dir', form: 'number' }, (unit: Unit, { pos, dir, form }, done) => {
  const { idleForm, attackForm } = unit.lead;
  // Only a `form` of exactly 1 picks the idle formation of the unit's lead; 0, 2 or another number
  // picks the attack formation.
  unit.setMove(pos, dir, form === IDLE_FORM ? idleForm : attackForm, done);
});

export const unit: ObjClass<Unit> = {
  className: 'unit',
  /** He leaves the fight with the cinematic. */
  importFn(cinematic, element) {
    const values = readAttributes(cinematic, element, { src: 'string', seq: 'number' });
    if (!values) return undefined;
    // The id may belong to an object of another class, so the cast promises nothing; having
    // `unitByPos` is what counts as being an army.
    const army = cinematic.getObj(values.src) as Partial<Army> | undefined;
    if (!army?.unitByPos) error(`动画: army id=${values.src}不存在`);
    // `seq` counts from 0 through the units in order of their place and is not the place itself.
    // With units at 2, 5 and 7, a `seq` of 1 gives the one at 5. Without an army the list is empty
    // and the import yields undefined, as it does for a `seq` past the end.
    const units = Object.values(army?.unitByPos ?? {}).sort((a, b) => a.udata.pos - b.udata.pos);
    return units[values.seq];
  },
  actions: { move: moveUnit },
  methods: {
    move: moveUnit,
    setDir: operation({ pos: 'pos?', dir: 'dir' }, (unit: Unit, { pos, dir }) => unit.setPos(pos ?? unit.vPos, dir)),
    setSkill: operation(
      { skill: 'number', hitSpd: 'number?', target: 'string?' },
      (unit: Unit, { skill, hitSpd, target }, _done, cinematic) => {
        const otherwise = `Unit的攻击目标必须是另一个Unit(target="${target}")`;
        const enemy = findOther(cinematic, target, Unit, otherwise);
        // The target is optional: without another unit to attack, the skill below is set all the
        // same.
        if (enemy) unit.setAttack(enemy);
        unit.setSkill(skill, hitSpd);
      },
    ),
    changeTp: operation({ tp: 'number' }, (unit: Unit, { tp }) => {
      unit.udata.tp = tp;
    }),
  },
};

// Figures

const moveActor = operation({ pos: 'pos', dir: 'dir?', v: 'number?' }, (actor: Actor, { pos, dir, v }, done) => {
  // Without `dir` the facing is worked out from the goal and the place where the figure stands
  // now. Both are read before `setMove` runs, so the start of the walk cannot disturb them.
  actor.setMove(pos, dir ?? vec2.direction(pos, actor.vPos), done);
  if (v) actor.setVelo(v);
});

const noEnemy = (target: string | undefined) => `actor的攻击目标必须是另一个actor(target="${target}")`;

/**
 * Unlike armies and units, a figure can be made by the script from a model number. It can also be
 * imported, either as an object of its own or as the hero of a unit named by `src`.
 */
export const actor: ObjClass<Actor> = {
  className: 'actor',
  createFn(cinematic, element) {
    const values = readAttributes(cinematic, element, { model: 'number', pos: 'pos', dir: 'dir' });
    if (!values) return undefined;
    const actor = new Actor(null, values.model);
    actor.setPos(values.pos, values.dir);
    return actor;
  },
  importFn(cinematic, element) {
    const src = element.getAttribute('src');
    if (src === null) return borrow(cinematic, element);
    const unit = cinematic.getObj(src);
    // This is the very figure that the unit holds, so whatever the script does to it happens to
    // the unit's hero.
    if (unit instanceof Unit) return unit.hero as Actor;
    warn(`动画: unit id=${src}不存在`);
    return undefined;
  },
  actions: { move: moveActor },
  methods: {
    move: moveActor,
    idle: operation({}, (actor: Actor) => actor.setIdle()),
    attack: operation({ target: 'string' }, (actor: Actor, { target }, _done, cinematic) => {
      const enemy = findOther(cinematic, target, Actor, noEnemy(target));
      // An attack needs somebody to hit: without an enemy neither the target nor the attack is
      // set. `anim` below is more lenient and plays its animation anyway.
      if (!enemy) return;
      actor.setAttackTarget(enemy);
      actor.setAttack();
    }),
    anim: operation(
      { anim: 'string', loop: 'number?', target: 'string?' },
      (actor: Actor, { anim, loop, target }, _done, cinematic) => {
        const enemy = findOther(cinematic, target, Actor, noEnemy(target));
        if (enemy) actor.setAttackTarget(enemy);
        actor.setAnim(anim, loop);
      },
    ),
    kill: operation({ type: 'number', pos: 'pos?' }, (actor: Actor, { type, pos }) =>
      pos ? actor.setDeadPos(type, pos) : actor.setDead(type),
    ),
    vfx: operation({ vfx: 'number', src: 'string?' }, (actor: Actor, { vfx, src }, _done, cinematic) => {
      const otherwise = `actor.vfx src必须是另外一个actor(src="${src}")`;
      // The effect is added in either case; what `findOther` returns goes straight in as the
      // source, also when `src` was left out.
      actor.addVFX(vfx, findOther(cinematic, src, Actor, otherwise));
    }),
    talk: operation(
      { str: 'string', time: 'number', wait: 'number', off: 'vec2?' },
      (actor: Actor, { str, time, wait, off }) =>
        battleView().container.addEntity(new Talk(actor, str, time, wait, off)),
    ),
    setDir: operation({ pos: 'pos?', dir: 'dir' }, (actor: Actor, { pos, dir }) =>
      actor.setPos(pos ?? actor.vPos, dir),
    ),
    changeUnit: operation({ uid: 'string', mid: 'number?' }, (actor: Actor, { uid, mid }, _done, cinematic) => {
      const unit = findOther(cinematic, uid, Unit, `unit 不能存在-->${uid}`);
      if (unit) actor.changeUnit(unit, mid);
    }),
  },
};
