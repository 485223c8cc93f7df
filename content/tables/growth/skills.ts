/** The skills that lift heroes' properties. Those of fights stand in fights/. */
import { cast } from '../cast.ts';
import { table } from '../table.ts';
import { allPassives, DOWER, passivesOf } from './passives.ts';
import { propName } from './properties.ts';

const PASSIVE = 2;

const details = new Map(allPassives.map(({ id, prop }) => [id, `${propName(prop)}提高{prop:${id}:${prop}}`]));

/** The best form has all of them. */
const passives = cast.filter(({ next }) => !next).flatMap(passivesOf);

export default [
  table(
    'skill',
    passives.map(({ effect, ...skill }) => ({
      ...skill,
      detail: details.get(effect) ?? '',
      type: PASSIVE,
      effect: [effect],
    })),
  ),
  table(
    'effect',
    allPassives.map(({ id, rise }) => ({ id, ...rise })),
  ),
  table('const', { DOWER_SKILL_TYPE: { value: DOWER } }),
];
