import type { Fighter } from './fighter.ts';
import { simulate } from './simulate.ts';

/** Powers of two: the first step, and the last one, of 6 percent. */
const [FIRST_STEP, LAST_STEP] = [6, 0.09];

/** Nobody fells them in a trial. */
const ENDLESS = 1e12;

const striking = (army: readonly Fighter[], force: number): Fighter[] =>
  army.map((one) => {
    const { phyAtk, magAtk } = one.property;
    return { ...one, property: { ...one.property, phyAtk: force * phyAtk, magAtk: force * magAtk } };
  });

/** The army, striking so hard that these rivals can bear it for about so many seconds: found by trial. */
export function bearable(army: readonly Fighter[], rivals: readonly Fighter[], seconds: number, isLarge: boolean) {
  const endless = army.map((one) => ({ ...one, hp: ENDLESS, hpMax: ENDLESS }));
  let power = 0;
  for (let step = FIRST_STEP, seed = 1; step > LAST_STEP; step /= 2, seed++) {
    const trial = simulate(rivals, striking(endless, 2 ** power), { seed, timeLimit: seconds, isLarge });
    if ('code' in trial) break;
    power += trial.battle.isTimeOut ? step : -step;
  }
  return striking(army, 2 ** power);
}
