/** Blocks of a list that show their heads until somebody unfolds them. */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Scroller } from '#engine/lists/scroller';
import type { ViewAgent } from '#ui/viewAgent';

/** What a block shows; it keeps its state there, and finds it when it is drawn again. */
export interface Foldable {
  cs?: 'fold' | 'unfold';
}

export interface Block extends ItemRenderer<Foldable> {
  /** its head */
  im: Box;
  /** the list scrolls when it has changed its height */
  onTurn?: (grown: () => number) => void;
}

/** The new height stands after the next layout. */
const LAID_OUT_MS = 50;

export const isFolded = ({ data }: Block): boolean => data.cs !== 'unfold';

export function showState(block: Block): void {
  block.currentState = isFolded(block) ? 'fold' : 'unfold';
}

/** Folds what is unfolded, and the other way round. */
export function turn(block: Block): void {
  const rest = () => block.height - block.im.height;
  const lost = rest();
  const folds = !isFolded(block);
  block.data.cs = folds ? 'fold' : 'unfold';
  block.dataChanged();
  block.onTurn?.(() => (folds ? -lost : rest()));
}

/** Fills a tab with blocks. One that grows in the lower half pushes the list up, so that it can be read. */
export function addBlocks(tab: { sc: Scroller; gp: Group }, agent: ViewAgent, blocks: readonly Block[]): void {
  const { sc, gp } = tab;
  for (const block of blocks) {
    block.onTurn = (grown) => {
      agent.setTimeout(
        () => {
          const top = block.y - sc.scrollV;
          const by = top < sc.height / 2 ? 0 : grown();
          sc.scrollV = Math.min(Math.max(0, sc.scrollV + by), sc.endV);
        },
        null,
        LAID_OUT_MS,
      );
    };
    gp.addChild(block);
  }
}
