/** Flags on a bar, each with something to claim as soon as it is reached. */
import { shareAlong } from '#activity/offers/shareAlong';
import type { Box } from '#engine/display/box';
import { showShare } from '#engine/display/showShare';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { PanelReward2 } from '#items/rewards/panelReward2';
import { getIcon } from '#ui/icons';
import { setAnchorCenter } from '#ui/placing';
import type { ItemCount } from '#ui/rows/items';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import type { OwnMilestone, RealmMilestone } from './records.ts';
import type { ZoneLimitPackage } from './zoneLimitPackage.ts';

/**
 * The end strip of the bar that stepOf leaves out, so the last flag stands 20 short of the bar's
 * full width.
 */
const EDGE = 20;

/**
 * A bar 420 wide with 4 flags gives a step of 100, which puts the flags at 100, 200, 300 and 400.
 * Both planting and filling use this one distance.
 */
const stepOf = (bar: Box, count: number): number => (bar.width - EDGE) / count;

/** At equal distances, on the middle of their layer. */
export function plantFlags(layer: Box, bar: Box, flags: readonly Box[]): void {
  for (const [i, flag] of flags.entries()) {
    layer.addChild(flag);
    flag.x = (i + 1) * stepOf(bar, flags.length);
    flag.y = layer.height / 2;
  }
}

/**
 * The marks must be as many as the planted flags and in the same order. Only then does the step
 * agree with plantFlags, and the fill is measured on the scale on which the flags stand.
 */
export function fillToFlags(bar: Box, value: number, marks: readonly number[]): void {
  const step = stepOf(bar, marks.length);
  showShare(bar, shareAlong(value, marks, { width: bar.width, first: step, step }));
}

/**
 * Holds what both kinds of flag share: the look, the two signs and the tap. A subclass names the
 * icon, mark and rewards and decides from the activity's data what is reached and claimed.
 */
abstract class Flag extends widget('WidgetZoneLimitFlag') {
  protected readonly agent = new ViewAgent(this);
  protected abstract readonly icon: string;
  protected abstract readonly mark: number;
  protected abstract readonly rewards: readonly ItemCount[];
  /** of the text that says what it takes */
  protected readonly needs: string | undefined;

  constructor(protected readonly activity: ZoneLimitPackage) {
    super();
    setAnchorCenter.call(this);
    tapAloud(this, this.choose, this);
  }

  protected abstract get isReached(): boolean;
  protected abstract get isClaimed(): boolean;
  protected abstract claim(): void;

  onCreate(): void {
    this.lbNum.text = String(this.mark);
    this.imgIcon.source = getIcon(this.icon);
    // Either source can change the signs: the realm's counts or the player's own record.
    this.agent.bindWithFunc(this.activity.zoneData, () => this.update(), false);
    this.agent.bindWithFunc(this.activity.dsRecord, () => this.update());
  }

  private update(): void {
    // The two signs exclude each other, and before the mark is reached neither shows, whatever the
    // record says.
    this.imgClaim.visible = this.isReached && this.isClaimed;
    this.imDot.visible = this.isReached && !this.isClaimed;
  }

  private choose(): void {
    const { isClaimed, mark, needs, rewards } = this;
    // A tap claims only what is reached and still unclaimed. Otherwise it shows the rewards, so a
    // flag can be looked into before and after.
    if (this.isReached && !isClaimed) this.claim();
    else director.scene.push(new PanelReward2({ reward: rewards, progress: mark }, isClaimed, needs));
  }
}

/**
 * What the whole realm has bought of a package.
 *
 * @namespace global
 */
export class WidgetZoneLimitFlag extends Flag {
  /**
   * These fields get their values after super() has returned, so Flag's constructor must not read
   * them. They are first needed in onCreate.
   */
  protected override readonly icon = this.row.icon;
  protected override readonly mark = this.row.times;
  protected override readonly rewards = this.row.rewards;

  constructor(
    activity: ZoneLimitPackage,
    private readonly row: RealmMilestone,
  ) {
    super(activity);
  }

  protected override get isReached(): boolean {
    // Before the server has told the counts, zoneData is empty and the missing count is taken as
    // 0. With a mark of 100, 99 sold is too few and 100 is enough.
    return (this.activity.zoneData.value[this.row.id] ?? 0) >= this.row.times;
  }

  protected override get isClaimed(): boolean {
    // Kept by package and then by mark: a record of { 2: { 100: 1 } } means that the flag for 100
    // of package 2 is claimed.
    return !!this.activity.dsRecord.value.reward?.[this.row.id]?.[this.row.times];
  }

  protected override claim(): void {
    // One package can have several marks, so the request names the mark as well as the package.
    this.activity.requestOnce({ act: 'claim', id: this.row.id, times: this.row.times });
  }
}

/**
 * What the player's own purchases add up to.
 *
 * @namespace global
 */
export class WidgetZoneLimitFlagAcc extends Flag {
  protected override readonly icon = this.row.icon;
  protected override readonly mark = this.row.charge;
  protected override readonly rewards = this.row.rewards;
  protected override readonly needs = 'lbZoneLimitNeed';

  constructor(
    activity: ZoneLimitPackage,
    private readonly row: OwnMilestone,
  ) {
    super(activity);
  }

  protected override get isReached(): boolean {
    // Here the player's own count decides; the realm's numbers play no part.
    return (this.activity.dsRecord.value.count ?? 0) >= this.row.charge;
  }

  protected override get isClaimed(): boolean {
    // Kept by the id of the milestone, not by its charge, which is why the claim sends only the
    // id.
    return !!this.activity.dsRecord.value.rclaim?.[this.row.id];
  }

  protected override claim(): void {
    this.activity.requestOnce({ act: 'rclaim', id: this.row.id });
  }
}
