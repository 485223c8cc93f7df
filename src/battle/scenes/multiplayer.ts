/**
 * Ready scenes for fights of two teams a side, with a callback for the end in place of a class of the mode's own.
 *
 * @namespace com
 */
import { director } from '#framework/director';
import { sounds } from '#framework/sound/sounds';
import { battleTools } from '#player/login/developerQueries';
import { decode } from '../record/decode.ts';
import { armiesOf, type BattleRecord, type UnitRecord } from '../record/record.ts';
import { toCity } from '../view/toCity.ts';
import { SceneBattle10V10 } from './sceneBattle10V10.ts';
import { SECOND, type WidgetBattle10V10Head } from './widgetBattle10V10Head.ts';

const SKIN = 'SceneBattle10V10';

type End = () => unknown;

abstract class Ready extends SceneBattle10V10 {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly callback: End | undefined,
    soundId: number,
  ) {
    super(SKIN, mapId, record, soundId);
  }

  override onBattleEnd(): void {
    // The scene completes its own end first, because the callback may lead away from it. Without a
    // callback nothing more follows here.
    super.onBattleEnd();
    this.callback?.();
  }
}

/**
 * The number of ids decides on the split, not the units. With two ids, units whose `pos` is below
 * `SECOND` go to the first head and the rest to the second. With one id the first head gets all
 * units, whatever their `pos`, and the second is hidden.
 */
function showPlayers(heads: WidgetBattle10V10Head[], userIds: readonly string[], units: readonly UnitRecord[]): void {
  const shares =
    userIds.length > 1 ? [units.filter(({ pos }) => pos < SECOND), units.filter(({ pos }) => pos >= SECOND)] : [units];
  heads.forEach((head, i) => {
    head.visible = i < shares.length;
    // A hidden head gets no data, as there is no share for it.
    if (head.visible) head.setData(userIds[i], shares[i]);
  });
}

/** One or two players a side. */
export class SceneBattle10V10Common extends Ready {
  /**
   * `attackers` and `defenders` are assigned only once `super` has returned. The update methods
   * below read them, so no parent constructor may call those.
   */
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly attackers: readonly string[],
    private readonly defenders: readonly string[],
    callback?: End,
    soundId = sounds.battleMusic,
  ) {
    super(mapId, record, callback, soundId);
  }

  override onCreate(): void {
    super.onCreate();
    // Comes after the parent's `onCreate`, so that this has the last word on whether the widget is
    // seen.
    this.widgetSkip.visible = false;
  }

  override updateAttacterDetail(): void {
    showPlayers([this.widgetHead1, this.widgetHead2], this.attackers, armiesOf(this.battleData)[0]);
  }

  override updateDefenderDetail(): void {
    showPlayers([this.widgetHead3, this.widgetHead4], this.defenders, armiesOf(this.battleData)[1]);
  }
}

/** The player with both of his teams, against one enemy. */
abstract class OwnTeams extends Ready {
  /**
   * Both teams belong to the player, so a single head stands for the whole side.
   */
  override updateAttacterDetail(): void {
    this.widgetHead1.setUser(true);
    this.widgetHead2.visible = false;
  }

  /**
   * Only hides the spare head. A subclass calls this and then fills `widgetHead3` with its own
   * kind of enemy.
   */
  override updateDefenderDetail(): void {
    this.widgetHead4.visible = false;
  }
}

export class SceneBattle10V10pvp extends OwnTeams {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly enemyId: string,
    callback?: End,
    soundId = sounds.battleMusic,
  ) {
    super(mapId, record, callback, soundId);
  }

  override updateDefenderDetail(): void {
    super.updateDefenderDetail();
    this.widgetHead3.setData(this.enemyId, armiesOf(this.battleData)[1]);
  }

  /**
   * The same key as for the time scale below, so whatever is looked up by it comes out alike for
   * skipping and for speed.
   */
  override getSkipKey(): string {
    return 'abattoirSkip';
  }

  override getTimeScaleKey(): string {
    return 'abattoirSkip';
  }
}

export class SceneBattle10V10pve extends OwnTeams {
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly enemy: { armys: readonly number[] },
    callback?: End,
    soundId = sounds.battleMusic,
  ) {
    super(mapId, record, callback, soundId);
  }

  override updateDefenderDetail(): void {
    super.updateDefenderDetail();
    // The ids are spread: `setArmy` takes them as separate arguments, not as a list.
    this.widgetHead3.setArmy(...this.enemy.armys);
  }
}

const TEST_MAP = 101;

// Handed over as soon as this module is loaded, but the record is decoded and the scene built only
// when the function is called.
battleTools.replayTeams.fill((record, attackers, defenders) =>
  director.changeScene(new SceneBattle10V10Common(TEST_MAP, decode(record), attackers, defenders, toCity)),
);
