/**
 * The bonds of those who fight, hero by hero.
 *
 * @namespace hero2
 */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { getUnitConfig } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { createUIDisplayStandard } from '../figures/figures.ts';
import { getFetterState } from '../model/fetters.ts';
import type { HeroData } from '../model/hero.ts';
import { getOrginCid } from '../origin.ts';
import type { FetterCell } from './widgetHeroFetter.ts';

const SIZE = 0.4;
const IN_ROW = 2;
const LEAST_ROWS = 3;

type Pair = [FetterCell?, FetterCell?];

export class WidgetHeroFetterGroup extends row<Pair>()('WidgetHeroFetterGroup') {
  override dataChanged(): void {
    // Pads the pair with null, so each row has two cells and a missing bond is drawn as an empty
    // one.
    this.lsItem.data = Array.from({ length: IN_ROW }, (_, i) => this.data[i] ?? null);
  }
}

export class PanelHeroFetter extends panel('PanelHeroFetter', { scaleMode: ScaleMode.SCALE }) {
  /**
   * selectIndex must point at a hero in the list, because updateHero reads that entry without a
   * check.
   */
  constructor(
    private selectIndex: number,
    private readonly heroDatas: readonly HeroData[],
  ) {
    super();
  }

  override onCreate(): void {
    tap(this.btnLeft, () => this.turn(-1));
    tap(this.btnRight, () => this.turn(1));
    this.updateHero();
  }

  private turn(step: number): void {
    // At either end the neighbour is undefined, so the step is dropped and the index stays within
    // the list.
    if (!this.heroDatas[this.selectIndex + step]) return;
    this.selectIndex += step;
    this.updateHero();
  }

  private updateHero(): void {
    const { selectIndex, heroDatas } = this;
    this.btnLeft.visible = selectIndex > 0;
    this.btnRight.visible = selectIndex < heroDatas.length - 1;
    // Without a sid no hero is found, cellsOf returns nothing, and the rows stay empty.
    const { cid, star, sid = '' } = heroDatas[selectIndex];
    const { name, quality } = table.get('item', cid);
    this.widgetStar.setStar(quality);
    this.nameTag.setHero(cid, name, 'hide');
    this.imgBg.source = `W-jb-BJ0${getUnitConfig(cid, 'country')}_png`;
    // The box is reused for each hero, so without this the figures would pile up.
    emptyBox(this.gpMc);
    this.gpMc.addChild(createUIDisplayStandard(cid, quality, SIZE, star));
    this.lsFetter.data = inPairs(cellsOf(sid, cid));
  }
}

/** What counts first, then what could. */
function cellsOf(sid: string, cid: number): FetterCell[] {
  const myHero = kuser.heroManage.heroes[sid];
  if (!myHero) return [];
  // Sorted by state from high to low, and by fid from low to high within a state. The order is
  // worked out when a hero is shown, so a bond switched on meanwhile keeps its place until the
  // next turn.
  return Object.values(table.getGroup('fetter', getOrginCid(cid)) ?? {})
    .map((cdata) => ({ cell: { myHero, cdata }, state: getFetterState(myHero, cdata) }))
    .sort((a, b) => b.state - a.state || a.cell.cdata.fid - b.cell.cdata.fid)
    .map(({ cell }) => cell);
}

/**
 * Five cells give three rows, the last with one cell and undefined; seven give four rows. None
 * still gives three rows, all of them empty.
 */
const inPairs = (cells: readonly FetterCell[]): Pair[] =>
  Array.from({ length: Math.max(LEAST_ROWS, Math.ceil(cells.length / IN_ROW)) }, (_, i) => [
    cells[IN_ROW * i],
    cells[IN_ROW * i + 1],
  ]);
