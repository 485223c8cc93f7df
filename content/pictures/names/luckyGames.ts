/** What leads to the games of luck: a sign, a round button; and the titles of those that open alone. */
import { entry, festival, words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  feast_compass_sign_png: festival('compass', '司南问宝\n勺柄所指，即是所得', true),
  entry_golden_eggs_png: entry('egg', '砸金蛋'),
  dice_title_png: words('飞骰夺宝', 'title', 40),
  compass_title_png: words('司南问宝', 'title', 40),
} satisfies Names;
