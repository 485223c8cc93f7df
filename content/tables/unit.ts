/** Who fights. */
import { cast, portrait } from './cast.ts';
import { ENVOY } from './envoy.ts';
import { fighter } from './fights/fighters.ts';
import { troops } from './fights/troops.ts';
import { skillsOf } from './growth/passives.ts';
import { propertiesOf } from './growth/properties.ts';
import { heroSkillId } from './ids.ts';
import { table } from './table.ts';

/** What heroes are good at, by class. */
const TALENTS = ['冲锋陷阵', '突袭后排', '救治同伴', '远射强敌', '以法术破敌', '守护全军'];

const heroes = cast.map((hero) => ({
  ...portrait(hero),
  country: hero.figure.faction,
  job: hero.figure.job,
  typeDesc: TALENTS[hero.figure.job - 1],
  ...fighter(hero.figure),
  ...propertiesOf({ job: hero.figure.job, quality: hero.quality }),
  skills: skillsOf(hero),
}));

const others = troops.map(({ id, figure }) => ({
  id,
  name: figure.name,
  icon: `head-${figure.id}_png`,
  quality: figure.quality,
  country: figure.faction,
  job: figure.job,
  ...fighter(figure),
  ...propertiesOf(figure),
  skills: [heroSkillId(id, 1), heroSkillId(id, 2)],
}));

/** He looks like one of the soldiers. */
const envoy = { ...others.find(({ name }) => name === ENVOY.looks), ...ENVOY.row } as (typeof others)[number];

export default table('unit', [...heroes, ...others, envoy]);
