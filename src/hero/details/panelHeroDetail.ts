/** @namespace hero2 */
import { removeTweens, tween } from '#engine/tween';
import { Z } from '#ui/layers';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { type DetailContext, formsOf, inForm } from './detailContext.ts';
import { WidgetHeroDetail } from './widgetHeroDetail.ts';

const SLIDE_MS = 500;

/** A hero in full, with a page for each of his forms. Another hero takes the place of the one who is shown. */
export class PanelHeroDetail extends panel('PanelHeroDetail', {
  zOrder: Z.FRONT,
  excludeKey: 'PanelHeroDetail',
  bottom: 0,
}) {
  private readonly forms: number[];
  private index: number;
  page?: WidgetHeroDetail;
  /**
   * Set only during a slide, and so also the sign that no other turn may begin.
   */
  private leaving?: WidgetHeroDetail;

  constructor(private readonly context: DetailContext) {
    super();
    const { cid } = context.otherHero;
    this.forms = formsOf(cid);
    // Never -1, since `formsOf` gives a list that contains the cid.
    this.index = this.forms.indexOf(cid);
  }

  override onCreate(): void {
    // Pages wait and leave beside the visible area, and without the clipping they would show
    // outside the panel.
    this.gpContent.clipRect = { x: 0, y: 0, width: this.width, height: this.height };
    tap(this.btnLeft, () => this.turn(-1));
    tap(this.btnRight, () => this.turn(1));
    this.page = this.makePage();
    this.showArrows();
  }

  private makePage(): WidgetHeroDetail {
    // Made from the first context, not from the page before: 9 stars cut to 5 in a simpler form
    // are 9 again on the way back, if that form allows them.
    return this.gpContent.addChild(new WidgetHeroDetail(inForm(this.context, this.forms[this.index])));
  }

  private showArrows(): void {
    this.btnLeft.visible = this.index > 0;
    this.btnRight.visible = this.index < this.forms.length - 1;
  }

  private turn(by: 1 | -1): void {
    const { page, leaving, forms, width } = this;
    // Past either end the lookup gives undefined, so the index stays within the list.
    if (leaving || !page || !forms[this.index + by]) return;
    this.index += by;
    this.leaving = page;
    this.page = this.makePage();
    // Going right with a width of 640, the new page starts at 640 while the old one moves to -640.
    this.page.x = by * width;
    tween(page).to({ x: -by * width }, SLIDE_MS, 'cubicInOut');
    tween(this.page)
      .to({ x: 0 }, SLIDE_MS, 'cubicInOut')
      .call(() => this.arrive());
  }

  private arrive(): void {
    this.leaving?.destroy({ children: true });
    this.leaving = undefined;
    this.showArrows();
  }

  override onDestroy(): void {
    // Closing during a slide leaves two moving pages, and `arrive` must not run once the panel is
    // gone.
    for (const page of [this.page, this.leaving]) if (page) removeTweens(page);
  }
}
