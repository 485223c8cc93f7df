/** What all ready scenes share: who fights, the clock, speed and skip, and how the fight ends. */
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { classByName, createByName } from '#engine/registry';
import type { Label } from '#engine/text/label';
import { setLocalTimeScale } from '#framework/debug/timeScale';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { duration2mmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import type { WidgetCountryBattleFlag } from '#hero/factions/countryFlags';
import { dbUserBasic } from '#player/records/playerRecords';
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { View } from '#ui/view';
import type { UnitRecord } from '../record/record.ts';
import { Battle, BattleMode } from '../replay/battle.ts';
import { SceneBattle } from '../view/sceneBattle.ts';
import type { WidgetBossHp } from '../vis/widgetBossHp.ts';
import type { WidgetBattleSkip } from './widgetBattleSkip.ts';
import type { WidgetTimeScale } from './widgetTimeScale.ts';

/** the key of most fights */
const COMMON = 'commonSkip';

/** The parts of a battle skin: its first element is the strip at the top, its second one holds the controls. */
export interface StagedScene {
  widgetSkip: WidgetBattleSkip;
  widgetTimeScale: WidgetTimeScale;
  widgetBossHp?: WidgetBossHp;
  lbTimes: Label;
}

export abstract class StagedScene extends SceneBattle {
  isBattleEnd = false;
  /** seconds that the fight may take */
  protected timeLimit = 0;
  private countdown?: number;

  constructor(
    skin: string,
    readonly mapId: number,
    soundId?: number,
    readonly isBoss = false,
  ) {
    super(mapId, soundId);
    this.skin = skin;
  }

  // What a mode says

  updateAttacterDetail(): void {}
  updateDefenderDetail(): void {}

  /** Undefined: there is no skip button. The empty key is that of most fights. */
  getSkipKey(): string | undefined {
    return COMMON;
  }

  getTimeScaleKey(): string {
    return COMMON;
  }

  // The controls

  /** The strip at the top, and the controls. */
  protected get bands(): Box[] {
    return this.children.filter((child) => child !== this.world).slice(0, 2) as Box[];
  }

  protected setUp(): void {
    const { widgetSkip, widgetTimeScale, widgetBossHp } = this;
    this.updateAttacterDetail();
    this.updateDefenderDetail();
    const skipKey = this.getSkipKey();
    widgetSkip.visible = skipKey !== undefined;
    widgetSkip.mayAct = () => this.isFighting;
    if (skipKey !== undefined) widgetSkip.setKey(skipKey || COMMON, () => this.onSkip());
    widgetTimeScale.setKey(this.getTimeScaleKey(), setLocalTimeScale);
    if (widgetBossHp) widgetBossHp.visible = false;
    const [top] = this.bands;
    if (top.top === 0) top.top = director.notchSize;
  }

  /** The bars of the city, by their names: a fight may also be shown without a city. */
  protected pushBar(name: string, ...args: unknown[]): void {
    if (classByName(name)) director.scene.push(createByName<View>(name, ...args));
  }

  /** There is something left to skip. */
  private get isFighting(): boolean {
    return this.battle instanceof Battle && this.battle.mode === BattleMode.MODE_FIGHT;
  }

  onSkip(): void {
    if (this.battle instanceof Battle) this.battle.skip();
  }

  // The clock

  startCountup(seconds = this.timeLimit): void {
    this.stopCountup();
    this.timeLimit = seconds;
    this.countdown = clock.setInterval(this.showRest, this, OneSecond);
    this.showRest();
  }

  stopCountup(): void {
    clock.clearTimer(this.countdown);
    this.countdown = undefined;
  }

  private showRest(): void {
    const rest = this.timeLimit - this.totalTime;
    if (rest > 0) this.lbTimes.text = duration2mmss(rest * OneSecond);
    else this.stopCountup();
  }

  // The end

  override onBattleEnd(): void {
    setLocalTimeScale(1);
    this.isBattleEnd = true;
    this.stopCountup();
  }

  /** The game goes on at its own pace, also when the player leaves in the middle. */
  override onDestroy(): void {
    setLocalTimeScale(1);
    this.stopCountup();
    super.onDestroy();
  }
}

/** The heads of both sides, where a scene has one for each: the player's own … */
export interface OwnSide {
  imgHead1: Image;
  lbName1: Label;
  lbLv1: Label;
  widgetCounty1: WidgetCountryBattleFlag;
}

export function showOwnSide({ imgHead1, lbName1, lbLv1, widgetCounty1 }: OwnSide): void {
  const { nickName, level } = kuser.remote.data;
  imgHead1.source = getAvatarSource(kuser.remote.data);
  lbName1.text = nickName ?? '';
  lbLv1.text = String(level ?? 1);
  widgetCounty1.setEmabttle(kuser.embattle.otherEmbattle);
}

/** … and the enemy's. */
export interface EnemySide {
  imgHead2: Image;
  lbName2: Label;
  lbLv2: Label;
  widgetCounty2: WidgetCountryBattleFlag;
}

/** He comes into the statistics as the fight has shown him. */
export const shownEnemy = ({ imgHead2, lbName2, lbLv2 }: EnemySide) => ({
  icon: imgHead2.source as string,
  name: lbName2.text,
  lv: Number(lbLv2.text),
});

const MAX_AGE_SEC = 100;

/** An enemy who is a player: what is known of him at once, and the rest when it comes. */
export function showEnemyPlayer(scene: EnemySide, userId: string, units: readonly UnitRecord[]): void {
  const { imgHead2, lbName2, lbLv2, widgetCounty2 } = scene;
  const show = () => {
    const user = dbUserBasic.get(userId);
    imgHead2.source = getAvatarSource(user);
    lbName2.text = user.nickName ?? '';
    lbLv2.text = String(user.level ?? 1);
  };
  show();
  dbUserBasic.request([userId], MAX_AGE_SEC, show);
  widgetCounty2.setUnitDatas(units);
}
