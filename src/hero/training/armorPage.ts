/**
 * A page of the workshop: one piece as it is and as it will be. It shows the bag of the moment and does not watch it.
 *
 * @namespace hero2
 */
import { Component } from '#engine/display/component';
import type { Group } from '#engine/display/group';
import type { TweenGroup } from '#engine/display/tweenGroup';
import type { Label } from '#engine/text/label';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { table } from '#framework/table';
import { BASIC_PROPS } from '#items/propertyKeys';
import { type EquipRecord, type HeroRecord, NOBODY } from '#items/records';
import { playLvupEffect } from '#ui/growthLight';
import { findAncestor } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import type { Piece } from '../equipment/orders.ts';
import type { ArmorLook, h2WidgetArmor } from '../icons/h2WidgetArmor.ts';
import type { Attribute } from '../parts/attributes.ts';
import { getArmorNumProp, getArmorPerProp } from '../properties/armorProps.ts';
import { SUCCESS_SOUND } from './lights.ts';

/** The panel around the pages: which piece they show. */
export interface ArmorHost extends View {
  sid: string;
  onSelect(sid: string): void;
}

const LIGHT = { delay: 100, grow: 200, hold: 100, fade: 100, alpha: 0.5 };
const GROUND = 'T-YXSJ-UI01_png';

/** The first property that the piece has, and its share of all others. */
export function attributesOf(piece: Piece): Attribute[] {
  const lifts = getArmorNumProp(piece);
  const key = BASIC_PROPS.find((key) => lifts[key]) ?? 'phyAtk';
  const share = getArmorPerProp(piece);
  const rows: Attribute[] = [[null, `${Math.trunc(lifts[key] ?? 0)}`, 1, key, GROUND]];
  if (share > 0) rows.push([null, toPercent(share), 1, 'proAll', GROUND]);
  return rows;
}

/** Where a piece is shown beside what becomes of it. */
export interface TwoPieces {
  lbName1: Label;
  lbName2: Label;
  widgetItem1: h2WidgetArmor;
  widgetItem2: h2WidgetArmor;
}

export function showTwoPieces(parts: TwoPieces, look: ArmorLook, now: Piece, then: Piece, name: string): void {
  const quality = now.cdata?.quality ?? 0;
  for (const [cell, piece] of [
    [parts.widgetItem1, now],
    [parts.widgetItem2, then],
  ] as const) {
    cell.data = { ...piece, isShowType: look };
    cell.widgetStar.setStar(quality);
  }
  for (const label of [parts.lbName1, parts.lbName2]) {
    label.text = name;
    setItemQualityColor(label, quality);
  }
}

/** With the words for how fine it is. */
export function refinedName({ cdata, refineLevel }: Piece): string {
  const { name = '', quality = 0 } = cdata ?? {};
  const grade = refineLevel > 0 ? table.getFromGroup('refine', quality, refineLevel, null)?.name : '';
  return name + (grade ?? '');
}

export abstract class ArmorPage extends Component implements TabViewBase {
  sid = '';
  aData!: Piece;
  /** a piece has grown here */
  flagUp = false;
  protected readonly buyDot = new Redot(-8, -6);
  protected readonly agent = new ViewAgent(this);

  declare readonly lbName1: Label;
  declare readonly lbName2: Label;
  declare readonly widgetItem1: h2WidgetArmor;
  declare readonly widgetItem2: h2WidgetArmor;
  declare readonly gpMc1: Group;
  declare readonly imLight: Group;
  declare readonly tgLoop: TweenGroup;
  declare readonly bnLeft?: Group;
  declare readonly bnRight?: Group;

  protected override skinned(): void {
    if (this.bnLeft) tap(this.bnLeft, () => this.move(-1));
    if (this.bnRight) tap(this.bnRight, () => this.move(1));
  }

  onCreate(): void {
    this.agent.getTweenGroupControl(this.tgLoop).play();
  }

  getMainView(): ArmorHost {
    return findAncestor(this, View) as ArmorHost;
  }

  onSelect(): void {
    this.sid = this.getMainView().sid;
    this.initData();
  }

  /** Shows the piece as the bag has it now. */
  initData(): void {
    this.aData = kuser.armorManager.armorData[this.sid];
    this.showNeighbours();
  }

  // The pieces

  /** The right one is a copy that has grown. */
  protected showPieces(look: ArmorLook, next: Partial<EquipRecord>, name = this.aData.cdata?.name ?? ''): Piece {
    const grown = { ...this.aData, ...next };
    showTwoPieces(this, look, this.aData, grown, name);
    return grown;
  }

  /** What its wearer wears, in the order of the places. */
  private get worn(): string[] {
    const wearer = kuser.inventory.getItem<HeroRecord>(this.aData.heroSid);
    return Object.values(wearer?.armors ?? {}).filter((sid) => sid !== NOBODY);
  }

  private showNeighbours(): void {
    const { worn } = this;
    const place = worn.indexOf(this.sid);
    if (this.bnLeft) this.bnLeft.visible = place > 0;
    if (this.bnRight) this.bnRight.visible = place >= 0 && place < worn.length - 1;
  }

  private move(by: 1 | -1): void {
    const { worn } = this;
    const next = worn[worn.indexOf(this.sid) + by];
    if (!next) return;
    this.sid = next;
    this.getMainView().onSelect(next);
    this.initData();
  }

  // After the answer

  /** The light belongs to the piece that was paid for: by now the page may show another one. */
  protected succeed(paid: string, shine: () => unknown): void {
    this.flagUp = true;
    if (!this.onStage) return;
    this.initData();
    if (paid !== this.sid || !this.parent?.visible) return;
    sound.play(SUCCESS_SOUND);
    shine();
  }

  protected playLight(width: number): void {
    const { delay, grow, hold, fade, alpha } = LIGHT;
    playLvupEffect(this.imLight, width, delay, grow, hold, fade, alpha);
  }
}
