/** @namespace handbook */
import { kuser } from '#framework/kuser';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { chaptersOf, claimable, HANDBOOK_OPEN_TYPE_EQUIP, HANDBOOK_OPEN_TYPE_HERO, type Kind } from './chapters.ts';
import { WgtIhEquipStar, WgtIhHeroStar } from './sections.ts';

/**
 * One list serves both kinds: `show` swaps the row class and the chapters. The dot and the button
 * that claims everything follow the same count, `upHandbook`, so both go once nothing waits.
 */
export class PanelIllustratedHandbook extends panel('PanelIllustratedHandbook', { tapOutsideClose: true, bottom: 0 }) {
  constructor(private readonly page: Kind = HANDBOOK_OPEN_TYPE_HERO) {
    super();
  }

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    const { upHandbook } = kuser.recruit;
    const dot = new Redot();
    dot.install(this.btnHero);
    this.bind(upHandbook, dot, 'value');
    this.bind(upHandbook, this.btnGetAll, 'visible', (count) => count > 0);
    tap(this.btnHero, () => this.show(HANDBOOK_OPEN_TYPE_HERO));
    tap(this.btnEquip, () => this.show(HANDBOOK_OPEN_TYPE_EQUIP));
    // The ids are gathered at the moment of the tap, so rewards taken since the panel opened are
    // not asked for again.
    tap(this.btnGetAll, () => requestOnce(route.claimNewItemReward, { cid: claimable() }));
    this.show(this.page);
  }

  private show(page: Kind): void {
    const isHeroes = page === HANDBOOK_OPEN_TYPE_HERO;
    this.btnHero.selected = isHeroes;
    this.btnEquip.selected = !isHeroes;
    // Chapters of both kinds are bare numbers, so only the row class tells heroes from equipment.
    // It is set before the data that it has to draw.
    this.lsStar.itemRenderer = isHeroes ? WgtIhHeroStar : WgtIhEquipStar;
    this.lsStar.data = chaptersOf(page);
    this.lsStar.scrollToRow(0);
  }
}
