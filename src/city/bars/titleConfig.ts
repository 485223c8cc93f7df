/**
 * What the title bar shows over each view, by the key that the view names in its config as `title`.
 *
 * @namespace main
 */
import { def } from '#framework/def';
import type { TitleRecord } from '#ui/view';

/** Which counters stand beside the title. */
export const ShowType = {
  /** no bar at all */
  HIDDEN: 0,
  HERO: 1,
  GOLD: 2,
  SUMMON: 3,
  NO_COUNTERS: 4,
} as const;

/**
 * No show type is given, so the title bar falls back to its default, the gold counter.
 */
const plain = (res: string): TitleRecord => ({ res });
/**
 * Shows the picture of the title and hides the whole group of counters.
 */
const bare = (res: string): TitleRecord => ({ res, showType: ShowType.NO_COUNTERS });

/**
 * `satisfies` checks each entry but keeps the exact keys, so code can write `TitleConfig.store`
 * and a misspelt key fails to compile. An entry with `items` names its counters itself and they
 * replace those of the show type. One without `res`, such as `secretMerchant`, shows counters but
 * no picture, and `None` hides the bar altogether. `resScale` shrinks or enlarges the picture in
 * both directions: 0.75 draws it at three quarters of its size.
 */
export const TitleConfig = {
  recruit: { res: 'ZH-TPWR', showType: ShowType.SUMMON },
  levp: plain('QDSD-TPWR'),
  revolt: plain('SJBOSS-TPWR'),
  wintreasure: plain('DBQB-TPWR'),
  hero: { res: 'biaoti-YX', showType: ShowType.HERO },
  KillGeneral: plain('WZZT-TPWR'),
  KillGeneral1: plain('WZZT-TPWR'),
  KillGeneral2: plain('WZZT-TPWR2'),
  historyDungeon: plain('YZZL-TPWR'),
  historyDungeon1: plain('YZZL-TPWR'),
  historyDungeon2: plain('YZZL-TPWR-2'),
  dungeon: plain('biaoti-MRFB.png8'),
  inventory: plain('BeiBao-TPWR'),
  store: plain('SHOP-TPWR'),
  playWay3: plain('JJC-TPWR'),
  gladiator: plain('JJC-TPWR'),
  gladiator1: plain('JJC-TPWR'),
  playWay4: plain('KZSL-TPWR'),
  gladiator2: plain('SXJJC-TPWR'),
  rob: plain('DiaoW-TPWR'),
  chapel: plain('zzt'),
  palace: plain('sdsw_title'),
  global: plain('SJBOSS-TPWR'),
  corps: plain('gh_biaoti'),
  welfare: plain('FLBIAOTI'),
  privilege: plain('TB-TQuang-TPWR'),
  activity: plain('TB-HDong-TPWR'),
  rebate35: plain('50BFL-TPWR'),
  rebate35_aduit: plain(''),
  rebate: plain('ZaiXFL-TPWR'),
  nymphWish: plain('NSKZ-TPWR'),
  warCollege: bare('ZZXY-TPWR'),
  warCollege2: plain('YXXieY-TPWR'),
  heroBook: bare('YXChi-TPWR'),
  talent: plain('TFu-TPWR'),
  realmArena: plain('kfzb_bt'),
  secretMerchant: { showType: ShowType.GOLD },
  coceral: plain('ShanHui-TPWR'),
  abattoir: bare('JBX-JinBX-TPWR'),
  tournamentGem: { res: 'JBX-BaoSQD-TPWR', items: [def.ITEM_TOURNAMENT_TICKET_GEM] },
  tournamentRune: { res: 'JBX-DiaoWQD-TPWR', items: [def.ITEM_TOURNAMENT_TICKET_RUNE] },
  maze: plain('MiG-TPWR'),
  maze_1: { res: 'MiG-MGGQ01-RT', resScale: 0.75 },
  vip: plain('VIP-TPWR'),
  heroesCome: plain('YXJLing-TPWR'),
  equipsCome: plain('SZJLin-TPWR'),
  hegemony: plain('YXZhengF-TPWR'),
  upQuality: plain('YXSXing-TPWR'),
  cards: plain('TeQK-TPWR'),
  carnivalFestival: plain('KHuanSD-TPWR'),
  compound: plain('YXHCheng-TPWR'),
  abyssDungeon: plain('SYDL-TPWR'),
  lanternFestivalHegemony: plain('YXZF-TPWR'),
  None: { showType: ShowType.HIDDEN },
} satisfies Record<string, TitleRecord>;

/** The entry that a view names or brings; undefined leaves the bar as it is. */
export function findTitle(title: string | TitleRecord | undefined): TitleRecord | undefined {
  // A view may bring a whole record instead of a key; it is used as it is, and so is undefined.
  if (typeof title !== 'string') return title;
  // Only the table's own keys count. A plain lookup of `toString` would find the function that
  // every object inherits; here it gives undefined, like an unknown key.
  return Object.hasOwn(TitleConfig, title) ? TitleConfig[title as keyof typeof TitleConfig] : undefined;
}
