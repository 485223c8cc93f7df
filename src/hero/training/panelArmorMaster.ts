/** @namespace hero2 */
import type { Button } from '#engine/display/button';
import { numberedParts } from '#engine/skins/parts';
import { code } from '#framework/code';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { error } from '#framework/log';
import { getConst } from '#framework/lookups';
import { pub } from '#framework/pub';
import { sound } from '#framework/sound';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { type HeroRecord, NOBODY } from '#items/records';
import type { MClip } from '#ui/animation/mclip';
import { Z } from '#ui/layers';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { type EnhancePlan, getEnhanceLevelCount } from '../equipment/enhancePlan.ts';
import type { Piece } from '../equipment/orders.ts';
import type { h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import type { MyHero } from '../own/myHero.ts';
import { WidgetAttribute } from '../parts/attributes.ts';
import { floatCriticals, gainsOf, lightUp, SUCCESS_SOUND, tellGains } from './lights.ts';
import { attributesOfMaster, Master, masterRows } from './masters.ts';
import { ArmorTab, PanelArmorTrain } from './panelArmorTrain.ts';

/** what is said when a plan has no step */
const NO_GOLD = 21008;
const AT_TOP = 21006;

const GLOW = 'effect_skill_lvup';
const CELL = 112;
/**
 * Milliseconds from the start of the hammer's clip to the lights on the pieces.
 */
const STRIKE_MS = 400;
const [TOO_DEAR, AFFORDABLE] = [0xed2e2e, 0xffffb8];
const SMALL = 22;

/** What a hero wears, as a whole: the lowest of six pieces makes him a master, and one tap raises all of them. */
export class PanelArmorMaster extends panel('h2PanelArmorMaster', { zOrder: Z.FRONT }) {
  /**
   * Empty until onSelect has let a tab through; onCreate relies on this to see that the first
   * choice was refused.
   */
  selectType?: Master;
  /**
   * The lights of the last success, kept so that the next one can clear them away.
   */
  private clips: MClip[] = [];
  private readonly enhanceDots = [new Redot(-5, 15), new Redot(-8, -6)];
  private readonly refineDot = new Redot(-5, 15);

  constructor(
    private readonly sid: string,
    private readonly startType = Master.enhance,
  ) {
    super();
  }

  /**
   * Looked up at each use, so no hero object is held that might have been replaced in the
   * meantime.
   */
  private get hero(): MyHero {
    return kuser.heroManage.heroes[this.sid] as MyHero;
  }

  /**
   * The tabs, cells and dots are set up before the first onSelect, which fills them all.
   */
  override onCreate(): void {
    this.lsProp1.itemRenderer = this.lsProp2.itemRenderer = WidgetAttribute;
    this.btnEnhance.icon = 'Z-QHDS-TPWR_png';
    this.btnRefine.icon = 'Z-JLDS-TPWR_png';
    tap(this.btnEnhance, () => this.onSelect(Master.enhance));
    tap(this.btnRefine, () => this.onSelect(Master.refine));
    tap(this.btnQuick, this.enhanceAll, this);
    for (const [slot, cell] of this.cells) tap(cell, () => this.train(slot));
    this.followDots();
    this.onSelect(this.startType);
    // refining may be closed to him
    if (!this.selectType) this.onSelect(Master.enhance);
  }

  /**
   * One list drives the dots of the enhancing tab and of the quick button alike; the refining tab
   * follows a value of its own.
   */
  private followDots(): void {
    const { hero, enhanceDots, refineDot } = this;
    for (const [i, button] of [this.btnEnhance, this.btnQuick].entries()) enhanceDots[i].install(button);
    this.bindWithFunc(hero.dsArmorEnhance, ({ length }) => {
      for (const dot of enhanceDots) dot.show = length > 0;
    });
    refineDot.install(this.btnRefine);
    this.bind(hero.upArmorRefine, refineDot, 'value');
    // The dots on the cells are set by showPieces from this same list, so a change must draw the
    // page again, but only while refining is shown: otherwise it would throw the player out of the
    // other tab.
    const redraw = () => this.selectType === Master.refine && this.onSelect(Master.refine);
    this.bindWithFunc(hero.dsArmorRefine, redraw, false);
  }

  // What he wears

  private get cells(): [slot: string, cell: h2WidgetArmor][] {
    // Pairs each key of the slot table with the part of the skin that bears its number, so slot 1
    // goes with armor1. The pairs are built anew at each call.
    return numberedParts(this, 'armor', Object.keys(table.getAll('armorSlot') ?? {}));
  }

  /**
   * An empty place may be a missing record, a missing entry or NOBODY; all of them come out as
   * undefined, and callers need to ask for nothing else.
   */
  private pieceAt(slot: string): Piece | undefined {
    const sid = kuser.inventory.getItem<HeroRecord>(this.sid)?.armors?.[slot] ?? NOBODY;
    return sid === NOBODY ? undefined : kuser.armorManager.armorData[sid];
  }

  private train(slot: string): void {
    const piece = this.pieceAt(slot);
    // The tab is remembered at the tap, so that closing the workshop returns to it.
    const { selectType: type = Master.enhance } = this;
    if (!piece) return;
    const view = new PanelArmorTrain(type === Master.refine ? ArmorTab.refine : ArmorTab.enhance, piece.sid);
    // Levels may have risen in the workshop, so the page is drawn again, unless it was closed
    // first.
    view.byDestroy(() => !this.destroyed && this.onSelect(type));
    director.scene.push(view);
  }

  // What it makes him

  onSelect(type: Master): void {
    // A refusal leaves everything as it was, selectType included: a tap on the closed tab changes
    // nothing, and at the opening the field stays empty.
    if (type === Master.refine && !checkIsOpen(def.OpenKey.ArmorRefine, true)) return;
    this.selectType = type;
    const isRefine = type === Master.refine;
    this.gpBg1.visible = this.gpQuick.visible = !isRefine;
    this.gpBg2.visible = isRefine;
    this.light(this.btnEnhance, !isRefine);
    this.light(this.btnRefine, isRefine);
    if (isRefine) this.hero.writeRefineReadN();
    else this.showPrice();
    this.showPieces(isRefine);
    this.showMaster(type);
  }

  /**
   * The chosen tab gets zIndex 1 and the other 0, which lifts it over its neighbour.
   */
  private light(tab: Button, isSelected: boolean): void {
    tab.currentState = isSelected ? 'selected' : 'normal';
    tab.zIndex = Number(isSelected);
  }

  private showPieces(isRefine: boolean): void {
    const slots = this.hero.dsArmorRefine.value;
    for (const [slot, cell] of this.cells) {
      const piece = this.pieceAt(slot);
      const look = isRefine ? 'refine_name' : 'enhance_name';
      // An empty place still passes its slot number, so that the cell can tell which kind of piece
      // belongs there.
      cell.data = piece ? { ...piece, isShowType: look } : { slot: Number(slot), isShowType: 'notArmor' };
      cell.widgetStar.visible = !!piece;
      if (piece) cell.widgetStar.setStar(piece.cdata?.quality ?? 0);
      cell.imDot.visible = isRefine && slots.includes(slot);
    }
  }

  private showMaster(type: Master): void {
    const field = type === Master.refine ? 'refineLevel' : 'enhanceLevel';
    // An empty place counts as level 0, so five pieces at 30 and one gap give 0. Pieces at 20 to
    // 25 give 20.
    const lowest = Math.min(...this.cells.map(([slot]) => this.pieceAt(slot)?.[field] ?? 0));
    // At the top both rows are the same one, and the two columns then read alike.
    const [now, next] = masterRows(type, lowest);
    this.lbTitle.text = str(`armorTitleMasterMain${type}`, now.level);
    for (const [row, title, need, list] of [
      [now, this.lbTitle1, this.lbNeed1, this.lsProp1],
      [next, this.lbTitle2, this.lbNeed2, this.lsProp2],
    ] as const) {
      title.text = str(`armorTitle1Master${type}`, row.level);
      need.text = str(`armorTitle2Master${type}`, row.equipLevel);
      list.data = attributesOfMaster(row);
    }
    // Without the constant the bound is infinite and no level reaches it. The outcome is only seen
    // on the refining tab, where the label is visible.
    const isReached = now.level >= getConst('ARMORMASTER_SP_LEVEL', Number.POSITIVE_INFINITY);
    this.lbSpecial.visible = type === Master.refine;
    this.lbSpecial.text = str(isReached ? 'lbArmorMasterSpTextYes' : 'lbArmorMasterSpTextNo');
    if (pub.isLongLauage) this.lbSpecial.size = SMALL;
  }

  // One tap for all pieces

  private showPrice(): void {
    const pieces = this.cells.map(([slot]) => this.pieceAt(slot));
    // Here the empty places stay in the list as undefined, unlike in enhanceAll, which drops them.
    const { cost } = getEnhanceLevelCount(pieces, getConst('ARMOR__ENHANCE_QUICE', 50), false);
    // A price of 0 means that there is nothing to buy, so it is coloured like one that is too
    // dear, however much gold is held.
    const isHeld = cost > 0 && kuser.inventory.countItem(def.ITEM_GOLD) >= cost;
    this.imCost.source = table.get('item', def.ITEM_GOLD).mIcon;
    this.lbCost.text = num2str(cost);
    this.lbCost.textColor = isHeld ? AFFORDABLE : TOO_DEAR;
  }

  private enhanceAll(): void {
    // An empty place becomes an empty list, which flatMap swallows; if nothing is worn, no request
    // is made.
    const pieces = this.cells.flatMap(([slot]) => this.pieceAt(slot) ?? []);
    if (pieces.length) kuser.armorManager.enhanceQuickFun(pieces, (plan) => this.onPlan(plan));
  }

  /**
   * A fault and an answer are handled one after the other, so a plan may both say why it stopped
   * and still show what it gained. The message comes even if the panel has been closed; what
   * follows does not.
   */
  private onPlan({ code: fault, requestData }: EnhancePlan): void {
    const why = { [-1]: NO_GOLD, [-2]: AT_TOP, [-3]: code.ABOVE_PLAYER_LEVEL }[fault];
    if (why) showMessage(why);
    if (!requestData || this.destroyed || this.selectType !== Master.enhance) return;
    if (requestData.code === 0) this.strike(requestData);
    else if (requestData.code === code.ITEM_SHORT) this.onSelect(Master.enhance);
    else error('quick enhancing was refused', requestData.code);
  }

  /** The hammer comes down first. */
  private strike(reply: object): void {
    sound.play(SUCCESS_SOUND);
    this.mcIntensify.play('intensify', 1);
    this.mcIntensify.onceAnimComplete(() => this.mcIntensify.play('idle', 0));
    // The tab may change during the wait, which is why shine looks at it once more.
    this.setTimeout(() => this.shine(reply), null, STRIKE_MS);
  }

  private shine(reply: object): void {
    if (this.selectType !== Master.enhance) return;
    // The clips remove themselves when they end, so some of the old ones may be gone already; only
    // the others are destroyed.
    for (const clip of this.clips) if (!clip.destroyed) clip.destroy({ children: true });
    const gains = gainsOf(reply);
    const cells = Object.fromEntries(this.cells);
    // Each piece finds its cell through the slot in its table row. One without a cell gets no
    // light, but its gains still count for the words below.
    this.clips = gains.flatMap(([{ cdata }, levels]) => {
      const cell = cells[cdata?.slot ?? 0];
      const middle = { x: CELL / 2, y: CELL / 2 };
      return cell ? lightUp(cell, GLOW, () => tellGains(cell, levels), middle) : [];
    });
    // The steps of all pieces form one queue, so the words do not lie on top of each other: gains
    // of 1, 2 and of 3 float +2 first and +3 after it.
    floatCriticals(
      this,
      gains.flatMap(([, levels]) => levels),
    );
    // Comes last, to bring levels, price and master up to date under the lights.
    this.onSelect(Master.enhance);
  }
}
