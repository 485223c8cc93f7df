/**
 * A piece that one of the player's heroes wears: what each way to grow has brought it, and what can be done with it.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import { classByName, createByName } from '#engine/registry';
import type { Label } from '#engine/text/label';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { BASIC_PROPS } from '#items/propertyKeys';
import { checkIsOpen } from '#ui/locks';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemQualityFrame, getItemRareFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { View } from '#ui/view';
import { canBreach } from '../equipment/breach.ts';
import type { Piece } from '../equipment/orders.ts';
import { getEquipScore } from '../equipment/scores.ts';
import { fillLines, type Line, linesOf } from '../parts/propertyLines.ts';
import { WidgetArmorSuit, WidgetArmorSuitDetail } from '../parts/suits.ts';
import {
  calcArmorBreachMul,
  calcArmorEnhanceNoBase,
  calcArmorRefineAdd,
  getArmorRefineMul,
} from '../properties/armorProps.ts';
import { getProp } from '../properties/vectors.ts';
import { suitOfPiece } from './suitOfPiece.ts';
import { choosePiece, type OnChoice } from './wearByHand.ts';

const MOST_LINES = 2;
/** what lies below the content */
const BUTTONS = 130;
/**
 * The workshop is known by its name alone: `classByName` tells whether it is there, `createByName`
 * makes it.
 */
const WORKSHOP = 'hero2.PanelArmorTrain';
/**
 * Pages of the workshop, handed to it as its first argument.
 */
const [ENHANCE, REFINE, BREACH] = [0, 1, 2];

/**
 * Shows one worn piece by its sid and leads on to training it, changing it or taking it off.
 * `updateEquip` fills in everything but the score, at the start and again whenever a workshop
 * opened from here is gone.
 */
export class PanelEquipDetail extends panel('PanelEquipDetail') {
  /** `selectCb` hears which piece shall take its place, or that it was taken off. */
  constructor(
    private readonly sid: string,
    private readonly heroSid: string,
    private readonly selectCb: OnChoice,
  ) {
    super();
  }

  /**
   * Looked up at each use, so that a refresh shows the record as it is then and not as it was when
   * the panel opened.
   */
  private get piece(): Piece {
    return kuser.armorManager.armorData[this.sid];
  }

  override onCreate(): void {
    this.lbTitle.text = str('lbEquipDetail');
    this.lbEntrance.text = this.btnEntrance.text = getCStr('lbEnhance', '');
    this.lbRefine.text = this.btnRefine.text = getCStr('lbRefine', '');
    this.btnBreach.text = getCStr('lbBreach', '');
    this.lbBreachTips.text = str('lbArmorNoBreach');
    // The renderers are set once, before `updateEquip` gives the lists their data.
    this.lsSuit.itemRenderer = WidgetArmorSuit;
    this.lsSuitPiece.itemRenderer = WidgetArmorSuitDetail;
    // The score is written nowhere else: it hangs on the record in the inventory, while the rest
    // waits for `updateEquip`.
    this.bindWithFunc(kuser.remote.source(`inventory.${this.sid}`), () => {
      this.lbScore.text = str('lbScore3', getEquipScore(null, this.sid));
    });
    this.updateEquip();
    tap(this.btnEntrance, () => this.train(ENHANCE));
    tap(this.btnRefine, () => this.train(REFINE, def.OpenKey.ArmorRefine));
    tap(this.btnBreach, () => this.train(BREACH, def.OpenKey.ArmorBreach));
    tap(this.btnChange, () => this.change());
    tap(this.btnTakeOff, () => this.takeOff());
    tap(this.bnRule, () => toast('lbEquipScoreRule'));
  }

  // What can be done

  private train(page: number, key?: string): void {
    // Enhancing passes no key and so has no lock to ask about. For the others a closed lock ends
    // it here.
    if (key && !checkIsOpen(key, true)) return;
    const workshop = createByName<View>(WORKSHOP, page, this.sid);
    // Training changes the numbers shown here, so they are drawn again when the workshop goes,
    // unless this panel has gone before it.
    workshop.byDestroy(() => !this.destroyed && this.updateEquip());
    director.scene.push(workshop);
  }

  /**
   * The slot is read first, then the panel closes and the choice opens in its place. `selectCb` is
   * handed on, so the opener hears of the new piece directly.
   */
  private change(): void {
    const slot = this.piece.cdata?.slot ?? 0;
    this.close();
    choosePiece(slot, this.heroSid, this.sid, this.selectCb);
  }

