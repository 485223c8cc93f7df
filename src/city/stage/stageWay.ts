/** The county's way through the stage scene: its scenery, its stages, and the player's head on his way. */

import { resources } from '#engine/resources/resources';
import { removeTweens, tween } from '#engine/tween';
import { clamp } from '#framework/helpers/numbers';
import { callTwiceLater } from '#framework/plat/environment';
import { table } from '#framework/table';
import type { StageRow } from '#player/records/stages';
import { emptyBox } from '#ui/emptyBox';
import type { StageLine } from './lines.ts';
import { progressOf } from './progress.ts';
import type { SceneAdventure } from './sceneAdventure.ts';
import { layersOf } from './scenery.ts';
import { MarkerState, WidgetAdvHead, WidgetAdvStage } from './stageWidgets.ts';

/** The head stands so high above its stage, and comes down to this on a new one. */
const [ABOVE, ARRIVED] = [40, 20];
const WALK = { ms: 400, rest: 300 };
/** A stage is in sight this far from the edges. */
const MARGIN = { left: 50, right: 200 };
const GLIDE = 500;

export class StageWay {
  stageData: StageRow[] = [];
  stageComs: WidgetAdvStage[] = [];
  widgetHead?: WidgetAdvHead;
  /** the player has reached the end of the county */
  isLastStage = false;
  /** the first look goes to the player at once */
  private firstEnter = true;
  private shown = '';

  constructor(
    private readonly scene: SceneAdventure,
    private readonly line: StageLine,
  ) {}

  get current(): StageRow {
    return table.getFromGroup('stage', this.line, progressOf(this.line).stageId);
  }

  updateBg(): void {
    const { imgBg1, imgBg2, imgBg3, imgBg4, imgBg5 } = this.scene;
    const names = layersOf(this.current.county);
    [imgBg1, imgBg2, imgBg3, imgBg4, imgBg5].forEach((layer, i) => {
      const name = names[i];
      layer.visible = resources.has(name);
      if (layer.visible) layer.source = name;
    });
  }

  get title(): string {
    return `GQ-GQMZ-TPWR${String(this.current.county).padStart(2, '0')}_png`;
  }

  /** `arrives`: he has just won the stage before, and walks on. */
  updateStage(arrives: boolean, arrived: () => unknown): void {
    const { current } = this;
    this.build(current);
    this.updateStates();
    const at = this.stageData.indexOf(current);
    const marker = this.stageComs[at];
    const { widgetHead } = this;
    if (!marker || !widgetHead) return;
    this.isLastStage = at === this.stageData.length - 1;
    const from = (arrives && this.stageComs[at - 1]) || marker;
    removeTweens(widgetHead);
    Object.assign(widgetHead, { x: from.x, y: from.y - ABOVE });
    this.whenDrawn(() => {
      if (arrives) {
        tween(widgetHead)
          .to({ x: marker.x, y: marker.y - ARRIVED }, WALK.ms, 'sineInOut')
          .wait(WALK.rest)
          .call(arrived);
      }
      this.scrollTo(marker.x);
    });
  }

  /** The way is as long as its picture. */
  private whenDrawn(done: () => unknown): void {
    const { source } = this.scene.imgBg3;
    const then = () => callTwiceLater(() => this.scene.parent && done());
    if (typeof source === 'string' && resources.has(source)) resources.getAsync(source).then(then, then);
    else then();
  }

  private build({ state, county }: StageRow): void {
    const { gpContent } = this.scene;
    const key = `${state} ${county}`;
    if (key === this.shown) return;
    this.shown = key;
    emptyBox(gpContent);
    const rows = Object.values(table.getGroup('stage', this.line) ?? {});
    this.stageData = rows.filter((row) => row.state === state && row.county === county);
    this.stageComs = this.stageData.map(({ pos: [x, y] }) =>
      gpContent.addChild(Object.assign(new WidgetAdvStage(), { x, y })),
    );
    this.widgetHead = gpContent.addChild(new WidgetAdvHead());
    this.widgetHead.playAni();
  }

  /** A lock depends on the player's level too. */
  updateStates(): void {
    const { stageId, isPassLast } = progressOf(this.line);
    this.stageData.forEach(({ id }, i) => {
      const isPassed = id < stageId || (id === stageId && isPassLast);
      const state = id > stageId ? MarkerState.ahead : isPassed ? MarkerState.passed : MarkerState.current;
      this.stageComs[i].setState(this.line, id, state);
    });
  }

  private scrollTo(x: number): void {
    const { scContent, gpContent } = this.scene;
    const { width, scrollH } = scContent;
    const isInSight = x > scrollH + MARGIN.left && x < scrollH + width - MARGIN.right;
    const isFirst = this.firstEnter;
    this.firstEnter = false;
    if (isInSight) return;
    const target = clamp(x - width / 2, 0, Math.max(0, gpContent.width - width));
    if (isFirst) scContent.scrollH = target;
    else tween(scContent).to({ scrollH: target }, GLIDE, 'sineInOut');
  }

  leave(): void {
    this.widgetHead?.stopAni();
    if (this.widgetHead) removeTweens(this.widgetHead);
    removeTweens(this.scene.scContent);
  }
}
