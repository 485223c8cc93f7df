/** @namespace login */
import type { ItemTap } from '#engine/lists/list';
import { i18n } from '#framework/i18n';
import { panel } from '#ui/panel';
import { itemTap, tap } from '#ui/tap';
import { getServerName, type Realm, type RealmData, type RealmGroup } from './realmNames.ts';
import { REALM_STATE_MARK_SRC } from './realmState.ts';

/**
 * A tab without a realmList is the one for recommendations; showGroup tells them apart by that
 * alone.
 */
type Tab = Pick<RealmGroup, 'groupName'> & Partial<RealmGroup>;

/** Lets the player choose a realm, and returns it. */
export class PanelRealmList extends panel('PanelRealmList2') {
  constructor(private readonly realms: RealmData) {
    super();
  }

  override onCreate(): void {
    const { recommend, playedRealms, groups } = this.realms;
    this.lbNumber.text = getServerName(recommend);
    this.imState.source = REALM_STATE_MARK_SRC[recommend.state];
    this.imTime.showing = recommend.isNew;
    this.loged.visible = playedRealms.length > 0;
    this.ltloged.data = inSlots(playedRealms);
    this.tbServerGroup.data = [{ groupName: i18n.RECOMMEND_LOGIN }, ...groups];
    this.tbServerGroup.selectedIndex = 0;
    // Later changes come from taps on the tabs, so the first page is shown by hand to match index
    // 0.
    this.showGroup({ groupName: i18n.RECOMMEND_LOGIN });

    tap(this.gpServer, () => this.choose(recommend));
    itemTap(this.tbServerGroup, ({ item }) => this.showGroup(item as Tab));
    // What these lists return is a copy from inSlots, with a slot added; the recommended realm
    // above is returned as it is.
    for (const list of [this.ltloged, this.lsRealm]) itemTap(list, ({ item }: ItemTap) => this.choose(item as Realm));
  }

  private showGroup({ realmList }: Tab): void {
    this.RecommendGroup.visible = !realmList;
    // An empty list still counts as a group and shows the right side with no rows.
    this.RightGroup.visible = !!realmList;
    if (realmList) this.lsRealm.data = inSlots(realmList);
  }

  private choose(realm: Realm): void {
    // The value has to be set before the panel closes, for closing is what hands it to whoever
    // opened the list.
    this.setRetVal(realm);
    this.close();
  }
}

/** A realm may stand in two lists. */
const inSlots = (realms: readonly Realm[]): Realm[] => realms.map((realm, slot) => ({ ...realm, slot }));
