/** The city: its buildings, the tabs below it, and what it says. */
import { def } from '#framework/def';
import type { EntryRow } from '#ui/entries/entryRow';
import { grouped, table, texts, toast } from './table.ts';

/** Opens with the row of "functionOpen" that has the building's number. */
const building = (id: number, name: string, open: string, event: string, more: Partial<EntryRow> = {}) => ({
  id,
  group: 'Tower',
  order: id,
  anim: `city-${name}`,
  icon: `tower_${name}`,
  functionOpen: id,
  open,
  event,
  ...more,
});

/**
 * Unlike a building, a tab has a `functionOpen` apart from its `id`: tab 2 asks for row 21, and
 * tab 1 for none. Its `id` doubles as its place in the row, so each tab needs its own number.
 * `more` is spread last and would win over any field set before it.
 */
const tab = (order: number, icon: string, event: string, functionOpen?: number, more: Partial<EntryRow> = {}) => ({
  id: order,
  group: 'bottomBattle',
  order,
  icon: `main_${icon}`,
  event,
  functionOpen,
  ...more,
});

/**
 * Keys from here mostly fill `open`, while events come from `def` itself: the market opens by
 * OpenKey.Shop and sends def.OPEN_STORE. The city tab is the exception, as it passes a key for its
 * event.
 */
const { OpenKey } = def;

/**
 * Numbers in braces are places for values and have to survive any rewording. lbFeatureClosed has
 * two, the first inside square brackets that stay in the text.
 */
const words = {
  dungeonLevel: '{0}级开放',
  toastTitleUnlock: '升任{0}后开放',
  prestigeMissionOpenNeed2: '通过第{0}关后开放',
  lbOpenServerNdayAfter: '开服第{0}天开放',
  lbCreateNdayAfter: '入城第{0}天开放',
  lbFeatureClosed: '[{0}]{1}',

  lbClaimAward: '领取奖励',
  functionOpenTitleName: '{0}',
  lbEntryHover1: '有武将闲置',
  lbEntryHover2: '有装备闲置',
  lbEntryHover3: '有道具可用',
  lbAdvFullTips: '挂机宝箱待领',
  lbFlagOpen: '收起',
  lbFlagClose: '展开',

  lbUpLvPray: '赋税次数提升至{0}次',
  lbLvUpCloseNotice: '{0}秒后关闭，点击任意处关闭',
};

/**
 * The key of each list repeats the `group` that `building` or `tab` writes into its rows, so a
 * renamed group has to change in both places. Ids 1 to 6 occur in both lists and tell a row only
 * together with its group. The guild can be reached twice, as building 7 and as tab 6; both share
 * row 7, the same key, event and `redot`, so change them together.
 */
export default [
  grouped('entry', {
    Tower: [
      building(1, 'palace', 'rank', def.OPEN_RANK, { redot: 'leadboard' }),
      building(2, 'observatory', OpenKey.Summon, def.OPEN_RECRUIT, { redot: 'recruit' }),
      building(3, 'smithy', OpenKey.armorCompound, def.OPEN_COMPOUND_EQUIP, { redot: 'compoundEquip' }),
      building(4, 'tavern', 'friend', def.OPEN_FRIEND, { redot: 'friend' }),
      building(5, 'arena', OpenKey.Gladiator, def.OPEN_PLAYWAY, { args: 3, redot: 'playWay3' }),
      building(6, 'market', OpenKey.Shop, def.OPEN_STORE, { redot: 'store' }),
      building(7, 'guild', OpenKey.Legion, def.OPEN_CORPS, { redot: 'corps' }),
      building(8, 'maze', 'maze', def.OPEN_MAZE, { redot: 'maze' }),
      building(9, 'altar', OpenKey.talent, def.OPEN_TALENT),
      building(10, 'post', 'post', 'openMail', { redot: 'mail' }),
      building(11, 'barracks', 'abattoir', def.OPEN_ABATTOIR, { redot: 'playWay4' }),
      building(12, 'treasury', OpenKey.Levy, def.OPEN_LEVY, { redot: 'levy' }),
      building(13, 'tower', OpenKey.KillGeneral, def.OPEN_KILLGENERAL, { redot: 'killGeneral' }),
      building(14, 'college', 'WarCollege', 'openWarCollege', { redot: 'upWarCollege' }),
      building(15, 'chapel', OpenKey.Interior, def.OPEN_INTERIOR, { redot: 'interior' }),
      building(16, 'harbour', OpenKey.World, def.OPEN_WORLDMAP),
    ],
    bottomBattle: [
      tab(1, 'city', OpenKey.MainTower),
      tab(2, 'hero', def.OPEN_HERO, 21, { redot: 'hero', open: 'hero' }),
      tab(3, 'battle', def.OPEN_ADVENTURE, 22, { redot: 'advReward', open: 'adventure' }),
      tab(4, 'bag', 'openInventory', 24, { redot: 'inventory', open: 'inventory' }),
      tab(5, 'formation', def.OPEN_EMBATTLE, 23, { redot: 'embattle', open: 'embattle' }),
      tab(6, 'guild', def.OPEN_CORPS, 7, { redot: 'corps', open: OpenKey.Legion }),
    ],
  }),
  texts(words),
  table('msg', [toast(7001, '还不能领取'), toast(7002, '已经领取过了')]),
];
