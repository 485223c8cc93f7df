/** Signs of the fair and the moon eggs, and the tabs of the carnival. */
import { entry, festival, mainTab } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  feast_fair_sign_png: festival('fair', '新春庙会\n张飞摆摊，美酒换好价', true),
  feast_eggs_sign_png: festival('eggs', '月兔金蛋\n一锤一枚，枚枚有礼', true),
  entry_masquerade_png: entry('lantern', '狂欢'),
  hub_ring_png: mainTab('battle', '月下擂台'),
  hub_masks_png: mainTab('shop', '百面市集'),
  hub_lion_png: mainTab('quest', '醒狮采青'),
  hub_float_png: mainTab('gift', '花车巡游'),
} satisfies Names;
