/** @namespace campaign */
import { Button } from '#engine/display/button';
import { skinned } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import type { AnySource } from '#framework/values/dataSource';
import { tap } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { PanelCreateRecruit } from './panelCreateRecruit.ts';
import { progressOf, recruitTasks } from './tasks.ts';

/**
 * The search for the current order starts here, and this order has a picture of its own.
 */
const FIRST = 41;
const open = (task: number) => director.scene.push(new PanelCreateRecruit(task));

/** In the city: the current order, until all are done. */
export class BtnCreateRecruit extends skinned(Button, 'BtnCreateRecruit') {
  readonly agent = new ViewAgent(this);
  private current = FIRST;

  constructor() {
    super();
    tap(this, () => open(this.current));
  }

  onCreate(): void {
    // The button follows each change of "aquest" and does not wait for a tap.
    this.agent.bindWithFunc(kuser.remote.source('aquest', {}) as AnySource, () => this.showCurrent());
  }

  private showCurrent(): void {
    const last = recruitTasks().at(-1) ?? 0;
    this.current = FIRST;
    // Skips claimed orders one id at a time, so the ids have to be consecutive. With 41 and 42 at
    // -1 it stops at 43; with all six claimed it stops at 47, past the last, and the button hides.
    // An empty list gives 0 as last and hides it too.
    while (this.current <= last && progressOf(this.current) < 0) this.current++;
    this.showing = this.current <= last;
    // Leaves before the table is asked for an order past the last.
    if (!this.showing) return;
    const { count, desc = '' } = table.get('aquest', this.current);
    this.imDot.visible = progressOf(this.current) >= count;
    this.lbCondition.text = desc;
    this.im.source = this.current === FIRST ? 'ZhuC-VIPxianqing02_png' : 'ZhuC-VIPxianqing03_png';
  }
}

// Registered when this module is loaded, so the key works without a button on screen.
when(def.OpenKey.createRecruit, open);
