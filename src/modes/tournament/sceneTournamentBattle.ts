/** @namespace battle */
import { ARMYTYPE } from '#battle/contracts/army';
import type { BattleRecord } from '#battle/record/record';
import { ArmyUpdateMethod, SceneBattleShow } from '#battle/scenes/sceneBattleShow';
import { Projectile } from '#battle/skill/projectile';
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { startParallel } from '#framework/actions/tasks';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sounds } from '#framework/sound/sounds';
import { num2str } from '#framework/text/shortNumber';
import { OtherPlayer } from '#hero/lists/otherPlayer';
import type { UserEmbattleRecord } from '#hero/records';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { getPower } from '#ui/rows/players';
import { PanelTournamentBattle } from './panelTournamentBattle.ts';
import type { TournamentAct } from './tournamentAct.ts';

const FIELD = 21;
const ABOVE_EDGE = 30;

type Done = () => unknown;

/**
 * Merged with the class below: it tells the compiler of parts that come with the skin, without
 * declaring fields that could overwrite them.
 */
export interface SceneTournamentBattle {
  gpPower1: Box;
  gpPower2: Box;
  blPower1: Label;
  blPower2: Label;
}

/** The ring of a tournament: the player's team stays, one opponent after the other comes to meet it. */
export class SceneTournamentBattle extends SceneBattleShow {
  readonly panel: PanelTournamentBattle;

  /**
   * The panel is made here, so that it can be reached as soon as the scene exists, but it is
   * pushed only in onCreate.
   */
  constructor(
    public opponent: UserEmbattleRecord,
    act: TournamentAct,
  ) {
    super('SceneAdvBattle', getConst('TournamentBattleMap', FIELD), sounds.battleMusic);
    this.panel = new PanelTournamentBattle(act);
  }

  override getSkipKey(): undefined {
    return undefined;
  }

  override onCreate(): void {
    super.onCreate();
    // Both widgets move to the lower edge and start hidden. startBattle shows the one for the
    // speed, and onBattleEnd hides both again.
    for (const widget of [this.widgetTimeScale, this.widgetSkip]) {
      Object.assign(widget, { top: undefined, bottom: ABOVE_EDGE, visible: false });
    }
    this.gpPower1.visible = this.gpPower2.visible = true;
    this.blPower1.text = num2str(kuser.remote.fetch('mainPowerClient', 0));
    // The armies set out before the panel is pushed, and no callback waits for them here.
    this.enterBothArmy();
    this.panel.initiator = this;
    director.scene.push(this.panel);
    setLocalTimeScale(1);
  }

  /**
   * Reads the opponent afresh. The field is public and may be replaced between fights, so it has
   * to be set before the new army is brought in.
   */
  override updateDefenderDetail(): void {
    const { opponent } = this;
    this.imgHead2.source = getAvatarSource(opponent);
    this.lbName2.text = opponent.nickName ?? '';
    this.lbLv2.text = String(opponent.level);
    this.blPower2.text = num2str(getPower(opponent));
    this.widgetCounty2.setEmabttle(this.defenders);
  }

  // The armies

  private get defenders() {
    // Built anew at each call, so that it fits whoever is the opponent at that moment.
    return new OtherPlayer(this.opponent).otherEmbattle;
  }

  enterBothArmy(done?: Done): void {
    this.bringBoth(ArmyUpdateMethod.updateRun, done);
  }

  /** Who has survived walks back to his place, and the next opponent comes. */
  updateBattleArmys(done?: Done): void {
    this.bringBoth(ArmyUpdateMethod.runUpdate, done);
  }

  /**
   * The method applies to the attacker alone; the defender runs in either way, since he is a
   * newcomer each time. done is called once both have arrived, and may be left out.
   */
  private bringBoth(method: ArmyUpdateMethod, done?: Done): void {
    startParallel([(arrived) => this.updateAttacker(arrived, method), (arrived) => this.updateDefender(arrived)], () =>
      done?.(),
    );
  }

  updateDefender(done?: Done): void {
    this.createArmyByEmabttle(this.defenders, ARMYTYPE.defend, ArmyUpdateMethod.updateRun, done);
  }

  /** His formation may have changed. */
  updateAttacker(done?: Done, method = ArmyUpdateMethod.onlyUpdate): void {
    // By default the attackers are just updated, without a run, which suits a change of formation
    // between fights. bringBoth passes a method of its own.
    this.createArmyByEmabttle(kuser.embattle.otherEmbattle, ARMYTYPE.attack, method, done);
  }

  // The fight

  startBattle(record: BattleRecord): void {
    // The widget is made visible and refreshed before the fight begins.
    this.widgetTimeScale.visible = true;
    this.widgetTimeScale.refresh();
    this.invokeBattle(record);
  }

  /**
   * The order matters: the container is updated and projectiles still in flight are finished
   * before the base class ends the battle, and the panel hears of it last, when the field is done.
   */
  override onBattleEnd(): void {
    this.widgetTimeScale.visible = this.widgetSkip.visible = false;
    this.container.update();
    // Object.values makes an array of its own, so an entity that leaves the dictionary while the
    // loop runs does not disturb it.
    for (const entity of Object.values(this.container.entityDict)) {
      if (entity instanceof Projectile) entity.finish();
    }
    super.onBattleEnd();
    this.panel.onBattleEnd();
  }
}
