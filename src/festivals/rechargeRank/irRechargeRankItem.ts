/** @namespace campaign */
import type { PrizeRow } from '#activity/rankings';
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { WidgetItemExReward2Tips } from '#items/cells/rewardCells';
import type { LadderEntry } from '#player/boards/records';
import { dbUserBasic } from '#player/records/playerRecords';
import { shortName } from '#ui/rows/players';

export interface RechargePlace {
  td: PrizeRow;
  /** text of the value that holds the place */
  strid: string;
  /** text of what it takes while nobody does */
  conid: string;
  /**
   * The number put into the condition text while the place is free.
   */
  conv: number;
  /** who stands there */
  u?: LadderEntry;
}

/** The first three have pennants of their own. */
const DRAWN = 3;
/** Any card will do. */
const ANY_AGE = -1;

export class IrRechargeRankItem extends row<RechargePlace>()('IrRechargeRankItem') {
  constructor() {
    super();
    this.ls.itemRenderer = WidgetItemExReward2Tips;
  }

  /**
   * Fills a place from its prize row and, if somebody holds it, from his ladder entry.
   */
  override dataChanged(): void {
    const { td, strid, conid, conv, u } = this.data;
    const isDrawn = td.top <= DRAWN;
    // The branches below fill only some of these labels, so a row used again would otherwise keep
    // texts of its former place.
    for (const label of [this.lbNo, this.lbUserName, this.lbValue, this.lbCondition]) label.text = '';
    this.lbNoUser.visible = !u;
    this.gpImNo.visible = isDrawn;
    this.gpLbNo.visible = !isDrawn;
    // Places 1 to 3 show pictures named after their number; from 4 on the number is written out.
    if (isDrawn) {
      this.imSign.source = `JJC-PMBiaoQ${td.top}_png`;
      this.imNo.source = `czph_num_${td.top}_png`;
    } else this.lbNo.text = String(td.top);
    this.ls.data = td.fixReward;
    if (u) {
      this.lbValue.text = str(strid, u.val);
      // The value can be shown at once, but the name has to be requested and follows later.
      this.showName(u.uid);
    } else this.lbCondition.text = str(conid, conv);
  }

  private showName(uid: string): void {
    dbUserBasic.request([uid], ANY_AGE, () => {
      // By the time the name arrives the row may be gone or show another player, so the id is
      // compared once more.
      if (this.destroyed || this.data.u?.uid !== uid) return;
      this.lbUserName.text = shortName(dbUserBasic.get(uid)?.nickName);
    });
  }
}
