/** A side-box whose publisher answers at once. */
import { buttons, configuration, games } from '#content/documents/sideBox';
import { config } from '#framework/config';
import { query } from '#framework/query';
import { BoxView } from './boxView.ts';
import type { OmGame } from './publisherSdk.ts';

/**
 * Runs the side-box on local data instead of the publisher's service. FakeOmGame serves pages of
 * games and records what it is asked and told, while FakeBox answers the two service questions
 * from its configuration and vip fields. A changed vip shows at the next opening of the panel.
 */
export const VIP = { status: 1001, todayPrice: '648', allPrice: '6648', is_vip: '1' };
export const GUEST = { status: 1001, todayPrice: '30', allPrice: '98', is_vip: '0' };

export class FakeOmGame implements OmGame {
  readonly openId = 'sample';
  /** the calls that tell the publisher something */
  readonly told: [name: string, message?: object][] = [];
  /** what it was asked for */
  readonly pages: number[] = [];
  configuration: Record<string, unknown> = configuration;
  vip: Record<string, unknown> = GUEST;

  async omLogin(): Promise<void> {}

  async omGetBoxList({ page, count }: { page: number; count: number }) {
    this.pages.push(page);
    // With 12 to a page, page 1 holds games 12 to 23; past the end the slice is empty, which ends
    // the paging.
    return { data: { data: games.slice(page * count, (page + 1) * count) } };
  }

  omClickBox(game: object): void {
    this.told.push(['omClickBox', game]);
  }

  omClickOpenBox(): void {
    this.told.push(['omClickOpenBox']);
  }
}

export class FakeBox extends BoxView {
  constructor(
    readonly sdk: FakeOmGame,
    width: number,
    height: number,
  ) {
    query.sdk = 'ombret';
    // Set before super, whose constructor reads the side-box settings.
    config.editions = { ombret: { sideBox: { domain: '', ...buttons } } };
    super(sdk, width, height);
  }

  // the first question comes before the fields are there

  override async getConfgData() {
    // As openId is set, no login is awaited and this runs inside super, before sdk is assigned;
    // the static omGame is already there.
    return (BoxView.omGame as FakeOmGame).configuration;
  }

  override async getVipData() {
    return this.sdk.vip;
  }
}
