/**
 * What the player's model is made of, in the order in which it is made: each of these may read those before it, and
 * leaves what needs a later one to `kuser.setCallLater`.
 *
 * A feature provides its manager by exporting a class with the registered name that stands here.
 */
import type { AnyClass } from '#engine/registry';
import { reportError } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { error } from '#framework/log';

/**
 * The field of the model that receives the manager, the registered name of its class, and at most
 * one argument for the constructor.
 */
type Manager = readonly [field: string, className: string, argument?: unknown];

/**
 * One class serves many fields; the argument tells its instances apart.
 */
const BOARD = 'com.LeaderBoard';

/**
 * Each row makes an instance of its own, even where class and argument repeat: `stageBoard` and
 * `openServerStageBoard` are both made with 'danActivity' and share nothing through this table.
 * When moving a row, check what its constructor reads from the model, because fields further down
 * are not set yet. The field names are also the keys of the two tables of calls below, so a
 * renamed field must be renamed there too.
 */
export const managers: readonly Manager[] = [
  ['questTarget', 'quest.QuestTargetManager'],
  ['unlock', 'guide.UnlockManager'],
  ['inventory', 'inventory.Inventory'],
  ['mail', 'com.Mail'],
  ['levelBoard', BOARD, 'level'],
  ['powerBoard', BOARD, 'power'],
  ['stageBoard', BOARD, 'danActivity'],
  ['recharge', 'recharge.Recharge'],
  ['achieve', 'achieve.Achieve'],
  ['heroManage', 'hero.HeroManager'],
  ['recommend', 'recommend.Recommend'],
  ['setting', 'setting.Setting'],
  ['title', 'title.Title'],
  ['chat', 'chat.Chat'],
  ['storeManager', 'store.StoreManager'],
  ['friend', 'friend.Friend'],
  ['broadCast', 'broadcast.BroadCast'],
  ['recruit', 'recruit.RecruitManager'],
  ['vip', 'vip.Vip'],
  ['dailyDungeon', 'dungeon.Dungeon'],
  ['worldStageBoard', BOARD, 'stage'],
  ['worldStageBoard2', BOARD, 'stage2'],
  ['bestHeroBoard', 'rank.HeroLeaderBoard', 'heroPower'],
  ['inviteModel', 'invite.InviteModel'],
  ['corps', 'corps.Corps'],
  ['corpsPower', 'pve.LeaderBoard', 'corpsPower'],
  ['corpsLevel', 'pve.LeaderBoard', 'corpLevel'],
  ['exchange', 'exchange.Exchange'],
  ['hfrankingBoard', BOARD, 'hfranking'],
  ['activityMan', 'campaign.ActivityMan'],
  ['routine', 'routine.QuestRoutine'],
  ['sign', 'campaign.SignManager'],
  ['openServerPowerBoard', BOARD, 'powerActivity'],
  ['openServerLevelBoard', BOARD, 'levelActivity'],
  ['openServerStageBoard', BOARD, 'danActivity'],
  ['openServerArenaBoard', BOARD, 'arena'],
  ['gladiatorBoard', BOARD, 'gladiator'],
  ['gladiatorBoard2', BOARD, 'gladiator2'],
  ['timeRecruitBoard', BOARD, 'activity_601_board_recruit'],
  ['titleRankBoard', BOARD, 'title'],
  ['historyDungeon', 'hdun.HistoryDungeon'],
  ['historyDungeonBoard1', BOARD, 'star'],
  ['historyDungeonBoard2', BOARD, 'star2'],
  ['gladiator', 'gladiator.Gladiator'],
  ['playWay', 'playWay.PlayWayManage'],
  ['runicManager', 'runic.RunicManager'],
  ['wintreasure', 'wintreasure.Wintreasure'],
  ['growFund', 'campaign.GrowFund'],
  ['firstRecharge', 'firstRecharge.firstRechargeManager'],
  ['killGeneralBoard1', BOARD, 'killGeneral_1'],
  ['killGeneralBoard2', BOARD, 'killGeneral_2'],
  ['KillGeneralManager', 'killGeneral.KillGeneralManager'],
  ['mysterious', 'mysterious.Mysterious'],
  ['stageManager', 'world.StageManager'],
  ['armorManager', 'hero.ArmorManager'],
  ['gemManager', 'gem.GemManager'],
  ['compound', 'compound.Compound'],
  ['levy', 'levy.LevyManager'],
  ['revoltManger', 'revolt.RevoltManger'],
  ['interiorManger', 'interior.InteriorManger'],
  ['embattle', 'embattle.EmbattleManager'],
  ['openServerTimerManager', 'campaign.OpenServerTimerManager'],
  ['levelShopManager', 'levelShop.LevelShopManager'],
  ['timeLimit', 'campaign.TimeLimit', 1],
  ['eventTimeLimit', 'campaign.TimeLimit', 2],
  ['timeLimitTotal', 'campaign.TimeLimitTotal'],
  ['card', 'campaign.Card'],
  ['warCollege', 'warCollege.WarCollegeManager'],
  ['stageFund', 'campaign.StageFundManager'],
  ['growFundNew', 'campaign.GrowFundNew'],
  ['fundRebate', 'campaign.FundRebateManager'],
  ['secretMerchant', 'battle.SecretMerchantManager'],
  ['maze', 'maze.MazeManager'],
  ['heroesCome', 'campaign.HeroesComeManager'],
  ['themeGift', 'campaign.ThemeGiftManager'],
  ['openServerRankManage', 'campaign.OpenServerRankManage'],
  ['hegemonyAreaManager', 'hegemonyArea.HegemonyAreaManager'],
  ['retrieveResourceMgr', 'retrieveResource.RetrieveResourceManager'],
  ['privilegeCardMgr', 'campaign.PrivilegeCardMgr'],
  ['strongerMgr', 'stronger.StrongerMgr'],
  ['training', 'ktrain.Training'],
  ['abyssDungeonMgr', 'abyssDungeon.AbyssDungeonMgr'],
  ['rankBoardMgr', 'rank.RankBoardMgr'],
];

