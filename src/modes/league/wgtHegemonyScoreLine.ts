/** @namespace global */
import { widget } from '#engine/skins/skinned';

/** A score beside the way. */
export class WgtHegemonyScoreLine extends widget('WgtHegemonyScoreLine') {
  constructor(score: number) {
    super();
    this.lbScore.text = String(score);
  }
}