  private takeOff(): void {
    kuser.armorManager.setArmorWearOff([this.piece], this.heroSid, () => {
      // Called without a piece, it means that the slot is empty now. The opener may close this
      // panel while it hears that, hence the check before closing.
      this.selectCb();
      if (!this.destroyed) this.close();
    });
  }

  // What it is

  updateEquip(): void {
    const { piece } = this;
    const { cdata } = piece;
    // Without its row in the table nothing can be told about the piece, and the panel stays as it
    // was.
    if (!cdata) return;
    this.lbName.text = cdata.name;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.imRare.source = getRareImgLabel(cdata, RARE_LABEL_TYPE.NAME);
    this.imFrame.source = getItemQualityFrame(cdata.quality);
    this.imRareFrame.source = getItemRareFrame(cdata.rare);
    this.imIcon.source = cdata.icon;
    this.widgetStar.setStar(cdata.quality);
    this.showGrowth(piece, cdata);
    this.showSuit(piece);
    this.height = this.gpContent.y + this.gpContent.height + BUTTONS;
  }

  /**
   * Three blocks for enhancing, refining and breaching follow the piece's own values. Each is
   * worked out from the table row and the levels, not read from the record as a sum.
   */
  private showGrowth({ enhanceLevel, refineLevel, breachLv = 0 }: Piece, cdata: NonNullable<Piece['cdata']>): void {
    const own = getProp(cdata, BASIC_PROPS);
    const base = linesOf(own);
    const labels: [Label, Label][] = [
      [this.lbAttName0, this.lbAtt0],
      [this.lbAttName1, this.lbAtt1],
    ];
    // Both labels are written even if the piece has fewer than two values, so a refresh leaves no
    // old text behind.
    for (const [i, [name, value]] of labels.entries()) {
      name.text = base[i] ? `${base[i][0]}:` : '';
      value.text = base[i]?.[1] ?? '';
    }
    // The value named with a zero where a way to grow has brought nothing yet: the first basic one
    // that the piece has, or else the first of the list.
    const first = BASIC_PROPS.find((key) => (own[key] ?? 0) > 0) ?? BASIC_PROPS[0];
    // At most two lines, and the share gets in only where one is free: one value and a share make
    // two lines, two values push the share out. With neither, a single line tells of zero. `slice`
    // makes a copy, so the push leaves the caller's lines alone.
    const show = (box: Group, lines: readonly Line[], share = 0) => {
      const told = lines.slice(0, MOST_LINES);
      if (told.length < MOST_LINES && share > 0) told.push([str('armorAllAddText'), toPercent(share)]);
      fillLines(box, told.length ? told : [[getPropName(first), getPropStr(first, 0)]]);
    };
    // If no workshop is registered, the three buttons that lead to it are hidden, while the levels
    // and values still show.
    const canTrain = !!classByName(WORKSHOP);
    this.lbEntranceLv.text = `${enhanceLevel}`;
    show(this.gpEntranceAttr, linesOf(calcArmorEnhanceNoBase(cdata, enhanceLevel)));
    this.lbRefineLv.text = `${refineLevel}`;
    const refined = linesOf(calcArmorRefineAdd(cdata, enhanceLevel, refineLevel));
    show(this.gpRefineAttr, refined, getArmorRefineMul(cdata.quality, refineLevel));
    const breaks = canBreach({ cid: cdata.id });
    this.lbBreachLv.text = breaks ? `${breachLv}` : '';
    // A level without a row in the table gives no effect, and the block then falls back to the
    // share or to the line of zero.
    const broken = table.getFromGroup('armorBreach', cdata.id, breachLv, null)?.effect;
    show(this.gpBreachAttr, linesOf(broken), calcArmorBreachMul(cdata, breachLv));
    this.gpBreachAttr.visible = breaks;
    // The hint takes the place of the values, so exactly one of the two is visible.
    this.lbBreachTips.visible = !breaks;
    for (const button of [this.btnEntrance, this.btnRefine]) button.visible = canTrain;
    this.btnBreach.visible = canTrain && breaks;
  }

  private showSuit(piece: Piece): void {
    const suit = suitOfPiece(piece);
    this.gpSuit.showing = !!suit;
    if (!suit) return;
    const { row, steps, worn } = suit;
    this.lbSuitName.text = row.name;
    this.lsSuit.data = steps;
    // A piece without a row or a slot is left out, so this list can be shorter than the suit.
    this.lsSuitPiece.data = row.equips.flatMap((cid) => {
      const slot = table.get('item', cid, null)?.slot;
      return slot ? [{ slot, isActive: worn.includes(cid) }] : [];
    });
  }
}
