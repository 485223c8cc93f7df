/**
 * Before a stage of the history dungeon, with the stars that it has brought so far.
 *
 * @namespace embattle
 */
import { Image } from '#engine/display/image';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import { Comparison } from './comparison.ts';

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

const STARS = 3;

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
    for (let n = 0; n < STARS; n++) {
      const source = n < stars ? 'YZZL_star_small_png' : 'YZZL_star_grey_png';
      gpStar.addChild(Object.assign(new Image(), { source }));
    }
    this.lbStageNum.text = String(stage.stageId);
    if (pub.language === 'en') this.imgStage.showing = false; // it says what the number counts, in Chinese
    this.showArmies(table.get('hdStage', stage.stages[0]).Army, itoa);
  }

  protected override fight(): void {
    this.startFight();
    this.close();
  }
}
