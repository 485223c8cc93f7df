/**
 * The ring round a hero's lamp, on which his skills stand.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import { emptyBox } from '#ui/emptyBox';
import { tap } from '#ui/tap';
import type { Skill } from '../model/skill.ts';
import { WidgetHeroSkill } from './widgetHeroSkill.ts';

/** By the number of skills, the angle of each; 0 is the lowest point. */
export const SKILL_ROTATE: readonly (readonly number[])[] = [
  [],
  [0],
  [-80, 80],
  [-80, 80, 0],
  [-80, 80, -25, 25],
  [-95, 95, -55, 55, 0],
  [-115, 115, -75, 75, -25, 25],
];

/** The lowest one makes room for his name. */
const RAISED = 20;
const MAIN = 1;

/** Those that players see: his main skill first. */
export function listSkills(skills: readonly Skill[]): Skill[] {
  const shown = skills.filter(({ cdata }) => cdata && !cdata.hide);
  const isMain = ({ cdata }: Skill) => cdata?.typeDisplay === MAIN;
  return [...shown.filter(isMain), ...shown.filter((skill) => !isMain(skill))];
}

/** Puts them on the ring, in place of all that stands there. For more than six there is no room: then it stays empty. */
export function placeSkills(
  ring: Group,
  skills: readonly Skill[],
  onTap: (cell: WidgetHeroSkill) => unknown,
): WidgetHeroSkill[] {
  emptyBox(ring);
  const radius = ring.height / 2;
  return (SKILL_ROTATE[skills.length] ?? []).map((angle, i) => {
    const turn = (angle * Math.PI) / 180;
    const cell = new WidgetHeroSkill();
    cell.setSkill(skills[i]);
    cell.slot = i + 1;
    cell.x = ring.width / 2 + radius * Math.sin(turn);
    cell.y = ring.height / 2 + radius * Math.cos(turn) - (angle ? 0 : RAISED);
    tap(cell, () => onTap(cell));
    return ring.addChild(cell);
  });
}
