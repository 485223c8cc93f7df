/** @namespace login */
import { row } from '#engine/skins/skinned';

/** A tab of the realm list: a group of realms, or the recommended one. */
export class RecommendBtn extends row<{ groupName: string }>()('RecommendBtn') {
  override dataChanged(): void {
    this.txt.text = this.data.groupName;
  }
}
