/**
 * Where the tutorial's targets stand that have no fixed place.
 *
 * @namespace guide
 */
import { error } from '#framework/log';
import { str_s } from '#framework/strings';
import type { GuideRow } from '../rows.ts';
import { topViewOf } from './topView.ts';

export const guidePosFixFunc = {
  dailyDungeon(): unknown[] | undefined {
    const dungeon = topViewOf<{ guideDungeon: unknown }>('dungeon.PanelDungeon');
    return dungeon && [dungeon.guideDungeon];
  },
  guideEquip: (): unknown[] | undefined => undefined,
  guidePlayWay([key]: [number]): unknown[] | undefined {
    const index = topViewOf<PlayWay>('playWay.PanelPlayWay')?.getGuideIndex(key) ?? -1;
    return index === -1 ? undefined : [index];
  },
};

export interface PlayWay {
  getGuideIndex(key: number): number;
  toScrollIndex(index: number): void;
}

type Fix = (args: unknown) => unknown[] | undefined;

/** It is asked for once, so that the log is not filled with it. */
const NOWHERE = [''];

/** The way to a step's target; nothing as long as it cannot be told. */
export function targetPath({ widget = '', widgetParam }: GuideRow): string[] | undefined {
  if (!widgetParam) return widget.split('/');
  const [name, args] = widgetParam;
  if (!Object.hasOwn(guidePosFixFunc, name)) {
    error(`guidePosFixFunc has no ${name}`);
    return NOWHERE;
  }
  const values = (guidePosFixFunc[name as keyof typeof guidePosFixFunc] as Fix)(args);
  return values && str_s(widget, values).split('/');
}
