/** Who fights. */
import { heroes } from '../art/figures/heroes.ts';
import { cast } from './cast.ts';
import { fighter } from './fights/fighters.ts';
import { heroSkillId } from './ids.ts';
import { table } from './table.ts';

export default table(
  'unit',
  cast.map((hero, i) => ({
    ...hero,
    ...fighter(heroes[i]),
    skills: [1, 2].map((place) => heroSkillId(hero.id, place)),
  })),
);
