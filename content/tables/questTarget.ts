/**
 * The quests that lead through the game, one after another: where the player stands, what is new to him, and what he
 * needs for it.
 */
import { itemIds } from '#framework/def/items';
import type { QuestTargetRow } from '#ui/heads/widgetTitleBtn';
import type { ItemCount } from '#ui/rows/items';
import { hourly, levelAtStage } from './curves.ts';
import { go } from './forward.ts';
import { equipId } from './ids.ts';
import { counted, type Pair } from './names.ts';
import { table, texts } from './table.ts';

const { ITEM_GOLD, ITEM_HERO_EXP, ITEM_DIAMOND, ITEM_HERO_RECRUIT } = itemIds;

type Quest = Pick<QuestTargetRow, 'count' | 'reach' | 'deed' | 'forward'> & { name: Pair; gifts?: ItemCount[] };

/** What each kind asks for; the number is filled in. The slip has room for 14 letters; longer words are smaller. */
const asks = {
  stage: [['通过第{0}关', 'Clear stage {0}'], go.stages],
  level: [['主公升至{0}级', 'Lord level {0}'], go.stages],
  heroLevel: [['武将升至{0}级', 'Hero level {0}'], go.heroLevel],
  heroStar: [['一名武将升星{0}次', 'Add {0} star(s) to a hero'], go.heroStar],
  skillLevel: [['技能升至{0}级', 'Skill level {0}'], go.skills],
  team: [['{0}名武将上阵', 'Field {0} heroes'], go.heroes],
  worn: [['穿戴{0}件装备', 'Wear {0} item(s)'], go.heroes],
  enhanced: [['装备强化至{0}级', 'Gear level {0}'], go.heroes],
  refined: [['一件装备精炼{0}次', 'Refine one item {0}x'], go.refining],
  fastLoot: [['速战一次', 'Use Blitz'], go.fastLoot],
  assists: [['{0}名武将助战', 'Have {0} assist(s)'], go.assists],
  gems: [['镶嵌{0}颗宝石', 'Set {0} gem(s)'], go.gems],
  runes: [['佩戴{0}枚符文', 'Wear {0} rune(s)'], go.runes],
} as const;

export const reach = (kind: keyof typeof asks, count: number, gifts?: ItemCount[]): Quest => {
  const [text, forward] = asks[kind];
  return { name: counted(text, count), count, reach: kind, forward, gifts };
};
const act = (deed: Quest['deed'], name: Pair, forward: number, gifts?: ItemCount[]): Quest => ({
  ...{ name, count: 1, deed, forward, gifts },
});

/** Plain pieces, by their places. */
const pieces = (quality: number, ...slots: number[]): ItemCount[] =>
  slots.map((slot) => [equipId(quality, 0, slot), 1]);
const diamonds = (count: number): ItemCount[] => [[ITEM_DIAMOND, count]];
const calls = (count: number): ItemCount[] => [[ITEM_HERO_RECRUIT, count]];

/** None asks for what the player cannot have yet: heroes never outgrow him, and features open at his level. */
const quests: Quest[] = [
  // the first hour: a heroes' team, and what it wears
  reach('stage', 1, pieces(3, 1, 3)),
  reach('worn', 2),
  reach('stage', 2),
  reach('heroLevel', 2),
  reach('team', 3, pieces(3, 2)),
  reach('stage', 3, diamonds(30)),
  act('idleLoot', ['领取挂机收益', 'Take idle loot'], go.chest, pieces(3, 5)),
  reach('stage', 5, diamonds(30)),
  reach('heroLevel', 5, pieces(3, 4, 6)),
  reach('enhanced', 3),
  reach('stage', 8, calls(1)),
  reach('team', 4), // his place opens at level 6
  reach('fastLoot', 1, diamonds(20)),
  reach('skillLevel', 3),
  reach('stage', 10, calls(2)),
  act('recruit', ['观星招贤一次', 'Summon a hero'], go.summons),
  reach('heroStar', 1, diamonds(50)),
  reach('heroLevel', 10),
  // the first days
  reach('stage', 15, calls(1)),
  reach('team', 5, diamonds(50)),
  reach('worn', 10),
  reach('enhanced', 10),
  reach('stage', 20, calls(2)),
  reach('heroLevel', 15, calls(2)),
  reach('heroStar', 3),
  reach('stage', 25, calls(1)),
  reach('level', 20, diamonds(50)),
  reach('assists', 1, calls(1)),
  reach('skillLevel', 8),
  reach('stage', 30, calls(2)),
  reach('heroLevel', 22),
  reach('worn', 20),
  reach('stage', 35, calls(1)),
  reach('refined', 1, pieces(4, 1, 3)),
  reach('assists', 3, pieces(4, 2, 5)),
  reach('stage', 42, pieces(4, 4, 6)),
  reach('gems', 1, diamonds(50)),
  reach('heroStar', 5),
  reach('gems', 4),
  reach('stage', 50, calls(2)),
  reach('runes', 1, diamonds(50)),
  // the first weeks
  reach('refined', 3),
  reach('heroLevel', 35),
  reach('stage', 60, calls(3)),
  reach('assists', 8),
  reach('level', 45, diamonds(100)),
  reach('stage', 75, calls(3)),
  reach('skillLevel', 20),
  reach('gems', 12),
  reach('stage', 90, calls(3)),
  reach('runes', 6, diamonds(100)),
  reach('stage', 120, calls(5)),
  reach('heroStar', 10, diamonds(100)),
  reach('stage', 150, calls(5)),
];

export const questNames = quests.map(({ name }) => name);

/** The first quest of a kind that asks for so many. */
export const firstQuest = (kind: Quest['reach'], least = 0): number =>
  quests.findIndex(({ reach, count }) => reach === kind && count >= least) + 1;

/** The stage at which a quest comes up. */
const stageAt = (index: number): number =>
  quests.slice(0, index + 1).findLast(({ reach }) => reach === 'stage')?.count ?? 1;

function rewardOf({ gifts = [] }: Quest, index: number): ItemCount[] {
  const { gold, heroExp } = hourly(levelAtStage(stageAt(index)));
  return [[ITEM_GOLD, gold], [ITEM_HERO_EXP, heroExp], ...gifts];
}

const rows = quests.map((quest, i) => {
  const { gifts: _, name, ...row } = quest;
  const numbered = { id: i + 1, order: i + 1, prev: i || undefined, desc: name[0], ...row };
  return { ...numbered, showProgress: row.count > 1 ? 1 : undefined, fixedReward: rewardOf(quest, i) };
});

/** The quest of a player who has won so many stages. */
export const questAtStage = (won: number): number =>
  (rows.find(({ reach, count }) => reach === 'stage' && count > won) ?? rows[rows.length - 1]).id;

export default [table('questTarget', rows), texts({ lbUndone: '(未完成)', lbFinish: '(已完成)' })];
