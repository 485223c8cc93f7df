/** The treasury and the VIP ladders: VIP is the one of those who play, SVIP that of those who pay. */
import { chinese, freeRightsOf, PASSED, type RightsWords, rightsOf } from '../../tables/honours.ts';

const english: RightsWords = {
  away: (hours) => `Idle loot gathers for ${hours} hours`,
  coins: (percent) => `+${percent}% Gold from stages`,
  talk: (count) => `${count} free messages a day`,
  runs: (count) => `${count} more Blitz runs a day`,
  fast: 'Stage fights at 4x speed',
  atOnce: 'Taxes and captives in one tap',
  persuade: 'Insist on captives until they agree',
  stages: (count) => `Pass ${count} stages for the VIP pack`,
};

const levels = Array.from({ length: 16 }, (_, level) => level);

export default {
  ...Object.fromEntries(levels.map((level) => [rightsOf(level, chinese), rightsOf(level, english)])),
  ...Object.fromEntries(levels.map((level) => [`至尊${level}`, `SVIP ${level}`])),
  ...Object.fromEntries(PASSED.map((_, level) => [freeRightsOf(level, chinese), freeRightsOf(level, english)])),
  '{0}元宝': '{0} ingots',
  '{0}倍': '{0}x',
  '另赠{0}': '+{0}',
  '再充{0}元，升至至尊{1}': '{0} more for SVIP {1}',
  '至尊{0}起可购': 'From SVIP {0}',
  '通关{0}关升至贵宾{1}': '{0} stages: VIP {1}',
  '再通关{0}关，升至贵宾{1}': '{0} more stages for VIP {1}',
  '已是最高的贵宾{0}': 'VIP {0} is the highest',
  去征战: 'Fight',
  贵宾特权: 'VIP Perks',
  至尊特权: 'SVIP Perks',
  请输入数量: 'Enter an amount',
  已是最多: 'Already at the maximum',
  已是最少: 'Already at the minimum',
  '已经拥有，无需再买': 'You already own this',
  '升至至尊{0}，可享更多特权。': 'SVIP {0} brings more perks.',
};
