/**
 * A piece of equipment to look at: the player's own, or one that he could have.
 *
 * @namespace hero2
 */

import { row } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import type { EquipRecord } from '#items/records';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { panel } from '#ui/panel';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import type { ItemRow } from '#ui/rows/items';
import { getPropStr } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { fillLines, linesOf } from '../parts/propertyLines.ts';
import '../icons/h2WidgetArmor.ts'; // its skin has one
import { WidgetArmorSuit } from '../parts/suits.ts';
import { getArmorNumProp, getArmorPerProp } from '../properties/armorProps.ts';
import { suitOfPiece } from './suitOfPiece.ts';

const LONG_WORDS = 18;
/** The third line is for its share of all others. */
const MOST_PROPS = 2;
const MARGIN = 76;
const SUIT_LIGHT = 'effect-wjzl-tz01';

/** As the bag holds it, or as it would lie there. */
type Shown = Omit<EquipRecord, 'cnt'> & { cdata?: ItemRow | null };

export class PanelArmorDetails extends panel('h2PanelArmorDetails', { tapOutsideClose: true }) {
  /**
   * What is shown stays the same record as long as the panel lives.
   */
  private readonly piece: Shown;

  /**
   * A given piece wins over the sid; without one, the sid must be that of a piece the player owns.
   */
  constructor(sid: string | null, piece: Shown | null = null) {
    super();
    this.piece = piece ?? kuser.armorManager.armorData[sid ?? ''];
  }

  override onCreate(): void {
    const { piece } = this;
    const cdata = table.get('item', piece.cid);
    // `cdata` comes after the spread, so the row of the table replaces whatever the piece carries,
    // and is there even if it carries none.
    this.widgetArmor.data = { ...piece, cdata, isShowType: 'allNotName' };
    this.widgetArmor.widgetStar.visible = false;
    this.lbName.text = cdata.name;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.imRare.source = getRareImgLabel(cdata, RARE_LABEL_TYPE.NAME);
    this.widgetStar.setStar(cdata.quality);
    // `magAtk` is taken out before the lines are cut to two, so it neither shows nor uses up one
    // of them.
    const { magAtk: _, ...lifts } = getArmorNumProp(piece);
    const told = linesOf(lifts, (key, value) => `  ${getPropStr(key, value)}`).slice(0, MOST_PROPS);
    const share = getArmorPerProp(piece);
    // The share is added after the cut, so it has its line even when two others are there: at most
    // three in all. A share of zero gets none.
    if (share > 0) told.push([str('armorAllAddText'), `  ${toPercent(share)}`]);
    fillLines(this.gpProp, told);
    this.showSuit();
    // Measured last, when the lines and the suit are in place, since both can change how much
    // there is to show.
    this.height = this.gpContent.y + this.gpContent.height + MARGIN;
  }

  /**
   * A piece that belongs to no suit hides the whole group, and its lists are left without data.
   */
  private showSuit(): void {
    const suit = suitOfPiece(this.piece);
    this.gpSuit.showing = !!suit;
    if (!suit) return;
    const { row, steps, worn } = suit;
    // One active step is enough to light the pieces. With two of four worn and a step active,
    // those two are lit and the other two stay grey.
    const isAlive = steps.some(({ isState }) => isState);
    this.lbSuitName.text = row.name;
    this.lsPiece.itemRenderer = WidgetArmorDetail;
    this.lsPiece.data = row.equips.map((cid) => {
      const isWorn = worn.includes(cid);
      return { cid, isShowType: isWorn ? 'armorItem' : 'notArmor', isAlive: isAlive && isWorn };
    });
    this.lsSuit.itemRenderer = WidgetArmorSuit;
    this.lsSuit.data = steps;
  }
}

/**
 * What `showSuit` works out for each piece of the suit, so that the cell needs to look up nothing
 * but the item's row.
 */
interface SuitPiece {
  cid: number;
  isShowType: 'armorItem' | 'notArmor';
  /** the suit brings something */
  isAlive: boolean;
}

/** A piece of a suit, grey while it is not worn. */
export class WidgetArmorDetail extends row<SuitPiece>()('WidgetArmorDetail') {
  /**
   * A cell can be given other data later, so each call sets the icon for both cases, worn and not
   * worn.
   */
  override dataChanged(): void {
    const { cid, isShowType, isAlive } = this.data;
    const { name, quality, rare, icon } = table.get('item', cid);
    const isWorn = isShowType === 'armorItem';
    this.lbName.text = name;
    if (pub.isLongLauage) this.lbName.size = LONG_WORDS;
    setItemQualityColor(this.lbName, quality, Ground.paper);
    this.imFrame.source = getItemQualityFrame(quality);
    this.imRare.source = getItemRareFrame(rare);
    this.imIcon.source = getIcon(icon, isWorn ? undefined : TAIL_GREY);
    // The light of the former data has to go first, or clips would pile up and a piece that is no
    // longer lit would keep its own.
    emptyBox(this.gpSuitMc);
    if (isAlive) this.gpSuitMc.addChild(new MClip(SUIT_LIGHT));
  }
}
