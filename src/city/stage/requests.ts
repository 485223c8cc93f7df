/** What the server keeps and answers of the stage ladder. */
import type { WireRecord } from '#battle/record/wire';
import type { ItemCount } from '#ui/rows/items';
import type { StageLine } from './lines.ts';

type Loot = {
  reward?: ItemCount[];
  /** heroes who were taken prisoner, by item */
  capture?: number[];
  /** offers that turned up: rows of "mysterious" */
  mysterious?: number[];
};

declare module '#framework/protocol' {
  interface PlayerDocument {
    stage: StageProgress;
    stage2: StageProgress;
    /** since when loot has been gathering */
    claimLootTs: number;
  }

  interface StageProgress {
    stageId: number;
    /** the last stage of a county is won, and the next county not entered yet */
    isPassLast: boolean;
    stageClaimed: Record<string, boolean>;
    stageDiamondCount?: number;
  }

  interface Requests {
    /** `aid`: another enemy, in a story */
    'game.handler.farmBoss': { ask: { type: StageLine; aid?: number }; reply: { data: WireRecord } };
    /** `boss`: for the fight that was won, else what has gathered meanwhile, in seconds */
    'game.handler.claimFarmReward': {
      ask: { type: StageLine; boss: boolean };
      reply: Loot & { farmTime?: number; floatReward?: ItemCount[] };
    };
    'game.handler.passLastStage': { ask: { type: StageLine }; reply: object };
    'game.handler.farmBossFast': { ask: { type: StageLine }; reply: { reward?: ItemCount[] } };
    'game.handler.moppingUp': { ask: object; reply: Loot };
    'game.handler.claimStageAward': { ask: { type: StageLine; id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimCountyFixedReward': { ask: { id: number }; reply: { reward?: ItemCount[] } };
    'game.handler.claimCountStageDiamond': { ask: object; reply: { reward?: ItemCount[] } };
  }
}
