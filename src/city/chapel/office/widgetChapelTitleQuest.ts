/** @namespace interior */
import { row } from '#engine/skins/skinned';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { QuestState } from '#player/quests/questState';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import { View } from '#ui/view';

const DONE = { star: 'zzt-star1_png', tint: 0x33e05d };
const OPEN = { star: 'zzt-star2_png', tint: 0xbd3c3d };

/** A deed that the office asks for. */
export class WidgetChapelTitleQuest extends row<number>()('WidgetChapelTitleQuest') {
  constructor() {
    super();
    tap(this.btnGo, () => this.go());
  }

  override dataChanged(): void {
    const { desc, count } = table.get('questTitle', this.data);
    // A deed without a record has a progress of 0.
    const [progress = 0] = kuser.remote.fetch('questTitle', {})[this.data] ?? [];
    const isDone = progress === QuestState.CLAIMED;
    const { star, tint } = isDone ? DONE : OPEN;
    this.imgBg.visible = this.itemIndex % 2 === 0;
    this.imStar.source = star;
    this.gpGo.visible = !isDone;
    this.lbName.text = desc;
    // The record of a claimed deed holds the state in place of the progress, so the full count is
    // shown for both numbers. With a count of 10, a progress of 3 reads (3/10) and a claimed deed
    // (10/10).
    this.lbVal.text = `(${num2str(isDone ? count : progress, true)}/${num2str(count, true)})`;
    this.lbVal.textColor = tint;
  }

  private go(): void {
    const { forward } = table.get('questTitle', this.data);
    const way = forward ? table.get('forward', forward, null) : null;
    // Found before the event goes out, since its handlers may change the scene and the row may
    // then have no panel above it. The chapel closes even when the deed leads nowhere.
    const chapel = findAncestor(this, View);
    if (way) dispatchEvent(way.event, ...(way.args ?? []), way.offset);
    chapel?.close();
  }
}
