/** @namespace world */
import { classByName, createByName } from '#engine/registry';
import { pushView } from '#framework/actions/actionView';
import { def } from '#framework/def';
import { director } from '#framework/director';
import type { GameView } from '#framework/director/types';
import { addEventListener } from '#framework/events';
import { EventCost } from '#framework/evtd';
import { getClassName } from '#framework/helpers/classNames';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getServerTime, OneMinute } from '#framework/time/serverTime';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import { Translate } from '#framework/values/translate';
import { network } from '#net/network';
import type { Answer, ReplyTo } from '#net/reply';
import { route } from '#net/route';
import { lasting } from '#player/lasting';
import { getPrivilegeSource } from '#player/privilege';
import { LINE_PATHS, type StageLine } from './lines.ts';
import { progressOf, progressSource } from './progress.ts';
import { mayChallengeQuickly } from './quickChallenge.ts';

declare module '#framework/kuser' {
  interface User {
    stageManager: StageManager;
  }
}

const FAST_LOOT = 'adventure.PanelAdvFast';

type QuickChallenge = DataSource<number | undefined>;

/** How far the player is on the stage ladder, and what waits for him there. */
export class StageManager {
  /** the highest stage that he has passed */
  readonly passStage1 = passStage(1);
  /**
   * Both passStage fields must stand above the stageCanReward ones: initialisers run from top to
   * bottom, and those take these sources as arguments.
   */
  readonly passStage2 = passStage(2);
  /** the reward for a stage waits to be claimed */
  readonly stageCanReward1 = canReward(1, this.passStage1);
  /**
   * Stays false until "doubleTeam" is open, even when an award is reached and unclaimed.
   */
  readonly stageCanReward2 = canReward(2, this.passStage2);
  /** the idle chest is worth a visit, and has nothing more to show */
  readonly advReward = new DataSource(false);
  readonly advFull = new DataSource(false);
  /** fast loot is free once more today */
  readonly freeFast = hasFreeFast();
  /**
   * True when at least one of the four dots is. This is the source that kuser.redot.advReward
   * holds, not the field advReward above, which knows only the idle chest.
   */
  readonly upMain: DataSource<boolean>;

  private quick1: QuickChallenge | undefined;
  private quick2: QuickChallenge | undefined;
  /**
   * Without a claim the time counts from 0.
   */
  private readonly claimed = kuser.remote.source('claimLootTs', 0);
  /**
   * Kept in a field because removeWatch in onDestroy needs the very function that addWatch was
   * given.
   */
  private readonly onClaim = () => this.updateTickMinus();

  constructor() {
    const { advReward, stageCanReward1, stageCanReward2, freeFast } = this;
    const dots = { advReward, stageCanReward1, stageCanReward2, freeFast };
    this.upMain = lasting(new Compose<boolean, typeof dots>(dots, (dot) => Object.values(dot).some(Boolean)));
    kuser.redot.advReward = this.upMain;
    // A claim recomputes the flags at once, so that they fall without waiting for the next tick.
    this.claimed.addWatch(this.onClaim);
    addEventListener(EventCost.updateTickMinus, this.updateTickMinus, this);
    if (classByName(FAST_LOOT)) addEventListener(def.OPEN_MOPPINGUP, openFastLoot);
  }

  /** 1 when the next stages can be fought in one go. Nobody reads enemies before the stage screen asks for it. */
  get dsCouldQuickChallenge1(): QuickChallenge {
    // Built on the first read and kept, so that later readers watch the same source.
    this.quick1 ??= couldQuickChallenge(1, 'mainPowerClient');
    return this.quick1;
  }
  get dsCouldQuickChallenge2(): QuickChallenge {
    this.quick2 ??= couldQuickChallenge(2, 'power2team');
    return this.quick2;
  }

  /** Once a minute. */
  updateTickMinus(): void {
    // Full minutes only: 3 minutes and 59 seconds are 3 and stay below a mark of 4.
    const minutes = Math.floor((getServerTime() - this.claimed.value) / OneMinute);
    const marks = getConst('ADV_TIMERANGE', [2, 4, 6, 8]);
    // With fewer than two marks this compares with undefined and stays false.
    this.advReward.value = minutes >= marks[1];
    this.advFull.value = minutes >= (marks.at(-1) as number);
  }

  /** What a whole county brings. `callback` hears of it only when it has been given. */
  requestCountyReward(id: number, callback: Answer<ReplyTo<typeof route.claimCountyFixedReward>>): void {
    // A reply code other than 0 ends the expression before `callback` is reached.
    network.request(route.claimCountyFixedReward, { id }, (reply) => reply.code || callback(reply));
  }

  onDestroy(): void {
    this.claimed.removeWatch(this.onClaim);
  }
}

/**
 * The progress source only says when to compute; the numbers are read afresh through progressOf.
 * At stage 12 the result is 11 until isPassLast is set, then 12. On stage 1, not yet passed, it is
 * 0.
 */
function passStage(line: StageLine): DataSource<number> {
  return lasting(
    new Translate(progressSource(line), () => {
      const { stageId, isPassLast } = progressOf(line);
      return isPassLast ? stageId : stageId - 1;
    }),
  );
}

/**
 * The parameter `power` is the name of a field in the player's data, while `power` inside the
 * callback is its value. As in passStage, progress is only watched here and read through
 * progressOf.
 */
function couldQuickChallenge(line: StageLine, power: 'mainPowerClient' | 'power2team'): QuickChallenge {
  const sources = { progress: progressSource(line), power: kuser.remote.source(power, 0) };
  return lasting(
    new Compose(sources, ({ power }) => {
      const { stageId, isPassLast } = progressOf(line);
      return mayChallengeQuickly(line, stageId, isPassLast, power ?? 0) ? 1 : undefined;
    }),
  );
}

function canReward(line: StageLine, passed: DataSource<number>): DataSource<boolean> {
  const sources = {
    passed,
    claimed: kuser.remote.source(`${LINE_PATHS[line]}.stageClaimed`, {}),
    isOpen: line === 1 || kuser.unlock.getOpenSource('doubleTeam'),
  };
  return lasting(
    new Compose<boolean, typeof sources>(sources, ({ passed, claimed, isOpen }) => {
      const awards = Object.values(table.getGroup('stageAward', line) ?? {});
      return !!isOpen && awards.some(({ id }) => id <= passed && !claimed?.[id]);
    }),
  );
}

/**
 * Three answers: 0 while the feature is closed, false when today's free uses are spent, true when
 * one is left. Whoever only tests for truth sees the first two alike.
 */
function hasFreeFast(): DataSource<boolean | 0> {
  const sources = {
    isOpen: kuser.unlock.getOpenSource('sweep'),
    privilege: getPrivilegeSource(),
    used: kuser.remote.source('counter.today.moppingFree', 0),
  };
  return lasting(
    new Compose<boolean | 0, typeof sources>(sources, ({ isOpen, privilege, used }) =>
      isOpen ? privilege.get('moppingFree') > (used ?? 0) : 0,
    ),
  );
}

/** Fast loot is a panel of the stage scene, which `force` does without. */
function openFastLoot(force = false): void {
  // A function, so that the panel is created only when it is shown, which may be after a change of
  // scene.
  const show = () => pushView(createByName(FAST_LOOT));
  // Compared by class name, as the scene is also created by name below; neither needs an import of
  // its class.
  const isThere = getClassName(director.scene.baseView) === 'adventure.SceneAdventure';
  if (force || isThere) show();
  else director.changeScene(createByName<GameView>('adventure.SceneAdventure'), false, undefined, show);
}
