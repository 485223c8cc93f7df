/** @namespace wintreasure */
import { row } from '#engine/skins/skinned';
import '#ui/heads/widgetUserHead';
import { tap } from '#ui/tap';
import { showRival, showTeamOf } from '../rivals.ts';
import { raid } from './road.ts';

export interface Rival {
  uid: string;
  /** he is beaten */
  isWin: boolean;
}

/** A cave and who lives in it; once he is beaten it lies dark and empty. */
export class WidgetWintreasureEnemy extends row<Rival>()('WidgetWintreasureEnemy') {
  constructor() {
    super();
    tap(this.widgetAvatar, () => showTeamOf(this.data.uid));
    tap(this.btnAttack, () => raid(this.data.uid));
  }

  override dataChanged(): void {
    const { isWin } = this.data;
    this.imYijibai.visible = isWin;
    this.btnAttack.visible = !isWin;
    showRival(this);
  }
}
