/** What follows a fight with the boss of a stage, on both lines: the claim, the result, and the way back. */

import type { StatisticsRecord } from '#battle/results/panelBattleStatistics';
import type { ReplayScene } from '#battle/scenes/replayScene';
import type { BestPass } from '#battle/vis/widgetBattleBestPass';
import { isAnswered } from '#framework/answered';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { callTwiceLater } from '#framework/plat/environment';
import { WidgetItemExReward2S } from '#items/cells/rewardCells';
import { revealNewHeroes } from '#items/rewards/newHeroes';
import { getLoginAgent } from '#net/loginAgent';
import { isLineLost } from '#net/lostLine';
import { network } from '#net/network';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import type { StageRow } from '#player/records/stages';
import { fliterAward } from '#ui/costs/awards';
import { IsIOSPay } from '#ui/device/channels';
import { playRewardFlyAni } from '#ui/rewardFly';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';
import type { SceneAdventure } from '../sceneAdventure.ts';
import { toStages } from '../toStages.ts';
import { PanelAdvBattleResult } from './panelAdvBattleResult.ts';

/**
 * What both boss scenes offer to this report, so that one set of functions serves fights with one
 * team and with two.
 */
export interface BossScene extends ReplayScene {
  readonly td: StageRow;
  readonly isLastStage: boolean;
  /** who was shown as the enemy */
  readonly enemy: { icon?: string; name: string; lv: number };
}

/**
 * Marks in the local data that the first recharge was offered after a defeat; it is offered there
 * once.
 */
const POPPED = 'firstRechargePop';
/**
 * Marks in the player's data that the hero quest was offered after a defeat.
 */
const FAILED = 'failHeroQust';

interface Bag extends View {
  getBagFlyPos(): { x: number; y: number };
}

export function reportFight(scene: BossScene): void {
  if (scene.battleData.win) claim(scene);
  else tellDefeat(scene);
}

type OnStages = (stages: SceneAdventure) => unknown;

/** `prepare` comes before the stage scene opens, `then` when it stands. */
function goBack(scene: BossScene, then?: OnStages, prepare?: OnStages): void {
  toStages(scene.td.type, then, (stages) => {
    // The way to the next county is played only after a victory with a stage still to come. It is
    // set before prepare runs, and so before the scene opens.
    stages.needPlayNextCountyAni = scene.battleData.win && !scene.isLastStage;
    prepare?.(stages);
  });
}

function showResult(
  scene: BossScene,
  reward: readonly ItemCount[] | null,
  before: { level: number; xp: number },
  then: (panel: PanelAdvBattleResult) => unknown,
): void {
  const { battleData, td, isLastStage, enemy } = scene;
  // The panel waits for this reply, which brings the best pass of the stage; without a result the
  // panel simply gets undefined.
  network.request(route.queryGlobalInfo, { type: 'stage', path: td.id }, ({ result }) => {
    const ued = result as BestPass | undefined;
    const panel = new PanelAdvBattleResult(battleData, reward, null, isLastStage, ued, before.level, before.xp);
    panel.ibsd = { battleData, win: battleData.win, def: enemy } satisfies StatisticsRecord;
    panel.t2 = td.type === 2;
    // The panel is handed on because flyReward is filled in only while it is shown, so the caller
    // must read it at closing time.
    panel.byClose(() => then(panel)); // and not when the scene ends under it, as at a logout
    director.scene.push(panel);
  });
}

// Won

function claim(scene: BossScene): void {
  const { td } = scene;
  // Taken before the request, so that the result's level bar starts from the old values whatever
  // the claim changes in the player's data.
  const { level, xp } = kuser.remote.data;
  requestOnce(route.claimFarmReward, { type: td.type, boss: true }, (reply) => {
    if (reply.code) {
      error(`claim farm boss reward fail:${td.id} code:${reply.code}`);
      if (reply.code === code.UNAUTH_STATE) getLoginAgent().alertDisconnect();
      // With a lost line the player stays where he is. After another failure he goes back to the
      // stages without a result, but may still see the offer.
      if (!isLineLost(reply.code)) goBack(scene, () => offerFirstRecharge(td));
      return;
    }
    const reward = fliterAward(reply.reward ?? []);
    delete reply.reward; // the result shows it
    delete reply.floatReward;
    // Set only after a successful claim; a failed one leaves the flag as it was.
    scene.reportResult = true;
    showResult(scene, reward, { level, xp }, ({ flyReward }) => {
      goBack(scene, (stages) => {
        // If the panel closes before its rewards have all appeared, flyReward is still undefined
        // and nothing flies. The delay gives the stage scene time to lay itself out.
        if (flyReward?.length) callTwiceLater(() => flyIntoBag(stages, flyReward));
        revealNewHeroes(reward);
        // On the first line this offer is left out with this kind of payment; on the second it is
        // made regardless.
        if (td.type !== 1 || !IsIOSPay()) offerFirstRecharge(td);
      });
    });
  });
}

function flyIntoBag(stages: SceneAdventure, flying: NonNullable<PanelAdvBattleResult['flyReward']>): void {
  const bar = stages.scene?.findLastViewByName('main.WidgetMainBottom') as Bag | undefined;
  // The bar is found by name in the stage scene. If it is not there the flight is skipped, which
  // costs only the animation, as the reward was claimed earlier.
  if (bar) playRewardFlyAni(WidgetItemExReward2S, flying, bar.getBagFlyPos());
}

function offerFirstRecharge({ id }: StageRow): void {
  const stages = getConst<readonly number[]>('FIRST_RECHARGE_STAGES', [10, 20]);
  // With the default list a victory at stage 10 or 20 makes the offer and one at 11 does not; a
  // player who has already paid is never asked here.
  if (!kuser.firstRecharge.hasRechagre.value && stages.includes(id)) dispatchEvent(def.openFirstRecharge);
}

// Lost

function tellDefeat(scene: BossScene): void {
  scene.reportResult = true;
  kuser.guide?.setTempData('stageFail', scene.td.id);
  // The failed stage is stored first, so that the update can react to it. Only then is
  // playingGuide read, since the update may have started a tutorial.
  kuser.guide?.update();
  if (kuser.playingGuide.value) return; // the tutorial leads on
  // Level 1 and no experience are mere fillers: the panel draws its level bar only for a victory.
  showResult(scene, null, { level: 1, xp: 0 }, () => {
    // before the stage scene lets its own offers come forward
    goBack(scene, undefined, (stages) => stages.byCreate(() => consoleHim(scene.td, stages)));
  });
}

/** At most one offer that could help. */
function consoleHim({ id }: StageRow, stages: SceneAdventure): void {
  const isOffered = isAnswered(def.openFirstRecharge) && !kuser.firstRecharge.hasRechagre.value;
  if (isOffered && !kuser.localData.get(POPPED, 0)) {
    // Marked before the event is sent. The next defeat passes this block and can reach the hero
    // quest.
    kuser.localData.set(POPPED, 1);
    dispatchEvent(def.openFirstRecharge);
    return;
  }
  const quests = getConst<readonly number[]>('heroQuestStages', [5, 6, 7]);
  if (kuser.getData(FAILED) || !quests.includes(id)) return;
  const offer = kuser.activityMan.getOpenActivityByClientType('heroQuest');
  if (!offer) return;
  // Marked only once an open activity is found, so a defeat at stage 5 without one does not use up
  // the single chance.
  kuser.setData(FAILED, 1);
  // Index 0 puts this offer ahead of those already waiting in the stage scene.
  stages.addInvokeDisplayAtIndex(() => offer.invokeDisplay(), 0);
}
