/**
 * The card of another player.
 *
 * @namespace player
 */
import type { Box } from '#engine/display/box';
import type { ItemTap } from '#engine/lists/list';
import { classByName } from '#engine/registry';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { num2str } from '#framework/text/shortNumber';
import { Z } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { getMilitaryName, getSubNameSource } from '#ui/pictures/playerImages';
import { removeSelf } from '#ui/placing';
import { getPower, shortName } from '#ui/rows/players';
import { itemTap } from '#ui/tap';
import { dbUserBasic, dbUserEmbattle, type UserBasic } from '../records/playerRecords.ts';
import { useCardButtons } from './cardButtons.ts';
import { TYPE_DEFAULT } from './cardTypes.ts';
import { fetchGuildName } from './guildName.ts';
import { type LineUpPlace, lineUpOf } from './lineUp.ts';

declare module '../records/playerRecords.ts' {
  interface UserBasic {
    guildId?: string;
  }
}

/**
 * Looked up by name in the registry, so this card needs no import of the hero code and can cope
 * when it is absent.
 */
const HERO_ICON = 'hero.HeroIcon6';
/** `hero2.HeroDetailType.OtherHero` */
const OTHER_HERO = 3;

/** The card that is open; there is never a second one. */
export let panelPlayer: PanelPlayer | undefined;

export class PanelPlayer extends panel('PanelPlayer', { zOrder: Z.FRONT }) {
  /**
   * Only declared: a plain field could be reset to undefined after super() and lose what the base
   * class had put there.
   */
  declare gpServer?: Box;

  constructor(
    readonly userId: string,
    private readonly type: number = TYPE_DEFAULT,
  ) {
    super();
  }

  override onCreate(): void {
    // The earlier card has to close before this one registers itself. In the other order this line
    // would close the new card.
    panelPlayer?.close();
    panelPlayer = this;
    if (this.gpServer) removeSelf(this.gpServer);
    useCardButtons(this, this.type);
    // The answer can come after the card is gone, or without a record for this id; in both cases
    // nothing is filled in.
    dbUserBasic.request([this.userId], -1, () => {
      const user = dbUserBasic.get(this.userId, false);
      if (user && !this.destroyed) this.showUser(user);
    });
    // Removing the group also serves as a mark: showLineUp later finds it without a parent and
    // does not fill the list. The request below still goes out, so a failed query is reported
    // either way.
    if (!classByName(HERO_ICON)) removeSelf(this.gpHero);
    dbUserEmbattle.request([this.userId], -1, () => this.showLineUp());
  }

  /**
   * Gives up the shared reference at once; onDestroy does the same for a card that ends without
   * passing through here.
   */
  override close(): void {
    this.forget();
    super.close();
  }

  override onDestroy(): void {
    this.forget();
  }

  /**
   * The comparison keeps an old card that is destroyed late from wiping the reference to the card
   * that replaced it.
   */
  private forget(): void {
    if (panelPlayer === this) panelPlayer = undefined;
  }

  private showUser(user: UserBasic): void {
    this.imSubName.source = getSubNameSource(user) || undefined;
    this.lbName.text = shortName(user.nickName);
    this.lbLevel.text = `${user.level ?? 1}`;
    this.blPower.text = num2str(getPower(user));
    this.widgetAvatar.setUserBasic(user);
    this.lbTitle.text = getMilitaryName(user.title ?? 0);
    // Enabled only here, once the record is known, so that nobody is blocked before it is clear
    // who he is.
    this.bnBlack.enabled = true;
    const { guildId } = user;
    fetchGuildName(guildId, (name) => {
      // The guild's name may arrive late, so it is shown only if the record still has the guild id
      // that was asked for.
      if (dbUserBasic.get(this.userId).guildId === guildId) this.lbGuild.text = name;
    });
  }

  private showLineUp(): void {
    if (this.destroyed) return;
    // A missing record is reported before the check for the hero renderer, so the player hears of
    // the failure even where no heroes can be drawn.
    const record = dbUserEmbattle.get(this.userId, false);
    if (!record) {
      toast('lbQueryUserInfoFail');
      return;
    }
    if (!this.gpHero.parent) return; // nobody can draw heroes yet
    this.lsHero.itemRenderer = HERO_ICON;
    this.lsHero.data = lineUpOf(record);
    itemTap(this.lsHero, ({ item }: ItemTap) => {
      const { hd } = item as LineUpPlace;
      // Places without a hero have no hd, and a tap on them does nothing.
      if (hd) dispatchEvent(def.OPEN_HERO_DETAIL, OTHER_HERO, hd, record);
    });
  }
}
