/** Subscription cards: their titles, and prices as pictures. */
import { words } from '../../art/words.ts';
import type { Names } from '../plan.ts';

const PRICES = [12, 30, 68, 98, 128];

export default {
  card_title_11_png: words('金冠周卡', 'title', 56),
  card_title_12_png: words('银辉周卡', 'title', 56),
  card_title_13_png: words('玉璧月卡', 'title', 56),
  ...Object.fromEntries(PRICES.map((price) => [`price_${price}_png`, words(`${price}元`, 'light', 34)])),
  card_active_png: words('已激活', 'stamp', 30),
  card_now_png: words('立即获得', 'plain', 28),
  words_buy_png: words('购买', 'light', 34),
  words_claim_png: words('领取', 'light', 34),
  // what comes at once with a card for a week, and for a month
  'ZSYK-BTLB-ZK_png': words('周卡礼包', 'plain', 32),
  'ZSYK-BTLB_png': words('月卡礼包', 'plain', 32),
  'ZSYK-UIt_png': 'row-lit',
  'HGZK-TianSUI01_png': 'tab-normal',
  'HGZK-TianSUI02_png': 'ribbon-jade',
  // rows of tasks; the first one, of the card itself, is lit
  'TQKYX-UID-01_png': 'row',
  'TQKYX-UID-02_png': 'row-lit',
  'TQK-KSTX-XC_1_png': 'event/expedition',
  mooncard_info_bg1_1_png: 'event/stars',
  mooncard_info_bg2_1_png: 'event/summon',
  'XYTQK-JDT01_png': 'star-3',
  'XYTQK-JDT02_png': 'star-0',
  'TQK-YXTQ-BQ01_png': 'ribbon-jade',
  'TQK-YXTQ-BQ02_png': 'tab-normal',
} satisfies Names;
