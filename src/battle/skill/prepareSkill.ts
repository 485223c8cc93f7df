/*
 * Works out from the tables which files a skill needs, and hands them to fetchAhead in one list.
 * The skill's row leads to its effects, some of these name further effects in their arguments, and
 * together they lead to pictures, missiles and sounds. Ids without a row drop out on the way, so
 * an unknown skill asks for nothing.
 */
import { table } from '#framework/table';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { resourcesOf } from '#ui/animation/skeletonNames';
import { getIcon } from '#ui/icons';
import { SkillName } from './actions.ts';
import { effectSound } from './effectSound.ts';
import { PictureKind, Turning } from './picture.ts';

interface PictureRow {
  rtype?: number;
  res: string;
  atlas?: string;
  type?: number;
}

/**
 * A clip `fire` that shows four ways needs `fire-1` and `fire-2`, each as _json and _png. The
 * names must match those that the missile's `picture` builds.
 */
function filesOf({ rtype, res, atlas = res, type }: PictureRow): string[] {
  if (rtype === PictureKind.SKELETON) return resourcesOf(atlas);
  if (rtype === PictureKind.IMAGE) return [getIcon(res)];
  if (rtype === PictureKind.RAY) return [`${res}_json`];
  const clips = type === Turning.FOUR_WAYS ? [`${res}-1`, `${res}-2`] : [res];
  return clips.flatMap((clip) => [`${clip}_json`, `${clip}_png`]);
}

/** Effects that follow on this one: where they stand among its arguments. */
const FOLLOW_UPS = new Map([
  [SkillName.projectile, 1],
  [SkillName.blink, 2],
  [SkillName.charge, 5],
] as [string | undefined, number][]);

const CAST = 'castSpell';

/** Fetches what a skill shows and sounds like, so that its first blow is seen and heard when it lands. */
export function prepareSkill(skillId: number): void {
  const { vfx = [], effect = [], namePic, sound } = table.get('skill', skillId, null) ?? {};
  const effects = effect.flatMap((id) => table.get('effect', id, null) ?? []);
  // Index -1 finds nothing, so other effects add nothing. The argument may be one id or a list;
  // `flat` takes both.
  const follow = effects.flatMap(({ func, args = [] }) => [args[FOLLOW_UPS.get(func) ?? -1] ?? []].flat());
  const landing = follow.flatMap((id) => table.get('effect', Number(id), null) ?? []);
  for (const { func, args = [] } of landing) if (func === CAST) prepareSkill(Number(args[0]));
  const shown = [...vfx, ...[...effects, ...landing].flatMap((row) => row.vfx ?? [])];
  const missiles = effects.flatMap(({ func, args = [] }) => (func === SkillName.projectile ? [Number(args[0])] : []));
  const rows: PictureRow[] = [
    ...shown.flatMap((id) => table.get('vfx', id, null) ?? []),
    ...missiles.flatMap((id) => table.get('projectile', id, null) ?? []),
  ];
  const name = namePic ? [getIcon(namePic)] : [];
  const heard = [sound, ...[...effects, ...landing].map(effectSound)];
  const sounds = heard.flatMap((id) => (id && table.get('sound', id, null)?.res) || []);
  fetchAhead([...rows.flatMap(filesOf), ...name, ...sounds]);
}
