/** What heroes are made of: numbers by class, and the property names that go with them. */
import { strength } from '../curves.ts';
import plist from '../plist.ts';

/** Of 100 attack, 50 of each defence and 900 health. Fractions come on top of what everybody has. */
const classes = [
  { attack: 1, phyDef: 1, magDef: 0.8, hpMax: 1.05, fractions: { crtRat: 0.08, crtDmg: 0.5 } },
  { attack: 1.25, phyDef: 0.7, magDef: 0.7, hpMax: 0.8, fractions: { evdRat: 0.08, crtRat: 0.15, crtDmg: 0.6 } },
  { attack: 0.8, phyDef: 0.7, magDef: 1, hpMax: 0.95, fractions: { subDmg: 0.03, crtDmg: 0.5 } },
  { attack: 1.15, phyDef: 0.7, magDef: 0.75, hpMax: 0.8, fractions: { hitRat: 0.1, crtRat: 0.1, crtDmg: 0.5 } },
  { attack: 1.2, phyDef: 0.65, magDef: 0.95, hpMax: 0.8, fractions: { hitRat: 0.05, crtRat: 0.05, crtDmg: 0.5 } },
  { attack: 0.7, phyDef: 1.4, magDef: 1.2, hpMax: 1.5, fractions: { atcRat: 0.1, subDmg: 0.03, crtDmg: 0.5 } },
];

/** At the start, and for each level. */
const attack = [100, 25];
const defence = [50, 12];
const health = [900, 200];

/** Priests and mages strike with spells. */
export const isMagic = (job: number): boolean => job === 3 || job === 5;

export function propertiesOf({ job, quality }: { job: number; quality: number }) {
  const own = classes[job - 1];
  const [now, grow] = [0, 1].map(
    (i) => (amounts: number[], factor: number) => Math.round(amounts[i] * factor * strength(quality)),
  );
  const striking = isMagic(job)
    ? { magAtk: now(attack, own.attack), magAtkGrow: grow(attack, own.attack) }
    : { phyAtk: now(attack, own.attack), phyAtkGrow: grow(attack, own.attack) };
  return {
    ...striking,
    phyDef: now(defence, own.phyDef),
    phyDefGrow: grow(defence, own.phyDef),
    magDef: now(defence, own.magDef),
    magDefGrow: grow(defence, own.magDef),
    hpMax: now(health, own.hpMax),
    hpMaxGrow: grow(health, own.hpMax),
    ...own.fractions,
    atkSpd: 1,
    intSp: 200,
  };
}

/** Chinese name of a property, also of the fractions of one ("hpMax_R"). */
export const propName = (key: string): string => (plist.content[key] as { name: string }).name;
