/** Heroes, formations, equipment and what makes them grow. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const TIERS = ['一阶', '二阶', '三阶', '四阶'];

export default {
  // tabs of the hero screen
  'ZC-XUI-ZL_png': 'icon-info',
  'ZC-XUI-SJ_png': 'icon-hero-exp',
  'ZC-XUI-JJ_png': 'icon-summon',
  'ZC-XUI-JN_png': 'icon-book',
  'ZC-XUI-BS_png': 'icon-gem-ruby',
  'ZC-XUI-FW_png': 'icon-rune-fire',
  'ZC-XUI-JX_png': 'icon-power',

  // properties
  'W-YX-ICHP_png': 'icon-heart',
  'W-YX-ICAT_png': 'icon-sword',
  'W-YX-ICFY_png': 'icon-shield',
  'W-YX-ICAS_png': 'icon-speed',
  'W-YX-ICQSX_png': 'icon-achievement',
  'W-YX-HXSD_png': 'icon-potion',

  // backgrounds by faction
  ...Object.fromEntries(
    (['plain', 'forest', 'ships', 'desert'] as const).flatMap((field, i) => [
      [`T-YXZL-BJing0${i + 1}_png`, `battlefield/${field}`],
      [`W-YXXQ-map0${i + 1}_png`, `battlefield/${field}`],
    ]),
  ),

  // tiers of stars
  ...Object.fromEntries(TIERS.map((text, i) => [`YXXQ-SXT0${i}_png`, words(text, 'gold', 24)])),
  ...Object.fromEntries(TIERS.map((text, i) => [`W-YXJJ-ZSTB0${i}_png`, words(text, 'plum', 20)])),

  // formations
  'NDDJ-04_png': 'icon-formation',
  'W-YXBZ-Xzhi_png': 'glow-blue',
  'W-YXBZ-Xzhi02_png': 'glow-gold',
  'W-YXZZ-CZYXAN_png': 'icon-formation',
  'W-YXZZ-JBXGAN_png': 'icon-friends',
  'W-YXZZ-CZYXANH_png': 'tab-selected',
  'W-YXZZ-JBXGANH_png': 'tab-selected',
  'W-YXZZ-YJH_png': 'icon-check',
  'W-YXZZ-WJH_png': 'icon-lock',
  'W-YXZZ-YJHUI_png': 'row-lit',
  'W-YXZZ-WJHUI_png': 'row',
  'WJ-DWQH-KG1_png': 'toggle-on',
  'WJ-DWQH-KG2_png': 'toggle-off',
  'wj-jbbk04_png': 'cell-0',
  'wj-jbbk05_png': 'cell-4',
  'wj-jbbk06_png': 'cell-2',
  'WYBQ-XZKuan_png': 'selected',

  // equipment
  'BBao-YSD_png': 'icon-lock',
  'BBao-WSD_png': 'icon-key',
  'btn-BBao00_png': 'button-secondary',
  'btn-BBao01_png': 'button-primary',
  'Z-ZBQH-map_png': 'chart',
  'Z-ZBJL-map_png': 'chart',
  'Z-ZBTP-map_png': 'chart',
  'Z-ZBJL-ZY_png': 'ribbon-blue',
  'Z-ZBJL-ZY2_png': 'ribbon-plum',
  'Z-QHDS-TPWR_png': words('强化大师', 'title', 30),
  'Z-JLDS-TPWR_png': words('精炼大师', 'title', 30),
  'ZBXQ-JHD01_png': 'lamp-gold',
  'ZBXQ-JHD02_png': 'lamp-iron',

  // summoning, compounding
  'XYD-UPYX_png': words('概率提升', 'red', 26),
  'XYD-AN01_png': words('心愿单', 'jade', 26),
  'SX-ZZSXuan_png': 'icon-flag',
  'SX-XJSXuan_png': 'icon-summon',
  'YXHC-Hcheng_png': 'icon-hammer',
  'YXHC-SXing_png': 'icon-summon',
  'YXHC-CShen_png': 'icon-refresh',
  'YXHC-DDHcheng_png': 'icon-egg',
  'YXHC-FengJ_png': 'icon-trash',
  'HC-BTi-RT01_png': words('武将合成', 'title', 36),
  'HC-BTi-RT02_png': words('灵蛋合成', 'title', 36),
  'DWTB-00-0_png': 'icon-rune-heaven',

  // talents
  'TFSF-TFSJ_png': 'icon-power',
  'TFSF-TFJT_png': 'icon-worship',
  tf_frame_b_png: 'cell-2',
  tf_frame_g_png: 'cell-0',
  tf_frame_y_png: 'cell-6',
  tf_frame_y_num_bd_png: 'ribbon-gold',
} satisfies Names;
