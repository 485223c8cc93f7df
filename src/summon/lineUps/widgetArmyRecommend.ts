/** @namespace recommend */

import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import type { CombRow } from '#hero/rows';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { emptyBox } from '#ui/emptyBox';
import { Redot } from '#ui/plugins/redot';
import { WidgetText1 } from '#ui/rules/textRenderers';
import { itemTap, tap } from '#ui/tap';
import { hoverItem } from '#ui/tooltips/hoverItem';
import { HeroIconRecommend1, type Member } from './memberIcons.ts';
import { PanelBoxRecommend } from './panelBoxRecommend.ts';
import { CHEST, waitingIn } from './rows.ts';

const ALL_THERE = 0x137d05;
const SOME_MISSING = 0xae0a22;
const HERO_SCALE = 0.9;
const PIECE_SCALE = 0.7;
const LOWER = 20;
const DOT_TOP = 15;

/** A line-up: who belongs to it, how many have been met, and the chest for all of them. */
export class WidgetArmyRecommend extends row<CombRow>()('WidgetArmyRecommend') {
  /**
   * The skin's own offset, read once. dataChanged adds LOWER to this and not to the present top,
   * or a row that is drawn twice would sink by 20 each time.
   */
  private readonly nameTop = Number(this.gpName.top);
  private dot: Redot | undefined;

  constructor() {
    super();
    this.lsHero.itemRenderer = HeroIconRecommend1;
    itemTap<unknown, Member>(this.lsHero, ({ item: { id, showBox }, itemRenderer }) => {
      // showBox was set when the row was last drawn, and claiming draws it anew, so a member whose
      // reward is taken shows the tooltip from then on.
      if (showBox) this.claim(id);
      else hoverItem(itemRenderer, id);
    });
    tap(this.gpBox, () => {
      if (this.waiting.includes(CHEST)) this.claim();
      else director.scene.push(new PanelBoxRecommend(this.data));
    });
  }

  /**
   * Worked out anew at each read, so a tap on the chest goes by the player's document as it is
   * then, not as it was when drawn.
   */
  private get waiting(): number[] {
    return waitingIn(this.data, { combHero: kuser.remote.fetch('combHero', {}), comb: kuser.remote.fetch('comb', {}) });
  }

  override dataChanged(): void {
    const { NAME, HEROES, DESC, COUNTRY } = this.data;
    const { waiting } = this;
    const met = kuser.remote.fetch('combHero', {});
    this.lbName.text = NAME;
    this.gpName.top = this.nameTop + (COUNTRY ? LOWER : 0);
    // A member who is met and whose reward is taken has both missing and showBox false.
    this.lsHero.data = HEROES.map(
      (id): Member => ({
        ...{ id, scale: COUNTRY ? HERO_SCALE : PIECE_SCALE, nameColorIter: 1 },
        ...{ missing: !met[id], showBox: waiting.includes(id) },
      }),
    );
    // The lines are added on every call, so the old ones have to go first, or the text would
    // double.
    emptyBox(this.gpDesc);
    for (const line of DESC) this.gpDesc.addChild(Object.assign(new WidgetText1(), { data: line }));
    const count = HEROES.filter((id) => met[id]).length;
    const isWhole = count === HEROES.length;
    this.lbProgress.text = `${count}/${HEROES.length}`;
    this.lbProgress.textColor = isWhole ? ALL_THERE : SOME_MISSING;
    this.showChest(waiting.includes(CHEST), isWhole);
  }

  private showChest(isClaimable: boolean, isWhole: boolean): void {
    // The dot is made when a chest first waits, and kept; after that only its value changes
    // between 1 and 0.
    if (isClaimable && !this.dot) {
      this.dot = new Redot(DOT_TOP);
      this.dot.install(this.gpBox);
    }
    if (this.dot) this.dot.value = Number(isClaimable);
    // Everybody is met and the chest no longer waits: waitingIn leaves it out then only because
    // comb has it.
    this.imGot.visible = isWhole && !isClaimable;
  }

  /** A member's reward, or the chest. */
  private claim(heroCid?: number): void {
    const { ID: combId } = this.data;
    // For the chest heroCid is left out altogether, not sent as CHEST.
    const payload = heroCid === undefined ? { combId } : { combId, heroCid };
    // The widget may be gone by the time this runs, and then there is nothing to draw.
    const redraw = () => this.destroyed || this.dataChanged();
    requestEachOnce(route.claimCombReward, payload, redraw);
  }
}
