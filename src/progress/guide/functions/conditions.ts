/**
 * What the conditions of the tutorial's script mean.
 *
 * @namespace guide
 */
import { kuser } from '#framework/kuser';
import { error, log } from '#framework/log';
import { table } from '#framework/table';
import { getHero } from '#hero/model/newHeroes';
import type { HeroHost } from '#hero/screen/heroHost';
import { NOBODY } from '#items/records';
import { QuestState } from '#player/quests/questState';
import { checkIsWear } from '#ui/rows/wearing';
import type { GuideItem } from '../guideItem.ts';
import type { Condition } from '../rows.ts';
import { compare } from './compare.ts';
import { questProgress, recordsOf } from './quests.ts';
import { topViewOf } from './topView.ts';

/**
 * The tail of a condition's arguments, handed on to `compare`. Without an operator it means "at
 * least": `[id, 3]` asks for three or more.
 */
type Target = [target: unknown, operator?: string];

/** Of places that features declare which are not there yet. */
const at = <T>(path: string, fallback: T): T => kuser.remote.fetch<string>(path, fallback) as T;

/**
 * A slot can be null, so readers use `?.` on it.
 */
const chest = () => Object.values(at<Record<string, { cid?: number } | null>>('chest', {}));
const listed = <T>(value: T | readonly T[]): readonly T[] => (Array.isArray(value) ? value : [value as T]);

export const guideCheckFunc = {
  checkItem: ([id, ...to]: [number, ...Target]) => compare(kuser.inventory.countItem(id), ...to),

  checkHeroLevel([id, ...to]: [number, ...Target]) {
    log('checkHeroLevel', id, ...to);
    // A hero who is not found counts as level 0.
    return compare(getHero(id)?.data.level ?? 0, ...to);
  },

  checkRemoteData([path, ...to]: [string, ...Target]) {
    const value = at<unknown>(path, 0);
    // Texts and objects fail whatever the operator, even '!='. A path that is not there reads as
    // 0, so `[path, 0, '==']` holds for it.
    return (typeof value === 'number' || typeof value === 'boolean') && compare(value, ...to);
  },

  // The answer is compared as 1 or 0: `[7, 1]` asks that some slot holds 7, `[7, 0, '==']` that
  // none does.
  checkChestPut: ([id, ...to]: [number, ...Target]) =>
    compare(
      chest().some((slot) => slot?.cid === id),
      ...to,
    ),

  checkChestHasPut: (to: Target) => compare(chest().filter((slot) => slot?.cid).length, ...to),

  checkTitleQuestNoAchive(ids: readonly number[]) {
    const records = recordsOf('questTitle');
    return ids.some((id) => {
      const progress = records[id]?.[0];
      // A quest without a record or with its reward claimed does not count; one that is begun but
      // short of its `count` is enough.
      if (progress === undefined || progress === QuestState.CLAIMED) return false;
      return progress < table.get<{ count: number }>('questTitle', id).count;
    });
  },

  checkTitleQuestState: ([id, ...to]: [number, ...Target]) => compare(questProgress('questTitle', id), ...to),
  checkQuestState: ([id, ...to]: [number, ...Target]) => compare(questProgress('questTarget', id), ...to),

  checkEmbattleCount([type, ...to]: [string, ...Target]) {
    // Counts the places over all teams of a type. Teams `{1: a, 3: b}` and `{2: c}` make 3, and an
    // unknown type makes 0.
    const teams = Object.values(at<Record<string, Record<string, object>>>('embattle', {})[type] ?? {});
    return compare(teams.flatMap((team) => Object.keys(team ?? {})).length, ...to);
  },

  /** The hero who is looked at has nothing in a place, and somebody who no longer fights wears what belongs there. */
  checkLeftArmor([slot]: [number]) {
    const { armors } = topViewOf<HeroHost>('hero2.PanelHero')?.heroData ?? {};
    const { armorManager, embattle } = kuser;
    // The place must hold the NOBODY mark itself. When the hero panel is not on top there are no
    // `armors`, and the check fails.
    if (!armorManager || armors?.[slot] !== NOBODY) return false;
    return Object.values(armorManager.armorData).some(
      (piece) => piece.cdata?.slot === slot && checkIsWear(piece) && !embattle.embattleHeroSids.includes(piece.heroSid),
    );
  },

  checkGuideItemData: ([value]: [unknown], item: GuideItem) => item.data.value === value,

  checkRewardQuest([count]: [number]) {
    const quests = Object.values(at<Record<string, { st?: number }>>('rewardQuest', {}));
    // Holds with fewer quests than `count`, or once any has `st` 1. Two quests with `st` 0 fail
    // for 2 and hold for 3.
    return quests.length < count || quests.some((quest) => quest.st === 1);
  },

  mazeGuide: () => !!at<{ isEnter?: boolean }>('maze.map.2.1', {}).isEnter,

  /** Once for each account. */
  mazeSecretOpen() {
    if (!at('mazeSecret.type', 0) || kuser.getData('mazeSecretOpen')) return false;
    // Asking sets the mark, so the next call fails. Conditions listed after this one can still
    // fail when the mark is already spent, so it belongs last.
    kuser.setData('mazeSecretOpen', 1);
    return true;
  },

  hegemonyGuide1() {
    const best = at('hegemony.topScore', 0);
    const rows = table.getGroup<Record<string, { score: number }>>('hegemonyScore', 0, 1);
    // Reaching the lowest score is enough; without rows it is false.
    return Object.values(rows ?? {}).some(({ score }) => best >= score);
  },

  checkStagePass([id, operator]: [number, string?]) {
    const { stageId = 1, isPassLast } = at<{ stageId?: number; isPassLast?: boolean }>('stage', {});
    // The current stage counts only when `isPassLast` is set. At stage 5 without it, 4 are passed,
    // so `[4]` holds and `[5]` does not.
    return compare(isPassLast ? stageId : stageId - 1, id, operator);
  },

  /** Uses up what it reads. */
  checkTempData([key, ...to]: [string, ...Target]) {
    const held = listed(kuser.guide?.getTempData(key));
    // Several held values, or an empty list, become NaN, which fails every operator but '!='.
    return compare(held.length === 1 ? held[0] : Number.NaN, ...to);
  },

  checkHegemonyAreaBoxPut(area: number | [number]) {
    const { box, time } = at<{ box?: unknown; time?: number }>(`hegemony.boxDict.${listed(area)[0]}`, {});
    return !!box && !time;
  },
};

type Check = (args: unknown, item: GuideItem) => unknown;

/** One that nobody knows fails. */
export function passes(conditions: readonly Condition[] | undefined, item: GuideItem): boolean {
  // No conditions means yes. `every` stops at the first that fails, so later ones that use
  // something up are then not asked.
  return (conditions ?? []).every(([name, args, not]) => {
    // Inherited names such as `toString` must not pass for checks. The return comes before `not`
    // is applied, so an unknown name fails even when negated.
    if (!Object.hasOwn(guideCheckFunc, name)) {
      error(`guideCheckFunc has no ${name}`);
      return false;
    }
    const check = guideCheckFunc[name as keyof typeof guideCheckFunc] as Check;
    // Both sides are made booleans, since checks may return anything and `not` may be 0, 1 or left
    // out.
    return !!check(args, item) !== !!not;
  });
}
