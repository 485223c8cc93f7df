/** Styles of texts by id. Those of a quality are 100 times the kind plus 10 times the quality. */
import { mix } from '../art/kit/pens.ts';
import { color, quality } from '../art/kit/tints.ts';
import { table } from './table.ts';

const number = (tint: string) => Number.parseInt(tint.slice(1), 16);

/** Kind 1 is for dark grounds, 2 for light ones, 3 has a contour for pictures. */
const qualities = quality.flatMap(([, lit, deep], i) => {
  const id = 10 * (i + 1);
  return [
    { ID: 100 + id, textColor: number(lit) },
    { ID: 200 + id, textColor: number(mix(deep, color.umber, 0.45)) },
    { ID: 300 + id, textColor: number(lit), stroke: 2, strokeColor: number(color.line) },
  ];
});

/** Costs that the player can meet, and those that he cannot. */
const costs = [1030, 1032, 1034].flatMap((id) => [
  { ID: id, textColor: number(quality[1][1]) },
  { ID: id + 1, textColor: number(quality[5][1]) },
]);

/** How far a quest has come, on paper: not to its end, or to be claimed. */
const quests = [
  { ID: 1401, textColor: number(color.cinnabar) },
  { ID: 1402, textColor: 0x1f6b4c },
];

/** Whoever speaks for the game in the chat. */
const gameMaster = { ID: 1024, textColor: number(color.gold) };

/** Who is here, and who is not. */
const presence = [
  { ID: 1041, textColor: number(mix(color.jade, color.lamp, 0.4)) },
  { ID: 1042, textColor: number(color.mist) },
];

/** In a guild: who is away and who is here; a level that the player lacks or has. */
const [here, away, lacking] = [mix(color.jade, color.lamp, 0.4), color.mist, quality[5][1]].map(number);
const guilds = [
  { ID: 1230, textColor: away },
  { ID: 1231, textColor: here },
  { ID: 1233, textColor: lacking },
  { ID: 1234, textColor: here },
  { ID: 2204, textColor: number(color.paper) },
  { ID: 2205, textColor: number(color.lamp) },
];

export default table('font', [...qualities, ...costs, ...quests, gameMaster, ...presence, ...guilds]);
