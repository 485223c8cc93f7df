/**
 * The ways to fight. A class decides what its great blow does, and the weapon what comes on top of it: each combination
 * of the two is a way of its own, with its own effects.
 */
import type { EffectRow } from '#hero/rows';
import type { Figure } from '../../art/figures/figure.ts';
import { everyone } from '../../art/figures/heroes.ts';
import { isMagic } from '../growth/properties.ts';
import { wayEffectId } from '../ids.ts';
import type { Pair } from '../names.ts';
import type { Look } from './vfx.ts';

/** `target` of an effect. */
export const TARGETS = { frontRow: 101, backRow: 102, enemies: 103, victim: 110, himself: 201, everybody: 202 };

/** Beasts have nothing but themselves, and the sword of a sage is no blade. */
export function weaponOf({ beast, job, weapon = '' }: Figure): string {
  if (beast) return 'beast';
  return weapon === 'sword' && isMagic(job) ? 'sageSword' : weapon;
}
const keyOf = (figure: Figure): string => `${figure.job} ${weaponOf(figure)}`;

const keys = [...new Set(everyone.map(keyOf))];
/** The first who fights in each way. */
export const ways: readonly Figure[] = keys.map((key) => everyone.find((figure) => keyOf(figure) === key) as Figure);

const STEPS = ['strike', 'missile', 'greatBlow', 'greatMissile', 'lead', 'state', 'stand'] as const;
export type Step = (typeof STEPS)[number];
/** Row of "effect". */
export const effectOf = (figure: Figure, step: Step): number =>
  wayEffectId(keys.indexOf(keyOf(figure)), STEPS.indexOf(step));

/** What somebody is in for a while. */
interface State {
  row: Pick<EffectRow, 'func' | 'args' | 'duration' | 'interval' | 'keyBase' | 'basePower'>;
  look?: Look;
  /** follows what the blow does */
  tells: Pair;
}

const SECOND = 10;
const lasting = (func: string, seconds: number, look: Look, tells: Pair, more: State['row'] = {}): State => ({
  row: { func, duration: seconds * SECOND, ...more },
  look,
  tells,
});
const stronger = (prop: string, value: number) => ({ args: [prop, value] });

const states = {
  dizzy: lasting('stun', 1.5, 'dizzy', ['，并使其眩晕', ' and stuns them']),
  frozen: lasting('freeze', 1.8, 'frozen', ['，并将其冰封', ' and freezes them']),
  bound: lasting('twine', 4, 'bound', ['，并将其缠住', ' and holds their feet']),
  sealed: lasting('silence', 6, 'sealed', ['，并封住其绝技', ' and forbids their great blows']),
  burning: lasting('burn', 4, 'burning', ['，并将其点燃', ' and sets them on fire'], { interval: 10, keyBase: 0.2 }),
  broken: lasting('buff', 6, 'broken', ['，并击破其铠甲', ' and breaks their armour'], stronger('subDmg', -0.3)),
} satisfies Record<string, State>;

const boons = {
  roused: lasting('buff', 6, 'roused', ['，随后攻势大振', ', then strikes harder'], stronger('addDmg', 0.3)),
  guarded: lasting('buff', 6, 'guard', ['，随后坚守不退', ', then stands firm'], stronger('subDmg', 0.3)),
  blessed: lasting('buff', 6, 'guard', ['，并庇护众将', ' and shields them'], stronger('subDmg', 0.25)),
  led: lasting('buff', 6, 'roused', ['，并鼓舞众将', ' and has them strike harder'], stronger('addDmg', 0.25)),
  mending: lasting('heal', 4, 'mending', ['，并持续回春', ' and goes on healing'], { interval: 10, keyBase: 0.2 }),
  inspired: { row: { func: 'updateSp', basePower: 150 }, tells: ['，并激起众将怒气', ' and stirs their rage'] },
} satisfies Record<string, State>;

/** What a weapon does to those who are hit, and what a priest's brings to his own side. */
const weapons: Record<string, [state: keyof typeof states | undefined, boon: keyof typeof boons]> = {
  sword: ['sealed', 'led'],
  sageSword: ['burning', 'led'],
  sabre: ['broken', 'led'],
  glaive: ['dizzy', 'led'],
  halberd: ['broken', 'led'],
  spear: [undefined, 'led'],
  serpent: ['dizzy', 'led'],
  mace: ['dizzy', 'led'],
  axes: ['broken', 'led'],
  bow: ['bound', 'led'],
  fan: ['bound', 'mending'],
  staff: ['dizzy', 'blessed'],
  whisk: ['frozen', 'blessed'],
  lamp: ['burning', 'mending'],
  moon: ['dizzy', 'mending'],
  brush: ['sealed', 'inspired'],
  beast: ['dizzy', 'led'],
};

