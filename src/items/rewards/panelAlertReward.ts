/**
 * What the player has got: each thing appears in its own light. Those that are used from the bag fly there when he goes
 * on.
 *
 * @namespace inventory
 */
import { clock } from '#engine/clock';
import { tween } from '#engine/tween';
import { warn } from '#framework/log';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { findAncestor } from '#ui/placing';
import { playRewardFlyAni } from '#ui/rewardFly';
import type { ItemCount } from '#ui/rows/items';
import { itemTap, tap } from '#ui/tap';
import { HoverItem, openHeroDetail } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import type { View } from '#ui/view';
import { WidgetItemExReward3 } from '../cells/namedCells.ts';
import { IrWonThing, LIGHTS_UP, type WonThing } from './irWonThing.ts';
import { revealNewHeroes } from './newHeroes.ts';

const IN_ROW = 5;
const ROWS_SEEN = 3;
/** the room for a thing */
const PLACE = 160;
const ROW = 210;
/** from the top of the scroller to a row that stands alone: its cells are in the middle */
const ABOVE_ALONE = 66.5;
/** of the row below, to tell that there is one */
const MORE = 32;
const BELOW = 50;

const BEGINS = 200;
/** Things appear one after the other. Many of them make haste: nobody has to wait for the last one. */
const APART = 300;
const ALL = 1500;

const TURN = 3000;
const FLIES_INTO_BAG = 2;
const CELL_SCALE = 1.05;
/** so far into its place the picture of a thing lies where it lay before the flight */
const OFF = 4;
/** the colours of names */
const ON_INK = 1;

/** What the tables do not know cannot be shown. */
export function knownOf(reward: readonly ItemCount[]): readonly ItemCount[] {
  const known = reward.filter(([id]) => table.get('item', id, null));
  if (known.length < reward.length) warn('inventory: a reward of unknown items', JSON.stringify(reward));
  return known;
}

interface Bag extends View {
  getBagFlyPos(): { x: number; y: number };
}

export class PanelAlertReward extends panel('PanelAlertReward', {
  zOrder: Z.FLOAT,
  tapOutsideClose: true,
  excludeKey: 'PanelAlertReward',
}) {
  readonly reward: readonly ItemCount[];

  constructor(
    reward: readonly ItemCount[],
    private readonly lucky = false,
    /** things fly into the bag */
    private needAni = false,
  ) {
    super();
    this.reward = knownOf(reward);
  }

  override onCreate(): void {
    const { reward, list, scroller } = this;
    sound.play(sounds.reward);
    const rows = Math.ceil(reward.length / IN_ROW);
    const seen = Math.min(reward.length, IN_ROW * ROWS_SEEN);
    const apart = Math.min(APART, ALL / seen);
    if (rows > 1) {
      scroller.height = ROW * Math.min(rows, ROWS_SEEN) + MORE;
      this.height = (scroller.top ?? 0) + scroller.height + BELOW;
      this.resize();
    }
    list.paddingTop = rows > 1 ? 0 : ABOVE_ALONE;
    list.itemRenderer = IrWonThing;
    const begin = clock.now() + BEGINS;
    list.data = reward.map((pair, i): WonThing => ({ pair, appears: begin + apart * Math.min(i, seen) }));
    itemTap(list, ({ item, itemRenderer }) => this.tell(item as WonThing, itemRenderer as IrWonThing));
    tap(this, ({ target }) => findAncestor(target, IrWonThing) || target instanceof IrWonThing || this.close());
    this.gpMore.visible = rows > ROWS_SEEN;
    this.imLucky.visible = this.lucky;
    if (reward.length === 1) this.turnLight();
    revealNewHeroes(reward);
  }

  private tell({ pair: [cid] }: WonThing, { widgetItem }: IrWonThing): void {
    if (openHeroDetail(cid)) this.close();
    else setHover(widgetItem, new HoverItem(cid));
  }

  private turnLight(): void {
    const { imLight } = this;
    imLight.visible = true;
    tween(imLight).to({ angle: 360 }, TURN).loop();
    tween(imLight)
      .set({ alpha: 0, scaleX: 0.3, scaleY: 0.3 })
      .wait(BEGINS)
      .to({ alpha: 1, scaleX: 1, scaleY: 1 }, LIGHTS_UP, 'quadOut');
  }

  override close(): void {
    if (this.needAni) this.flyIntoBag();
    this.needAni = false;
    super.close();
  }

  private flyIntoBag(): void {
    const { scene, list, reward } = this;
    const bar = scene?.findLastViewByName('main.WidgetMainBottom') as Bag | null | undefined;
    if (!scene || !bar) return;
    const left = (list.width - PLACE * Math.min(reward.length, IN_ROW)) / 2;
    const flying = reward.flatMap(([cid, cnt], i) => {
      if (table.get('item', cid).usage !== FLIES_INTO_BAG) return [];
      const x = left + PLACE * (i % IN_ROW) + OFF;
      const y = list.paddingTop + ROW * Math.floor(i / IN_ROW) + OFF;
      return { data: [cid, cnt, CELL_SCALE, ON_INK], pos: scene.layerFloat.toLocal({ x, y }, list) };
    });
    playRewardFlyAni(WidgetItemExReward3, flying, bar.getBagFlyPos());
  }
}
