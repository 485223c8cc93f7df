/**
 * What events ask of players, in both languages, and where that is done: the same words for the same deed.
 *
 *     quests(eggsId, [{ ...goal('stage', 5), fixedReward: [[ITEM_GOLD, 20_000]] }])
 *
 * The event's file in texts/en takes `goalName` for each of them.
 */
import { QuestKind } from '#activity/goals/questKinds';
import type { ActivityQuest } from '#activity/records';
import { go } from './forward.ts';
import { counted, type Pair } from './names.ts';

type Asked = Pick<ActivityQuest, 'deed' | 'reach' | 'type' | 'forward'> & { name: Pair };

const goals = {
  day: { deed: 'day', name: ['今日登录', 'Log in today'] },
  recharge: { deed: 'recharge', name: ['充值{0}次', 'Top up {0} time(s)'] },
  stage: { deed: 'stage', name: ['通过关卡{0}个', 'Clear {0} stages'], forward: go.stages },
  fight: { deed: 'fight', name: ['挑战守将{0}次', 'Challenge {0} bosses'], forward: go.stages },
  tower: { deed: 'tower', name: ['挑战千层塔{0}次', 'Fight in the Pagoda {0} times'], forward: go.tower },
  idleLoot: { deed: 'idleLoot', name: ['领取挂机收益{0}次', 'Collect idle loot {0} times'], forward: go.chest },
  fastLoot: { deed: 'fastLoot', name: ['速战{0}次', 'Use Blitz {0} time(s)'], forward: go.fastLoot },
  recruit: { deed: 'recruit', name: ['招募{0}次', 'Summon {0} time(s)'], forward: go.summons },
  levy: { deed: 'levy', name: ['征收{0}次', 'Collect taxes {0} times'], forward: go.taxes },
  buy: { deed: 'buy', name: ['在集市购物{0}次', 'Buy {0} item(s) in the market'], forward: go.shop },
  heroLevel: { deed: 'heroLevel', name: ['武将升级{0}次', 'Level heroes up {0} times'], forward: go.heroLevel },
  skillLevel: { deed: 'skillLevel', name: ['升级技能{0}次', 'Raise skills {0} times'], forward: go.skills },
  enhance: { deed: 'enhance', name: ['强化装备{0}次', 'Enhance gear {0} times'], forward: go.heroes },
  heroes: { reach: 'heroes', name: ['拥有{0}名武将', 'Own {0} heroes'], forward: go.heroes },
  enhanced: {
    ...{ reach: 'enhanced', forward: go.heroes },
    name: ['一件装备强化至{0}级', 'Gear level {0}'],
  },
  level: { reach: 'level', type: QuestKind.REACH, name: ['主公升至{0}级', 'Reach lord level {0}'], forward: go.stages },
  place: {
    ...{ reach: 'arenaPlace', type: QuestKind.PLACE, forward: go.arena },
    name: ['演武场进入前{0}名', 'Reach the top {0} of the Arena'],
  },
  // counted by the stage that comes next
  passed: {
    reach: 'nextStage',
    type: QuestKind.FROM_ONE,
    name: ['通过第{0}关', 'Clear stage {0}'],
    forward: go.stages,
  },
} satisfies Record<string, Asked>;

export type Asks = readonly [goal: keyof typeof goals, count: number];

export const goalName = ([goal, count]: Asks): Pair => counted(goals[goal].name as Pair, count);

export function goal(...asks: Asks): Omit<ActivityQuest, 'id' | 'actId'> {
  const { name: _name, ...asked }: Asked = goals[asks[0]];
  const fromOne = asked.type === QuestKind.FROM_ONE ? 1 : 0;
  return { ...asked, count: asks[1] + fromOne, desc: goalName(asks)[0] };
}
