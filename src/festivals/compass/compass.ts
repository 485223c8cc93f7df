/** What both compasses do: eight gifts lie round a hand, and a turn ends on one of them. */
import { Draw } from '#activity/draws/draw';
import type { TabCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import { clock } from '#engine/clock';
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { numberedParts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { code } from '#framework/code';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { offerQuickBuy } from '#ui/costs/checkCost';
import { showMessage } from '#ui/messages/prompts';
import { tap } from '#ui/tap';
import { sectorsOf } from './records.ts';
import { SECTORS, Spin } from './spin.ts';

interface Page extends TabCampainEmpty {
  readonly imHand: Image;
  readonly btnDraw: Box;
  readonly lbTips: Label;
}

const PLACES = Array.from({ length: SECTORS }, (_, i) => i + 1);
/** So long one sees where it points. */
const SEEN = 300;
const NONE_LEFT = 30013;

export class Compass {
  private readonly draw: Draw;
  private spin: Spin | undefined;
  private time = 0;
  private end: (() => void) | undefined;

  /** `spins`: how many he has, tickets included. `onRest` runs after each. */
  constructor(
    private readonly page: Page,
    private readonly activity: Activity,
    private readonly spins: DataSource<number>,
    private readonly ticket: number,
    private readonly onRest: () => unknown = () => undefined,
  ) {
    this.draw = new Draw(page);
    page.lbTips.text = str('lbTipsGemTurn');
    const gifts = sectorsOf(activity.id);
    for (const [i, image] of numberedParts<Image>(page, 'im', PLACES)) image.source = gifts[i - 1]?.item ?? '';
    for (const [i, label] of numberedParts<Label>(page, 'lbCount', PLACES)) {
      const [, count] = gifts[i - 1]?.rewards[0] ?? [0, 1];
      label.visible = count !== 1;
      label.text = String(count);
    }
    tap(page.btnDraw, this.begin, this);
  }

  /** The gifts that he has had of this round, by their sectors. */
  get haveGet(): readonly string[] {
    const { lootInfo = {} } = this.activity.data;
    return Object.keys(lootInfo).filter((sector) => lootInfo[sector]);
  }

  private begin(): void {
    if (this.draw.busy.value) {
      showMessage(code.HAS_TURN);
      return;
    }
    if (this.spins.value === 0) {
      showMessage(NONE_LEFT);
      offerQuickBuy(this.ticket);
      return;
    }
    this.draw.begin({
      ask: (done) => this.activity.requestOnce({ act: 'turn' }, done),
      play: ({ index }, end) => typeof index === 'number' && this.turnTo(index, end),
      playsOn: true,
    });
  }

  /** It turns on when the page has closed. */
  private turnTo(sector: number, end: () => void): boolean {
    this.spin = new Spin(this.page.imHand.angle, sector);
    this.time = clock.now();
    this.end = end;
    clock.startTick(this.turn, this);
    return true;
  }

  private turn(now: number): void {
    const { spin, page } = this;
    if (!spin) return;
    const angle = spin.step((now - this.time) / OneSecond);
    this.time = now;
    if (!page.destroyed) page.imHand.angle = angle;
    if (!spin.isOver) return;
    clock.stopTick(this.turn, this);
    this.spin = undefined;
    clock.setTimeout(this.rest, this, SEEN);
  }

  private rest(): void {
    this.end?.();
    if (!this.page.destroyed) this.onRest();
  }
}
