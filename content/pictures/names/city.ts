/** City, stages and the world map. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  'G-GJ-TZAN01_png': 'icon-map',
  'ICONUI-KSTX_png': 'icon-speed',
  'ICONUI-KSTX_grey_png': 'icon-clock',
  'G-GQ-Didian01_png': 'hex/fort',
  'G-GQ-Didian02_png': 'hex/fog',
  BOSS_0_png: 'head/qilin',
  BOSS_1_png: 'head/warelephant',
  GJ_SUI_02_png: words('挂机收益', 'title', 36),
  GJ_SUI_022_png: words('快速收益', 'title', 36),
  'G-GJShuoYi-TPWR02_png': words('两时辰收益', 'title', 36),
  weekcard_png: 'icon-calendar',
  monthcard_png: 'icon-scroll',
  'zzt-star1_png': 'star-3',
  'zzt-star2_png': 'star-0',
} satisfies Names;
