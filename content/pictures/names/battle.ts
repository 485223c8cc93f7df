/** Battles, their results and records. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

export default {
  'ZD-MAP00_jpg': 'battlefield/plain',
  'ZD-HPUI2_png': 'bar-fill-jade',
  'ZD-HPUI3_png': 'bar-fill-red',
  red_circle_png: 'ring',
  'ZCTX-003_png': 'glow-gold',
  'ZD-ZB-QZ01_png': words('胜', 'red', 36),
  'ZD-ZB-QZ02_png': words('败', 'hide', 36),
  'ZD-TXUI01-01_png': 'ribbon-red',
  'ZD-TXUI01-02_png': 'ribbon-hide',
  battle_star_png: 'star-3',
  battle_star_grey3_png: 'star-0',
  battle_result_arrowup_png: 'arrow-up',
  battle_result_arrowdown_png: 'arrow-down',
  atk_win_png: words('进攻胜利', 'red', 24),
  atk_lose_png: words('进攻失败', 'hide', 24),
  def_win_png: words('防守胜利', 'jade', 24),
  def_lose_png: words('防守失败', 'hide', 24),
} satisfies Names;
