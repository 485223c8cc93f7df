import { resources } from '#engine/resources/resources';
import { error } from '#framework/log';
import { table } from '#framework/table';
import { resourcesOf } from '#ui/animation/skeletonNames';
import { getIcon } from '#ui/icons';
import { SkillName } from './actions.ts';
import { PictureKind, Turning } from './picture.ts';

interface PictureRow {
  rtype?: number;
  res: string;
  atlas?: string;
  type?: number;
}

function filesOf({ rtype, res, atlas = res, type }: PictureRow): string[] {
  if (rtype === PictureKind.SKELETON) return resourcesOf(atlas);
  if (rtype === PictureKind.IMAGE) return [getIcon(res)];
  if (rtype === PictureKind.RAY) return [`${res}_json`];
  const clips = type === Turning.FOUR_WAYS ? [`${res}-1`, `${res}-2`] : [res];
  return clips.flatMap((clip) => [`${clip}_json`, `${clip}_png`]);
}

/** Fetches what a skill shows, so that its first blow is seen when it lands. */
export function prepareSkill(skillId: number): void {
  const { vfx = [], effect = [] } = table.get('skill', skillId, null) ?? {};
  const effects = effect.flatMap((id) => table.get('effect', id, null) ?? []);
  const follow = effects.flatMap(({ func, args = [] }) => (func === SkillName.projectile ? [args[1]].flat() : []));
  const landing = follow.flatMap((id) => table.get('effect', Number(id), null) ?? []);
  const shown = [...vfx, ...[...effects, ...landing].flatMap((row) => row.vfx ?? [])];
  const missiles = effects.flatMap(({ func, args = [] }) => (func === SkillName.projectile ? [Number(args[0])] : []));
  const rows: PictureRow[] = [
    ...shown.flatMap((id) => table.get('vfx', id, null) ?? []),
    ...missiles.flatMap((id) => table.get('projectile', id, null) ?? []),
  ];
  for (const file of new Set(rows.flatMap(filesOf))) {
    if (resources.has(file) && !resources.get(file))
      resources.getAsync(file).catch((failure) => error(String(failure)));
  }
}
