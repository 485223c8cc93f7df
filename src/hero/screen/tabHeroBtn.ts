/**
 * Tabs of the heroes' pages, with the dot of the hero who is shown.
 *
 * @namespace hero2
 */

import { ItemRenderer } from '#engine/lists/itemRenderer';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import type { AnySource } from '#framework/values/dataSource';
import { getIcon, TAIL_GREY } from '#ui/icons';
import { checkIsOpen } from '#ui/locks';
import { findAncestor } from '#ui/placing';
import { ViewAgent } from '#ui/viewAgent';
import type { MyHero } from '../own/myHero.ts';
import { HeroHost } from './heroHost.ts';

export interface HeroTabData {
  icon: string;
  /** a dot of the hero who is shown */
  redot?: keyof MyHero & `up${string}`;
  /** or another one */
  redotSrc?: AnySource;
  /** the feature that has to be open */
  open?: string;
}

export interface TabHeroBtn extends Parts<'TabHeroBtn'> {}

export class TabHeroBtn extends ItemRenderer<HeroTabData> {
  private readonly agent = new ViewAgent(this);

  constructor(skin = 'TabHeroBtn') {
    super(skin);
  }

  protected get isLocked(): boolean {
    return !!this.data.open && !checkIsOpen(this.data.open);
  }

  override dataChanged(): void {
    this.agent.clearBind();
    this.imDot.visible = false;
    this.showIcon();
    this.agent.present(() => this.follow());
  }

  protected showIcon(): void {
    const { icon } = this.data;
    this.imgIcon.source = this.isLocked ? getIcon(icon, TAIL_GREY) : icon;
  }

  private follow(): void {
    const source = this.data.redot ? this.dotOf(this.data.redot) : this.data.redotSrc;
    if (source) this.agent.bind(source, this.imDot, 'visible', (value) => !!value);
  }

  private dotOf(name: NonNullable<HeroTabData['redot']>): AnySource | undefined {
    const host = findAncestor(this, HeroHost);
    const sid = host?.otherPlayer ? undefined : host?.heroData?.sid;
    return sid ? (kuser.heroManage.heroes[sid]?.[name] as AnySource | undefined) : undefined;
  }
}

export interface TabHeroBtn2 extends Parts<'TabHeroBtn2'> {}

/** A lock says that it is not open yet. */
export class TabHeroBtn2 extends TabHeroBtn {
  constructor() {
    super('TabHeroBtn2');
  }

  protected override showIcon(): void {
    this.imgIcon.source = this.data.icon;
    this.imLock.visible = this.isLocked;
  }
}
