/**
 * Where things come from, line-ups that work, and answers.
 *
 * @namespace stronger
 */
import { row, widget } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import type { Tables } from '#framework/tables';
import { HeroIconBase } from '#hero/icons/heroIconBase';
import { getIcon } from '#ui/icons';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { ViewAgent } from '#ui/viewAgent';
import { addBlocks, type Block, type Foldable, isFolded, showState, turn } from './folding.ts';
import { IrStrongHero } from './irStrongHero.ts';
import type { Jump, StrongerQuestionRow, StrongerResourceRow } from './rows.ts';

/**
 * The table row sits under td, apart from the folding fields, so that folding writes nothing into
 * the row itself.
 */
interface Shown<T> extends Foldable {
  td: T;
}

/**
 * Names what a tap will do, not how the block stands: a folded block offers to unfold.
 */
const foldLabel = (block: Block): string => str(isFolded(block) ? 'lbUnfold' : 'lbFold');

// A thing, and the ways to it

/** @namespace global */
export class IrStrongResource extends row<Shown<StrongerResourceRow>>()('IrStrongResource') {
  constructor() {
    super();
    this.ls.itemRenderer = IrStrongHero;
    tap(this.bnFold, () => turn(this));
  }

  override dataChanged(): void {
    const { id, from } = this.data.td;
    const { name, desc = '' } = table.get('item', id);
    showState(this);
    this.wgtItem.setData(id);
    this.lbName.text = name;
    this.lbDesc.text = desc;
    this.bnFold.text = foldLabel(this);
    // Each id in from becomes an entry of its own, marked small for display inside a block.
    this.ls.data = from.map((fid): Jump => ({ small: true, fid }));
  }
}

export class WgtStrongerResource extends widget('WgtStrongerResource') {
  constructor() {
    super();
    // A missing table gives an empty list and thus no blocks. Object.values makes a new array, so
    // the sorting does not touch the table.
    const rows = Object.values(table.getAll('strongerResource') ?? {}).sort((a, b) => a.order - b.order);
    // The blocks are built directly instead of by a list's renderer. Object.assign sets data like
    // a normal assignment, setters included, and returns the block itself.
    const blocks = rows.map((td) => Object.assign(new IrStrongResource(), { data: { td } }));
    addBlocks(this, new ViewAgent(this), blocks);
  }
}

// Line-ups

/** @namespace global */
export class IrStrongRecommend extends row<Shown<Tables['comb']>>()('IrStrongRecommend') {
  constructor() {
    super();
    this.lsHero.itemRenderer = HeroIconBase;
    // The tapped entry is one of the { cid } objects made in dataChanged, so the tooltip gets its
    // hero from there.
    itemTap<HeroIconBase, { cid: number }>(this.lsHero, ({ item, itemRenderer }) => hoverItem(itemRenderer, item.cid));
    // Both buttons do the same: each turns the whole block.
    for (const button of [this.bnDetail, this.bnFold]) tap(button, () => turn(this));
  }

  override dataChanged(): void {
    const { NAME, effectTx = '', mainTx = '', reasonTx = '', HEROES } = this.data.td;
    showState(this);
    this.lbName.text = NAME;
    this.lbEffect.text = effectTx;
    this.lbHeros.text = mainTx;
    this.lbIntro.text = reasonTx;
    this.lsHero.data = HEROES.map((cid) => ({ cid }));
  }
}

export class WgtStrongerRecommend extends widget('WgtStrongerRecommend') {
  constructor() {
    super();
    // Line-ups whose COUNTRY is empty or 0 are not shown.
    const rows = Object.values(table.getAll('comb') ?? {}).filter(({ COUNTRY }) => COUNTRY);
    // Ascending by SORT; filter has already made a new array, so sorting in place changes nothing
    // else.
    rows.sort((a, b) => a.SORT - b.SORT);
    const blocks = rows.map((td) => Object.assign(new IrStrongRecommend(), { data: { td } }));
    addBlocks(this, new ViewAgent(this), blocks);
  }
}

// Questions

/** @namespace global */
export class IrStrongQuestionLabel extends row<readonly [title: string, text: string]>()('IrStrongQuestionLabel') {
  override dataChanged(): void {
    // The pair is taken apart by position: title first, then text, the order in which
    // IrStrongQuestion builds it.
    [this.lbTitle.text, this.lbCom.text] = this.data;
  }
}

/** @namespace global */
export class IrStrongQuestion extends row<Shown<StrongerQuestionRow>>()('IrStrongQuestion') {
  constructor() {
    super();
    this.ls.itemRenderer = IrStrongQuestionLabel;
    tap(this.bnFold, () => turn(this));
  }

  override dataChanged(): void {
    const { icon, iconName, name, titles, descs } = this.data.td;
    showState(this);
    this.icon.source = getIcon(icon);
    this.lbIconName.text = iconName;
    this.lbName.text = name;
    this.bnFold.text = foldLabel(this);
    // Titles and descs belong together by index. The number of titles decides how many rows
    // appear, so a description without a title is not shown.
    this.ls.data = titles.map((title, i) => [title, descs[i]]);
  }
}

export class WgtStrongerQuestion extends widget('WgtStrongerQuestion') {
  constructor() {
    super();
    // Questions go by id, whereas the other two pages follow a column made for the order.
    const rows = Object.values(table.getAll('strongerQuestion') ?? {}).sort((a, b) => a.id - b.id);
    const blocks = rows.map((td) => Object.assign(new IrStrongQuestion(), { data: { td } }));
    addBlocks(this, new ViewAgent(this), blocks);
  }
}
