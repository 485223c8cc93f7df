/**
 * A place for a rune.
 *
 * @namespace runic
 */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';
import type { WornRunic } from '../records.ts';

export enum RunicSlotState {
  LOCKED = -1,
  EMPTY = 0,
  OCCUPIED = 1,
}

export interface RunicSlot {
  /** of the player, that opens it */
  lv: number;
  state: RunicSlotState;
  /** the rune: a record of the bag, or what is known of somebody else's */
  sid?: string | null;
  /**
   * Used if there is no `sid`; unlike a rune of the bag it is drawn once and not followed.
   */
  data?: WornRunic | null;
  showDot: boolean;
  /** which place it is */
  idx: number;
}

type Shown = Pick<WornRunic, 'cid' | 'level' | 'order'>;

export class WidgetRunicItem extends row<RunicSlot>()('WidgetSbSlot') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { lv, state, sid, data, showDot, idx } = this.data;
    // The binding to the former rune has to go first, or its later changes would still be drawn
    // over the new content.
    this.agent.clearBind();
    this.bgImg.source = `W-FW-ZBKuan0${idx}_png`;
    this.imDot.visible = showDot && state !== RunicSlotState.LOCKED;
    this.lock.visible = state === RunicSlotState.LOCKED;
    this.gpNull.visible = state === RunicSlotState.EMPTY;
    this.gpHave.visible = state === RunicSlotState.OCCUPIED;
    // Emptied for open places too, because `showOther` writes a name into the same label.
    this.lbLv.text = state === RunicSlotState.LOCKED ? str('fromLevelUnlock', lv) : '';
    // An empty or locked place ends here; its rune parts keep their old content, but `gpHave` is
    // hidden.
    if (state !== RunicSlotState.OCCUPIED) return;
    if (sid) this.agent.present(() => this.follow(sid));
    else if (data) this.showOther(data);
  }

  /** A rune of the player may grow while it is shown. */
  private follow(sid: string): void {
    // Bound to the one record in the bag, so a new level or rank is drawn without the tab
    // refreshing.
    this.agent.bindWithFunc(kuser.remote.source(`inventory.${sid}`), () => {
      const rune = kuser.inventory.getItem(sid);
      // If the record has left the bag, the last picture stays until new data comes. The player's
      // own rune shows its rank as a number, such as +2.
      if (rune) this.show(rune as Shown, `+${rune.order ?? 0}`);
    });
  }

  private showOther(rune: WornRunic): void {
    const { name, quality } = table.get('item', rune.cid);
    // Somebody else's rune shows the name of its grade instead, or no text if the grade has no
    // row.
    this.show(rune, table.getFromGroup('treasureGrade', rune.cid, rune.order, null)?.name ?? '');
    this.lbLv.text = name;
    setItemQualityColor(this.lbLv, quality);
  }

  private show({ cid, level, order }: Shown, rank: string): void {
    const { icon, quality } = table.get('item', cid);
    this.imIcon.source = icon && getIcon(icon);
    // The badge of the rank appears from order 1 on, whatever text `rank` holds; a rune without
    // rank would otherwise show +0.
    this.gpJieji.visible = order > 0;
    this.blJie.text = rank;
    this.blLevel.text = level ? `${level}` : '';
    this.gpStar.visible = quality > 0;
    this.star.setStar(quality);
  }
}
