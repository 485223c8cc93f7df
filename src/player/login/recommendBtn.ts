/** @namespace login */
import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';

export interface RecommendBtn extends Parts<'RecommendBtn'> {}
/** A tab of the realm list: a group of realms, or the recommended one. */
export class RecommendBtn extends ItemRenderer<{ groupName: string }> {
  constructor() {
    super('RecommendBtn');
  }

  override dataChanged(): void {
    this.txt.text = this.data.groupName;
  }
}
