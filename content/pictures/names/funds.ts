/** Funds: titles, grounds of their rows, points on the way. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const title = (text: string) => words(text, 'title', 52);

export default {
  // rebates, by stages and by levels
  'NSKZ-BT-RT_png': title('征途宝库'),
  'NSKZ-BT-RT2_png': title('步步高升'),
  'NSKZ-BT-XCR-RT01_png': words('通关至', 'title', 30),
  'NSKZ-BT-XCR-RT02_png': words('升至', 'title', 30),
  'NSKZ-BT-XCR_png': 'event/treasure',
  'NSKZ-BT-XCR02_png': 'event/trade',
  'NSKZ-JDT03_png': 'bar-fill-blue',
  'NSKZ-JDT04_png': 'bar-fill-plum',
  'NSKZ-UID-BQ_png': 'ribbon-gold',
  'NSKZ-UID-BQ2_png': 'ribbon-hide',

  // plans
  'TGJJ-BTRT_png': title('征途基金'),
  'CZJJ-BTRT_png': title('成长基金'),
  'CZJJ-GgaoT_png': 'event/stars',
  'TGJJ-UIt01_png': 'row',
  'TGJJ-UIt02_png': 'row',
  'TGJJ-JDt01_png': 'star-0',
  'TGJJ-JDt02_png': 'star-3',
  'TGJJ-ICON01_png': 'icon-chest-3',
  'CZJJ-ICON01_png': 'icon-chest-4',

  // the tiers of the growth plan
  FL_CZJJjuse01_png: 'bust/xiaoqiao',
  FL_CZJJjuse02_png: 'bust/diaochan',
  FL_CZJJjuse03_png: 'bust/sunshangxiang',
  found_title_1_png: title('共返1500元宝'),
  found_title_2_png: title('共返3000元宝'),
  found_title_3_png: title('共返6000元宝'),
} satisfies Names;
