/**
 * The smithy: five pieces of equipment become a better one, and grown ones begin anew.
 *
 * @namespace compound
 */
import type { ItemTap } from '#engine/lists/list';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { resetPreview } from '#hero/growth/refunds';
import { Choice } from '#hero/picker/choice';
import { Purpose } from '#hero/picker/grown';
import { SelectType } from '#hero/picker/panelSelectMutil';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsOpen } from '#ui/locks';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { getItemIcon } from '#ui/rows/items';
import { PanelRule } from '#ui/rules/panelRule';
import { itemTap, tap } from '#ui/tap';
import { Bench } from './bench.ts';
import { TabType } from './kinds.ts';
import { freeLevel } from './tabHeroReborn.ts';

/** The first tab stands for this mode, the next one for the next. */
const FIRST = TabType.Armor;
/**
 * Position of the tab that opens no mode: a tap on it shows a message and the current mode stays.
 */
const BLESSING = 2;
const NO_BLESSING = 360;
/** The kind that the panel for taking things apart opens with. */
const EQUIPMENT = 1;
/** The slots are on their way by now. */
const SHOWN_MS = 250;
/** Where the price stands, from below. */
const PRICE = { compose: 201, reborn: 93 };

/**
 * One panel with two modes. The bench holds the pieces to be combined, the choice holds what shall
 * begin anew, and both modes share the group, the price icon and the tabs. A change of mode
 * therefore empties both holders and sets up the shared parts again.
 */
export class PanelCompound extends panel('PanelCompound', {
  excludeKey: [def.EXCLUDE_PANEL, 'recycle'],
}) {
  /**
   * Holds a TabType, not a tab position; subtract FIRST to get the position.
   */
  selectTabIndex = TabType.Armor;
  readonly bench = new Bench(this, TabType.Armor);
  readonly choice = new Choice(this, {
    kinds: [SelectType.armor],
    purpose: Purpose.reborn,
    preview: resetPreview,
    // Asked as a function, so that the player's level is compared at the time of asking and not
    // when the panel is made.
    isFree: () => kuser.remote.fetch('level', 1) < freeLevel(),
  });

  override onCreate(): void {
    this.tbType.data = [
      { name: getCStr('lbEquipCompose', '装备合成'), redotSrc: kuser.compound.upArmors, open: 'armorCompound' },
      { name: getCStr('lbRReborn', '重生') },
      { name: getCStr('lbBless', '祈福'), open: 'bless' },
    ];
    itemTap(this.tbType, ({ itemIndex }: ItemTap) => this.selectType(itemIndex));
    tap(this.btnHelp, () => director.scene.push(new PanelRule('compoundRule2')));
    tap(this.bnHelp, () => director.scene.push(new PanelRule('lbRebornRule2')));
    tap(this.bnRecycle, () => dispatchEvent(def.OPEN_RECYCLE, EQUIPMENT));
    tap(this.bnReborn, this.onReborn, this);
    this.showMode();
  }

  private selectType(tab: number): void {
    const mode = tab + FIRST;
    if (mode === this.selectTabIndex) return;
    // Blessing never opens, and armor has to pass its lock. The remaining tab is not checked here.
    const isOpen = tab !== BLESSING && (mode !== TabType.Armor || checkIsOpen('armorCompound', true));
    if (tab === BLESSING) showMessage(NO_BLESSING);
    if (isOpen) this.selectTabIndex = mode;
    // Runs for refused taps too: selectTabIndex is then unchanged, and the highlight goes back to
    // the tab whose mode is still shown.
    this.tbType.selectedIndex = this.selectTabIndex - FIRST;
    if (!isOpen) return;
    this.showMode();
    if (mode === TabType.Armor) this.playAnimOpen(SHOWN_MS);
    else this.group.alpha = 1;
  }

  private showMode(): void {
    const composes = this.selectTabIndex === TabType.Armor;
    this.tbType.selectedIndex = this.selectTabIndex - FIRST;
    // Both are emptied whichever mode comes next, so nothing chosen in one mode waits unseen in
    // the other.
    this.choice.clear();
    this.bench.clear();
    this.gpCompound.visible = composes;
    this.gpReborn.visible = !composes;
    this.group.bottom = composes ? PRICE.compose : PRICE.reborn;
    for (const button of [this.btnAdd, this.btnDecompose, this.bnComs]) button.visible = composes;
    // Shown only if something answers the event that its tap sends; otherwise the button would do
    // nothing.
    this.bnRecycle.visible = composes && isAnswered(def.OPEN_RECYCLE);
    this.bench.showTips(composes);
    this.imCostIcon.source = getItemIcon(composes ? def.ITEM_GOLD : def.ITEM_DIAMOND, true);
  }

  private onReborn(): void {
    const { choice } = this;
    // Has to come before the sids are read, so that the check for an empty choice and the request
    // both use what it leaves.
    choice.keepThere();
    if (!choice.sids.length) return;
    // The request gets its own copy of the list. A reply with a code other than 0 skips finish.
    requestOnce(route.oneKeyItemReset, { sids: [...choice.sids] }, ({ code }) => code || choice.finish());
  }
}
