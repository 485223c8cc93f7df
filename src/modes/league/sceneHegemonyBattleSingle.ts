/** @namespace battle */
import { armiesOf, type BattleRecord } from '#battle/record/record';
import { getBattleResult } from '#battle/results/panelBattleResult';
import type { ResultPanel } from '#battle/results/resultPanel';
import { SceneBattleCommon } from '#battle/scenes/sceneBattleCommon';
import { shownEnemy } from '#battle/scenes/stagedScene';
import type { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { sounds } from '#framework/sound/sounds';
import { num2str } from '#framework/text/shortNumber';
import { fetchCard } from '#player/boards/boardRow';
import { getAvatarSource } from '#ui/pictures/playerImages';
import type { ItemCount } from '#ui/rows/items';
import { getPower, shortName } from '#ui/rows/players';
import { PanelHegemonyBattleResult } from './panelHegemonyBattleResult.ts';

/** A fight against a stranger, whose power shows beside the player's own. Nobody skips it. */
export class SceneHegemonyBattleSingle extends SceneBattleCommon {
  /**
   * Only tells the type. A real field declaration could reset what the base class has put there.
   */
  declare blPower1: Label;

  /**
   * The first of the enemies is the one shown. These fields are set only after super returns, so
   * nothing called from the base constructor may read them. Without a won box newBox is undefined.
   */
  constructor(
    record: BattleRecord,
    private readonly enemies: readonly string[],
    protected readonly reward: readonly ItemCount[],
    private readonly newBox: number | undefined,
    mapId: number,
  ) {
    super('SceneAdvBattle', mapId, record, sounds.battleMusic);
  }

  override onCreate(): void {
    super.onCreate();
    // Runs after the base class has set up the scene; a skin without one of these groups is
    // allowed.
    for (const power of [this.gpPower1, this.gpPower2]) if (power) power.visible = true;
    this.widgetSkip.visible = false;
    this.blPower1.text = num2str(kuser.remote.fetch('mainPowerClient', 0));
  }

  /**
   * The army is there at once from the record, but name, level and power need the stranger's card.
   * The labels are emptied first so that nothing wrong stands there until it comes, and a card
   * that comes after the scene is gone is ignored.
   */
  override updateDefenderDetail(): void {
    const { enemies, lbName2, lbLv2, blPower2, imgHead2 } = this;
    lbName2.text = lbLv2.text = blPower2.text = '';
    this.widgetCounty2.setUnitDatas(armiesOf(this.battleData)[1]);
    fetchCard(enemies[0], (card) => {
      if (this.destroyed) return;
      lbName2.text = shortName(card.nickName);
      lbLv2.text = String(card.level ?? 1);
      blPower2.text = num2str(getPower(card));
      imgHead2.source = getAvatarSource(card);
    });
  }

  override onBattleEnd(): void {
    super.onBattleEnd();
    const { battleData } = this;
    const panel = this.resultPanel();
    // The panel gets its details before it is pushed, so they are there when it is shown.
    panel.ibsd = { battleData, win: battleData.win, def: shownEnemy(this) };
    director.scene.push(panel);
  }

  /**
   * Builds the panel afresh on each call. A subclass can put another result here and still use the
   * reward, which is protected for that.
   */
  protected resultPanel(): ResultPanel {
    return new PanelHegemonyBattleResult(getBattleResult(this.battleData, true, false), this.reward, this.newBox);
  }
}
