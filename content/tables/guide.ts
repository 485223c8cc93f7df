/**
 * The tutorial's script: how a newcomer finds his way to his first fight and what it brings. Who leaves half-way is led back
 * from the city; who has come far without it is left alone.
 */
import type { Condition, GuideRow, GuideStoryRow } from '../../src/progress/guide/rows.ts';
import { firstQuest } from './questTarget.ts';
import { grouped, table } from './table.ts';

type Step = Omit<GuideRow, 'group' | 'id' | 'type'> & { type?: number };

const [FORCE, HINT] = [1, 2];
const [TALK, CINEMATIC] = [1, 2];
/** No step has this number: the group is finished. */
const END = 99;

const view = {
  city: 'main.SceneMainTower',
  stages: 'adventure.SceneAdventure',
  beforeFight: 'embattle.PanelEmbattleStage',
  fight: 'adventure.SceneAdvBattle',
  loot: 'adventure.PanelAdvReward',
  heroes: 'hero2.PanelHero',
  choice: 'recycle.PanelSelectItem',
  sources: 'inventory.PanelItemFrom',
  piece: 'hero2.PanelEquipDetail',
  workshop: 'hero2.PanelArmorTrain',
  maze: 'maze.PanelMaze',
  league: 'hegemonyArea.PanelHegemonyArea',
};

/** Tabs of the bar at the bottom. */
const tab = { heroes: '~/main.WidgetMainBottom/tabbars/1', stages: '~/main.WidgetMainBottom/tabbars/2' };

const speaker = { name: '黄月英', head: 'guide_girl_png' };

/** She stands clear of the target. */
const says = (content: string, place: { pos: readonly [x: number, y: number] }) => ({ ...speaker, content, ...place });
const above = { pos: [0, -180] } as const;
const middle = { pos: [0, 60] } as const;
const below = { pos: [0, 300] } as const;
/** above the ways in a panel of sources */
const top = { pos: [0, -430] } as const;

const won = (stage: number): Condition => ['checkStagePass', [stage]];
const reached = (level: number): Condition => ['checkRemoteData', ['level', level]];
const quest = (id: number, state: number): Condition => ['checkQuestState', [id, state, '==']];
const [TODO, DONE] = [0, 1];
const not = ([check, args]: Condition): Condition => [check, args, 1];
const inTeam = (heroes: number): Condition => ['checkEmbattleCount', ['main_1', heroes]];

/** The group passes by whoever has won `until` stages. All is dark around the target. */
function group(id: number, until: number, steps: Record<number, Step>): Record<number, GuideRow> {
  const rows = Object.entries(steps).map(([step, row]): [string, GuideRow] => [
    step,
    { group: id, id: Number(step), type: FORCE, mask: 1, require: [won(until)], ...row },
  ]);
  return Object.fromEntries(rows);
}

const toStages = (next: number, more: Partial<Step> = {}): Step => ({
  view: view.city,
  widget: tab.stages,
  tips: '从这里出征',
  finger: 2,
  next,
  ...more,
});

const toHeroes = (next: number, more: Partial<Step> = {}): Step =>
  toStages(next, { widget: tab.heroes, tips: '看看武将', ...more });

const firstFight = group(1, 1, {
  1: { view: view.city, story: 1, next: 2 },
  2: toStages(3),
  3: { view: view.stages, widget: 'btnBoss', tips: '守将就在前面', next: 4, break: [2] },
  4: { view: view.beforeFight, widget: 'btnFight', tips: '出战！', next: 5, break: [2, 3] },
  5: { view: view.fight, story: 2, next: END, break: [2] },
});

const loot = group(2, 4, {
  1: {
    // the first loot brings a level; whoever has it may find the chest empty
    ...{ view: view.stages, stage: 1, widget: 'gpChest', next: 2, break: [4], require: [reached(2)] },
    ...says('主公旗开得胜！弟兄们一路缴获的东西，都收在这口箱子里。', above),
  },
  2: {
    // the words say themselves what to do: the hand stands below them
    ...{ view: view.loot, widget: 'lbCloseNotice', bound: [360, 140], pointOff: [-70, -30] },
    ...{ next: 3, break: [3, 4] },
  },
  3: {
    ...{ view: view.stages, level: 2, widget: tab.heroes, finger: 2, next: END, noAutoCheck: 1, break: [5] },
    ...says('主公升级了，武将也该跟着长进。去看看他们吧。', above),
  },
  4: toStages(1),
  5: toHeroes(END, { level: 2, noAutoCheck: 1 }),
});

