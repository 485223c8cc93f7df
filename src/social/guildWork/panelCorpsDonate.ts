/** @namespace corps */
import type { Box } from '#engine/display/box';
import { Image } from '#engine/display/image';
import { showShare } from '#engine/display/showShare';
import { numberedParts, partOf } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { keepReward } from '#items/rewards/keepReward';
import { checkItemCost } from '#ui/costs/checkCost';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { align } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import { tap, tapAloud } from '#ui/tap';
import { donorsAt } from '../guild/limits.ts';
import type { DonationRow } from '../guild/records.ts';
import { PanelCorpsDonateReward } from './panelCorpsDonateReward.ts';
import { PanelCorpsRedPacketLog } from './panelCorpsRedPacketLog.ts';

/**
 * Lets a guild member give one of several donations and shows the common bar they fill, with the
 * reward boxes standing along it. A tap on a donation runs donate, pay and send in turn: checks,
 * server call, a picture flying to the bar, and then a fresh request for the guild whose answer
 * redraws the panel. The draw method reads the guild from kuser.corps.cda and turns its total into
 * a share of the bar, which the progress accessor puts on screen. The boxes' places are measured
 * once in onCreate and must be known before the first draw.
 */
const BOXES = [1, 2, 3, 4];
/**
 * The two kinds whose rows state a packet number, shown in lbR2 and lbR3. LARGE is also the kind
 * behind the VIP notice.
 */
const [SMALL, LARGE] = [2, 3];
const PICTURES: Record<number, string> = { 1: 'coins', [SMALL]: 'small', [LARGE]: 'large' };
const FLIGHT = 400;
/**
 * Serves twice: as the run of the bar, and as the wait between the landing of the gift and the
 * showing of the reward.
 */
const FILLING = 400;
const HOP = { height: 14, ms: 120 };

/** The share of the bar that is filled: straight from box to box, wherever they stand on it. */
export function progressAlong(value: number, marks: readonly number[], places: readonly number[]): number {
  // Marks must rise. A value equal to a mark has reached it, so the search goes on to the next
  // one. With marks 10 and 30 at places 0.2 and 0.6, a value of 20 lies halfway between them: 0.2
  // + 10/20 * 0.4 = 0.4.
  const next = marks.findIndex((mark) => value < mark);
  // From the last mark on the bar is full, even if the last box stands short of its end.
  if (next < 0) return 1;
  // Below the first mark the stretch begins at value 0 on the left edge.
  const [from, start] = next ? [marks[next - 1], places[next - 1]] : [0, 0];
  return start + ((value - from) / (marks[next] - from)) * (places[next] - start);
}

/** Each gives once a day, and boxes open for everybody as far as all have come together. */
export class PanelCorpsDonate extends panel('PanelCorpsDonate', { zOrder: Z.FRONT }) {
  /**
   * Centres of the boxes as shares of the bar's width, in the order of BOXES. The progress setter
   * takes index + 1 as the box number, so the order matters.
   */
  private places: number[] = [];
  /**
   * The share last put on the bar. At 0 the next fill is shown at once instead of being run.
   */
  private filled = 0;
  private gift?: Image;

  override onCreate(): void {
    const { corps } = kuser;
    const width = this.imProgBar.width;
    const groups = numberedParts<Box>(this, 'gpBox', BOXES);
    // The sum takes each x as counted from the left edge of the bar.
    this.places = groups.map(([, group]) => (group.x + group.width / 2) / width);
    for (const [box, group] of groups) tapAloud(group, () => this.openBox(box));
    for (const kind of this.kinds) tapAloud(partOf<Box>(this, `gp${kind}`), () => this.donate(kind));
    tap(this.bnInfo, () => director.scene.push(new PanelRule('lbCorpsDonateExplain')));
    tap(this.bnRecord, () => director.scene.push(Object.assign(new PanelCorpsRedPacketLog(), { initiator: this })));
    this.bindWithFunc(corps.upClaimBuildBox, (claimable) => {
      for (const [box, dot] of numberedParts<Box>(this, 'imDot', BOXES)) dot.visible = !!claimable[box];
    });
    this.showKinds();
    // What is already held is drawn at once, and the request below draws again when its answer
    // comes. The panel may be closed by then, which is why draw looks at destroyed first.
    this.draw();
    corps.updateMyCorps(['todayLevel', 'level', 'buildExp', 'todayContri', 'members'], () => this.draw());
  }

