/**
 * Before a stage of the history dungeon, with the stars that it has brought so far.
 *
 * @namespace embattle
 */
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import { Comparison } from './comparison.ts';
import { showStars } from './stars.ts';

declare module '#framework/tables' {
  interface Tables {
    hdStage: HdStageRow;
  }
}

export interface HdStageRow {
  /** the enemy armies */
  Army: readonly number[];
}

/** The row of a stage in its dungeon. */
export interface HistoryStage {
  stageId: number;
  /** rows of "hdStage" */
  stages: readonly number[];
}

export class PanelEmbattleHistoryDungeon extends panel('PanelEmbattleHistoryDungeon', {}, Comparison) {
  constructor(
    private readonly stars: number,
    private readonly stage: HistoryStage,
    private readonly startFight: () => unknown,
  ) {
    super();
  }

  protected override showEnemySide(): void {
    const { stars, stage, gpStar } = this;
    showStars(gpStar, stars);
    // the picture before the number says what it counts, which English says in its text
    const isEnglish = pub.language === 'en';
    this.lbStageNum.text = isEnglish ? str('lbStage1', stage.stageId) : String(stage.stageId);
    if (isEnglish) this.imgStage.showing = false;
    this.showArmies(table.get('hdStage', stage.stages[0]).Army, itoa);
  }

  protected override fight(): void {
    this.startFight();
    this.close();
  }
}
