/** @namespace adventure */

import type { Image } from '#engine/display/image';
import type { Rect } from '#engine/display/rect';
import type { Label } from '#engine/text/label';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { StageRow } from '#player/records/stages';
import { getIcon } from '#ui/icons';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { itoa } from '#ui/texts/numberTexts';
import type { StageLine } from '../lines.ts';

/**
 * The order must match the rows in gpContent, which are paired with these items by index.
 */
const LOOT = [def.ITEM_GOLD, def.ITEM_HERO_EXP, def.ITEM_USER_EXP];
const FADE = 300;
/**
 * Counted from the creation of the panel, so it includes the fade-in: 300 ms to appear, 1200 ms in
 * full view, 300 ms to vanish.
 */
const STAYS = 1500;
const LIGHT = { width: 430, alpha: 0.5 };

/**
 * An item that is not among the fixed rewards counts as 0, so one that is new in a stage shows as
 * a rise from 0.
 */
const amountOf = ({ fixedReward }: StageRow, item: number): number => fixedReward.find(([id]) => id === item)?.[1] ?? 0;

/** The player stands where an hour brings more. */
export function openAdvLootUp(line: StageLine, stageId: number): void {
  // Compares the stage with the one before it by id. If either has no row, as before the first
  // stage of a line, nothing opens.
  const [before, now] = [stageId - 1, stageId].map((id) => table.getFromGroup('stage', line, id, null));
  if (!before || !now) return;
  // One differing amount among the three is enough, and the panel then shows all three.
  if (LOOT.some((item) => amountOf(before, item) !== amountOf(now, item)))
    director.scene.push(new PanelAdvLootUp(line, stageId));
}

export class PanelAdvLootUp extends panel('PanelAdvLootUp', { zOrder: Z.FLOAT, permanent: true, mask: false }) {
  constructor(
    readonly sttype: StageLine,
    readonly stageId: number,
  ) {
    super();
    // The notice lies above the other panels for a while and takes no touches itself, nor do its
    // children.
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  override onCreate(): void {
    // No fallback is given here, unlike in openAdvLootUp, which has made sure that both rows
    // exist. Whoever opens the panel directly must do the same.
    const [before, now] = [this.stageId - 1, this.stageId].map((id) => table.getFromGroup('stage', this.sttype, id));
    this.lbName.text = now.name;
    this.gpContent.children.forEach((row, i) => {
      const { mIcon, name } = table.get('item', LOOT[i]);
      // The parts are taken by position, so the order of the children in the skin must stay as it
      // is; the first is not used.
      const [, icon, title, was, is, light] = row.children as [unknown, Image, Label, Label, Label, Rect];
      icon.source = getIcon(mIcon);
      title.text = name;
      was.text = str('arenaTreasureHour', itoa(amountOf(before, LOOT[i])));
      is.text = str('arenaTreasureHour', itoa(amountOf(now, LOOT[i])));
      // Each light starts 100 ms after the one above it. The third begins at 200 ms and is gone at
      // 1100 ms, before the panel starts to fade.
      tween(light)
        .wait(100 * i)
        .to(LIGHT, 500, 'cubicInOut')
        .wait(200)
        .to({ alpha: 0 }, 200, 'cubicInOut');
    });
    this.alpha = 0;
    tween<PanelAdvLootUp>(this).to({ alpha: 1 }, FADE);
    // The panel closes itself only when the fade is over, or it would vanish at once.
    this.setTimeout(
      () =>
        tween<PanelAdvLootUp>(this)
          .to({ alpha: 0 }, FADE)
          .call(() => this.close()),
      null,
      STAYS,
    );
  }
}
