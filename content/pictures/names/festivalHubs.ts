/** The tabs of the new year's hub, and the second hub of the mid-autumn. */
import { festival, mainTab, type Words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const title: Words = { text: '月下恩赐', look: 'title', size: 76, width: 320 };

export default {
  hub_feast_guest_png: mainTab('hero', '节庆神将'),
  hub_feast_sign_png: mainTab('calendar', '节日签到'),
  hub_feast_tree_png: mainTab('chest-4', '每日累充'),
  feast_moonGifts_png: title,
  feast_moonGifts_sign_png: festival('lampTree', '月下恩赐\n今日有心，今日有礼', true),
  feast_pirate_sign_png: festival('pirate', '锦帆甩卖\n船小载不动，件件贱卖', true),
} satisfies Names;