  private get kinds(): number[] {
    return Object.keys(table.getAll('corpsDonate') ?? {}).map(Number);
  }

  private get hasDonated(): boolean {
    return !!kuser.remote.fetch('corps.build.id');
  }

  private isOpened(box: number): boolean {
    return !!kuser.remote.fetch(`corps.build.claims.${box}`);
  }

  private get boxes(): [box: number, grade: number][] {
    // Integer keys come out in rising order, so the grades stand in box order and match the places
    // that go to progressAlong with them.
    const rows = table.getGroup('corpsDonateReward', kuser.corps.cda?.todayLevel ?? 1) ?? {};
    return Object.entries(rows).map(([box, { grade }]) => [Number(box), grade]);
  }

  /** So many may give in a day. */
  private get room(): number {
    return donorsAt(kuser.corps.cda?.level ?? 1);
  }

  // What it shows

  private showKinds(): void {
    for (const kind of this.kinds) {
      const { exp, grade, contribution, gold, coin = 0 } = table.get('corpsDonate', kind);
      // The keys are the first halves of label names: lbE and kind 2 give lbE2. A label that the
      // skin lacks is passed over below.
      const texts = {
        lbE: str('lbCorpsDonateExp', exp),
        lbP: str('lbCorpsDonateProgress', grade),
        lbC: str('lbCorpsDonateCoin', contribution),
        lbPrice: num2str(gold ?? coin),
      };
      for (const [name, text] of Object.entries(texts)) {
        const label = partOf<Label>(this, `${name}${kind}`);
        if (label) label.text = text;
      }
    }
    this.lbR2.text = str('lbCorpsDonateSmallRedBag', table.get('corpsDonate', SMALL).packet);
    this.lbR3.text = str('lbCorpsDonateBigRedBag', table.get('corpsDonate', LARGE).packet);
    this.showPrices();
  }

  /**
   * Prices and done marks exclude each other. Called from draw, and from pay as soon as the
   * donation has been answered.
   */
  private showPrices(): void {
    const { hasDonated } = this;
    for (const [, price] of numberedParts<Box>(this, 'gpC', this.kinds)) price.visible = !hasDonated;
    for (const [, mark] of numberedParts<Box>(this, 'imD', this.kinds)) mark.visible = hasDonated;
    this.lbVipLimit.visible = !hasDonated && !mayGive(table.get('corpsDonate', LARGE));
    // Has to follow the loop above, which would show this price again. The VIP notice stands in
    // for it.
    if (this.lbVipLimit.visible) this.gpC3.visible = false;
  }

  private draw(): void {
    const { cda } = kuser.corps;
    if (this.destroyed || !cda) return;
    const { buildExp = 0, todayContri = {} } = cda;
    const { boxes } = this;
    for (const [box, grade] of boxes) {
      const [number, mark] = [partOf<Label>(this, `lbNum${box}`), partOf<Box>(this, `imClaimed${box}`)];
      if (number) number.text = `${grade}`;
      if (mark) mark.visible = buildExp >= grade && this.isOpened(box);
    }
    this.showPrices();
    this.lbProgress.text = str('lbCorpsDonateProgressTotal', buildExp);
    // The donors are counted by the keys of todayContri, the same count that donate holds against
    // the room.
    this.lbPeoNum.text = str('lbCorpsDonatePeoNum', `${Object.keys(todayContri).length}/${this.room}`);
    const marks = boxes.map(([, grade]) => grade);
    this.fill(progressAlong(buildExp, marks, this.places));
  }

  /** How much of the bar is full, as it runs there. */
  get progress(): number {
    return this.filled;
  }
  set progress(share: number) {
    // The tween in fill writes here step by step, and a box hops in the step that carries the bar
    // over its place. Going from 0.38 to 0.41 passes a box at 0.4. A bar that was at 0 makes no
    // box hop, so opening the panel stays quiet.
    const before = this.filled;
    this.filled = share;
    showShare(this.imProgBar, share);
    for (const [i, place] of this.places.entries()) if (before && before < place && share >= place) this.hop(i + 1);
  }

  private fill(share: number): void {
    removeTweens(this.imProgBar);
    // A bar at 0 jumps to its share without a run.
    if (!this.filled) this.progress = share;
    else if (share !== this.filled) tween<PanelCorpsDonate>(this).to({ progress: share }, FILLING, 'quadOut');
  }

