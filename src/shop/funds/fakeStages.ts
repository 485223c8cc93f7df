/** For tests below the stage ladder: how many stages the player has passed. */
import { kuser } from '#framework/kuser';
import { Translate } from '#framework/values/translate';

export class FakeStages {
  readonly passStage1 = new Translate(kuser.remote.source('stage.stageId', 1), (next) => next - 1).forever();
}