const firstLevel = group(3, 5, {
  1: { view: view.heroes, level: 2, widget: 'tabBars/1', finger: 2, tips: '武将在此升级', next: 2, break: [4] },
  2: {
    ...{ view: view.heroes, state: 1, widget: 'view/1/0/bnUpgrade1', finger: 2, next: 3, break: [1, 4] },
    ...{ tips: '用武将经验升一级' },
  },
  3: { view: view.heroes, story: 3, next: END, break: [4] },
  4: toHeroes(1),
});

const formation = group(4, 5, {
  1: {
    ...{ view: view.heroes, level: 2, widget: 'lsHero/2', tips: '点空位', next: 2, break: [3] },
    ...{ preCondition: [not(inTeam(3))], preGo: END },
  },
  2: {
    view: view.choice,
    widget: 'widgetInfo/btnTop',
    finger: 2,
    tips: '让她上阵',
    next: END,
    noAutoCheck: 1,
    break: [1, 3],
  },
  3: toHeroes(1),
});

const questTarget = group(5, 6, {
  1: {
    ...{ view: view.heroes, level: 2, widget: 'btnBack', finger: 2, next: 2, break: [2, 10] },
    ...says('人多势众！回去领功吧。', middle),
  },
  2: {
    ...{ view: view.stages, widget: 'widgetQuest/gp_content', next: 3, break: [10] },
    ...says('每立一功，都有赏赐。完成的目标会打上勾，点它领赏。', below),
    ...{ preCondition: [inTeam(3), quest(1, DONE)], preGo: 3 },
  },
  3: {
    ...{ view: view.stages, quest: 2, widget: 'widgetQuest/gp_content', next: 4, break: [10] },
    ...says('下一个目标来了。点它，它会带你去该去的地方。', below),
    ...{ preCondition: [quest(2, TODO)], preGo: 7 },
  },
  4: {
    ...{ view: view.heroes, state: 0, widget: 'view/0/0/btnAutoArmor', finger: 2, next: 5, break: [3, 10] },
    ...{ tips: '穿上刚得的装备' },
  },
  5: {
    ...{ view: view.sources, widget: 'bnClose', next: 6, break: [6, 10] },
    ...says('还空着的位置要装备来填。缺什么东西，这里都会告诉你去哪儿找。', top),
  },
  6: { view: view.heroes, widget: 'btnBack', finger: 2, tips: '回去领赏', next: 7, break: [7, 10] },
  7: {
    ...{ view: view.stages, widget: 'widgetQuest/gp_content', tips: '领赏', next: 8, break: [10] },
    ...{ preCondition: [quest(2, DONE)], preGo: 8 },
  },
  8: { view: view.stages, story: 4, next: END, break: [9] },
  9: { view: view.city, story: 4, next: END },
  10: toStages(2, { preCondition: [inTeam(3)] }),
});

/** Nobody is held up: he may do anything else first. */
const hint = (step: Step): Step => ({ type: HINT, mask: undefined, finger: 2, ...step });
const hintTo = (id: number, step: Step): Step => hint({ quest: id, preCondition: [quest(id, TODO)], ...step });

/** What enhances a piece lies two taps behind it. */
const ENHANCE = firstQuest('enhanced');
const enhancing = group(6, 20, {
  1: hintTo(ENHANCE, {
    view: view.heroes,
    state: 0,
    widget: 'view/0/0/armor1',
    tips: '点开装备',
    next: 2,
    break: [2, 3],
  }),
  2: hintTo(ENHANCE, { view: view.piece, widget: 'btnEntrance', tips: '强化它', next: 3, break: [1, 3] }),
  3: hintTo(ENHANCE, {
    view: view.workshop,
    state: 0,
    widget: 'viewStack/0/0/bnMulti',
    finger: 1,
    next: END,
    break: [1, 2],
  }),
});

