/** What blows cost and cures give back. */
import { BtEvent } from '#battle/record/record';
import { clamp } from '#framework/helpers/numbers';
import type { Combatant } from './combatant.ts';
import type { Effect } from './effects.ts';
import type { Fight } from './fight.ts';

/** `typ` of a loss. */
const [GREAT, PLAIN, CRITICAL, MISSED] = [0, 1, 2, 3];

/** Equals of the same class need some twenty strikes. */
const FORCE = 0.7;
/** From this tick on everybody grows careless: each blow hurts more, and twice as much after as many again. */
const TIRED = 110;
/** What a blow differs from the next one. */
const SPREAD = 0.1;
const MISS_CHANCE = 0.04;
/** of a full rage: for each strike, and for losing all health */
const RAGE_FOR_STRIKE = 0.13;
const RAGE_FOR_LOSS = 0.5;

const KILLED = 1;

/** For each level of any skill, which his power counts too. */
const PRACTICE = 0.001;

const practised = ({ skillLevels }: Combatant): number => 1 + PRACTICE * skillLevels;

/** Attack against defence: twice as much of both costs twice as much. */
function amountOf(source: Combatant, target: Combatant): number {
  const { phyAtk, magAtk } = source.property;
  const isMagic = magAtk > phyAtk;
  const attack = isMagic ? magAtk : phyAtk;
  const defence = isMagic ? target.property.magDef : target.property.phyDef;
  const force = Math.max(0.2, 1 + source.fraction('addDmg') - target.fraction('subDmg'));
  const practice = practised(source) / practised(target);
  return (FORCE * practice * force * attack ** 2) / (attack + defence || 1);
}

/** Luck evens out: what happens to one blow in four comes with every fourth one. */
function happens({ chance }: Fight, { luck }: Combatant, event: string, share: number): boolean {
  const sum = (luck.get(event) ?? chance()) + Math.max(0, share);
  luck.set(event, sum >= 1 ? sum - 1 : sum);
  return sum >= 1;
}

export function strike(fight: Fight, { id, cast }: Effect, target: Combatant, share: number): void {
  const { source } = cast;
  const { chance } = fight;
  const misses = happens(fight, source, 'miss', MISS_CHANCE - source.fraction('hitRat') + target.fraction('evdRat'));
  const isCritical = happens(fight, source, 'critical', source.fraction('crtRat') - target.fraction('atcRat'));
  const critical = isCritical ? 1 + source.fraction('crtDmg') : 1;
  const spread = 1 + SPREAD * (2 * chance() - 1);
  const tired = Math.max(1, fight.tick / TIRED);
  const amount = misses ? 0 : Math.max(1, Math.round(amountOf(source, target) * share * critical * spread * tired));
  const val = Math.min(amount, target.hp);
  const typ = misses ? MISSED : isCritical ? CRITICAL : cast.isGreat ? GREAT : PLAIN;
  fight.account.add({ evt: BtEvent.damage, tar: target.sid, typ, effect: id, src: source.sid, val });
  target.hp -= val;
  source.totals.a += val;
  target.totals.d += val;
  if (!target.isAlive) {
    fight.account.add({ evt: BtEvent.dead, src: source.sid, tar: target.sid, flag: KILLED });
    return;
  }
  fight.setRage(target, target.sp + target.spMax * RAGE_FOR_LOSS * (val / target.hpMax));
}

/** For each normal strike of his own. */
export const gainRage = (fight: Fight, who: Combatant): void =>
  fight.setRage(who, who.sp + who.spMax * RAGE_FOR_STRIKE);

export function heal(fight: Fight, { cast: { source } }: Effect, target: Combatant, share: number): void {
  const { phyAtk, magAtk } = source.property;
  const amount = Math.round(Math.max(phyAtk, magAtk) * share);
  const val = clamp(amount, 0, target.hpMax - target.hp);
  if (!val) return;
  target.hp += val;
  source.totals.h += val;
  fight.account.add({ evt: BtEvent.heal, tar: target.sid, val });
}
