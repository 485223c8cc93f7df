/** @namespace dungeon */
import { fetchScenery } from '#battle/view/tileWorld2';
import { Scroller } from '#engine/lists/scroller';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { IsIOSPay } from '#ui/device/channels';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { battlefieldOf, gradesOf } from './grades.ts';
import type { GradeRecord } from './rows.ts';
import { WidgetDifficulty } from './widgetDifficulty.ts';

/**
 * One row of the list: the record stays an empty object rather than undefined, so a renderer can
 * read its fields without asking first.
 */
export interface GradeRow {
  /** of the kind */
  id: number;
  degree: number;
  /** empty for who has never fought there */
  recordData: Partial<GradeRecord>;
}

const ROW = 160;
const SEEN = 610;
/** So many of the grades that the player may enter stand above the last one. */
const ABOVE = 3;

/** The grades of a dungeon. */
export class PanelDifficulty extends panel('PanelDifficulty', { zOrder: Z.FRONT }) {
  /**
   * The id of the kind; it finds both the row in "dailyType" and the group of grades in
   * "dailyDungeon".
   */
  constructor(readonly typeId: number) {
    super();
  }

  override onCreate(): void {
    const { typeId, lsDifficulty } = this;
    const { dailyDungeon, remote } = kuser;
    const { iconMin, count } = table.get('dailyType', typeId);
    this.getTweenGroupControl(this.aniOpen).play();
    this.lbVipText.text = str('dungeonVipAddBuyCount', remote.fetch('vip', 0), dailyDungeon.purchasesOf(typeId));
    this.imBg.source = iconMin;
    // Bound to the counts, so the label follows when a challenge is bought or used while the panel
    // is open.
    this.bind(dailyDungeon.dungeonCount, this.lbCount, 'text', () => `${dailyDungeon.leftOf(typeId)}/${count}`);
    // A kind without an entry gives an empty object, and each grade missing from it gets its own
    // empty record below.
    const records = dailyDungeon.dungeonRecord.value[typeId]?.recordData ?? {};
    lsDifficulty.itemRenderer = WidgetDifficulty;
    lsDifficulty.data = gradesOf(typeId).map(
      ({ grade }): GradeRow => ({ id: typeId, degree: grade, recordData: records[grade] ?? {} }),
    );
    this.scrollToHighest();
    this.imRecharge.showing = !IsIOSPay();
    tap(this.imRecharge, () => {
      dispatchEvent(def.OPEN_RECHARGE);
      this.close();
    });
    tap(this.bnCount, () => dailyDungeon.onDungeonBuyCount(typeId));
    tap(this.bnClose, () => this.close());
    fetchScenery(battlefieldOf(typeId)); // the player is still choosing
  }

  /** To the highest grade that the player's level allows. */
  private scrollToHighest(): void {
    // The search for the first locked grade relies on the order from the easiest on. With required
    // levels 10, 20 and 40 and a player of level 30, grade 3 is locked and the highest is 2. If
    // none is locked it is the last grade, and 0 if there are no grades.
    const grades = gradesOf(this.typeId);
    const level = kuser.remote.fetch('level', 1);
    const locked = grades.find(({ gradeLevel }) => gradeLevel > level);
    const highest = locked ? locked.grade - 1 : (grades.at(-1)?.grade ?? 0);
    const { parent } = this.lsDifficulty;
    if (highest <= ABOVE || !(parent instanceof Scroller)) return;
    // Of ten grades, highest 5 scrolls to (5 - 3) * 160 = 320. From highest 9 on it is the end of
    // the list, 10 * 160 - 610 = 990, so that no empty space shows below the last row.
    parent.scrollV = highest < grades.length - 1 ? (highest - ABOVE) * ROW : grades.length * ROW - SEEN;
  }
}
