/**
 * A skill of a hero.
 *
 * @namespace hero
 */
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { DataSource } from '#framework/values/dataSource';
import type { SkillRow } from '../rows.ts';
import type { Hero } from './hero.ts';
import { setSkillDetailDesc, tellArguments } from './skillDetail.ts';

/** The red dot shines when so many levels can be paid. */
const AHEAD = 5;
const NEVER_RAISED = 5;
const NOTHING = new DataSource(0);

const rowAt = (level: number) => table.get('skillUp', level, null);

function canPayAhead(level: number, playerLevel: number, gold: number): boolean {
  if (level < 1 || !rowAt(level)?.cost?.length) return false;
  let price = 0;
  for (let next = level; next < level + AHEAD; next++) {
    if (next >= table.maxSkillLevel) return false;
    const row = rowAt(next);
    if (!row?.cost?.length) break;
    if (row.needLevel > playerLevel) return false;
    price += row.cost[0][1];
  }
  return gold >= price;
}

export class Skill {
  readonly cid: number;
  readonly cdata: SkillRow | null;
  readonly dsLevel: DataSource<number>;
  /** belongs to nobody whose level could change here */
  readonly showOnly: boolean;
  private dot?: Compose<number>;

  /** `quality`: from which form of the hero on he has it. */
  constructor(
    readonly hero: Hero,
    readonly index: number,
    readonly quality = hero.iData?.quality ?? 0,
    skillId = hero.uData?.skills[index] ?? 0,
  ) {
    const { sid } = hero;
    this.cid = skillId;
    this.cdata = table.get('skill', skillId, null);
    this.showOnly = sid === undefined;
    this.dsLevel = this.showOnly
      ? new DataSource(hero.data.skills?.[skillId] ?? 0)
      : kuser.remote.source(`inventory.${sid}.skills.${skillId}`, 0);
  }

  /** Hidden skills and those of birth stay as they are. */
  private get canRise(): boolean {
    const { cdata, showOnly } = this;
    if (showOnly || !cdata || cdata.hide) return false;
    return cdata.typeDisplay !== getConst('DOWER_SKILL_TYPE', 0) && cdata.typeDisplay !== NEVER_RAISED;
  }

  /** 1 when the next levels can be paid. It is followed from the first time that somebody asks. */
  get upLevel(): DataSource<number> {
    this.registerUp();
    return this.dot ?? NOTHING;
  }

  registerUp(): void {
    if (this.dot || !this.canRise) return;
    const sources = {
      gold: kuser.inventory.getItemClass(def.ITEM_GOLD).cntSrc,
      playerLevel: kuser.remote.source('level', 1),
      level: this.dsLevel,
    };
    this.dot = new Compose(sources, ({ gold, playerLevel, level }) =>
      Number(canPayAhead(level ?? 0, playerLevel, gold)),
    ).forever();
  }

  /** Whether the next level is open to him; gold is another matter. */
  get couldUp(): boolean {
    const row = this.canRise ? rowAt(this.dsLevel.value) : null;
    return !!row?.cost?.length && row.needLevel <= kuser.remote.fetch('level', 1);
  }

  getDescDict(level: number): Record<string, string> {
    return tellArguments(this.cid, level);
  }

  /** Without a level, as he can do it now. */
  setDetailDesc(label: Label, level = this.dsLevel.value || 1, font?: number): void {
    setSkillDetailDesc(label, this.cid, level, font);
  }

  destroy(): void {
    this.dot?.stopWatch();
  }
}
