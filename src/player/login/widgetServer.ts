/** @namespace login */
import { row } from '#engine/skins/skinned';
import { i18n } from '#framework/i18n';
import { pub } from '#framework/pub';
import { str_s } from '#framework/strings';
import { dbUserBasic } from '../records/playerRecords.ts';
import { getServerName, type Realm } from './realmNames.ts';
import { REALM_STATE_MARK_SRC, REALM_STATE_SRC, RealmState } from './realmState.ts';

/**
 * A name of exactly 12 characters still gets the large size; the small one starts at 13.
 */
const LONG_NAME = 12;

/** A realm in a list. Where the player has a role, it shows the level. */
export class WidgetServer extends row<Realm>()('Server') {
  /**
   * Sets every part anew from the data, since the same row may show another realm later and must
   * keep nothing of the one before.
   */
  override dataChanged(): void {
    const realm = this.data;
    const name = getServerName(realm);
    this.lbNumber.text = name;
    this.lbNumber.size = name.length > LONG_NAME ? 24 : 28;
    // The two backgrounds alternate: slots 0 and 2 give `list_bd_1_png`, slot 1 gives
    // `list_bd_2_png`. A missing slot counts as 0.
    this.imBg.source = `list_bd_${((realm.slot ?? 0) % 2) + 1}${pub.language === 'korea' ? '_korea' : ''}_png`;
    this.imState.source = REALM_STATE_MARK_SRC[realm.state];
    this.showNews(realm);
    this.showRole(realm);
  }

  /**
   * A realm where the player has a role shows no such mark. For one that is both new and in
   * preview, new wins.
   */
  private showNews({ isNew, state, user }: Realm): void {
    this.imTime.showing = user === undefined && (isNew || state === RealmState.Preview);
    this.imTime.source = REALM_STATE_SRC[isNew ? RealmState.Normal : RealmState.Preview];
  }

  private showRole({ user }: Realm): void {
    this.imPlayer.showing = user !== undefined;
    this.imPlayer.source = 'login_user_head_png';
    // Hidden until the role arrives, or the level and VIP mark of the previous realm would stand
    // beside this one.
    for (const part of [this.lbLv, this.imVip]) part.showing = false;
    if (user === undefined) return;
    dbUserBasic.request([user], -1, () => {
      const role = dbUserBasic.get(user, false);
      // The answer may come after the row has moved on to another realm; then it is dropped. A
      // role without a level is shown as level 1.
      if (!role || this.data?.user !== user) return;
      this.lbLv.showing = true;
      this.lbLv.text = str_s(i18n.LABEL_LEVEL, role.level ?? 1);
      this.imVip.showing = !!role.vip;
      if (role.vip) this.imVip.source = `vip_${role.vip}_s_png`;
    });
  }
}
