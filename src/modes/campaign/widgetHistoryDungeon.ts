/**
 * The pages of the map: those with the islands, and behind them those with the river, which scroll along.
 *
 * @namespace hdun
 */
import { starSource } from '#battle/prelude/stars';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import { row, widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { addEventListener, removeEventListener } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getHeroIdle } from '#hero/figures/heroIdle';
import { emptyBox } from '#ui/emptyBox';
import { toast } from '#ui/messages/toast';
import { getArmyBossArmy } from '#ui/rows/armies';
import { tap } from '#ui/tap';
import { type Island, type Page, placesAt } from './river.ts';
import { stageOf } from './rows.ts';

const FIGURE = 0.5;
const STARS = [1, 2, 3];

/** An island: who holds it, and the stars that were won there. */
export class WidgetHdnEnemy extends widget('WidgetHduEnemy') {
  private island?: Island;
  private choose?: Page['choose'];
  /** army whose leader stands there */
  private shown = 0;

  constructor() {
    super();
    tap(this, this.onTap, this);
  }

  /**
   * Runs again for the same widget when its row gets another page or the selection changes, so
   * each part is set anew. The island and the callback are kept because a tap comes later and has
   * to act on what is shown then.
   */
  show(island: Island, choose: Page['choose']): void {
    const { cdata, progress, lock, isSelect } = island;
    this.island = island;
    this.choose = choose;
    this.lbName.text = cdata.name;
    this.imLock.visible = lock;
    this.imSelect.visible = this.imSelect2.visible = isSelect;
    // A star is lit up to the number won: progress 2 lights the first two and leaves the third
    // dark, progress 0 lights none.
    for (const [n, star] of numberedParts<Image>(this, 'imStar', STARS)) {
      star.source = starSource(n <= progress);
    }
    this.showLeader(stageOf(cdata).Army[0]);
  }

  private showLeader(army: number): void {
    // A change of selection shows the same army again; returning here keeps the figure that stands
    // there instead of building it anew. An army without a leader is remembered too and leaves the
    // box empty.
    if (army === this.shown) return;
    this.shown = army;
    emptyBox(this.gpHero);
    const leader = getArmyBossArmy(army);
    if (leader) this.gpHero.addChild(getHeroIdle(leader.heroId, FIGURE));
  }

  /**
   * An open island hands over its battle id whatever the player's level is. The level matters just
   * for the words on a closed one: at level 25 with 30 required the toast names 30, while at 30 or
   * above the reason is an earlier battle that is not won.
   */
  private onTap(): void {
    if (!this.island) return;
    const { cdata, lock } = this.island;
    if (!lock) this.choose?.(cdata.id);
    else if (kuser.remote.fetch('level', 1) < cdata.level) toast('dungeonLevelNot', cdata.level);
    else toast('historyPassUp');
  }
}

export class WidgetHistoryDungeon extends row<Page>()('WidgetHistoryDungeon') {
  /**
   * The order has to match placesAt and the islands of a page, as all three are paired by index.
   */
  private get enemies(): WidgetHdnEnemy[] {
    return [this.enemy1, this.enemy2, this.enemy3, this.enemy4];
  }

  override dataChanged(): void {
    // The skin brings its own map picture. It is hidden here because WidgetHistoryMap draws the
    // same skin behind this one and shows the picture there.
    this.imgMap.visible = false;
    this.showIslands();
  }

  private showIslands(): void {
    const { islands, difficulty, choose } = this.data;
    const places = placesAt(difficulty);
    this.enemies.forEach((enemy, i) => {
      enemy.visible = i < islands.length;
      [enemy.x, enemy.y] = places[i];
      // The page that holds the first battles can have fewer than four islands. With three, the
      // fourth widget is hidden and show is not called for it.
      if (islands[i]) enemy.show(islands[i], choose);
    });
  }

  /**
   * Islands are compared by identity, so it must be the very object from the page. One from
   * another page has index -1, which yields undefined.
   */
  enemyOf(island: Island): WidgetHdnEnemy | undefined {
    return this.enemies[this.data.islands.indexOf(island)];
  }

  protected override enterStage(): void {
    addEventListener(def.events.hdunSelectChange, this.showIslands, this);
  }

  /**
   * Function and owner must be the same pair that enterStage registered, or the row would go on
   * listening after it has left.
   */
  protected override leaveStage(): void {
    removeEventListener(def.events.hdunSelectChange, this.showIslands, this);
  }
}

export class WidgetHistoryDungeonBegin extends row<Page>()('WidgetHistoryDungeonBegin') {
  override dataChanged(): void {
    this.imgMap.visible = false;
  }
}

export class WidgetHistoryDungeonEnd extends row<Page>()('WidgetHistoryDungeonEnd') {
  override dataChanged(): void {
    this.imgMap.visible = false;
  }
}

// The river behind them

const pictureOf = ({ difficulty }: Page, part: number): string => `YZZL-BJ0${difficulty}-${part}_png`;

export class WidgetHistoryMap extends row<Page>()('WidgetHistoryDungeon') {
  constructor() {
    super();
    // The skin is shared with the island rows, but only the picture is wanted here. The filter
    // makes a new array first, so destroying the children does not disturb the loop.
    for (const island of this.children.filter((child) => child !== this.imgMap)) island.destroy({ children: true });
  }

  override dataChanged(): void {
    // Part 0 is the beginning, 1 a page of islands and 2 the end, so islands of difficulty 2 show
    // "YZZL-BJ02-1_png".
    this.imgMap.source = pictureOf(this.data, 1);
  }
}

export class WidgetHistoryMapBegain extends row<Page>()('WidgetHistoryDungeonBegin') {
  override dataChanged(): void {
    this.imgMap.source = pictureOf(this.data, 0);
  }
}

export class WidgetHistoryMapEnd extends row<Page>()('WidgetHistoryDungeonEnd') {
  override dataChanged(): void {
    this.imgMap.source = pictureOf(this.data, 2);
  }
}
