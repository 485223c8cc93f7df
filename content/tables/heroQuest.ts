/** Three visits to a hut in the snow. At the third one the sage comes along. */
import { def } from '#framework/def';
import { itemIds } from '#framework/def/items';
import { days } from './calendar.ts';
import { heroNamed } from './cast.ts';
import { entry } from './doors.ts';
import { quests } from './events.ts';
import { go } from './forward.ts';
import { heroQuestId } from './ids.ts';
import { ladderForward } from './ladders.ts';
import { table, texts } from './table.ts';

const { ITEM_DIAMOND, ITEM_HERO_SOUL, ITEM_RECRUIT_COST } = itemIds;

export default [
  table('activity', [{ id: heroQuestId, clientType: 'heroQuest', name: '三顾茅庐', runs: days(1, 14) }]),
  quests(heroQuestId, [
    { reach: 'stage', count: 40, desc: '通关第四十关', fixedReward: [[ITEM_DIAMOND, 50]], forward: go.stages },
    { deed: 'tower', count: 20, desc: '登千层塔二十次', fixedReward: [[ITEM_HERO_SOUL, 20]], forward: go.tower },
    {
      ...{ deed: 'ladder', count: 6, desc: '在名将阶上胜六阵', forward: ladderForward },
      fixedReward: [[ITEM_RECRUIT_COST, 3]],
    },
    { prev: 1, count: 3, desc: '三访皆成', fixedReward: [[heroNamed('zhugeliang'), 1]] },
  ]),
  entry('topMain2', {
    ...{ id: 3, order: 3, icon: 'entry_sage', event: def.OpenKey.HeroQuest },
    ...{ open: `activity-${heroQuestId}`, exOpen: 'timeLimitTotal' },
  }),
  table('const', {
    heroQuestStages: { value: [10, 20, 30] },
    heroQuestKillGeneral: { value: [20, 21, 22, 23, 24, 25] },
  }),
  texts({
    lbQuestClaimed: '已领取',
    lbGotoHeroQuest: '前往',
    actLeftTime: '剩余 {0}',
    lbClickClose: '点击空白处关闭窗口',
  }),
];
