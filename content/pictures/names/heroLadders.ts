/** The ways to the ladders of heroes, equipment and factions, and to the sage. */
import type { SignName } from '../../art/scenes/signs.ts';
import { entry, mainTab, sign } from '../../art/words.ts';
import { ladderIds } from '../../tables/ids.ts';
import type { Names } from '../plan.ts';

const way = (mode: string, scene: SignName, text: string): Names => ({
  [`mode_${mode}_png`]: sign(scene, text),
  [`mode_${mode}_closed_png`]: sign(scene, text, true),
});

export default {
  ...way('heroes', 'expedition', '名将阶'),
  ...way('blade', 'treasure', '神兵阶'),
  ...way('camps', 'campaign', '四营演武'),
  // the tabs of the hall
  [`hub_ladder_${ladderIds.zhaoyun}_png`]: mainTab('shield', '赵云'),
  [`hub_ladder_${ladderIds.lvbu}_png`]: mainTab('sword', '吕布'),
  [`hub_ladder_${ladderIds.blade}_png`]: mainTab('weapon', '青龙刀'),
  entry_sage_png: entry('book', '三顾'),
} satisfies Names;
