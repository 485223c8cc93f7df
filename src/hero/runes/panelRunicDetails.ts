/**
 * What a rune is, wherever it lies.
 *
 * @namespace runic
 */

import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import type { WidgetItemShow } from '#items/cells/ownedCells';
import type { HeroRecord, Listed, RunicRecord } from '#items/records';
import { panel } from '#ui/panel';
import { checkInWearing, checkIsWear } from '#ui/rows/wearing';
import { getPropName } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { calcRunicAllPropMul } from '../properties/runicProps.ts';
import type { SetStep } from './setRows.ts';
import { getRunicSetSkills, type SetRecord, type SetSkill } from './setSkills.ts';

/**
 * The set list shows at most this many rows, the ones with the lowest ids.
 */
const STEPS = 3;
/**
 * This entry is taken out before the two attribute lines are filled, so it cannot use up one of
 * them.
 */
const SAME_AS_ATTACK = 'magAtk';

/** Of a worn rune its set counts what else the hero wears. */
export function openRunicDetail(sid: string): PanelRunicDetails {
  const rune = kuser.inventory.getItem(sid);
  // A rune that is missing or that nobody wears leaves this undefined, and then the worn list
  // below is empty too.
  const wearer = rune && checkIsWear(rune) ? kuser.heroManage.heroes[rune.heroSid ?? ''] : undefined;
  // Goes through the wearer's places and skips those that checkInWearing turns down. A worn sid
  // that the inventory doesn't know counts with cid 0.
  const worn = Object.values((wearer?.data as HeroRecord | undefined)?.treasure ?? {}).flatMap((place) =>
    checkInWearing(place.sid) ? { cid: kuser.inventory.getItem(place.sid)?.cid ?? 0 } : [],
  );
  const { skills, record } = getRunicSetSkills(worn);
  // Without a wearer the defaults of the constructor apply: no skill is active and each step
  // counts 0.
  const panel = wearer ? new PanelRunicDetails(sid, skills, record) : new PanelRunicDetails(sid);
  director.scene.push(panel);
  return panel;
}

export class PanelRunicDetails extends panel('h2PanelRunicDetails') {
  constructor(
    private readonly sid: string,
    private readonly skills: readonly SetSkill[] = [],
    private readonly record: Readonly<Record<number, SetRecord>> = {},
  ) {
    super();
  }

  override onCreate(): void {
    // The sid must belong to a rune in the inventory, because its fields are read at once.
    const rune = kuser.inventory.getItem(this.sid) as Listed<RunicRecord>;
    const { cdata, level, order } = rune;
    (this.widgetArmor as WidgetItemShow).setData({ ...rune, hideDot: true });
    this.lbName.text = cdata.name;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.widgetStar.setStar(cdata.quality);
    // Entries of zero fall out before the lines are numbered, so the remaining ones move up and
    // leave no gap.
    const lifts = Object.entries(calcRunicAllPropMul(cdata, level, order)).filter(
      ([key, value]) => value && key !== SAME_AS_ATTACK,
    );
    for (const [i, [name, value]] of [
      [this.lbAttName1, this.lbAtt1],
      [this.lbAttName2, this.lbAtt2],
    ].entries()) {
      // With a single entry, lifts[1] is undefined: key stays undefined, and the second pair of
      // labels is hidden.
      const [key, amount = 0] = lifts[i] ?? [];
      name.visible = value.visible = !!key;
      name.text = key ? `${getPropName(key)}:` : '';
      value.text = toPercent(amount);
    }
    this.showSet(cdata.setId ?? 0, cdata.quality);
  }

  private showSet(setId: number, quality: number): void {
    // The set has to match as well as the id, since the skills may come from several sets that the
    // hero wears.
    const isActive = (id: number) =>
      this.skills.some((skill) => skill.setId === setId && skill.id === id && skill.cnt >= skill.need);
    // Rows of other qualities are dropped before the cut, so they can't push out a row that
    // matches. A set without a group gives no rows.
    const rows = Object.values(table.getGroup('treasureSeries', setId) ?? {})
      .filter((row) => row.quality === quality)
      .sort((a, b) => a.id - b.id)
      .slice(0, STEPS);
    const worn = this.record[setId]?.eq[quality] ?? 0;
    // An active step is shown as full whatever the record counts for this quality: with a count of
    // 4 it reads 4 of 4. An inactive one shows the recorded number.
    this.lsSuit.data = rows.map(({ id, count }): SetStep => {
      return { setId, id, need: count, cnt: isActive(id) ? count : worn };
    });
    this.suitGroup.showing = rows.length > 0;
    // The name comes from the last row shown; without rows it is empty, but then the group is
    // hidden anyway.
    this.suitHead.text = `${rows.at(-1)?.name ?? ''}${getCStr('lbSuit')}`;
  }
}
