/** Guild, chat, friends and leaderboards. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const channel = (name: string, text: string): Names => ({
  [`${name}_png`]: words(text, 'blue', 24),
  [`${name}1_png`]: words(text, 'gold', 24),
});

export default {
  ...channel('System', '系统'),
  ...channel('world', '世界'),
  ...channel('ZhuDiu', '组队'),
  ...channel('Guild', '军团'),
  ...channel('private', '私聊'),
  btn_danmu_on_png: 'toggle-on',
  btn_danmu_off_png: 'toggle-off',
  btn_friend_list_1_png: 'icon-friends',
  btn_friend_list_2_png: 'icon-cross',
  icon_friend_send_png: 'icon-heart',
  icon_friend_receive_png: 'icon-gift',
  android_user_png: 'icon-bell',
  apple_user_png: 'icon-home',
  qq_friend_png: 'icon-friends',
  army_job_1_png: words('团长', 'red', 20),
  army_job_2_png: words('副团', 'plum', 20),
  army_job_3_png: words('精英', 'blue', 20),
  ranking_flag_png: 'ribbon-hide',
  ranking_flag_2_png: 'ribbon-blue',
  ranking_flag_3_png: 'ribbon-gold',
  ranking_btn_png: 'icon-worship',
  icon_ach1_png: 'icon-achievement',
  icon_ach2_png: 'icon-quest',
  icon_ach4_png: 'icon-shard',
  icon_ach60_png: 'icon-mail',
} satisfies Names;
