/*
 * Sets up states of the ladders, the camps, the hero quests and the recruit orders, and opens the
 * page or button that shows them. Each function that needs data writes it to the player's remote
 * data first and creates the view afterwards, so the view finds it when it is built. Most return
 * the view; the two that go through an activity's openPanel return nothing, because the activity
 * puts its page on the scene itself.
 */
import { questId } from '#content/tables/events';
import { campsId, heroQuestId, ladderIds } from '#content/tables/ids';
import { Group } from '#engine/display/group';
import { kuser } from '#framework/kuser';
import type { HeroQuest } from '../heroQuest/heroQuest.ts';
import { PanelHeroQuest } from '../heroQuest/panelHeroQuest.ts';
import { BtnCreateRecruit } from '../recruits/btnCreateRecruit.ts';
import { PanelCreateRecruit } from '../recruits/panelCreateRecruit.ts';
import { PanelCreateRecruitVipGift } from '../recruits/panelCreateRecruitVipGift.ts';
import { PanelHeroesCome } from './panelHeroesCome.ts';

const { zhaoyun: HEROES, blade: BLADE } = ladderIds;

/**
 * Begun long ago and, with a negative end, never over, so the activity does not depend on the day
 * it is looked at.
 */
function reach(activity: number, record: object): void {
  kuser.remote.apply({ [`activity.${activity}`]: { b: 1, e: -1, record } });
}

export function ladderOfHero(): PanelHeroesCome {
  reach(HEROES, { stage: 3 });
  return new PanelHeroesCome(1);
}

export function ladderFinished(): PanelHeroesCome {
  reach(HEROES, { stage: 9 });
  return new PanelHeroesCome(1);
}

export function ladderOfBlade(): PanelHeroesCome {
  reach(BLADE, { stage: 1 });
  return new PanelHeroesCome(2);
}

export function ladderAlone(): void {
  reach(HEROES, { stage: 3 });
  kuser.activityMan.getActivity(HEROES)?.openPanel();
}

export function ladderOfCamps(): void {
  // Camps keep a stage for each camp by its number, where a ladder keeps a single number.
  reach(campsId, { stage: { 1: 3 } });
  kuser.activityMan.getActivity(campsId)?.openPanel();
}

export function heroQuests(): PanelHeroQuest {
  // Date.now() counts milliseconds and the record seconds; 500,000 seconds are a little under six
  // days.
  const ends = Math.floor(Date.now() / 1000) + 500_000;
  kuser.remote.apply({
    [`activity.${heroQuestId}`]: { b: 1, e: ends },
    questActivity: Object.fromEntries([-1, 20, 2, 1].map((progress, i) => [questId(heroQuestId, i + 1), [progress]])),
  });
  return new PanelHeroQuest(kuser.activityMan.getActivity(heroQuestId) as HeroQuest);
}

/**
 * Only order 43 varies, the one that recruitOrders opens.
 */
const orders = (progress: number) => kuser.remote.apply({ aquest: { 41: [-1], 42: [-1], 43: [progress], 44: [0] } });

export function recruitOrders(): PanelCreateRecruit {
  orders(9);
  return new PanelCreateRecruit(43);
}

export const recruitNotice = () => new PanelCreateRecruitVipGift();

export function recruitButton(): Group {
  orders(15);
  const group = new Group();
  group.addChild(new BtnCreateRecruit());
  return group;
}
