/**
 * Steps of sets of runes, as rows: on the hero's page, and in the details of a rune.
 *
 * @namespace runic
 */
import { row } from '#engine/skins/skinned';
import { pub } from '#framework/pub';
import { str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { getSkillDetail } from '../model/skillDetail.ts';
import type { TreasureSeriesRow } from '../rows.ts';
import { lookOf, type SetSkill } from './setSkills.ts';

/** The name with how many runes count, in the tint of the quality. */
const named = ({ name, quality }: TreasureSeriesRow, cnt: number, need: number): string =>
  `${name}(${Math.min(cnt, need)}/${need}),${quality},${Ground.paper}`;

/**
 * `setId` and `id` find the row in the table again, so a step carries no texts or colours itself.
 * `cnt` and `need` come ready counted from `getRunicSetSkills`.
 */
export type SetStep = Pick<SetSkill, 'setId' | 'id' | 'cnt' | 'need'>;

export class WidgetRunicSkill extends row<SetStep>()('WidgetRunicSkill') {
  override dataChanged(): void {
    const { setId, id, cnt, need } = this.data;
    const step = table.getFromGroup('treasureSeries', setId, id);
    // Whether the step works is judged by the row's own `count`: 2 runes of 4 give the dimmed
    // look, 4 of 4 the lit one.
    const { head, textColor, img2 } = lookOf(cnt >= step.count);
    this.headDot.source = head;
    this.actImg.source = img2;
    const told = `${getSkillDetail(step.skill)}&&${textColor}`;
    const form = pub.isLongLauage ? '{0@colorQ}: {1@color}' : '{0@colorQ}:{1@color}';
    // The second value goes with `{1@color}` and joins text and tint by `&&`, while `named`
    // separates its parts by commas for `{0@colorQ}`. The order of the values must match the
    // numbers in `form`.
    str_ts(this.skillDesc, null, form, named(step, cnt, need), told);
  }
}

export class WidgetRunicSkillDetail extends row<SetStep>()('WidgetRunicSkillDetail') {
  override dataChanged(): void {
    const { setId, id, cnt, need } = this.data;
    const step = table.getFromGroup('treasureSeries', setId, id);
    const { img, detailBG, detailColor } = lookOf(cnt >= step.count);
    this.imState.source = img;
    this.imgbk.source = detailBG;
    str_ts(this.suitCnt, null, '{0@colorQ}:', named(step, cnt, need));
    // `detailColor` is the same in both looks, so here the state shows in `img` and `detailBG`.
    str_ts(this.skillDesc, null, '{0@color}', `${getSkillDetail(step.skill)}&&${detailColor}`);
  }
}
