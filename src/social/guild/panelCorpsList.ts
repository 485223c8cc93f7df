/** @namespace corps */
import { row } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { findAncestor, placeBelowHead } from '#ui/placing';
import { tap } from '#ui/tap';
import { useFont } from '#ui/texts/textStyles';
import '../emblems/emblems.ts';
import { hint, nameLengths } from './fields.ts';
import { roomOf } from './limits.ts';
import { PanelCreateCorps } from './panelCreateCorps.ts';
import { type CorpsCard, TYPE_NORMAL } from './records.ts';

/**
 * Text styles for the required level: the first while the player is still below it, the second
 * once he has come up to it.
 */
const [LACKING, REACHED] = [1233, 1234];

/**
 * The room follows from the guild's level. A guild that holds more members than its level allows
 * counts as full as well.
 */
const isFull = ({ memberCount, level }: CorpsCard): boolean => memberCount >= roomOf(level);
/**
 * A player without a stored level counts as level 1. The bound itself is enough: a guild that asks
 * for 30 takes a player of 30, but not one of 29.
 */
const isOldEnough = ({ setting }: CorpsCard): boolean => kuser.remote.fetch('level', 1) >= setting.applyLv;

/** Guilds to join: those that the server recommends, or whose names hold what the player looks for. */
export class PanelCorpsList extends panel('PanelCorpsList', { excludeKey: 'corps.PanelCorpsList', bottom: 0 }) {
  private guilds: readonly CorpsCard[] = [];

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    this.lsCom.itemRenderer = WidgetCorps;
    hint(this.ti, this.lbp);
    this.ti.maxChars = nameLengths()[1];
    tap(this.bnSearch, this.search, this);
    tap(this.bnFound, () => director.scene.push(Object.assign(new PanelCreateCorps(), { initiator: this })));
    tap(this.bnJoin, this.joinFirst, this);
    this.getLatestCorps();
  }

  /**
   * An empty field leads back to the recommended guilds, so clearing the text and searching again
   * undoes a search.
   */
  private search(): void {
    const { text } = this.ti;
    if (text) kuser.corps.searchCorps(text, (ids) => this.getCorps(ids));
    else this.getLatestCorps();
  }

  getLatestCorps(): void {
    kuser.corps.getCorpList((ids) => this.getCorps(ids));
  }

  /**
   * Both the recommendation and the search answer with ids only, so the cards take a second query.
   * Without ids that query is skipped and the list is emptied.
   */
  getCorps(ids: readonly string[]): void {
    if (ids.length) kuser.corps.queryCorps(ids, (guilds) => this.show(guilds), TYPE_NORMAL);
    else this.show([]);
  }

  private show(guilds: readonly CorpsCard[]): void {
    // Two requests may lie between the tap and this point, and the panel can be closed in the
    // meantime.
    if (this.destroyed) return;
    // The sort works on a copy, since the cards are handed in as readonly. Higher levels come
    // first and power decides between equals: level 5 with power 100 stands above level 4 with
    // power 900.
    this.guilds = guilds.toSorted((a, b) => b.level - a.level || b.totalPower - a.totalPower);
    this.lsCom.data = this.guilds;
  }

  /** Into the first one that asks no questions. */
  private joinFirst(): void {
    if (!this.guilds.length) return;
    // The list is already sorted, so the first match is the highest guild that admits at once,
    // accepts the player's level and has room left.
    const open = this.guilds.find((guild) => guild.setting.auto && isOldEnough(guild) && !isFull(guild));
    if (open) this.apply(open);
    else toast('lbNoQuickJoinCorps');
  }

  /** Whoever is a member now is led into the hall by his guild. */
  apply({ cid }: CorpsCard): void {
    // The list is loaded anew only while the panel is open and the player still has no guild. It
    // is the recommended list that comes back, even if the application was made from search
    // results.
    kuser.corps.apply(cid, () => this.destroyed || kuser.corps.ownId || this.getLatestCorps());
  }
}

/** A guild, and what the player can do about it. */
export class WidgetCorps extends row<CorpsCard>()('WidgetCorps') {
  protected override skinned(): void {
    tap(this.bnApply, this.apply, this);
  }

  override dataChanged(): void {
    const { data } = this;
    const { name, level, memberCount, setting } = data;
    const isOdd = this.itemIndex % 2 === 1;
    this.imBg1.visible = isOdd;
    this.imBg2.visible = !isOdd;
    this.widgetLog.data = data;
    this.lbName.text = name;
    this.lbLevel.text = str('lbCorpsLevel', level);
    // An empty declaration falls back to the default text just as a missing one does.
    this.lbManifesto.text = str('lbCorpsManifesto', setting.declaration || getConst('CORPS_DEFAULT_DECLARATION', ''));
    this.lbApplyLevel.text = str('lbCorpsApplyLevel', setting.applyLv);
    useFont(isOldEnough(data) ? REACHED : LACKING, this.lbApplyLevel);
    this.lbPeoNum.text = str('lbCorpsPeoNum', memberCount, roomOf(level));
    this.showState();
  }

  private showState(): void {
    const { data, bnApply, imApplyed, imPeoNumMax } = this;
    // Each entry holds the time until which the player waits for that guild. A guild without an
    // entry compares as false, and an entry that has run out no longer counts.
    const waits = kuser.remote.fetch('corps.applys', {})[data.cid] > getServerTime();
    // Exactly one of the three is visible, and being full wins: a full guild shows neither the
    // button nor the waiting mark, even if an application is still running.
    imPeoNumMax.visible = isFull(data);
    imApplyed.visible = !isFull(data) && waits;
    bnApply.visible = !isFull(data) && !waits;
    bnApply.text = str(data.setting.auto ? 'lbCorpsAutoJoin' : 'lbCorpsSubmitApply');
  }

  /**
   * The button is shown whatever the player's level is, so the level is checked here. The request
   * goes through the panel around the row, because the panel has to refresh its list afterwards.
   */
  private apply(): void {
    if (isOldEnough(this.data)) findAncestor(this, PanelCorpsList)?.apply(this.data);
    else toast('lbCorpsApplyLevelNotReach');
  }
}