export interface GreatBlow {
  target: number;
  /** of his attack, each time that it lands */
  share: number;
  heals?: boolean;
  /** how he gets behind who is hit */
  leap?: 'charge' | 'blink';
  state?: State;
  /** what he has of it himself */
  stand?: State;
  tells: Pair;
}

/** Spears strike three times. */
const isThrust = (figure: Figure): boolean => ['spear', 'serpent'].includes(figure.weapon ?? '') && !figure.beast;
/** Whoever strikes from afar needs no leap. */
export const isFar = (figure: Figure): boolean =>
  !figure.beast && (isMagic(figure.job) || ['bow', 'moon'].includes(figure.weapon ?? ''));

/** `share` is told as the text has it, and `times` when he strikes more than once. */
type Duty = (figure: Figure, share: string, times: Pair) => Omit<GreatBlow, 'state'>;

/** Warrior, assassin, priest, ranger, mage, tank. */
const duties: Duty[] = [
  (_figure, share, [zh, en]) => ({
    target: TARGETS.frontRow,
    share: 1.6,
    stand: boons.roused,
    tells: [`横扫前排，造成${zh}攻击力${share}的伤害`, `Strikes the front row${en} for ${share} of the attack`],
  }),
  (figure, share, [zh, en]) => {
    const leap = isFar(figure) ? undefined : figure.mount || figure.beast ? 'charge' : 'blink';
    const [start, from] = leap ? ['突至敌后', ' from behind'] : ['奇袭一敌', ''];
    return {
      target: TARGETS.victim,
      share: 2.7,
      leap,
      tells: [`${start}，造成${zh}攻击力${share}的伤害`, `Strikes one enemy${from}${en} for ${share} of the attack`],
    };
  },
  (_figure, share) => ({
    target: TARGETS.everybody,
    share: 1.1,
    heals: true,
    tells: [`为众将恢复攻击力${share}的生命`, `Heals the whole team by ${share} of the attack`],
  }),
  (_figure, share) => ({
    target: TARGETS.backRow,
    share: 1.4,
    tells: [`箭落后排，造成攻击力${share}的伤害`, `Shoots at the back row for ${share} of the attack`],
  }),
  (_figure, share) => ({
    target: TARGETS.enemies,
    share: 1,
    tells: [`席卷敌军，造成攻击力${share}的伤害`, `Strikes all enemies for ${share} of the attack`],
  }),
  (_figure, share, [zh, en]) => ({
    target: TARGETS.victim,
    share: 2,
    stand: boons.guarded,
    tells: [`重创一敌，造成${zh}攻击力${share}的伤害`, `Strikes one enemy${en} for ${share} of the attack`],
  }),
];

/** Ticks from one strike to the next: light weapons are quick, and heavy ones hit harder. */
const RHYTHM: Record<string, number> = { sabre: 10, sword: 11, moon: 11, spear: 12, brush: 12, mace: 14, axes: 14 };
const USUAL = 12;
export const rhythmOf = (figure: Figure): number => RHYTHM[weaponOf(figure)] ?? USUAL + 1;
export const strikeShare = (figure: Figure): number => Math.round((100 * rhythmOf(figure)) / USUAL) / 100;

const joined = (...texts: (Pair | undefined)[]): Pair => [
  texts.map((text) => text?.[0]).join(''),
  texts.map((text) => text?.[1]).join(''),
];

export function greatBlowOf(figure: Figure): GreatBlow {
  const times: Pair = isThrust(figure) ? ['三次', ' three times'] : ['', ''];
  const own = duties[figure.job - 1](figure, `{key:${effectOf(figure, 'greatBlow')}}`, times);
  const [state, boon] = weapons[weaponOf(figure)];
  const after = own.heals ? boons[boon] : state && states[state];
  const tells = joined(own.tells, after?.tells, own.stand?.tells, ['。', '.']);
  return { ...own, share: isThrust(figure) ? own.share / 2.6 : own.share, state: after, tells };
}

export const strikeTells = (figure: Figure): Pair => {
  const share = `{key:${effectOf(figure, 'strike')}}`;
  return [`攻击一敌，造成攻击力${share}的伤害。`, `Strikes one enemy for ${share} of the attack.`];
};
