/** Who fights. */
import { cast, portrait } from './cast.ts';
import { fighter } from './fights/fighters.ts';
import { skillsOf } from './growth/passives.ts';
import { propertiesOf } from './growth/properties.ts';
import { table } from './table.ts';

export default table(
  'unit',
  cast.map((hero) => ({
    ...portrait(hero),
    country: hero.figure.faction,
    job: hero.figure.job,
    ...fighter(hero.figure),
    ...propertiesOf(hero),
    skills: skillsOf(hero),
  })),
);
