/** @namespace interior */
import { widget } from '#engine/skins/skinned';
import { randomPick } from '#framework/helpers/random';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { createUIDisplay } from '#hero/figures/figures';
import { emptyBox } from '#ui/emptyBox';
import { getHeroQuality } from '#ui/rows/items';

const SCALE = 0.65;
const UNWRITTEN = ['test say 1', 'test say 2 '];

/** What captives say: the texts lbChapelHeroSay0, 1, 2 and so on. */
function sayings(): readonly string[] {
  // The number of texts found is also the next place to look up, so the search ends at the first
  // gap: with 0, 1 and 3 in the table, 3 is not reached.
  const texts: string[] = [];
  for (let row = sayingAt(0); row; row = sayingAt(texts.length)) texts.push(row.TEXT);
  return texts.length ? texts : UNWRITTEN;
}

/**
 * The null makes a missing row end the loop above.
 */
const sayingAt = (place: number) => table.get('str', `lbChapelHeroSay${place}`, null);

/** A captive who speaks up, or the empty camp. */
export class WidgetChapelHero extends widget('WidgetChapelHero') {
  setHero(cid: number): void {
    this.gpNull.visible = false;
    // The former figure goes first, so that a second call replaces it instead of adding another.
    // The text is picked anew each time.
    emptyBox(this.gpModel);
    this.gpModel.addChild(createUIDisplay(cid, getHeroQuality(cid) ?? 0, SCALE));
    this.lbTalk.text = randomPick(sayings()) ?? '';
  }

  setEmpty(): void {
    this.gpNull.visible = true;
    emptyBox(this.gpModel);
    this.lbTalk.text = str('lbCallUpNull');
  }
}
