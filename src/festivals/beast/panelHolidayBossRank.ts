/** Who has done most damage to the beasts. */
import type { Box } from '#engine/display/box';
import type { Image } from '#engine/display/image';
import { row } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { fetchCard } from '#player/boards/boardRow';
import { type Place, requestPlaces } from '#player/boards/places';
import type { UserBasic } from '#player/records/playerRecords';
import { panel } from '#ui/panel';
import { setRank } from '#ui/pictures/listImages';
import type { HolidayBossManager } from './holidayBossManager.ts';

/**
 * The skin parts that showPlace fills. Both row classes below have them, so one function can serve
 * two different skins.
 */
interface PlaceParts {
  imgBg: Box;
  imRank: Image;
  lbRank: Label;
  gpHas: Box;
  imRankNull: Image;
  lbName: Label;
  lbVal: Label;
}

/**
 * Besides its parts, a row brings what the list gives it: its place, its index and whether it is
 * gone. `data` may be swapped while a card is still being fetched.
 */
type PlaceRow = PlaceParts & { data: Place; itemIndex: number; destroyed: boolean };

/**
 * Shows rank and damage at once and the name as soon as the player's card has come. `showCard`
 * gets the same card, for a row that has more to show of it.
 */
function showPlace(part: PlaceRow, showCard: (card: UserBasic) => unknown): void {
  const { data } = part;
  const { pos, uid, val } = data;
  // Rows 0, 2, 4 and so on have the background, which makes stripes.
  part.imgBg.visible = part.itemIndex % 2 === 0;
  setRank(pos, part.imRank, part.lbRank);
  part.gpHas.visible = !!uid;
  part.imRankNull.visible = !uid;
  if (!uid) return;
  // A row that is used again would otherwise bear the former player's name until the new card
  // comes.
  part.lbName.text = '';
  part.lbVal.text = str('lbSumPower', num2str(Number(val)));
  fetchCard(uid, (card) => {
    // By now the row may show another place or be gone; a late card must not write its name there.
    if (part.data !== data || part.destroyed) return;
    part.lbName.text = card.nickName ?? '';
    showCard(card);
  });
}

/** @namespace global */
export class IrHolidayBossRank extends row<Place>()('IrHolidayBossRank') {
  override dataChanged(): void {
    showPlace(this, () => {});
  }
}

/**
 * With the head of whoever stands there.
 *
 * @namespace global
 */
export class IrHolidayBossRank2 extends row<Place>()('IrHolidayBossRank2') {
  constructor() {
    super();
    // Depends on the language alone, so it is done once for each row and not with each new place.
    if (!pub.isLongLauage) return;
    Object.assign(this.lbName, { x: 225, size: 24 });
    this.lbVal.size = 22;
  }

  override dataChanged(): void {
    showPlace(this, (card) => this.widgetHead.setUserBasic(card));
  }
}

/** @namespace campaign */
export class PanelHolidayBossRank extends panel('PanelHolidayBossRank') {
  constructor(private readonly activity: HolidayBossManager) {
    super();
  }

  override onCreate(): void {
    const { lsRank, lbMyRank, lbMyVal } = this;
    lsRank.itemRenderer = IrHolidayBossRank2;
    requestPlaces(this.activity.borad, (places, mine) => {
      if (this.destroyed) return;
      // `mine` may be missing: then a fixed text stands in place of the rank, and the damage below
      // is 0.
      lbMyRank.text = str('lbGlobalRank', mine?.pos ?? getCStr('revoltRankNot'));
      lbMyVal.text = str('lbGlobalPower1', num2str(Number(mine?.val ?? 0)));
      lsRank.data = places;
    });
  }
}