/**
 * Both names are plain strings that are looked up at run time. The compiler does not notice a
 * wrong one, and the call then simply does not happen.
 */
type Call = readonly [field: string, operation: string];

/** As soon as the field is set: these managers read themselves through the model. */
const begins: readonly Call[] = [
  ['activityMan', 'lazyInit'],
  ['card', 'layzInit'],
];

/** At logout, in this order. */
const ends: readonly Call[] = [
  ['activityMan', 'destroy'],
  ['storeManager', 'destroy'],
  ['inviteModel', 'destroy'],
  ['levy', 'destroy'],
  ['stageManager', 'onDestroy'],
  ['hegemonyAreaManager', 'destroy'],
  ['timeLimit', 'destroy'],
  ['eventTimeLimit', 'destroy'],
];

/**
 * The lookup is handed in by the caller, so this module needs no import of any manager class.
 */
export type FindClass = (name: string) => AnyClass | undefined;

/**
 * Turns an exception into undefined after logging and reporting it. A `run` that returns nothing
 * gives undefined as well, so the result tells of failure only where a value is expected.
 */
function orReport<T>(run: () => T): T | undefined {
  try {
    return run();
  } catch (failure) {
    const text = getErrorString(failure);
    error(text);
    reportError(text);
    return undefined;
  }
}

/** One that fails, over a damaged document for example, is missing, and the others go on without it. */
export function buildManagers(model: object, findClass: FindClass): void {
  // For a row without an argument `args` is empty, and the constructor is called with none:
  // 'com.Mail' gets `new Manager()`, while 'levelBoard' gets `new Manager('level')`.
  for (const [field, className, ...args] of managers) {
    // A class that is not registered leaves its field unset without any report; only an exception
    // is reported.
    const Manager = findClass(className) as (new (...args: unknown[]) => object) | undefined;
    const manager = Manager && orReport(() => new Manager(...args));
    if (!manager) continue;
    // Set at once and not after the loop, since the constructors of later rows and the calls in
    // `begins` find the manager through the model.
    Object.assign(model, { [field]: manager });
    // For 'activityMan' this runs `lazyInit` before the next row, 'routine', is built. If it
    // throws, that is reported, but the manager stays in its field.
    for (const [begun, operation] of begins) if (begun === field) orReport(() => call(model, field, operation));
  }
}

/**
 * Goes by its own table and not by `managers`: a manager that has something to end needs a row in
 * `ends`, or nothing is called on it here. The fields themselves are not cleared.
 */
export function endManagers(model: object): void {
  for (const [field, operation] of ends) call(model, field, operation);
}

/** Nothing happens where the manager is missing. */
export function call(model: object, field: string, operation: string): void {
  const manager = (model as Record<string, Record<string, (() => unknown) | undefined> | undefined>)[field];
  // Called on the manager itself, so `this` is right inside the method. A manager without that
  // operation is passed over just like a missing one.
  manager?.[operation]?.();
}
