/** @namespace interior */
import type { Group } from '#engine/display/group';
import { classByName, createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { type Line, linesOf } from '#hero/parts/propertyLines';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { QuestState } from '#player/quests/questState';
import { PanelMRankReward } from '#progress/title/panelMRankReward';
import { currentTitle, getTitleProperty, getTitleProperty2, titleRow } from '#progress/title/title';
import { MClip } from '#ui/animation/mclip';
import { emptyBox } from '#ui/emptyBox';
import { toast } from '#ui/messages/toast';
import { findAncestor } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import { WidgetChapelTitleQuest } from './widgetChapelTitleQuest.ts';

/**
 * Looked up by name in the registry. Without a class of that name the ranking button stays hidden.
 */
const RANKING = 'rank.PanelRank';

/**
 * The token swings this far to either side of its middle.
 */
const HOVER = 20;
/** A quarter of the turn in which the token shows its other side. */
const TURN_MS = 100;
const NOW = { size: 24, textColor: 0x115908 };
const NEXT = { size: 27, textColor: 0x33e05d };

/** What an office lifts: fractions first, then amounts. */
const bonusOf = (title: number): Line[] => [
  ...linesOf(getTitleProperty2(title), (_, value) => toPercent(value)),
  ...linesOf(getTitleProperty(title), (_, value) => `${value}`),
];

/**
 * Fills the box anew with one label for each bonus. It is emptied first, or the lines of the
 * former office would stay above the new ones.
 */
function showBonus(box: Group, title: number, look: { size: number; textColor: number }): void {
  emptyBox(box);
  for (const [name, value] of bonusOf(title)) {
    const label = new Label();
    Object.assign(label, { bold: true, wrap: false, shrink: true, maxWidth: BONUS_WIDTH, ...look });
    label.text = `${name}:+${value}`;
    box.addChild(label);
  }
}

/**
 * `showBonus` stands above this constant and may use it only because it first runs after the
 * module has loaded.
 */
const BONUS_WIDTH = 200;

/** The player's office, what it brings, and the deeds that lead to the next one. */
export class TabChapelTitle extends widget('TabChapelTitle') implements TabViewBase {
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot(3, 15);
  /** no rise is under way */
  private mayRise = true;
  /** the office that he has left: its reward comes when the light has played */
  private leftTitle?: number;

  constructor() {
    super();
    this.dot.install(this.btnUp);
    this.lsQuest.itemRenderer = WidgetChapelTitleQuest;
    tap(this.btnReward, () => director.scene.push(new PanelMRankReward()));
    tap(this.btnUp, () => this.rise());
    this.bnRank.visible = !!classByName(RANKING);
    tap(this.bnRank, () => director.scene.push(createByName<View>(RANKING, 'title')));
  }

  onCreate(): void {
    this.dot.bindHost(kuser.title.upGradeup);
    this.agent.bindWithFunc(kuser.title.upIsClaim, (waits) => {
      // Emptied on every change, so that there is never more than one circling light.
      emptyBox(this.gpRewardClip);
      this.imRewardDot.visible = waits;
      if (waits) this.gpRewardClip.addChild(new MClip('effect_circle_light'));
    });
    const { remote } = kuser;
    // A new office and a change in the deeds both end in the same `refresh`.
    this.agent.bindWithFunc(remote.source('title', 1), () => this.refresh(), false);
    this.agent.bindWithFunc(remote.source('questTitle', {}), () => this.refresh());
    this.startHover();
  }

  /**
   * The hover loops without end and has to be removed here. A reward that still waits for the
   * light is then asked for; if the light has finished, `leftTitle` is empty and nothing is sent.
   */
  onDestroy(): void {
    removeTweens(this.imIcon);
    this.claimLeft();
  }

  getMainView(): View | null {
    return findAncestor(this, View);
  }

  /** Also what has come with a new connection. While the token turns it shows the new office by itself. */
  private refresh(): void {
    // The new office reaches the records while a rise is under way. A refresh at that moment would
    // show it before the token has turned and claim the reward before the light.
    if (!this.mayRise) return;
    this.showTitle();
    // Tries again for a reward that was missed earlier: office 6 gives 5, and `claimLeft` drops it
    // if it is claimed. The first office gives 0, which counts as none.
    this.leftTitle = currentTitle() - 1;
    this.claimLeft();
  }

  private showTitle(): void {
    const title = currentTitle();
    const row = titleRow(title);
    const next = titleRow(title + 1);
    this.imIcon.source = row?.iconMax;
    this.imIconS.source = row?.icon;
    this.lbName.text = str('lbTitleName', row?.name);
    showBonus(this.gpPropty, title, NOW);
    this.gpNext.visible = !!next;
    this.gpMax.visible = !next;
    // Without a next row this is the highest office: there are no deeds to list and no bonus to
    // compare.
    if (!next) {
      this.lbMax.text = str('lbMaxTitleLabel', row?.name);
      return;
    }
    this.lsQuest.data = row?.quest ?? [];
    this.lbNameNext.text = str('lbTitleNameNext', next.name);
    showBonus(this.gpProptyNext, title + 1, NEXT);
  }

  private startHover(): void {
    // Clearing the old tweens and going back to the middle keeps two loops from pulling at the
    // token. One round takes 500 + 1000 + 500 = 2000 ms.
    removeTweens(this.imIcon);
    this.imIcon.verticalCenter = 0;
    tween(this.imIcon)
      .to({ verticalCenter: HOVER }, 500, 'sineInOut')
      .to({ verticalCenter: -HOVER }, 1000, 'sineInOut')
      .to({ verticalCenter: 0 }, 500, 'sineInOut')
      .loop();
  }

  private rise(): void {
    if (!this.mayRise) return;
    const quests = titleRow(currentTitle())?.quest ?? [];
    const states = kuser.remote.fetch('questTitle', {});
    // A deed without a record counts as open, and an office without deeds lets him rise at once.
    if (quests.some((id) => states[id]?.[0] !== QuestState.CLAIMED)) {
      toast('titleUpgradeTitleNot');
      return;
    }
    // `mayRise` turns false when `requestOnce` returns true, and further taps then do nothing.
    // After success it stays false until the token has turned; after a failure it is freed, and
    // `refresh` catches up on what was skipped meanwhile.
    this.mayRise = !requestOnce(route.upgradeTitle, {}, ({ code }) => {
      if (!code) {
        this.celebrate();
        return;
      }
      this.mayRise = true;
      this.refresh();
    });
  }

  /** The token turns once, and the new office is on its other side. */
  private celebrate(): void {
    const { imIcon } = this;
    // Relies on the records already holding the new office when the reply is handled: 6 now means
    // that he left 5.
    this.leftTitle = currentTitle() - 1;
    // The reply may come after the page has closed. `onDestroy` has run by then, so the reward is
    // claimed here and nothing is animated.
    if (!this.onStage) {
      this.claimLeft();
      return;
    }
    // Stops the hover for the length of the turn; `startHover` sets it going again afterwards.
    removeTweens(imIcon);
    // The width goes 1, 0, -1, 0, 1 in steps of 100 ms. The new office is put in at 300 ms, when
    // the token is edge-on and the change can't be seen. After another 100 ms of rest he may rise
    // again and the light starts.
    tween(imIcon)
      .to({ scaleX: 0 }, TURN_MS)
      .to({ scaleX: -1 }, TURN_MS)
      .to({ scaleX: 0 }, TURN_MS)
      .call(() => this.showTitle())
      .to({ scaleX: 1 }, TURN_MS)
      .wait(TURN_MS)
      .call(() => {
        this.mayRise = true;
        this.startHover();
        this.playLight();
      });
  }

  private playLight(): void {
    const light = new MClip('effect_strengthen_1', undefined, 1);
    Object.assign(light, { y: 15, scaleX: 2, scaleY: 2 });
    // The reward waits for the end of the light. If the page closes first, `onDestroy` claims it
    // instead.
    light.onceAnimComplete(() => {
      emptyBox(this.gpMc);
      this.claimLeft();
    });
    this.gpMc.addChild(light);
  }

  /** Nothing else offers it, so it comes at the latest when the page closes; if that fails, when it opens. */
  private claimLeft(): void {
    const { leftTitle: left } = this;
    // Cleared before asking, so that a later call, such as the one from `onDestroy`, doesn't ask
    // for the same office again.
    this.leftTitle = undefined;
    // Nothing is sent without an office left, for an office with no fixed reward, or when the
    // records say it is claimed.
    if (!left || !titleRow(left)?.fixedReward || kuser.remote.fetch('titleData', {})[left]?.isClaim) return;
    requestOnce(route.claimTitleReward, { titleLv: left });
  }
}
