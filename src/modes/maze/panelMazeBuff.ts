/** @namespace maze */
import type { Box } from '#engine/display/box';
import type { Label } from '#engine/text/label';
import { exact } from '#framework/helpers/numbers';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { str } from '#framework/strings';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { getContryText, getJobText } from '#ui/texts/heroTexts';
import type { MazeEventRow } from './rows.ts';

/** A blessing that he has just found. */
export class PanelMazeBuff extends panel('PanelMazeBuff') {
  constructor(private readonly blessing: MazeEventRow) {
    super();
  }

  override onCreate(): void {
    sound.play(sounds.grown);
    const { country, job, atkUp, hpMaxUp, defUp } = this.blessing;
    tap(this.bnConfirm, this.close, this);
    this.show(this.gpAtk, this.lbAtk, atkUp);
    this.show(this.gpHp, this.lbHp, hpMaxUp);
    this.show(this.gpDef, this.lbDef, defUp);
    // A country or job that is 0 or missing drops out, and the number of names left picks the
    // text: none gives lbMazeBuff1, one gives lbMazeBuff2, both give lbMazeBuff3 with the country
    // first.
    const whom = [country && getContryText(country), job && getJobText(job)].filter(Boolean);
    this.lbTarget.text = str(`lbMazeBuff${whom.length + 1}`, ...whom);
  }

  private show(group: Box, label: Label, lift?: number): void {
    // A lift of 0 counts like a missing one: the whole group goes and its label is left alone.
    group.showing = !!lift;
    // Lifts are fractions, so 0.15 reads as 15%. The product goes through exact because 100 * 0.07
    // is 7.000000000000001 in floating point.
    if (lift) label.text = `${exact(100 * lift)}%`;
  }
}