const fourthHero = group(7, 30, {
  1: hintTo(firstQuest('team', 4), { view: view.heroes, widget: 'lsHero/3', tips: '点空位，再添一员', next: END }),
});

/** Level and equipment stay with the one whose place he takes. */
const WEAPON = 1;
const exchange = group(8, 60, {
  1: hint({
    ...{ view: view.heroes, state: 0, widget: `view/0/0/armor${WEAPON}`, next: END },
    ...{ tips: '点空位，把旧将的装备接过来', preCondition: [['checkLeftArmor', [WEAPON]]] },
  }),
});

/** The slab in front of him has to be turned once. Its neighbours are those of the first board. */
const FIRST_BOARD = 101;
const ahead = { view: view.maze, state: FIRST_BOARD, require: [['mazeGuide', []] satisfies Condition] };
const firstTurn = group(9, 0, {
  1: hint({ ...ahead, widget: 'lsGrid/3/bnRotate', tips: '转一转，让两桥相接', next: 2 }),
  2: hint({ ...ahead, widget: 'lsGrid/3/gp', tips: '桥通了，走过去', next: END }),
});

/** His first box, and what waits on the way. Who has come to the second land knows both. */
const inLeague = { view: view.league, require: [['checkRemoteData', ['hegemony.area', 2]] satisfies Condition] };
const firstBox = group(10, 0, {
  1: hint({
    ...{ ...inLeague, widget: 'lsBox/0/bnUnlock', tips: '先把宝箱的锁打开', next: 2 },
    preCondition: [['checkHegemonyAreaBoxPut', [1]]],
  }),
  2: hint({
    ...{ ...inLeague, widget: 'wgtStage', tips: '一路的礼物都在这里', next: END },
    preCondition: [['hegemonyGuide1', []]],
  }),
});

const stories: Record<number, GuideStoryRow[]> = {
  1: [
    { type: TALK, ...speaker, content: '主公，可算等到你了！我是黄月英，在城里掌管器械与军图。', mask: 1 },
    { type: TALK, ...speaker, content: '黄巾残部就在城外三十里。许褚和公孙瓒已经披挂整齐，只等你一声令下！', mask: 1 },
  ],
  2: [
    { type: CINEMATIC, name: 'firstFight', content: 'charge' },
    {
      ...{ type: TALK, name: '赵云', head: 'bust-zhaoyun_png', scale: 1, pos: [0, 330] },
      content: '敌阵已乱！主公只管观战：武将怒气一满，便会自行施展绝技。',
    },
  ],
  3: [{ type: TALK, ...speaker, content: '长进了！军中还空着一个位置，主公若不嫌弃，就让我随军出征。', mask: 1 }],
  4: [
    { type: TALK, ...speaker, content: '主公已经上手了。照着目标一路打下去，城里的馆舍会一座座为你打开。', mask: 1 },
    { type: TALK, ...speaker, content: '天下很大，星图才刚刚展开。出发吧！', mask: 1 },
  ],
};

const groups = {
  ...{ 1: firstFight, 2: loot, 3: firstLevel, 4: formation, 5: questTarget, 6: enhancing },
  ...{ 7: fourthHero, 8: exchange, 9: firstTurn, 10: firstBox },
};

/** Settings of somebody who has finished it. */
export const guideFinished = (): Record<string, number> =>
  Object.fromEntries(Object.keys(groups).map((id) => [`guide_${id}`, END]));

/** Who looks for his heroes among the stages finds them again. */
const heroesHint = [{ view: view.stages, widget: tab.heroes, wait: 4000 }];

export default [
  grouped('guide', groups),
  grouped('optional', { '3-1': heroesHint, '4-1': heroesHint }),
  grouped('guideStory', stories),
  table('const', {
    FIRST_GUIDE_MOVE_SPEED: { value: 1200 },
    // what is said stands beyond the hand
    FIRST_TIPS_UP_OFFSET: { value: 60 },
    FIRST_TIPS_DOWN_OFFSET: { value: 130 },
  }),
];
