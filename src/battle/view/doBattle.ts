/** @namespace battle */
import { Action, type ActionCallback } from '#framework/actions/action';
import { PluginSkip } from '#ui/plugins/pluginSkip';
import type { BattleConfig } from '../contracts/battle.ts';
import { armiesOf } from '../record/record.ts';
import { Battle } from '../replay/battle.ts';
import type { SceneBattle } from './sceneBattle.ts';

/**
 * Both methods are optional, so a scene without them replays the fight just the same.
 */
type SkipButton = { [member in '_showSkip_' | '_hideSkip_']?: () => void };

/** Replays a record until its fight is over. */
export class DoBattle extends Action {
  /**
   * Read in onStart, like autoCamera, so both have to be set before the action starts.
   */
  loop = false;
  autoCamera = true;
  /**
   * Stays undefined when the record has no units, which is why onCancel asks before it calls
   * finish.
   */
  private battle?: Battle;

  constructor(
    private readonly scene: SceneBattle,
    private readonly config: BattleConfig,
    callback?: ActionCallback,
    private readonly otherArg?: unknown,
  ) {
    super(callback);
  }

  protected override onStart(): void {
    const { scene, otherArg, config, loop } = this;
    const { attackArmy, defendArmy, battlePos, data, reward, withRecruit } = config;
    if (!armiesOf(data).flat().length) {
      this.finish(); // the record was broken: there is an outcome, and nothing to see
      return;
    }
    const battle = new Battle(scene, attackArmy, defendArmy, battlePos, data);
    this.battle = battle;
    battle.otherArg = otherArg;
    if (reward) battle.setReward(reward);
    if (withRecruit) battle.withRecruit = true;
    if (loop) battle.setLoop();
    scene.autoCamera = this.autoCamera;
    scene.battle = battle;
    // Registered before the container takes the battle and before begin, so that even an early end
    // is heard. The destruction of the battle is what finishes this action.
    battle.byDestroy(() => this.onEnd());
    scene.container.addEntity(battle);
    battle.begin();
    this.skipButton[PluginSkip.SHOW_SKIP]?.();
  }

  private get skipButton(): SkipButton {
    return this.scene as SkipButton;
  }

  private onEnd(): void {
    this.skipButton[PluginSkip.HIDE_SKIP]?.();
    this.finish();
  }

  /**
   * After a normal end this class leaves the finished fight in scene.battle. A cancel clears it,
   * and the setter then also ends a spotlight that is still on.
   */
  protected override onCancel(): void {
    this.battle?.finish();
    this.scene.battle = null;
  }
}
