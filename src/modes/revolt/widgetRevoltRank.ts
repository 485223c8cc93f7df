/** @namespace revolt */
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { showHeroesOf } from '#player/boards/boardRow';
import type { Place } from '#player/boards/places';
import type { UserBasic } from '#player/records/playerRecords';
import '#ui/heads/widgetUserHead';
import { getPower } from '#ui/rows/players';
import { tap } from '#ui/tap';

/** Who has hurt the boss most, or a place that nobody has taken yet. */
export class WidgetRevoltRank extends row<Place>()('WidgetRevoltRank') {
  constructor() {
    super();
    // The place is looked up at the tap, and one that nobody has taken has no `uid`, so tapping it
    // does nothing.
    tap(this.widgetAvatar, () => this.data?.uid && showHeroesOf(this.data.uid));
  }

  override dataChanged(): void {
    const { data, gpRankContent, imRankNull, lbVal } = this;
    const { pos, uid, val, user } = data;
    this.imBg.visible = this.itemIndex % 2 === 0;
    this.lbRank.text = `${pos}`;
    // Content and placeholder are both set each time, since the same row may show a taken place
    // now and an empty one later.
    gpRankContent.visible = lbVal.visible = !!uid;
    imRankNull.visible = !uid;
    // An empty place ends here, before its value is turned into a number, and the avatar is
    // cleared of whoever stood there before.
    if (!uid) {
      this.widgetAvatar.setEmpty();
      return;
    }
    lbVal.text = num2str(Number(val));
    // His own values are spread last and so win over those of the board; fields that `ownCard`
    // does not name stay as the board has them.
    if (user) this.showUser(uid === kuser.remote.data.userId ? { ...user, ...ownCard() } : user);
  }

  private showUser(user: UserBasic): void {
    this.widgetAvatar.setUserBasic(user);
    this.lbName.text = user.nickName ?? '';
    this.lbLevel.text = str('lbLevel', user.level);
    this.lbPower.text = str('lbPower', num2str(getPower(user)));
  }
}

/** Of himself he knows more than the board. */
function ownCard(): Partial<UserBasic> {
  const { remote } = kuser;
  return {
    vip: remote.fetch('vip', 0),
    mainPower: remote.fetch('mainPowerClient', 0),
    level: remote.fetch('level', 1),
    nickName: remote.fetch('nickName', ''),
  };
}
