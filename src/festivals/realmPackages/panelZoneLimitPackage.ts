/**
 * Packages that the player shares with his realm: while he looks, he sees others buy them.
 *
 * @namespace campaign
 */
import { director } from '#framework/director';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { followChannel } from '#net/followChannel';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { duration2ActShow } from '#ui/texts/remainingTime';
import { packagesOf } from '../packages/records.ts';
import { fillToFlags, plantFlags, WidgetZoneLimitFlagAcc } from './flags.ts';
import { IrZoneLimitPackage, type RealmPackage } from './irZoneLimitPackage.ts';
import { CHANNEL, ownMilestones, type Sold } from './records.ts';
import type { ZoneLimitPackage } from './zoneLimitPackage.ts';

const ABOVE_MIDDLE = -35;

/** Sells for money. */
export class PanelZoneLimitPackage extends panel('PanelZoneLimitPackage', { scaleMode: ScaleMode.SCALE }) {
  /**
   * Set by the first counts that arrive. From then on the rows stay as they are and follow
   * zoneData through their own binds.
   */
  private isFilled = false;

  constructor(private readonly activity: ZoneLimitPackage) {
    super();
    this.verticalCenter = ABOVE_MIDDLE;
  }

  override onCreate(): void {
    const { activity } = this;
    this.lbDesc.text = str('lbZoneLimitProgress');
    this.lbDesc0.text = getCStr('lbServerBuyLimitDesc1', '');
    this.lsItem.itemRenderer = IrZoneLimitPackage;
    tap(this.bnClose, () => this.close());
    tap(this.bnRule, () => director.scene.push(new PanelRule('zoneLimitPackageRule')));
    // Counts pushed on the channel go straight to tell. The last argument asks again after a
    // reconnection, since purchases made meanwhile were not pushed to this player.
    followChannel(this, CHANNEL, { [CHANNEL]: (sold: Sold) => this.tell(sold) }, () => this.ask());
    this.ask();
    this.registerActTimer(activity.endTime, this.lbEndTime, 'lbActivityShowTime', false, duration2ActShow);
    // Flags and fill both take their marks from ownMilestones, so they match in number and order.
    const flags = ownMilestones(activity.id).map((mark) => new WidgetZoneLimitFlagAcc(activity, mark));
    plantFlags(this.gpProgress, this.imProgress, flags);
    this.bindWithFunc(activity.dsRecord, () => this.showOwn());
  }

  /** What the server knows of the realm. The packages come with it for the first time. */
  tell(sold: Sold): void {
    const { activity } = this;
    // The counts go in before the rows are made, so a new row finds them at its first update.
    activity.zoneData.value = sold;
    if (this.isFilled) return;
    this.isFilled = true;
    this.lsItem.data = packagesOf(activity.cdata).map((cdata): RealmPackage => ({ activity, cdata }));
  }

  private ask(): void {
    this.activity.requestOnce({ act: 'query' }, ({ code, act }) => {
      // An answer with an error code, or one that comes after the panel has left the stage, is
      // dropped.
      if (!code && this.onStage) this.tell(act as Sold);
    });
  }

  private showOwn(): void {
    const { count = 0 } = this.activity.dsRecord.value;
    const marks = ownMilestones(this.activity.id).map(({ charge }) => charge);
    fillToFlags(this.imProgress, count, marks);
    // Shows the first mark still ahead: with marks of 98 and 198, a count of 98 gives 98/198. Past
    // the last mark that one stays, and without marks it is 0. The marks must therefore rise in
    // table order.
    this.lbProgress.text = `${count}/${marks.find((mark) => count < mark) ?? marks.at(-1) ?? 0}`;
  }
}

/** Sells for things. */
export class PanelZoneLimitPackage2 extends PanelZoneLimitPackage {}
