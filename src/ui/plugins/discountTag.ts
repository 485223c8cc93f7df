/**
 * The badge of a discount, in tenths that are paid.
 *
 * @namespace com
 */
import { exact } from '#framework/helpers/numbers';
import type { AnySource } from '#framework/values/dataSource';
import { HostWatch } from './hostWatch.ts';
import { ImgTag } from './imgTag.ts';

const badge = (discount: number): string => `label_discount2_${discount}_0_png`;

export class DiscountTag extends ImgTag {
  private readonly discountBy = new HostWatch();

  constructor(discount = 1, top?: number | null, left?: number | null, bottom?: number | null, right?: number | null) {
    super(badge(discount), top, left, bottom, right);
  }

  /** What has no badge leaves the last one. */
  discountBindWithDs(source: AnySource): void {
    this.discountBy.follow(this.host, source, (value) => {
      const discount = Math.ceil(exact(Number(value)));
      if (discount >= 1 && discount <= 9) this.src = badge(discount);
    });
  }

  protected override onUninstall(): void {
    super.onUninstall();
    this.discountBy.drop();
  }
}
