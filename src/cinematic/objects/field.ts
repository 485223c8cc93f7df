/** The battlefield on which scripts play, and what they take from it. */
import { currentSceneBattle } from '#battle/contracts/view';
import { SceneBattle } from '#battle/view/sceneBattle';
import type { Group } from '#engine/display/group';
import { getAttr } from '#framework/helpers/records';
import { error } from '#framework/log';
import type { Cinematic } from '../cinematic.ts';
import { type CinematicObject, INST_PERSIST } from '../objClasses.ts';

export function battleView(): SceneBattle {
  const view = currentSceneBattle();
  if (view instanceof SceneBattle) return view;
  throw new Error('Cinematic: there is no battle view');
}

/** What the host has put there for scripts, by the name in `import`. It stays when the cinematic ends. */
export function borrow<T extends object>(_cinematic: Cinematic, element: Element): T | undefined {
  const obj = getAttr<T & CinematicObject>(battleView().cnmObjIndex, element.getAttribute('import') ?? '');
  if (obj) obj[INST_PERSIST] = true;
  return obj;
}

export function layerOf(name = 'base'): Group {
  const { layerBase, layerUnit, layerVFX, layerVFX2 } = battleView();
  const layers = new Map([
    ['base', layerBase],
    ['unit', layerUnit],
    ['vfx', layerVFX],
    ['vfx2', layerVFX2],
  ]);
  const layer = layers.get(name);
  if (!layer) error(`动画: layer="${name}"不存在, 应该为(base/unit/vfx/vfx2)`);
  return layer ?? layerBase;
}

type Constructor<T> = abstract new (...args: never[]) => T;

/** Another object of the script, of a certain class. */
export function findOther<T>(
  cinematic: Cinematic,
  id: string | undefined,
  kind: Constructor<T>,
  otherwise: string,
): T | undefined {
  if (id === undefined) return undefined;
  const obj = cinematic.getObj(id);
  if (obj instanceof kind) return obj;
  error(`动画: ${otherwise}`);
  return undefined;
}
