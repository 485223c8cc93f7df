/** Lines that tell what a thing lifts: "生命:120". */
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { pub } from '#framework/pub';
import { BASIC_PROPS } from '#items/propertyKeys';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import type { Vector } from '../properties/vectors.ts';

export type Line = readonly [name: string, value: string];

/** The properties that are lifted, in their usual order. */
export const linesOf = (
  lifts: Readonly<Vector> = {},
  format: (key: string, value: number) => string = getPropStr,
  keys: readonly string[] = BASIC_PROPS,
): Line[] =>
  keys.flatMap((key) => {
    const value = lifts[key] ?? 0;
    return value > 0 ? [[getPropName(key), format(key, value)] as const] : [];
  });

/** Those that find no room are left out. English has a blank after a colon. */
export function fillLines(box: Group, lines: readonly Line[]): void {
  for (const [i, label] of (box.children as Label[]).entries()) {
    const text = lines[i]?.join(':') ?? '';
    label.text = pub.isLongLauage ? text.replace(/:(?! )/, ': ') : text;
  }
}
