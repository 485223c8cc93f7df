/** What heroes of one faction bring when they fight together: each has its own strength. */
import type { BasicProp } from '#items/propertyKeys';
import { factionSkillId } from '../ids.ts';
import { grouped, table } from '../table.ts';

/** How many it takes, and the part more that everybody has then. */
const TIERS: [heroes: number, part: number][] = [
  [2, 0.05],
  [3, 0.1],
  [5, 0.2],
];

const factions: { strength: string; props: BasicProp[] }[] = [
  { strength: '防御', props: ['phyDef', 'magDef'] },
  { strength: '生命', props: ['hpMax'] },
  { strength: '法攻', props: ['magAtk'] },
  { strength: '物攻', props: ['phyAtk'] },
];

const tiers = factions.flatMap(({ strength, props }, i) =>
  TIERS.map(([num, part], k) => ({ strength, props, faction: i + 1, num, part, id: factionSkillId(i + 1, k + 1) })),
);

const WHOLE_TEAM = 5;

export default [
  grouped(
    'countrySkill',
    Object.fromEntries(
      factions.map((_, i) => [
        i + 1,
        tiers.filter(({ faction }) => faction === i + 1).map(({ num, id }, k) => ({ id: k + 1, num, skills: [id] })),
      ]),
    ),
  ),
  table(
    'skill',
    tiers.map(({ id, strength, part }) => ({
      ...{ id, name: '同袍', detail: '', desc: `全队${strength}提高${100 * part}%` },
      ...{ type: WHOLE_TEAM, typeDisplay: 2, hide: true, effect: [id] },
    })),
  ),
  table(
    'effect',
    tiers.map(({ id, props, part }) => ({
      id,
      property: Object.fromEntries(props.map((prop) => [`${prop}_R`, part])),
    })),
  ),
  table('const', { CONTRY_SKILL_NAMES: { value: ['', '魏武铁壁', '蜀汉同心', '江东烈火', '群雄并起'] } }),
];
