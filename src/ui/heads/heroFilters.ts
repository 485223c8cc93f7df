/**
 * Strips of marks that narrow a list of heroes. The first mark means all.
 *
 * @namespace misc
 */
import type { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import { table } from '#framework/table';
import { tap } from '../tap.ts';

/** Places that hold no hero belong to the whole list only. */
interface Hero {
  cid: number;
  cdata: { quality: number };
}
type Heroes = readonly (Hero | null | undefined | 0)[];

abstract class HeroFilter extends Component {
  declare gpHeroTypeIms: Group;
  declare imHeroTypeSelected: Image;

  /** from one mark to the next */
  protected abstract readonly step: number;
  private chosen = 0;
  private getHeroes: () => Heroes = () => [];
  private apply: (heroes: never) => unknown = () => {};

  protected abstract matches(hero: Hero, value: number): boolean;

  protected override skinned(): void {
    this.gpHeroTypeIms.children.forEach((mark, i) => {
      tap(mark as Box, () => this.onSelectHeroType(i));
    });
  }

  /** The list is not filtered yet, and what was chosen before holds again with the next `updateFilter`. */
  setUpFliter<H extends Heroes>(getSourceFunc: () => H, filterFunc: (heroes: H) => unknown): void {
    this.getHeroes = getSourceFunc;
    this.apply = filterFunc;
    this.mark(0);
  }

  onSelectHeroType(value: number, force = false): void {
    if (value === this.chosen && !force) return;
    this.chosen = value;
    this.updateFilter();
  }

  /** Filters the present list anew. With `returnOnly` the answer is all that comes of it. */
  updateFilter(returnOnly = false): Heroes {
    const { chosen } = this;
    const heroes = this.getHeroes();
    const kept = chosen ? heroes.filter((hero) => hero && this.matches(hero, chosen)) : heroes;
    this.mark(chosen);
    if (!returnOnly) this.apply(kept as never);
    return kept;
  }

  private mark(value: number): void {
    this.imHeroTypeSelected.horizontalCenter = (value - 2) * this.step;
  }
}

/** By faction. */
export class WidgetHeroCountyFiliter extends HeroFilter {
  protected readonly step = 84;

  constructor() {
    super('WidgetHeroCountyFiliter');
  }

  protected matches({ cid }: Hero, country: number): boolean {
    return table.get('unit', cid, null)?.country === country;
  }
}

/** The quality that the first mark after "all" stands for, less one. */
const BELOW_FIRST = 5;

/** By the stars of their quality: 6 to 9. */
export class WidgetHeroStarFiliter extends HeroFilter {
  protected readonly step = 83;

  constructor() {
    super('WidgetHeroStarFiliter');
  }

  protected matches({ cdata }: Hero, value: number): boolean {
    return cdata.quality === value + BELOW_FIRST;
  }
}
