import type { UnitRecord } from '#battle/record/record';
import type {} from '#battle/rows';
import { vec2 } from '#framework/geometry/vec2';
import { sum } from '#framework/helpers/lists';
import { table } from '#framework/table';
import type { PropVector } from '#hero/records';
import type { EffectRow, SkillRow } from '#hero/rows';
import { type UnitRow, unitOf } from '#ui/rows/items';
import type { Cast } from './fight.ts';
import type { Fighter } from './fighter.ts';

/** `type` of a skill. */
const [STRIKE, GREAT_BLOW] = [1, 3];

export interface Skill {
  id: number;
  row: SkillRow;
  level: number;
  /** from this tick on it can be used */
  readyAt: number;
}

/** What he is in for a while: stunned, on fire, stronger. */
export interface State {
  /** `func` of the effect, or what its first argument names */
  kind: string;
  id: number;
  row: EffectRow;
  cast: Cast;
  since: number;
  until: number;
}

function skillOf({ skills }: Fighter, type: number): Skill | undefined {
  for (const [id, level] of Object.entries(skills)) {
    const row = table.get('skill', Number(id), null);
    if (level > 0 && row?.type === type) return { id: Number(id), row, level, readyAt: row.initCd ?? 0 };
  }
  return undefined;
}

/** Somebody in a running fight. */
export class Combatant {
  readonly sid: number;
  readonly place: number;
  readonly unit: UnitRow;
  readonly property: PropVector;
  readonly pos = new vec2();
  readonly dir = new vec2();
  readonly hpMax: number;
  readonly spMax: number;
  hp: number;
  sp: number;
  readonly strike: Skill | undefined;
  readonly greatBlow: Skill | undefined;
  /** of all his skills */
  readonly skillLevels: number;
  /** whom he wants to strike, and whom the client has him go for */
  target: Combatant | null = null;
  told: Combatant | null = null;
  /** where he will stand in a moment: he leaps, or makes room for somebody */
  aside: vec2 | undefined;
  /** when he looks whether another one is better */
  looksAt = 0;
  /** he is casting until then */
  freeAt = 0;
  /** somebody strikes at him, and he waits for it */
  awaitsUntil = 0;
  /** counts them, and those that are broken off */
  casts = 0;
  states: State[] = [];
  /** how near the next critical blow is, and the next miss */
  readonly luck = new Map<string, number>();
  readonly totals = { a: 0, d: 0, h: 0 };

  constructor(
    readonly record: Fighter,
    readonly side: 0 | 1,
  ) {
    this.sid = record.sid;
    this.place = record.pos;
    this.unit = unitOf(record.hid);
    this.property = record.property;
    this.hp = record.hp;
    this.hpMax = record.hpMax;
    this.sp = record.sp ?? 0;
    this.spMax = record.spMax ?? 0;
    this.strike = skillOf(record, STRIKE);
    this.greatBlow = skillOf(record, GREAT_BLOW);
    this.skillLevels = sum(Object.values(record.skills));
  }

  get isAlive(): boolean {
    return this.hp > 0;
  }

  is(kind: string): boolean {
    return this.states.some((state) => state.kind === kind);
  }

  /** Nothing can be done to him. */
  get canBeChosen(): boolean {
    return this.isAlive && !this.is('invincible');
  }

  /** He can neither walk nor strike. */
  get isHelpless(): boolean {
    return this.is('stun') || this.is('freeze');
  }

  /** Of a fraction, with what his states add. */
  fraction(key: 'hitRat' | 'evdRat' | 'crtRat' | 'atcRat' | 'crtDmg' | 'addDmg' | 'subDmg'): number {
    const added = this.states.map(({ kind, row }) => (kind === key ? Number(row.args?.[1] ?? 0) : 0));
    return (this.property[key] ?? 0) + sum(added);
  }
}

/** As the record has him at the beginning. */
export function unitRecord({ skills: _, key: __, property, ...record }: Fighter): UnitRecord {
  const numbers = Object.entries(property).filter(([, value]) => typeof value === 'number');
  return { ...record, property: Object.fromEntries(numbers) };
}
