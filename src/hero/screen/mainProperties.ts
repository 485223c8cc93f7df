import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { num2str } from '#framework/text/shortNumber';
import type { Hero } from '../model/hero.ts';

type Boxes = Record<'gpHp' | 'gpAtk' | 'gpDef', Group>;

/** By box: his health, and his attack and defence of the kind that he fights with. */
export const mainPropertiesOf = ({ isPhy }: Pick<Hero, 'isPhy'>) =>
  ({ gpHp: 'hpMax', gpAtk: isPhy ? 'phyAtk' : 'magAtk', gpDef: isPhy ? 'phyDef' : 'magDef' }) as const;

export function showMainProperties(boxes: Boxes, hero: Hero | null): void {
  const has = hero?.getProperty();
  for (const [box, property] of Object.entries(mainPropertiesOf(hero ?? { isPhy: true }))) {
    (boxes[box as keyof Boxes].getChildAt(2) as Label).text = num2str(has?.[property] ?? 0, true);
  }
}
