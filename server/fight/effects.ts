/** What effects do, by their `func`. */
import { BtEvent } from '#battle/record/record';
import { vec2 } from '#framework/geometry/vec2';
import { table } from '#framework/table';
import { valueAt } from '#hero/model/valueAt';
import type { EffectRow } from '#hero/rows';
import type { Combatant } from './combatant.ts';
import type { Cast, Fight } from './fight.ts';
import { heal, strike } from './harm.ts';
import { leapOf } from './leaps.ts';

/**
 * The cast is carried along because strength comes from its level and the origin of a missile or
 * leap from its source, even when the effect acts many ticks after the cast.
 */
export interface Effect {
  id: number;
  row: EffectRow;
  cast: Cast;
}

/** Of his attack. */
const shareOf = ({ row, cast }: Effect): number => valueAt(cast.level, row.keyBase, row.keyAdd);

type Deed = (fight: Fight, effect: Effect, target: Combatant) => void;

const hurt: Deed = (fight, effect, target) => strike(fight, effect, target, shareOf(effect));

function changeRage(fight: Fight, { row, cast }: Effect, target: Combatant, sign: 1 | -1): void {
  fight.setRage(target, target.sp + sign * valueAt(cast.level, row.basePower, row.powerAdd), true);
}

/** A missile arrives when the client's does, and brings the effects that follow. */
const shoot: Deed = (fight, { row, cast }, target) => {
  const [missile, follow] = row.args as [id: number, follow: unknown];
  const { velo } = table.get('projectile', missile);
  // `velo` counts per second and a second has ten ticks: 300 away at a `velo` of 600 makes 5. The
  // distance is that of the launch, so a target who walks on changes nothing, and even at no
  // distance the blow comes a tick later.
  const ticks = Math.max(1, Math.round((vec2.distance(cast.source.pos, target.pos) / velo) * 10));
  fight.expectBlow(target, ticks);
  fight.later(ticks, () => followUps(fight, cast, follow, target));
};

/** The effects that wait for somebody's arrival. */
function followUps(fight: Fight, cast: Cast, ids: unknown, target: Combatant): void {
  // Takes no id, a single one or a list: undefined gives an empty loop, 7 gives [7], and [7, 8]
  // stays as it is.
  for (const id of [ids ?? []].flat()) applyEffect(fight, cast, Number(id), [target]);
}

/** He stands behind his target a moment later. What follows sets him free. */
const leap: Deed = (fight, { row, cast }, target) => {
  const { source } = cast;
  const { place, ticks, follow } = leapOf(row, source, target);
  source.aside = place; // nobody strikes where he stood
  // The later of the two ends counts, so a leap cannot shorten a cast that lasts longer.
  source.freeAt = Math.max(source.freeAt, fight.tick + ticks + 1);
  fight.expectBlow(target, ticks + 1);
  fight.later(ticks, () => {
    // Cleared before the check for life, or one who fell during the leap would keep a place that
    // he is never to reach.
    source.aside = undefined;
    if (!source.isAlive) return;
    place.copyOut(source.pos);
    followUps(fight, cast, follow, target);
  });
};

const deeds = new Map<string, Deed>(
  Object.entries<Deed>({
    phyHurt: hurt,
    magHurt: hurt,
    heal: (fight, effect, target) => heal(fight, effect, target, shareOf(effect)),
    updateSp: (fight, effect, target) => changeRage(fight, effect, target, 1),
    damageSp: (fight, effect, target) => changeRage(fight, effect, target, -1),
    projectile: shoot,
    blink: leap,
    charge: leap,
  }),
);

/** Ticks in which somebody shows what has hit him. */
const FLINCH = 5;

/**
 * A buff goes by what it changes: args of ['crtRat', 0.2] give the kind 'crtRat', under which
 * `fraction` finds the 0.2.
 */
const kindOf = ({ func = '', args }: EffectRow): string => (func === 'buff' && args ? String(args[0]) : func);

/** An effect that lasts does not act: it puts everybody into a state. */
export function applyEffect(fight: Fight, cast: Cast, id: number, targets: readonly Combatant[]): void {
  const row = table.get('effect', id);
  const effect = { id, row, cast };
  if (row.func === 'castSpell') {
    fight.castNext(cast, Number(row.args?.[0])); // whatever has become of the others
    return;
  }
  // The caster may be reached by his own effect while he is invincible; others may not.
  const reached = targets.filter((target) => target.canBeChosen || (target === cast.source && target.isAlive));
  for (const target of reached) {
    fight.account.add({ evt: BtEvent.effect, src: cast.source.sid, id, tar: target.sid });
    if (row.anim) fight.breakOff(target, FLINCH);
    if (row.duration) enter(fight, effect, target, row.duration);
  }
  // A second loop, so that the record names everybody who is reached before the first of them is
  // hurt or healed.
  if (!row.duration) for (const target of reached) act(fight, effect, target);
}

function act(fight: Fight, effect: Effect, target: Combatant): void {
  deeds.get(effect.row.func ?? '')?.(fight, effect, target);
}

function enter(fight: Fight, { id, row, cast }: Effect, target: Combatant, duration: number): void {
  const since = fight.tick;
  fight.account.add({ evt: BtEvent.add_buff, id, tar: target.sid });
  // The same effect twice makes two states, and `fraction` adds up both.
  target.states.push({ kind: kindOf(row), id, row, cast, since, until: since + duration });
  if (target.isHelpless) fight.breakOff(target);
}

/** What burns does so again and again; what is over ends. */
export function passStates(fight: Fight, who: Combatant): void {
  for (const state of who.states) {
    const { id, row, cast, since, until } = state;
    const passed = fight.tick - since;
    // With a duration of 30 and an interval of 10 it acts after 10, 20 and 30 ticks: not when it
    // begins, but still on its last tick, before the removal is recorded.
    if (row.interval && passed > 0 && passed % row.interval === 0 && who.isAlive) burn(fight, { id, row, cast }, who);
    if (fight.tick >= until && who.isAlive) fight.account.add({ evt: BtEvent.remove_buff, id, tar: who.sid });
  }
  // Filtered only after the loop, so a state that was added meanwhile is kept. The dead lose
  // theirs too, without an event.
  who.states = who.states.filter(({ until }) => fight.tick < until);
}

function burn(fight: Fight, effect: Effect, who: Combatant): void {
  // `deeds` has no entry for 'burn', and `act` passes over what it does not find.
  if (effect.row.func === 'burn') hurt(fight, effect, who);
  else act(fight, effect, who);
}
