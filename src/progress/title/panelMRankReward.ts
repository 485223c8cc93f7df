/** @namespace title */
import type { Box } from '#engine/display/box';
import type { List } from '#engine/lists/list';
import type { Label } from '#engine/text/label';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { WidgetItemExReward2 } from '#items/cells/rewardCells';
import { postReward } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { checkIsAdv, tryWatchAdvVideo } from '#ui/device/adverts';
import { ADV_TYPE } from '#ui/device/advertTypes';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { nameItems } from '#ui/tooltips/tellOfItems';
import { currentTitle, titleRow } from './title.ts';

/** What the player's office brings, once, and what the next one will. */
export class PanelMRankReward extends panel('PanelMRankReward') {
  override onCreate(): void {
    const { lsClaim, lsClaim1, btnAdv } = this;
    for (const list of [lsClaim, lsClaim1]) {
      list.itemRenderer = WidgetItemExReward2;
      nameItems(list);
    }
    // The title and its claim record change separately, and either one alters what is shown, so
    // both lead to `refresh`.
    this.bindWithFunc(kuser.remote.source('title', 1), () => this.refresh());
    this.bindWithFunc(kuser.remote.source('titleData', {}), () => this.refresh());
    // The title is read at the tap, so a promotion while the panel is open claims for the new
    // office.
    tap(this.bnClaim, () => requestOnce(route.claimTitleReward, { titleLv: currentTitle() }));
    btnAdv.showing = checkIsAdv();
    tap(btnAdv, () => this.watchAdvert());
  }

  private refresh(): void {
    const title = currentTitle();
    this.show(title, this.gpNow, this.lbTitle0, this.lsClaim);
    this.show(title + 1, this.gpNext, this.lbTitle1, this.lsClaim1);
    // An office without a record yet counts as unclaimed, so its claim button and dot show.
    const isClaimed = !!kuser.remote.fetch('titleData', {})[title]?.isClaim;
    this.imGet.visible = isClaimed;
    this.gpClaim.visible = this.imDot1.visible = !isClaimed;
  }

  /** A title without a reward leaves no gap. */
  private show(title: number, group: Box, label: Label, list: List): void {
    // The next office may not exist: if 15 is the highest, `titleRow(16)` has no row and its group
    // is hidden.
    const row = titleRow(title);
    const reward = row?.fixedReward;
    group.showing = !!reward;
    if (!reward) return;
    label.text = str('lbTournamentGradeReward', row.name);
    list.data = reward;
  }

  /**
   * The button is off from the tap until the matter is settled, and each way out must turn it on
   * again: a failed advert, a request that was not made, or the reply.
   */
  private watchAdvert(): void {
    const { btnAdv } = this;
    btnAdv.enabled = false;
    tryWatchAdvVideo(ADV_TYPE.chapel, ({ code }) => {
      const wish = { type: 'officialTitle', args: { titleLv: currentTitle() } };
      // False when the advert gave a code other than 0, and falsy when `requestOnce` declines; in
      // both cases no reply will come to enable the button.
      const asks =
        !code &&
        requestOnce(route.watchAdv, wish, (reply) => {
          // Comes before the check of the code, so a refusal frees the button too.
          btnAdv.enabled = true;
          if (reply.code) return;
          const { reward } = reply;
          delete reply.reward;
          postReward(reward);
        });
      if (!asks) btnAdv.enabled = true;
    });
  }
}
