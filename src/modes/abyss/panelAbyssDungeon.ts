/** @namespace abyssDungeon */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent, when } from '#framework/events';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { createUIDisplayStandard } from '#hero/figures/figures';
import { keepReward } from '#items/rewards/keepReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { Armature } from '#ui/animation/armature';
import { playOnce } from '#ui/animation/playOnce';
import { emptyBox } from '#ui/emptyBox';
import { ScaleMode } from '#ui/layers';
import { panel } from '#ui/panel';
import { spanScreen } from '#ui/placing';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { type Captive, captiveOf } from './captives.ts';
import { IrAbyssDungeonStage } from './irAbyssDungeonStage.ts';
import { PanelAbyssDungeonRank } from './panelAbyssDungeonRank.ts';
import { queryDepths } from './ranks.ts';
import { type AbyssStageRow, clearedIn, dailyFights, openAbysses, stagesOf } from './records.ts';
import { showAbysses } from './tabs.ts';

const BACK_BAR = -1;
const SHOP = 'abyssDungeonShop';
const CHAINS = 'SYDL-ST03';
const FIGURE = 0.9;
const [ENOUGH, TOO_LITTLE] = [0xe8decc, 0xff4800];
/** Where the way that lies behind the player is listed too: so many stages before him. */
const AHEAD = 2;

/** The abyss: the way down, stage by stage, and captives on it who can be bought free. */
export class PanelAbyssDungeon extends panel('PanelAbyssDungeon', {
  scaleMode: ScaleMode.FULL_SCREEN,
  title: 'abyssDungeon',
  bottom: BACK_BAR,
  mask: false,
}) {
  private readonly chains = new Armature(CHAINS);
  /**
   * 0 until the first tab is shown; afterwards the abyss that late answers are compared with.
   */
  private type = 0;
  /**
   * Set anew by showCaptive, and read by release to know which stage to claim.
   */
  private captive?: Captive;

  /**
   * The default also serves an event sent without a type.
   */
  constructor(private readonly firstType = 1) {
    super();
  }

  override resize(): void {
    super.resize();
    spanScreen(this.gpUI);
  }

  override onCreate(): void {
    tap(this.bnHelp, () => director.scene.push(new PanelRule('abyssDungeonRule')));
    tap(this.bnShop, () => dispatchEvent(def.OPEN_STORE, SHOP));
    tap(this.bnRank, () => director.scene.push(new PanelAbyssDungeonRank()));
    tap(this.bnUnlock, () => this.release());
    // Bound to the counter, so the text follows each fight: 3 used of 10 reads 7/10.
    this.bind(kuser.remote.source('counter.today.abyssDungeon.challengeTimes', 0), this.lbBattleCount, 'text', (used) =>
      str('lbComTimes1', `${dailyFights() - used}/${dailyFights()}`),
    );
    this.gpDb.addChild(this.chains);
    this.lsStage.itemRenderer = IrAbyssDungeonStage;
    const types = openAbysses();
    const select = showAbysses(this.lsTab, types, (type) => this.showAbyss(type));
    // An abyss that is not open yet has index -1, which is raised to 0 and so selects the first
    // tab.
    select(Math.max(0, types.indexOf(this.firstType)));
  }

  /**
   * Runs for each tab chosen and redraws all that depends on the abyss: background, stages,
   * captive and rank.
   */
  private showAbyss(type: number): void {
    this.type = type;
    this.imBg.source = `SYDL-BJ0${type}_png`;
    this.showStages();
    this.showCaptive();
    // Blanked at once, so that the rank in the abyss before is not read as this one's. The check
    // passed to queryDepths tells whether the panel is still open on the same abyss.
    this.lbMyRank.text = '';
    queryDepths(type, this.lbMyRank, () => !this.destroyed && this.type === type);
  }

  private showStages(): void {
    const { type, lsStage } = this;
    const all = stagesOf(type);
    const cleared = clearedIn(type);
    const isWholeWay = pub.language === pub.Language.zh_tw;
    // With 7 cleared, the whole way lists stages 1 to 9, while the other form starts at 8 and goes
    // to the end.
    const isListed = ({ stage }: AbyssStageRow) => (isWholeWay ? stage <= cleared + AHEAD : stage > cleared);
    const listed = all.filter(isListed);
    // When every stage is won nothing is left to list, so the last one stays as the only row.
    lsStage.data = listed.length ? listed : all.slice(-1);
    // The whole way opens at its lower end, where the next fight is; the other form has that fight
    // in its first row.
    lsStage.scrollToRow(isWholeWay ? listed.length - 1 : 0, isWholeWay ? 'end' : 'start');
  }

  // The captive

  private showCaptive(): void {
    const { type, gpHero, chains } = this;
    const captive = captiveOf(type);
    // Stored even when undefined, so that release finds nobody to free once the last one is out.
    this.captive = captive;
    // The figure of the captive before must go first, or the new one would stand on top of it.
    emptyBox(gpHero);
    for (const part of [this.gpDb, this.bnUnlock, this.gpCost]) part.visible = !!captive;
    chains.play(`DaiJ0${type}`, 0);
    if (!captive) return;
    const { source, quality, star } = table.get('item', captive.item);
    gpHero.addChild(createUIDisplayStandard(source || captive.item, quality, FIGURE, star));
    const [item, needed] = captive.price;
    const held = kuser.inventory.countItem(item);
    this.imCost.source = getItemIcon(item);
    this.lbCost.text = `${num2str(held)}/${needed}`;
    // Colour and button follow the same test: 340 held of 600 needed gives the warning colour and
    // a disabled button.
    this.lbCost.textColor = held >= needed ? ENOUGH : TOO_LITTLE;
    this.bnUnlock.enabled = held >= needed;
  }

  private release(): void {
    const { type, captive, chains } = this;
    if (!captive) return;
    requestOnce(route.abyssDungeonClaim, { type, stage: captive.stage }, (reply) => {
      if (reply.code) return;
      // Taken before the check below, and shown only once the chains have burst.
      const show = keepReward(this, reply);
      // The panel may have been closed while the answer was on its way; its parts are then left
      // alone.
      if (this.destroyed) return;
      this.bnUnlock.visible = this.gpCost.visible = false;
      // The callback below gives the tabs back, so it has to run on every path that gets this far.
      this.lsTab.touchChildren = false; // he steps out before another one is looked at
      playOnce(this, chains, `KaiS0${type}`, () => {
        this.lsTab.touchChildren = true;
        show();
        // Looks again at the claims, so the next captive appears, or the group is hidden if there
        // is none.
        this.showCaptive();
      });
    });
  }
}

when(def.OPEN_ABYSS_DUNGEON, (type?: number) => {
  director.scene.push(new PanelAbyssDungeon(type));
});
