/** Buttons of the main screens, and tabs. */
import { entry, words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  entry_sign_png: entry('calendar', '签到'),
  entry_task_png: entry('quest', '任务'),
  entry_achieve_png: entry('achievement', '成就'),
  entry_rank_png: entry('ranking', '排行'),
  entry_mail_png: entry('mail', '邮件'),
  entry_friend_png: entry('friends', '好友'),
  entry_chat_png: entry('chat', '传音'),
  entry_setting_png: entry('settings', '设置'),
  entry_bag_png: entry('bag', '行囊'),
  entry_hero_png: entry('hero', '武将'),
  entry_shop_png: entry('shop', '商城'),
  entry_summon_png: entry('summon', '招贤'),
  entry_activity_png: entry('gift', '活动'),
  entry_welfare_png: entry('red-packet', '福利'),
  entry_offers_png: entry('diamond', '商会'),
  entry_card_png: entry('ticket', '特权卡'),
  entry_recharge_png: entry('crown', '首充'),
  entry_maze_png: entry('key', '秘境'),
  entry_merchant_png: entry('lantern', '行商'),
  entry_loot_png: entry('chest-2', '挂机'),
  entry_sweep_png: entry('speed', '速战'),
  entry_map_png: entry('map', '舆图'),
  entry_strong_png: entry('power', '变强'),

  tab_double_png: words('双倍', 'red', 18),

  // kinds of things as tabs, at rest and selected
  'BB-TPWR-YX_png': 'icon-hero',
  'BB-TPWR-YX2_png': 'icon-hero',
  'BB-TPWR-ZB_png': 'icon-armour',
  'BB-TPWR-ZB2_png': 'icon-armour',
  'BB-TPWR-DW_png': 'icon-rune-fire',
  'BB-TPWR-DW2_png': 'icon-rune-fire',
} satisfies Names;
