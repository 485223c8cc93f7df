/** @namespace revolt */
import type { BattleRecord } from '#battle/record/record';
import { PanelRevoltBattleResult2 } from '#battle/results/panelRevoltBattleResult2';
import { headOfArmy, SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { type BossRecord, spoilsOf } from './records.ts';

const MUSIC = 100009;
const KEY = 'revoltSkip';

/** A fight with the world boss. By its end another one may stand there: the scene remembers whom it shows. */
export class SceneRevoltBattle2 extends SceneBattleCommon {
  /**
   * The default for `boss` is read when the scene is made. The manager puts a new record in place
   * with each answer, so this one goes on describing whom he fought.
   */
  constructor(
    mapId: number,
    record: BattleRecord,
    private readonly damage: number,
    /** it was the last blow */
    private readonly isTaken: boolean,
    private readonly attempts: number,
    private readonly boss: BossRecord | undefined = kuser.revoltManger.bossData,
  ) {
    super('SceneRevoltBattle2', mapId, record, MUSIC, true);
  }

  override getSkipKey = (): string => KEY;
  override getTimeScaleKey = (): string => KEY;

  override updateDefenderDetail(): void {
    const { boss } = this;
    if (!boss) return;
    const { Army, name } = boss.cdata;
    const head = headOfArmy(Army);
    this.widgetCounty2.setArmy(Army);
    this.lbName2.text = name;
    // The level of this very boss comes first, then that of the head of his army, and 1 if neither
    // is known.
    this.lbLv2.text = String(boss.worldLevel ?? head?.level ?? 1);
    if (head) this.imgHead2.source = head.icon;
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { attempts, battleData, boss, damage, isTaken, widgetBossHp } = this;
    // `||` also passes over a maximum of 0 in the widget and takes the life from the record. If
    // that is missing too, the share is 0 instead of a division by zero. 60 damage on 3000 gives
    // 0.02.
    const life = widgetBossHp?.hpMax || (boss?.maxHp ?? 0);
    const reward = boss ? spoilsOf(boss.cdata, attempts, isTaken) : [];
    const panel = new PanelRevoltBattleResult2(reward, damage, toPercent(life ? damage / life : 0));
    // `win` is true whether or not the boss fell; `isTaken` only has a say in the spoils.
    panel.ibsd = { battleData, win: true, def: shownEnemy(this) };
    director.scene.push(panel);
  }
}
