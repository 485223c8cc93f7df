/**
 * Has a scroller stand on whole pages, each as wide as the scroller:
 *
 *     const pages = new PageSlide();
 *     pages.install(this.scCards);
 *     pages.initMaxPage();   // once the content is laid out
 *
 * @namespace com
 */
import { Scroller } from '#engine/lists/scroller';
import { removeTweens, tween } from '#engine/tween';
import { getFunctionName } from '#framework/helpers/classNames';
import { clamp } from '#framework/helpers/numbers';
import { error } from '#framework/log';
import { Plugin } from './plugin.ts';

type Turned = (page: number) => unknown;

export class PageSlide extends Plugin<Scroller> {
  page = 0;
  maxPage = 0;
  /** seconds for the way of a whole page */
  scrollTime = 0.5;
  private turned: Turned | undefined;

  /** `flip` is the share of the width that a drag must pass to turn the page. */
  constructor(public flip = 0.2) {
    super();
  }

  initMaxPage(): void {
    const { host } = this;
    if (host) this.maxPage = Math.floor(host.contentWidth / host.width);
  }

  /** Hears of every page that was turned to. */
  setTurnCallback<T>(fn: (this: T, page: number) => unknown, thisObj?: T): void {
    this.turned = fn.bind(thisObj as T);
  }

  /** Goes there at once and tells nobody. */
  toPage(page: number): void {
    this.page = page;
    if (this.host) this.host.scrollH = page * this.host.width;
  }

  scrollToPage(page: number, done?: Turned): void {
    const { host } = this;
    this.page = page;
    if (!host) return;
    const scrollH = page * host.width;
    const share = Math.abs(scrollH - host.scrollH) / host.width;
    removeTweens(host);
    tween(host)
      .to({ scrollH }, share * this.scrollTime * 1000, 'quadOut')
      .call(() => {
        this.turned?.(page);
        done?.(page);
      });
  }

  private snap(): void {
    const { host, page } = this;
    if (!host) return;
    const offset = host.scrollH - page * host.width;
    const turn = Math.abs(offset) > host.width * this.flip ? Math.sign(offset) : 0;
    // the last page is the one at which the content ends
    const last = Math.min(this.maxPage, Math.ceil(host.endH / host.width));
    this.scrollToPage(clamp(page + turn, 0, last));
  }

  protected override onInstall(host: Scroller): boolean {
    if (!(host instanceof Scroller)) {
      error(`宿主必须为${getFunctionName(Scroller)}`);
      return false;
    }
    host.on('dragEnd', this.snap, this);
    host.throwSpeed = 0;
    return true;
  }

  protected override onUninstall(host: Scroller): void {
    host.off('dragEnd', this.snap, this);
    removeTweens(host);
    this.turned = undefined;
  }
}