  /** A box that has just been reached. */
  private hop(box: number): void {
    const group = partOf<Box>(this, `gpBox${box}`);
    if (!group) return;
    // The resting height is read before the jump, so that the second leg comes back to it.
    const { y } = group;
    tween(group)
      .to({ y: y - HOP.height }, HOP.ms, 'quadOut')
      .to({ y }, HOP.ms, 'quadIn');
  }

  // What the player does

  private openBox(box: number): void {
    const { cda } = kuser.corps;
    // A box without a row for today's level has no mark, and the tap does nothing.
    const mark = this.boxes.find(([one]) => one === box);
    if (!cda || !mark) return;
    const isOpened = this.isOpened(box);
    // With a grade of 30, a total of 30 claims the box and 29 only opens the view of its contents.
    // A box already opened leads to that view too.
    if (cda.buildExp >= mark[1] && !isOpened) kuser.corps.claimBuild(box);
    else director.scene.push(new PanelCorpsDonateReward(box, cda, isOpened));
  }

  private donate(kind: number): void {
    const row = table.get('corpsDonate', kind);
    const donors = Object.keys(kuser.corps.cda?.todayContri ?? {}).length;
    // The first check that fails gives the message, and the price is looked at last. Mind the
    // columns: a row's gold is paid in ITEM_DIAMOND, its coin in ITEM_GOLD, and gold goes first if
    // a row has both.
    if (this.hasDonated) toast('lbCorpsDonateHasntTime');
    else if (donors >= this.room) toast('lbCorpsDonateTimeLimit');
    else if (!mayGive(row)) toast('lbFoundCorpsVipNotEnough');
    else if (row.gold ? checkItemCost(def.ITEM_DIAMOND, row.gold) : checkItemCost([def.ITEM_GOLD, row.coin ?? 0], this))
      this.pay(kind);
  }

  private pay(kind: number): void {
    kuser.corps.build(kind, (reply) => {
      // Stands before the destroyed check, so the reply is handed over even if the panel was
      // closed meanwhile. The function it returns is called only after the gift has landed.
      const show = keepReward(this, reply);
      if ((reply.corpChange?.radio ?? 1) > 1) toast('lbCorpsDonateCrit');
      if (this.destroyed) return;
      // The prices change at once, while the bar waits for the gift.
      this.showPrices();
      this.send(kind, () => {
        kuser.corps.updateMyCorps(['exp', 'buildExp', 'grade'], () => this.draw());
        this.setTimeout(show, null, FILLING);
      });
    });
  }

  /** The gift flies to the bar; only then it fills. */
  private send(kind: number, done: () => unknown): void {
    const from = partOf<Box>(this, `gp${kind}`);
    if (!from) return;
    const gift = this.addChild(Object.assign(new Image(), { source: `offering-${PICTURES[kind]}_png` }));
    this.gift = gift;
    align(gift, from);
    // The flight ends where the filled part of the bar ends, turned into the panel's own
    // coordinates. On a bar 500 wide that is filled to 0.4, this is the point at 200.
    const { x, y } = this.toLocal({ x: this.imProgBar.width * this.filled, y: 0 }, this.imProgBar);
    const size = { scaleX: 0.3, scaleY: 0.3 };
    // Two tweens with opposite easing bend the path: x starts slowly, y starts fast. Both last
    // FLIGHT, so the callback on the second finds the first at its end too.
    tween(gift).to({ x, ...size }, FLIGHT, 'quadIn');
    tween(gift)
      .to({ y }, FLIGHT, 'quadOut')
      .call(() => {
        this.drop();
        done();
      });
  }

  private drop(): void {
    // Runs on landing and again when the panel goes, so an empty field must be harmless. Removing
    // the tweens first keeps them from writing to a destroyed picture, and a flight cut short this
    // way never calls done.
    if (!this.gift) return;
    removeTweens(this.gift);
    this.gift.destroy();
    this.gift = undefined;
  }

  override onDestroy(): void {
    this.drop();
    for (const [, group] of numberedParts<Box>(this, 'gpBox', BOXES)) removeTweens(group);
  }
}

/**
 * A row without a vip column is open to everybody, and a player without a stored level counts as
 * 0.
 */
const mayGive = ({ vip = 0 }: DonationRow): boolean => kuser.remote.fetch('vip', 0) >= vip;
