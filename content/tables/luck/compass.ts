/** A lodestone spoon turns over eight gifts. Each is won once; then all of them lie there anew. */
import '#festivals/compass/records';
import { itemIds } from '#framework/def/items';
import type { ItemCount } from '#ui/rows/items';
import { week } from '../calendar.ts';
import { activityTab } from '../doors.ts';
import { boxId, compassTicketId, drawIds, gemId } from '../ids.ts';
import { STAR_COIN } from '../shops.ts';
import { grouped, table, texts, toast } from '../table.ts';
import { ticket } from './ticket.ts';

/**
 * Offers one set of eight gifts through two activities, each with its own ticket, and sets the
 * motion of the spoon. The gifts become numbered sectors once and are stored under both ids, so a
 * change to a gift or its chance reaches both. The chances add up to 100.
 */
const { ITEM_ARMOR_STUFF, ITEM_DIAMOND, ITEM_GEMROULETTECOUNT, ITEM_HERO_SOUL } = itemIds;

/** Together they are worth eight tickets. */
const gifts: [thing: ItemCount, picture: string, chance: number][] = [
  [[gemId(1, 2), 1], 'icon-gem-ruby_png', 12],
  [[STAR_COIN, 15], 'icon-summon_png', 20],
  [[gemId(2, 2), 1], 'icon-gem-emerald_png', 12],
  [[ITEM_ARMOR_STUFF, 4], 'icon-hammer_png', 13],
  [[ITEM_DIAMOND, 15], 'icon-diamond_png', 15],
  [[ITEM_HERO_SOUL, 4], 'icon-soul_png', 13],
  [[ITEM_DIAMOND, 20], 'icon-diamond_png', 12],
  [[boxId(3), 1], 'icon-chest-2_png', 3],
];
/**
 * The picture goes out as item and the gift itself as rewards, so the two must be kept in step by
 * hand. Ids follow the order of the list.
 */
const sectors = gifts.map(([thing, item, clientChance], i) => ({ id: i + 1, item, clientChance, rewards: [thing] }));

/** Degrees and seconds: quickly up to its speed, and slowly down again. */
const [FASTEST, SLOWEST] = [1000, 50];
/**
 * Only times and speeds are set by hand; the accelerations are derived from them below. Rising
 * gives 1000 / 1 = 1000 degrees per second squared, braking (1000 - 50) / 4 = 237.5. Neither time
 * may be zero, as both are divisors.
 */
const [RISES, BRAKES] = [1, 4];

/**
 * The second activity names its ticket and its three free turns in customCfg, and ruleGemTurn
 * repeats that three in words, so both change together.
 */
export default [
  table('activity', [
    { id: drawIds.wheel, clientType: 'gemRoulette', name: '司南问宝', runs: week(4) },
    {
      ...{ id: drawIds.compass, clientType: 'gemTurnNew', name: '司南问宝', runs: week(3) },
      ...{ customCfg: { costId: compassTicketId, freeTimes: 3 }, clientRes: ['compass_title_png'] },
    },
  ]),
  activityTab(drawIds.wheel, { icon: 'hub_compass', order: 1 }),
  grouped('gemRoulette', { [drawIds.wheel]: sectors, [drawIds.compass]: sectors }),
  ticket(ITEM_GEMROULETTECOUNT, '司南令', 'ticket', '持令可转动一次司南，勺柄所指，即是所得。'),
  ticket(compassTicketId, '端阳令', 'ticket', '端午时节，持令可转动一次司南。'),
  table('const', {
    TURNTABLE_ADDV_TIME: { value: RISES },
    TURNTABLE_ADDV_AV: { value: FASTEST / RISES },
    TURNTABLE_LESSV_TIME: { value: BRAKES },
    TURNTABLE_LESSV_AV: { value: (FASTEST - SLOWEST) / BRAKES },
    MAX_V: { value: FASTEST },
    MIN_V: { value: SLOWEST },
  }),
  texts({
    lbTipsGemTurn: '每格只中一次，八格皆空再添新礼',
    lbGemTurnRule: `一枚司南令转动一次，勺柄停在哪格，便得哪格的礼。
每格只中一次，八格皆空后，八件礼物重新摆上。
没用完的司南令留在行囊里，下回仍可使用。`,
    ruleGemTurn: `先用免费的三次，再用端阳令，每令转动一次。
每格只中一次，中过的在概率表中划去；八格皆空后，八件礼物重新摆上。
没用完的端阳令留在行囊里，下回仍可使用。`,
    activityLoggemTurnNew: '{0}转得{1@item}',
  }),
  table('msg', [toast(21060, '司南还在转动'), toast(30013, '令牌用完了')]),
];
